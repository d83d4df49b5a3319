/*
 * Plays one of several tween effects on a button's object when the button is clicked. Animate
 * picks the tween by interaction type, and isAnimating stays set until that tween has finished, so
 * clicks in between are dropped, not queued.
 */
#include "level/views/ObjectClickEffects.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Tween.h"
#include "level/AudioManager.h"

COMPONENT(QM_Common::ObjectClickEffects)

namespace QM_Common {

void ObjectClickEffects::OnFirstFrame() {
  AddInteractionEffect();
  if (objectInteractionType == InteractionType::DoFadeInFadeOut) objectTriggerButton->SetOwnLook(false);
}

void ObjectClickEffects::AddInteractionEffect() {
  // The type is read at each click, not when the handler is added, so a later change to it takes
  // effect.
  objectTriggerButton->click.Add(this, [this] { Animate(objectInteractionType); });
}

void ObjectClickEffects::Animate(InteractionType interactionType) {
  if (!canAnimate || isAnimating) return;
  Object& object = objectTriggerButton->Owner();
  engine::Tween effect;
  switch (interactionType) {
    case InteractionType::DoShakeRotation:
      effect = engine::Tweens::ShakeTurn(object, animationDuration, endVectorValue);
      break;
    case InteractionType::DoShakeScale:
      effect = engine::Tweens::ShakeScale(object, animationDuration, endVectorValue);
      break;
    case InteractionType::DoShakePosition:
      effect = engine::Tweens::ShakePlace(object, animationDuration, endVectorValue);
      break;
    case InteractionType::DoFadeInFadeOut:
      // The two fades share the time: with an animationDuration of 1 they take 0.5 seconds each.
      effect = engine::Sequence(*this)
                   .Append(engine::Tweens::Fade(object, fadeInValue, animationDuration / 2))
                   .Append(engine::Tweens::Fade(object, fadeOutValue, animationDuration / 2))
                   .Handle();
      break;
    case InteractionType::DoPunchScale:
      effect = engine::Tweens::PunchScale(object, endVectorValue, animationDuration);
      break;
    // These leave before the sound and before isAnimating is set, since there is no tween that
    // would clear the flag again.
    case InteractionType::Nothing:
    case InteractionType::DoScale:
      return;
  }
  PlaySound(AudioManager, 0);
  isAnimating = true;
  effect.Then(this, [this] { isAnimating = false; });
}

}  // namespace QM_Common
