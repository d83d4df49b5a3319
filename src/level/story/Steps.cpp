/*
 * Chooses, starts and finishes the steps of a thing. A gesture is matched to a step by Choose and
 * its callers; Start then blocks the level, advances CurrentIndex, triggers the animation and
 * schedules End for when the clip is over. End applies the final look, frees the level and arms a
 * successor, which may go back into Start through playsNext. CurrentIndex and the flags in each
 * step are the state that ties these parts together.
 */
#include "level/story/Steps.h"

#include <algorithm>

#include "engine/Animator.h"
#include "engine/Button.h"
#include "engine/Chance.h"
#include "engine/Sound.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "level/QMAudioManager.h"
#include "level/bag/InventoryObjectManager.h"
#include "level/bag/InventorySlot.h"
#include "level/hints/BaseHintManager.h"

namespace QM_Common {

void AnimationType::SetCompletedState() {
  InteractionState.SetInteractionState();
  // With all flags off, gestures no longer find the step; Arm sets just the one that its trigger
  // type needs.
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
  // Without an order each step may be tested, so the first match in the list wins. With
  // CurrentIndex 1 and FollowOrder on, only the second step is tested, and a failed test gives an
  // empty result.
  if (!thing->FollowOrder) return steps.Find(test);
  if (!steps.IsIndex(thing->CurrentIndex)) return {};
  const Shared<AnimationType> step = steps.Share(thing->CurrentIndex);
  return test(*step) ? step : Shared<AnimationType>();
}

Shared<AnimationType> WithText(const Shared<Animations>& thing) {
  return Choose(thing, [](const AnimationType& step) { return step.CanShowText && !step.IsDone; });
}

// What the next step needs; an item that the thing can't take yet is not missing.
static std::string LackOf(const Shared<Animations>& thing, int tooEarly) {
  // The step that wants the dropped item itself is passed over. If one open step needs item 4 and
  // another item 7, dropping 7 too early gives the caption of the step for 4.
  const auto next =
      Choose(thing, [=](const AnimationType& step) { return !step.IsDone && step.InventoryUniqueID != tooEarly; });
  const std::string lack = next ? CaptionOf(*next) : "";
  return lack.empty() ? somethingElse : lack;
}

Shared<AnimationType> ForItem(const Shared<Animations>& thing, int inventoryUniqueID, Dragged& dropped) {
  const auto wantsIt = [=](const AnimationType& step) {
    return !step.IsDone && step.InventoryUniqueID == inventoryUniqueID;
  };
  const auto step = Choose(thing, [&](const AnimationType& step) { return step.CanDragDrop && wantsIt(step); });
  // An item that no open step wants is refused with an empty text; one that is wanted later is
  // refused with what is lacking now.
  if (!step && thing)
    dropped.Refuse(thing, thing->AnimationTypes.IndexWhere(wantsIt) < 0 ? "" : LackOf(thing, inventoryUniqueID));
  return step;
}

bool AnswerWrongItem(const Shared<Animations>& thing, bool isEarly) {
  bool answers = false;
  // Choose serves as a loop here: the test returns false each time, so every step it offers is
  // visited and can raise its event. Where the order counts, that is only the current step.
  Choose(thing, [&](const AnimationType& step) {
    const bool waits = isEarly && step.AnimationTriggerType == AnimationTriggerType::DragDrop;
    if (step.IsDone || (!step.CanDragDrop && !waits)) return false;
    answers |= step.OnDroppedWrong.HasListeners();
    step.OnDroppedWrong.Raise();
    return false;
  });
  return answers;
}

std::string CaptionOf(const AnimationType& step) {
  const List<std::string>& several = step.MultipleLocalizationText;
  return step.ShowMultipleText && !several.IsEmpty() ? several[engine::Chance::Below(0, several.Count())]
                                                     : step.LocalizationText;
}

Shared<AnimationType> ArmNext(const Shared<Animations>& thing, const AnimationType& step) {
  const List<AnimationType>& steps = thing->AnimationTypes;
  // IndexWhere gives a negative result when the step is not in the list, so next == 0 means not
  // found. The search goes by UniqueID because CurrentIndex need not point behind this step:
  // PlayAnimation can start any one.
  const int next = steps.IndexWhere([&](const AnimationType& s) { return s.UniqueID == step.UniqueID; }) + 1;
  if (step.DoNextOnComplete != DoNextOnComplete::CanDoNextAnim || thing->IsDone || next == 0 || !steps.IsIndex(next))
    return {};
  const Shared<AnimationType> armed = steps.Share(next);
  armed->Arm();
  // A step that waits for a click or an item is armed as well, but the empty answer tells the
  // caller not to start it.
  return armed->AnimationTriggerType == AnimationTriggerType::Automatic ? armed : Shared<AnimationType>();
}

void ShowEnd(const Animations& thing, const AnimationType& step) {
  if (step.AnimationClip.empty() || !thing.Animator) return;
  // Collected before the clip is set to its end, since that pose may switch these objects on
  // again.
  const std::vector<Ref<Object>> gone = Gone(step);
  thing.Animator->Play(step.AnimationClip, 1);
  for (const Ref<Object>& object : gone) object->Activate(false);
}

std::vector<Ref<Object>> Gone(const AnimationType& step) {
  std::vector<Ref<Object>> gone;
  for (const Ref<Object>& object : step.InteractionState.objectsToHide)
    if (object && !object->IsSetActive()) gone.push_back(object);
  return gone;
}

Run Using(Ref<InventorySlot> slot) {
  return {.usesItem = [slot] { slot->OnInventorySlotDropped(); },
          .hasUsedItem = [slot] { slot->OnAnimationProcessCompleted(); }};
}

// What moves without a sound of its own has one of those that all things share. What is heard only later, when it has
// come to its place, answers the hand at once with another one.
static void PlaySharedSound(const Animations& thing, const AnimationType& step) {
  const Shared<engine::Clip> clip = thing.Animator ? thing.Animator->Find(step.AnimationClip) : Shared<engine::Clip>();
  const auto sounds = [](const SceneEvent& event) {
    return std::ranges::any_of(event.calls, [](const engine::SceneCall& call) {
      return dynamic_cast<engine::SoundSource*>(call.target.Get()) || dynamic_cast<AudioManager*>(call.target.Get());
    });
  };
  using Sounds = QMAudioManager;
  if (sounds(step.OnStarted)) return;
  // The first event in the clip that makes a sound, if there is one.
  const int own = clip ? clip->events.IndexWhere([&](const auto& event) { return sounds(event.call); }) : -1;
  if (own >= 0) {
    constexpr float late = 0.2f;
    // On a click, a clip whose sound comes at 0.5 seconds gets the move sound now; one at 0.1
    // needs no help. An automatic step has no hand to answer.
    if (clip->events[own].at > late && step.AnimationTriggerType != AnimationTriggerType::Automatic)
      Sounds::Play(&Sounds::InventoryObjectMoveSound);
    return;
  }
  switch (step.AnimationTriggerType) {
    case AnimationTriggerType::DragDrop:
      return Sounds::Play(&Sounds::UnlockSound);
    case AnimationTriggerType::Clicking: {
      // A button that the step itself hides counts as something taken away, any other as something
      // opened.
      const bool goes = step.TriggerButton && step.InteractionState.objectsToHide.Has(step.TriggerButton->Owner());
      return Sounds::Play(goes ? &Sounds::UncoverSound : &Sounds::OpenSound);
    }
    case AnimationTriggerType::Automatic:
      // A step that starts by itself is heard only if its clip has tracks.
      if (clip && !clip->tracks.IsEmpty()) Sounds::Play(&Sounds::OpenSound);
  }
}

static void End(const Run& run) {
  const Shared<Animations>& thing = run.thing;
  const Shared<AnimationType>& step = run.step;
  step->SetCompletedState();
  // Whoever was quick has taken already what it shows.
  if (run.level->InventoryObjectManager) run.level->InventoryObjectManager->HideTaken();
  if (!run.isAside) {
    run.level->SetAnimationCanvasState(false);
    run.level->SetCanShowHint(true);
  }
  if (run.hasUsedItem) run.hasUsedItem();
  // Start has already advanced the index: in a thing with two steps the second start makes it 2,
  // and 2 >= 2 ends the thing here. This must precede ArmNext, which arms nothing on a thing that
  // is done.
  if (thing->CurrentIndex >= thing->AnimationTypes.Count()) thing->IsDone = true;
  if (!run.isAside) run.level->DoNextOnComplete(step->DoNextOnComplete, step->NextID, step->DelayTime);
  // The next step may start right here and block the level again, so the release above has to come
  // first.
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
  // A HintUniqueID of -1 means that the step belongs to no hint.
  if (!run.isAside && step->HintUniqueID != -1 && run.level->BaseHintManager)
    run.level->BaseHintManager->OnHintObjectAnimation(step->HintUniqueID);
  // Advanced before saves is called, and before the clip runs, so a gesture during the clip is
  // already matched against the following step where the order counts.
  ++thing->CurrentIndex;
  if (run.saves) run.saves();
  if (thing->Animator) thing->Animator->Trigger(step->TriggerName);
  // Set at the start rather than in End, so a second click or drop during the clip does not choose
  // this step again.
  step->IsDone = true;
  PlaySharedSound(*thing, *step);
  step->OnStarted.Raise();
  if (run.usesItem) run.usesItem();
  // The level's root waits, for the thing itself may be hidden before its clip has ended.
  const float seconds = thing->Animator ? thing->Animator->LengthOf(step->AnimationClip) : 0;
  // The Run is captured by value because the caller's own may be a local that is gone when the
  // clip ends. Without an Animator the delay is 0, but End still goes through CallLater.
  run.level->CallLater([run] { End(run); }, seconds);
  if (run.savesEnd && thing->CurrentIndex >= thing->AnimationTypes.Count()) run.savesEnd();
}

}  // namespace Steps

}  // namespace QM_Common
