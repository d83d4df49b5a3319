/*
 * Turns presses, releases and drops on a thing into the one step of its Animations that they mean.
 * Every search goes through Steps::Choose with a condition that leaves out finished steps.
 * AnimationController then only raises the step's event and leaves the running to whoever listens,
 * whereas OnPlayAnimation arms the step and starts it itself through StartStep. Both read the
 * shared Animations object, so a step marked done there is no longer chosen by either.
 */
#include "level/AnimationController.h"

#include "engine/Class.h"
#include "engine/Pointer.h"
#include "engine/Scenes.h"
#include "level/BaseLevelManager.h"
#include "level/InventorySlot.h"
#include "level/Steps.h"

COMPONENT(QM_Common::AnimationController)
COMPONENT(QM_Common::OnPlayAnimation)

namespace QM_Common {

namespace {

// The slot out of which something was dragged here.
InventorySlot* SlotOf(const engine::PointerEvent& event) {
  // Null means that nothing was dragged or that it was no slot; both OnDrop methods then ignore
  // the drop.
  return event.dragged ? event.dragged->Get<InventorySlot>() : nullptr;
}

Shared<AnimationType> StepForItem(const Shared<Animations>& thing, const InventorySlot& slot) {
  return Steps::Choose(thing, [&](AnimationType& step) {
    // The item is compared last, so the slot's InventoryObject is read only for an open step that
    // takes drops.
    return step.CanDragDrop && !step.IsDone && Steps::IsRightItem(step, slot.InventoryObject->UniqueID);
  });
}
Shared<AnimationType> StepWithText(const Shared<Animations>& thing) {
  return Steps::Choose(thing, [](AnimationType& step) { return step.CanShowText && !step.IsDone; });
}

}  // namespace

void AnimationController::SetAnimationEndState(Shared<AnimationType> step) {
  // A hidden thing is skipped here, because OnEnabled shows its finished steps again once it
  // appears.
  if (Owner().IsSetActive()) Steps::ShowEnd(*Animations, *step);
}

// An animator starts afresh whenever it is shown: what was done is shown again, step by step.
void AnimationController::OnEnabled() {
  // The manager hands over Animations, and the thing may be enabled before that.
  if (!Animations) return;
  for (int i = 0; i < Animations->AnimationTypes.Count(); ++i)
    if (Animations->AnimationTypes[i].IsDone) SetAnimationEndState(Animations->AnimationTypes.Share(i));
  const auto* level = engine::Scenes::Find<BaseLevelManager>();
  // Finished steps are restored first, so a waiting step plays on top of the right picture. Before
  // the level has started, nothing plays from here.
  if (IsBG && level && level->HasStarted) PlayWaitingSteps();
}

void AnimationController::OnZoomShotFullyOpened() {
  if (IsLive()) PlayWaitingSteps();
}

void AnimationController::PlayWaitingSteps() {
  // One call raises at most one step. The empty last argument tells the listener that no inventory
  // slot is involved.
  if (const auto step = Steps::Choose(Animations, [](AnimationType& s) { return s.CanPlay && !s.IsDone; }))
    step->OnAnimationPlayed.Raise(Animations, step, {});
}

void AnimationController::OnPressed(const engine::PointerEvent&) {
  if (const auto step = StepWithText(Animations)) step->OnShowTextHeld.Raise(Steps::CaptionOf(*step));
}
void AnimationController::OnReleased(const engine::PointerEvent&) {
  if (const auto step = StepWithText(Animations)) step->OnShowTextRelased.Raise();
}

void AnimationController::OnDrop(const engine::PointerEvent& event) {
  InventorySlot* slot = SlotOf(event);
  if (!slot) return;
  if (const auto step = StepForItem(Animations, *slot)) step->OnAnimationPlayed.Raise(Animations, step, slot);
}

// A thing that runs by itself

void OnPlayAnimation::OnClick(const engine::PointerEvent&) {
  if (const auto step = StepWithText(Animations)) BaseLevelManager->ShowAlphaText(step->LocalizationText);
}

void OnPlayAnimation::OnDrop(const engine::PointerEvent& event) {
  InventorySlot* slot = SlotOf(event);
  if (!slot) return;
  if (const auto step = StepForItem(Animations, *slot)) StartStep(step, slot);
}

void OnPlayAnimation::PlayAnimation(int index) {
  // An index outside the list is ignored: with three steps, 0 to 2 run and 3 does nothing.
  if (Animations->AnimationTypes.IsIndex(index)) StartStep(Animations->AnimationTypes.Share(index), {});
}

void OnPlayAnimation::SetAnimationEndState(int index) {
  if (Owner().IsSetActive() && Animations->AnimationTypes.IsIndex(index))
    Steps::ShowEnd(*Animations, Animations->AnimationTypes[index]);
}

void OnPlayAnimation::OnCreated() { FindLevel(BaseLevelManager); }

void OnPlayAnimation::StartStep(const Shared<AnimationType>& step, const Ref<InventorySlot>& slot) {
  // Clicked-in, dropped and following steps all pass through here, so each is armed before
  // Steps::Start sees it.
  step->Arm();
  Steps::Run run{.level = BaseLevelManager, .thing = Animations, .step = step};
  if (slot) {
    // The lambdas keep their own copy of the reference, as they may be called after this method
    // has returned. Without a slot both callbacks stay unset.
    run.usesItem = [slot] { slot->OnInventorySlotDropped(); };
    run.hasUsedItem = [slot] { slot->OnAnimationProcessCompleted(); };
  }
  // The component may be gone when the next step is due, hence the test of self. The next step
  // gets no slot: if a dropped key starts step 0 and step 1 follows, the key's slot is told of the
  // drop once, not twice.
  run.playsNext = [self = Ref<OnPlayAnimation>(this)](Shared<AnimationType> next) {
    if (self) self->StartStep(next, {});
  };
  Steps::Start(run);
}

}  // namespace QM_Common
