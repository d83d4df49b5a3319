/*
 * Takes the angle from the cannon to the pointer, keeps it within limits and turns the cannon
 * there, unless play is closed or several fingers are down.
 */
#include "minigames/shooters/CannonController.h"

#include <numbers>

#include "engine/Class.h"
#include "engine/Pointer.h"

COMPONENT(QM_Common::Shooters::CannonController)

namespace QM_Common::Shooters {

engine::Vector2 CannonController::PointerPlace() const {
  return cameraMain->ScreenToWorld(engine::Pointer::At()).Flat();
}

void CannonController::OnFrame() {
  if (!isPlayable || engine::Pointer::FingerCount() > 1) return;
  const engine::Vector2 way = PointerPlace() - Owner().Position().Flat();
  const float angle = std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>;
  // A pointer straight above gives 90 - 90 = 0; one at 10 degrees is held at 30 and gives -60.
  Owner().SetAngles({0, 0, std::clamp<float>(angle, minAngle, maxAngle) - OFFSET_ANGLE});
}

}  // namespace QM_Common::Shooters
