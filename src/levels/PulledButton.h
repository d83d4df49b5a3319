#pragma once
#include "engine/Component.h"

namespace QM_Common {

// For a button with a grip, or a tool that hangs ready: whoever pulls it instead of clicking it has pressed it, too.
class PulledButton : public engine::Component {
 public:
  void OnPressed(const engine::PointerEvent&) override { isClicked = false; }
  void OnClick(const engine::PointerEvent&) override { isClicked = true; }
  void OnDragEnd(const engine::PointerEvent&) override;

 private:
  bool isClicked = false;  // a short pull that ends on the button is a click already
};

}  // namespace QM_Common
