/*
 * Starts one tween on its own object in the first frame, picked by interaction type. The shakes
 * and the scale cycle repeat without end, while the punch plays once per call of Animate.
 */
#include "level/views/ObjectVisualEffects.h"

#include "engine/Class.h"
#include "engine/Tween.h"

COMPONENT(QM_Common::ObjectVisualEffects)

namespace QM_Common {

void ObjectVisualEffects::OnFirstFrame() { Animate(objectInteractionType); }

void ObjectVisualEffects::Animate(InteractionType interactionType) {
  switch (interactionType) {
    case InteractionType::DoShakeRotation:
      engine::Tweens::ShakeTurn(Owner(), animationDuration, endVectorValue).Repeat(-1);
      return;
    case InteractionType::DoShakeScale:
      engine::Tweens::ShakeScale(Owner(), animationDuration, endVectorValue).Repeat(-1);
      return;
    case InteractionType::DoScale:
      // The two tweens follow each other, so with a duration of 0.5 one cycle takes a full second.
      // It ends at startVectorValue, from which the next cycle grows again.
      engine::Sequence(*this)
          .Append(engine::Tweens::Scale(Owner(), endVectorValue, animationDuration))
          .Append(engine::Tweens::Scale(Owner(), startVectorValue, animationDuration))
          .Repeat(-1);
      return;
    case InteractionType::DoPunchScale:
      engine::Tweens::PunchScale(Owner(), endVectorValue, animationDuration);
      return;
    // The fades, DoShakePosition and Nothing have no movement here and leave the object as it is.
    default:
      return;
  }
}

}  // namespace QM_Common
