/*
 * Turns finger movement into one running angle from which both hands are set, so they can't drift
 * apart. A press starts the drag, holding adds to the angle, and letting go has CS3Manager check
 * the hands.
 */
#include "levels/911/ClockSolving.h"

#include "engine/Class.h"
#include "engine/Pointer.h"
#include "level/AudioManager.h"
#include "levels/911/CS3Manager.h"

COMPONENT(QM_Common::QM_Level_911::ClockSolving)

namespace QM_Common::QM_Level_911 {

void ClockSolving::Show(float degrees) {
  turned = degrees;
  bigmullu->SetLocalAngles({0, 0, turned});
  // A full round of 360 degrees moves the small hand by 30, and 90 degrees by 7.5.
  smallmullu->SetLocalAngles({0, 0, turned / 12});
}

void ClockSolving::OnPressed(const engine::PointerEvent& event) {
  if (!manager->canPlay) return;
  isDragging = true;
  PlaySound(manager->audioManager, 3);
  finger.Begin(*bigmullu, event.at);
}
void ClockSolving::OnHeld(const engine::PointerEvent& event) {
  if (isDragging) Show(turned + finger.Next(*bigmullu, event.at));
}
void ClockSolving::OnReleased(const engine::PointerEvent&) {
  // The flag is cleared and read in one step, so a release after LetGo or a refused press checks
  // nothing.
  if (std::exchange(isDragging, false)) manager->CheckWinCondition();
}

void ClockSolving::ResetClockPuzzle() {
  LetGo();
  manager->canPlay = true;
  Show(0);
}
void ClockSolving::OnDisabled() {
  // Once won, canPlay is false and the hands stay where they are.
  if (manager->canPlay) ResetClockPuzzle();
}

}  // namespace QM_Common::QM_Level_911
