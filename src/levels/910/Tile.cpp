/*
 * Turns a piece by a sixth of a round per press and tells the manager when the turn ends. The
 * manager's IsMoveing is shared by all its tiles, so one turn holds up presses on the others too.
 */
#include "levels/910/Tile.h"

#include <cmath>

#include "engine/Class.h"
#include "engine/Pointer.h"
#include "level/AudioManager.h"
#include "levels/910/MP10PuzzleManager.h"

COMPONENT(QM_Common::QM_Level_910::puzzle::Tile)

namespace QM_Common::QM_Level_910::puzzle {

void Tile::OnPressed(const engine::PointerEvent& event) {
  if (!manager->CanPlay || manager->MustWait(manager->IsMoveing, [this, event] { OnPressed(event); })) return;
  PlaySound(manager->audioManager, 0);
  manager->IsMoveing = true;
  turn = engine::Tweens::Turn(Owner(), Owner().LocalAngles() + engine::Vector3{0, 0, 60}, 0.2f).Then(this, [this] {
    manager->IsMoveing = false;
    manager->WinCheck();
  });
}

bool Tile::IsPlaced() const {
  return IsZRotationEqualTo(Owner(), 0, 1) || (IsLine && IsZRotationEqualTo(Owner(), 180, 1));
}
bool Tile::IsZRotationEqualTo(const Object& obj, float targetAngle, float tolerance) {
  // The remainder takes the short way round: for target 0 and angle 359.5 it gives 0.5, which is
  // within a tolerance of 1.
  return std::abs(std::remainder(targetAngle - obj.LocalAngles().z, 360.0f)) < tolerance;
}

void Tile::TurnTo(engine::Vector3 angles) {
  // Otherwise a running turn could overwrite the angles set next.
  turn.Kill();
  Owner().SetLocalAngles(angles);
}

}  // namespace QM_Common::QM_Level_910::puzzle
