#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// The dark around a tray or notice: a press closes it.
class BlackButton : public engine::Component {
 public:
  Ref<engine::Button> blackBtn;  // its own
  Ref<Object> Overlay;

  void diableBlackBtn();

  void OnFirstFrame() override;

  FIELDS(Overlay)
  OPERATIONS(diableBlackBtn)
};

}  // namespace ZARN_QOX
