#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Lets a panel drop in from above whenever it is shown, also while game time stands still.
class TopDownEffectAnchorPos : public engine::Component {
 public:
  Ref<Object> rectTransform;  // the panel; its own object when the scene names none
  float duration = 0.8f;

  void StartMove();

  void OnEnabled() override { StartMove(); }

  FIELDS(rectTransform, duration)
  OPTIONAL(rectTransform)
  OPERATIONS(StartMove)
};

}  // namespace ZARN_QOX
