/*
 * Turns a gate open, holds it there and turns it back, all in one routine. The manager's isMoving
 * stays set meanwhile, so the arrows wait.
 */
#include "minigames/marble-run/Gate.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Time.h"
#include "minigames/marble-run/Manager.h"
#include "minigames/marble-run/QmBallBinManager.h"

COMPONENT(QM_Common::QM_Extra_3::Gate)

namespace QM_Common::QM_Extra_3 {

void Gate::open(float degree) {
  if (isLocked) return;
  PlaySound(manager->mainManager->audioManager, 1);
  manager->isMoving = true;
  Start(OpenAndClose(Owner().LocalAngles().z + degree));
}
void Gate::checkLinkedGates() {
  // Calls open and not checkLinkedGates on the others, so gates that link to each other do not
  // call one another without end.
  for (const Ref<Gate>& gate : linkedGates) gate->open(isLeftGate ? leftTurn : -leftTurn);
}

// Linked gates open together, and so they close.
engine::Routine Gate::OpenAndClose(float angle) {
  // With the default speed of 120 and wait of 1.3, a turn of 45 degrees takes about 0.375 seconds
  // each way, so the arrows wait about 2 seconds.
  co_await RotateOverTime(angle);
  co_await engine::Seconds(manager->gateWaitingTime);
  co_await RotateOverTime(0);
  manager->isMoving = false;
}

engine::Routine Gate::RotateOverTime(float angle) {
  constexpr float near = 0.01f;
  while (true) {
    const float now = Owner().LocalAngles().z, left = engine::AngleBetween(now, angle);
    if (std::abs(left) <= near) break;
    Owner().SetLocalAngles({0, 0, now + engine::Towards(0, left, manager->movingSpeed * engine::Time::Delta())});
    co_await engine::NextFrame();
  }
  // Removes the rest of up to 0.01 degrees; open adds to the current angle, so leftovers would add
  // up.
  Owner().SetLocalAngles({0, 0, angle});
}

void Gate::resetGate() {
  // A routine still running would go on turning the gate after the reset.
  StopRoutines();
  Owner().SetLocalAngles({});
}

}  // namespace QM_Common::QM_Extra_3
