/*
 * Lets an arrow open one gate of the chosen wheel; Open repeats the test behind the clickable
 * state, so a late press does nothing.
 */
#include "minigames/marble-run/Button.h"

#include "engine/Class.h"
#include "minigames/marble-run/Manager.h"
#include "minigames/marble-run/Wheel.h"

COMPONENT(QM_Common::QM_Extra_3::Button)

namespace QM_Common::QM_Extra_3 {

bool Button::CanOpen() const { return manager->canPlay && !manager->isMoving && manager->SelectedWheel; }
void Button::OnFrame() { button->SetClickable(CanOpen()); }

void Button::Open() {
  if (!CanOpen()) return;
  isLeft ? manager->SelectedWheel->openLeftgate() : manager->SelectedWheel->openRightgate();
  // Each opening uses up the choice: the wheel must be touched again.
  manager->deSelectWheel();
}

}  // namespace QM_Common::QM_Extra_3
