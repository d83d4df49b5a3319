#pragma once
#include "engine/Component.h"
#include "level/Names.h"
#include "level/views/ObjectClickEffects.h"

namespace QM_Common {

// The same by itself, again and again: something that wants to be noticed.
class ObjectVisualEffects : public engine::Component {
 public:
  InteractionType objectInteractionType = InteractionType::Nothing;
  float animationDuration = 0;
  engine::Vector3 startVectorValue, endVectorValue;
  float fadeInValue = 0.5f, fadeOutValue = 1;

  void Animate(InteractionType interactionType);

  void OnFirstFrame() override;

  FIELDS(objectInteractionType, animationDuration, startVectorValue, endVectorValue, fadeInValue, fadeOutValue)
  OPERATIONS(Animate)
};

}  // namespace QM_Common
