/*
 * Lets a thing run its steps by itself: a click shows a caption, and PlayAnimation starts a step
 * by index. StartStep fills in the Run and hands it to Steps::Start, which later comes back
 * through playsNext for an automatic successor.
 */
#include "level/story/OwnSteps.h"

#include "engine/Class.h"
#include "engine/Object.h"
#include "level/BaseLevelManager.h"

COMPONENT(QM_Common::OwnSteps)

namespace QM_Common {

void OwnSteps::OnClick(const engine::PointerEvent&) {
  FindLevel(BaseLevelManager);
  if (const auto step = Steps::WithText(Animations)) BaseLevelManager->ShowAlphaText(step->LocalizationText);
}

void OwnSteps::PlayAnimation(int index) {
  if (Animations->AnimationTypes.IsIndex(index)) StartStep(Animations->AnimationTypes.Share(index));
}

void OwnSteps::SetAnimationEndState(int index) {
  if (Owner().IsSetActive() && Animations->AnimationTypes.IsIndex(index))
    Steps::ShowEnd(*Animations, Animations->AnimationTypes[index]);
}

void OwnSteps::StartStep(const Shared<AnimationType>& step, Steps::Run run) {
  FindLevel(BaseLevelManager);
  step->Arm();
  run.level = BaseLevelManager;
  run.thing = Animations;
  run.step = step;
  run.isAside = isAside;
  // The callback runs after the clip, when this component may be gone, so it is tested first.
  run.playsNext = [self = Ref<OwnSteps>(this)](Shared<AnimationType> next) {
    if (self) self->StartStep(next);
  };
  Steps::Start(run);
}

}  // namespace QM_Common
