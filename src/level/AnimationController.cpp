// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/AnimationController.h"

#include "engine/Class.h"

COMPONENT(QM_Common::AnimationController)
COMPONENT(QM_Common::OnPlayAnimation)

namespace QM_Common {

void AnimationController::SetAnimationEndState(Shared<AnimationType> /*animationType*/) {}
void AnimationController::OnZoomShotFullyOpened() {}
void AnimationController::OnEnabled() {}
void AnimationController::OnPressed(const engine::PointerEvent& /*event*/) {}
void AnimationController::OnReleased(const engine::PointerEvent& /*event*/) {}
void AnimationController::OnDrop(const engine::PointerEvent& /*event*/) {}
void OnPlayAnimation::PlayAnimation(int /*animationTypeIndex*/) {}
void OnPlayAnimation::SetAnimationEndState(int /*animationTypeIndex*/) {}
void OnPlayAnimation::OnClick(const engine::PointerEvent& /*event*/) {}
void OnPlayAnimation::OnDrop(const engine::PointerEvent& /*event*/) {}

}  // namespace QM_Common
