/*
 * Turns the box by quarters or over, then has the manager let the stones fall. The pose is kept as
 * `quarters` and `isFlipped`, and each turn glides from the present angles to the pose computed
 * from these two.
 */
#include "minigames/turning-box/Board.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Rotation.h"
#include "engine/Time.h"
#include "minigames/turning-box/Manager.h"

COMPONENT(QM::ExtraPuzzle_2::Board)

namespace QM::ExtraPuzzle_2 {

engine::Vector3 Board::Target() const { return {isFlipped ? 180.0f : 0.0f, 0, 90.0f * static_cast<float>(quarters)}; }

void Board::RotateByAngle(float angle) {
  const int turns = engine::RoundToInt(angle / 90);
  // Seen from behind, a turn runs the other way: flipped at 0, an angle of 90 gives -1 quarter.
  quarters = (quarters + (isFlipped ? -turns : turns)) % 4;
  Start(RotateOverTime(Target()));
}

void Board::flipTheBoard() {
  isFlipped = !isFlipped;
  Start(RotateOverTime(Target()));
}

engine::Routine Board::RotateOverTime(engine::Vector3 target) {
  PlaySound(manager->audioManager, 0);
  manager->isMovingg = true;
  const engine::Vector3 start = Owner().LocalAngles();
  for (float passed = 0; passed < manager->duration; passed += engine::Time::Delta()) {
    Owner().SetLocalAngles(engine::BlendRotations(start, target, passed / manager->duration));
    co_await engine::NextFrame();
  }
  // The loop stops short of the full angle, so the exact one is set here.
  Owner().SetLocalAngles(target);
  manager->triggerFall();
}

void Board::resetBoard() {
  // Otherwise a turn under way would go on setting angles and start a fall.
  StopRoutines();
  isFlipped = manager->isMovingg = false;
  quarters = 0;
  Owner().SetLocalAngles({});
}

}  // namespace QM::ExtraPuzzle_2
