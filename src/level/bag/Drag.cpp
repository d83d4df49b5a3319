/*
 * Places a dragged object 100 canvas units above the finger: first onto the finger's world point,
 * then up in local units.
 */
#include "level/bag/Drag.h"

#include "engine/Object.h"

namespace QM_Common {

void HangAbove(Object& dragged, const engine::Camera& camera, engine::Vector2 finger) {
  constexpr float distance = 100;  // canvas units
  const engine::Vector3 at = camera.ScreenToWorld(finger);
  dragged.SetPosition({at.x, at.y, 0});
  dragged.SetLocalPosition(dragged.LocalPosition() + engine::Vector3(0, distance));
}

}  // namespace QM_Common
