#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// Closes an overlay when the player clicks beside it: it sits on the backdrop, which is a button.
class BlackButton : public engine::Component {
 public:
  Ref<engine::Button> blackBtn;
  Ref<Object> Overlay;

  void diableBlackBtn();

  void OnFirstFrame() override;
  void OnEnabled() override;
  void OnPressed(const engine::PointerEvent&) override;

  FIELDS(blackBtn, Overlay)
  OPTIONAL(blackBtn)
  OPERATIONS(diableBlackBtn)

 private:
  double shownAt = 0;  // real time
  bool opens = false;  // the press is the second one of those that opened the overlay
};

}  // namespace ZARN_QOX
