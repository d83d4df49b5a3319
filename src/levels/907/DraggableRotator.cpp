#include "levels/907/DraggableRotator.h"

#include <numbers>

#include "engine/Class.h"
#include "engine/Pointer.h"
#include "level/AudioManager.h"
#include "levels/907/RotateAndCheckManager.h"

COMPONENT(QM_Common::QM_Level_907::DraggableRotator)

namespace QM_Common::QM_Level_907 {

void DraggableRotator::Stop() {
  isPaused = true;
  isDragging = false;
}

engine::Vector2 DraggableRotator::GetDirection(engine::Vector2 finger) const {
  return engine::Pointer::ToLocal(*Owner().Parent(), finger) - Owner().LocalPosition().Flat();
}

void DraggableRotator::OnPressed(const engine::PointerEvent& event) {
  if (isPaused) return;
  isDragging = true;
  PlaySound(checkManager->audio, 0);
  lastDirection = GetDirection(event.at);
}

void DraggableRotator::OnHeld(const engine::PointerEvent& event) {
  if (!isDragging) return;
  const engine::Vector2 from = lastDirection, to = GetDirection(event.at);
  const float turn = std::atan2(from.x * to.y - from.y * to.x, from.x * to.x + from.y * to.y);
  const float degrees = turn * 180 / std::numbers::pi_v<float>;
  Owner().SetLocalAngles(Owner().LocalAngles() + engine::Vector3(0, 0, degrees * rotationMultiplier));
  lastDirection = to;
}

void DraggableRotator::OnReleased(const engine::PointerEvent&) {
  if (std::exchange(isDragging, false)) checkManager->CheckCurrentAngle();
}

}  // namespace QM_Common::QM_Level_907
