/*
 * Turns a mirror by the manager's RotateAmount while play is allowed, then asks for a win test;
 * the beam follows when the manager traces it in a frame.
 */
#include "levels/902/Reflector.h"

#include "engine/Class.h"
#include "level/AudioManager.h"
#include "levels/902/MP2PuzzleManager.h"

COMPONENT(QM_Common::QM_Level_902::Reflector)

namespace QM_Common::QM_Level_902 {

void Reflector::OnPressed(const engine::PointerEvent&) {
  if (!manager->CanPlay) return;
  PlaySound(manager->audioManager, 0);
  Owner().SetLocalAngles(Owner().LocalAngles() + engine::Vector3(0, 0, manager->RotateAmount));
  manager->WinCheck();
}

}  // namespace QM_Common::QM_Level_902
