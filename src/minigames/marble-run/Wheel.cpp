/*
 * Passes a touch on to the manager, which keeps this wheel as the chosen one, and opens a gate
 * with its linked ones when an arrow asks. Left gates turn by the positive angle, right ones by
 * the negative.
 */
#include "minigames/marble-run/Wheel.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Time.h"
#include "minigames/marble-run/Gate.h"
#include "minigames/marble-run/Manager.h"

COMPONENT(QM_Common::QM_Extra_3::Wheel)

namespace QM_Common::QM_Extra_3 {

void Wheel::OnPressed(const engine::PointerEvent&) { manager->SelectWheel(this); }

void Wheel::openLeftgate() {
  Leftgate->open(Gate::leftTurn);
  Leftgate->checkLinkedGates();
}
void Wheel::openRightgate() {
  Rightgate->open(-Gate::leftTurn);
  Rightgate->checkLinkedGates();
}

void Wheel::resetWheel() {
  // Linked gates need no care here, since Manager::Clear resets every wheel in its list.
  Leftgate->resetGate();
  Rightgate->resetGate();
}

engine::Vector3 Wheel::Next(engine::Vector3 from, engine::Vector3 to) const {
  // Scaled by the frame time, so movingSpeed is in units a second.
  return engine::Towards(from, to, movingSpeed * engine::Time::Delta());
}

}  // namespace QM_Common::QM_Extra_3
