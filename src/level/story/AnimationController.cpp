#include "level/story/AnimationController.h"

#include "engine/Class.h"
#include "engine/Pointer.h"
#include "engine/Scenes.h"
#include "level/BaseLevelManager.h"
#include "level/QMAudioManager.h"
#include "level/bag/InventorySlot.h"

COMPONENT(QM_Common::AnimationController)

namespace QM_Common {

void AnimationController::SetAnimationEndState(Shared<AnimationType> step) {
  if (Owner().IsSetActive()) Steps::ShowEnd(*Animations, *step);
}

// An animator starts afresh whenever it is shown: what was done is shown again, step by step.
void AnimationController::OnEnabled() {
  if (!Animations) return;
  for (int i = 0; i < Animations->AnimationTypes.Count(); ++i)
    if (Animations->AnimationTypes[i].IsDone) SetAnimationEndState(Animations->AnimationTypes.Share(i));
  const auto* level = engine::Scenes::Find<BaseLevelManager>();
  if (IsBG && level && level->HasStarted) PlayWaitingSteps();
}

void AnimationController::OnZoomShotFullyOpened() {
  if (IsLive()) PlayWaitingSteps();
}

void AnimationController::PlayWaitingSteps() {
  if (const auto step = Steps::Choose(Animations, [](const AnimationType& s) { return s.CanPlay && !s.IsDone; }))
    step->OnAnimationPlayed.Raise(Animations, step, {});
}

void AnimationController::OnPressed(const engine::PointerEvent&) {
  const auto step = Steps::WithText(Animations);
  if (!step) return;
  if (step->AnimationTriggerType == AnimationTriggerType::DragDrop) QMAudioManager::Play(&QMAudioManager::LockedSound);
  step->OnShowTextHeld.Raise(Steps::CaptionOf(*step));
}
void AnimationController::OnReleased(const engine::PointerEvent&) {
  if (const auto step = Steps::WithText(Animations)) step->OnShowTextRelased.Raise();
}

void AnimationController::OnDrop(const engine::PointerEvent& event) {
  InventorySlot* const slot = event.dragged ? event.dragged->Get<InventorySlot>() : nullptr;
  if (!slot) return;
  if (const auto step = Steps::ForItem(Animations, slot->InventoryObject->UniqueID, *slot))
    step->OnAnimationPlayed.Raise(Animations, step, slot);
}

}  // namespace QM_Common
