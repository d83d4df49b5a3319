#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// A page that drops in from above whenever it is shown, also while the game stands still.
class TopDownEffectAnchorPos : public engine::Component {
 public:
  Ref<Object> rectTransform;
  float duration = 0.8f;

  void StartMove();

  FIELDS(rectTransform, duration)
  OPERATIONS(StartMove)
};

}  // namespace ZARN_QOX
