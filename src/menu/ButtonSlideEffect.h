#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// The entrance of a button: it jumps aside, and slides back into its place 3 s later.
class ButtonSlideEffect : public engine::Component {
 public:
  Ref<Object> rectTransform;  // the button; its own object when the scene names none
  int leftMoveDistance = -1000, rightMoveDistance = 1000;
  bool isright = false;

  void EffectStart();

  FIELDS(rectTransform, leftMoveDistance, rightMoveDistance, isright)
  OPTIONAL(rectTransform)
  OPERATIONS(EffectStart)

 private:
  Object& Button() const { return rectTransform ? *rectTransform : Owner(); }
  int Distance() const { return isright ? rightMoveDistance : leftMoveDistance; }
  void SlideBack();
};

}  // namespace ZARN_QOX
