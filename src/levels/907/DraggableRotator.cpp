/*
 * Turns its object with the finger and has RotateAndCheckManager judge the angle on release. Held
 * events add the finger's turn, times rotationMultiplier, to the z angle.
 */
#include "levels/907/DraggableRotator.h"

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

void DraggableRotator::OnPressed(const engine::PointerEvent& event) {
  if (isPaused) return;
  isDragging = true;
  PlaySound(checkManager->audio, 0);
  finger.Begin(Owner(), event.at);
}

void DraggableRotator::OnHeld(const engine::PointerEvent& event) {
  if (!isDragging) return;
  const float degrees = finger.Next(Owner(), event.at);
  Owner().SetLocalAngles(Owner().LocalAngles() + engine::Vector3(0, 0, degrees * rotationMultiplier));
}

void DraggableRotator::OnReleased(const engine::PointerEvent&) {
  // Stop clears isDragging, so letting go after a pause checks nothing; the exchange also ends the
  // drag.
  if (std::exchange(isDragging, false)) checkManager->CheckCurrentAngle();
}

}  // namespace QM_Common::QM_Level_907
