#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

ENUM(InteractionType, Nothing, DoShakeRotation, DoShakeScale, DoShakePosition, DoFadeInFadeOut, DoScale, DoPunchScale)

// A thing that answers a click by shaking, blinking or jumping, and does no more than that.
class ObjectClickEffects : public engine::Component {
 public:
  Ref<engine::Button> objectTriggerButton;
  InteractionType objectInteractionType = InteractionType::Nothing;
  bool canAnimate = false;
  float animationDuration = 0;
  engine::Vector3 endVectorValue;
  float fadeInValue = 0.5f, fadeOutValue = 1;
  Ref<QM_Common::AudioManager> AudioManager;

  void AddInteractionEffect();
  void Animate(InteractionType interactionType);

  void OnFirstFrame() override;

  FIELDS(objectTriggerButton, objectInteractionType, canAnimate, animationDuration, endVectorValue, fadeInValue,
         fadeOutValue, AudioManager)
  OPTIONAL(AudioManager)
  OPERATIONS(Animate)

 private:
  bool isAnimating = false;
};

}  // namespace QM_Common
