#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// A button that jumps aside when the game begins, and slides back.
class ButtonSlideEffect : public engine::Component {
 public:
  Ref<Object> rectTransform;
  int leftMoveDistance = -1000, rightMoveDistance = 1000;
  bool isright = false;

  void EffectStart();

  FIELDS(rectTransform, leftMoveDistance, rightMoveDistance, isright)
  OPERATIONS(EffectStart)
};

}  // namespace ZARN_QOX
