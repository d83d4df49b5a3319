/*
 * Turns presses, releases and drops on an object into events of the animation step they concern,
 * and restores the look of finished steps when the object is enabled. The step is chosen with the
 * Steps helpers from Animations, which AnimationManager hands over during its set-up. The
 * controller does not start a step itself: it raises the step's events, and the manager, which
 * listens to them, does the rest.
 */
#include "level/story/AnimationController.h"

#include <algorithm>
#include <iterator>

#include "engine/Class.h"
#include "engine/Pointer.h"
#include "engine/Scenes.h"
#include "level/BaseLevelManager.h"
#include "level/QMAudioManager.h"
#include "level/bag/InventoryObjectManager.h"
#include "level/bag/InventorySlot.h"

COMPONENT(QM_Common::AnimationController)

namespace QM_Common {

void AnimationController::SetAnimationEndState(Shared<AnimationType> step) {
  // An inactive object is left alone; OnEnabled shows its finished steps later.
  if (Owner().IsSetActive()) Steps::ShowEnd(*Animations, *step);
}

// An animator starts afresh whenever it is shown: what was done is shown again, step by step, but not what the player
// has taken since.
void AnimationController::OnEnabled() {
  if (!Animations) return;
  // Gathered before the end states are shown and hidden after the last of them, so that no end
  // state leaves these objects visible.
  std::vector<Ref<Object>> gone;
  for (const AnimationType& step : Animations->AnimationTypes)
    if (step.IsDone) std::ranges::copy(Steps::Gone(step), std::back_inserter(gone));
  for (int i = 0; i < Animations->AnimationTypes.Count(); ++i)
    if (Animations->AnimationTypes[i].IsDone) SetAnimationEndState(Animations->AnimationTypes.Share(i));
  for (const Ref<Object>& object : gone) object->Activate(false);
  const auto* level = engine::Scenes::Find<BaseLevelManager>();
  if (level && level->InventoryObjectManager) level->InventoryObjectManager->HideTaken();
  // Until the level has started, waiting steps go on waiting.
  if (IsBG && level && level->HasStarted) PlayWaitingSteps();
}

void AnimationController::OnZoomShotFullyOpened() {
  if (IsLive()) PlayWaitingSteps();
}

void AnimationController::PlayWaitingSteps() {
  if (const auto step = Steps::Choose(Animations, [](const AnimationType& s) { return s.CanPlay && !s.IsDone; }))
    step->OnAnimationPlayed.Raise(Animations, step, {});
}

std::vector<AnimationController*> AnimationController::Hearing() const {
  std::vector<AnimationController*> hearing;
  // Each one is put at the front, which turns the order round: A, B, C are asked as C, B, A.
  for (const Ref<AnimationController>& controller : Owner().GetAllInChildren<AnimationController>())
    hearing.insert(hearing.begin(), controller.Get());
  return hearing;
}

Shared<AnimationType> AnimationController::WithText() const {
  for (const AnimationController* controller : Hearing())
    if (const auto step = Steps::WithText(controller->Animations)) return step;
  return {};
}

void AnimationController::OnPressed(const engine::PointerEvent&) {
  const auto step = WithText();
  if (!step) return;
  if (step->AnimationTriggerType == AnimationTriggerType::DragDrop) QMAudioManager::Play(&QMAudioManager::LockedSound);
  step->OnShowTextHeld.Raise(Steps::CaptionOf(*step));
}
void AnimationController::OnReleased(const engine::PointerEvent&) {
  if (const auto step = WithText()) step->OnShowTextRelased.Raise();
}

void AnimationController::OnDrop(const engine::PointerEvent& event) {
  InventorySlot* const slot = event.dragged ? event.dragged->Get<InventorySlot>() : nullptr;
  if (!slot) return;
  for (AnimationController* controller : Hearing()) {
    const Shared<QM_Common::Animations> thing = controller->Animations;
    const auto step = Steps::ForItem(thing, slot->InventoryObject->UniqueID, *slot);
    // The first fitting step takes the drop, so one drop sets off one step at most.
    if (step) return step->OnAnimationPlayed.Raise(thing, step, slot);
  }
}

}  // namespace QM_Common
