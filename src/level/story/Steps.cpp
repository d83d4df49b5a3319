#include "level/story/Steps.h"

#include "engine/Animator.h"
#include "engine/Chance.h"
#include "level/BaseLevelManager.h"
#include "level/bag/InventorySlot.h"
#include "level/hints/BaseHintManager.h"

namespace QM_Common {

void AnimationType::SetCompletedState() {
  InteractionState.SetInteractionState();
  CanPlay = CanShowText = CanClick = CanDragDrop = false;
}

void AnimationType::Arm() {
  switch (AnimationTriggerType) {
    case QM_Common::AnimationTriggerType::Automatic:
      CanPlay = true;
      break;
    case QM_Common::AnimationTriggerType::Clicking:
      CanClick = true;
      break;
    case QM_Common::AnimationTriggerType::DragDrop:
      CanDragDrop = true;
      break;
  }
}

namespace Steps {

Shared<AnimationType> Choose(const Shared<Animations>& thing, const std::function<bool(const AnimationType&)>& test) {
  if (!thing || thing->IsDone) return {};
  const List<AnimationType>& steps = thing->AnimationTypes;
  if (!thing->FollowOrder) return steps.Find(test);
  if (!steps.IsIndex(thing->CurrentIndex)) return {};
  const Shared<AnimationType> step = steps.Share(thing->CurrentIndex);
  return test(*step) ? step : Shared<AnimationType>();
}

Shared<AnimationType> WithText(const Shared<Animations>& thing) {
  return Choose(thing, [](const AnimationType& step) { return step.CanShowText && !step.IsDone; });
}

Shared<AnimationType> ForItem(const Shared<Animations>& thing, int inventoryUniqueID) {
  return Choose(thing, [&](const AnimationType& step) {
    if (!step.CanDragDrop || step.IsDone) return false;
    if (step.InventoryUniqueID != inventoryUniqueID) step.OnDroppedWrong.Raise();
    return step.InventoryUniqueID == inventoryUniqueID;
  });
}

std::string CaptionOf(const AnimationType& step) {
  const List<std::string>& several = step.MultipleLocalizationText;
  return step.ShowMultipleText && !several.IsEmpty() ? several[engine::Chance::Below(0, several.Count())]
                                                     : step.LocalizationText;
}

Shared<AnimationType> ArmNext(const Shared<Animations>& thing, const AnimationType& step) {
  const List<AnimationType>& steps = thing->AnimationTypes;
  const int next = steps.IndexWhere([&](const AnimationType& s) { return s.UniqueID == step.UniqueID; }) + 1;
  if (step.DoNextOnComplete != DoNextOnComplete::CanDoNextAnim || thing->IsDone || next == 0 || !steps.IsIndex(next))
    return {};
  const Shared<AnimationType> armed = steps.Share(next);
  if (armed->IsDone) return {};
  armed->Arm();
  return armed->AnimationTriggerType == AnimationTriggerType::Automatic ? armed : Shared<AnimationType>();
}

void ShowEnd(const Animations& thing, const AnimationType& step) {
  if (!step.AnimationClip.empty() && thing.Animator) thing.Animator->Play(step.AnimationClip, 1);
}

Run Using(Ref<InventorySlot> slot) {
  return {.usesItem = [slot] { slot->OnInventorySlotDropped(); },
          .hasUsedItem = [slot] { slot->OnAnimationProcessCompleted(); }};
}

static void End(const Run& run) {
  const Shared<Animations>& thing = run.thing;
  const Shared<AnimationType>& step = run.step;
  step->SetCompletedState();
  if (!run.isAside) {
    run.level->SetAnimationCanvasState(false);
    run.level->SetCanShowHint(true);
  }
  if (run.hasUsedItem) run.hasUsedItem();
  if (thing->CurrentIndex >= thing->AnimationTypes.Count()) thing->IsDone = true;
  if (!run.isAside) run.level->DoNextOnComplete(step->DoNextOnComplete, step->NextID, step->DelayTime);
  if (const Shared<AnimationType> next = ArmNext(thing, *step); next && run.playsNext) run.playsNext(next);
  step->OnCompleted.Raise();
}

void Start(const Run& run) {
  const Shared<Animations>& thing = run.thing;
  const Shared<AnimationType>& step = run.step;
  if (!run.isAside) {
    run.level->SetAnimationCanvasState(true);
    run.level->SetCanShowHint(false);
  }
  if (run.counts) run.counts();
  if (!run.isAside && step->HintUniqueID != -1 && run.level->BaseHintManager)
    run.level->BaseHintManager->OnHintObjectAnimation(step->HintUniqueID);
  ++thing->CurrentIndex;
  if (run.saves) run.saves();
  if (thing->Animator) thing->Animator->Trigger(step->TriggerName);
  step->IsDone = true;
  step->OnStarted.Raise();
  if (run.usesItem) run.usesItem();
  // The level's root waits, for the thing itself may be hidden before its clip has ended.
  const float seconds = thing->Animator ? thing->Animator->LengthOf(step->AnimationClip) : 0;
  run.level->CallLater([run] { End(run); }, seconds);
  if (run.savesEnd && thing->CurrentIndex >= thing->AnimationTypes.Count()) run.savesEnd();
}

}  // namespace Steps

}  // namespace QM_Common
