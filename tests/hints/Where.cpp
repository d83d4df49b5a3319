/*
 * Writes the object's position as rounded canvas units late in each frame: (1.5, -0.25) becomes
 * "96, -16".
 */
#include "tests/hints/Where.h"

#include <cmath>

#include "engine/Class.h"
#include "engine/Object.h"

COMPONENT(Where)

void Where::OnLateFrame() {
  const engine::Vector3 place = Owner().Position() * 64;
  at = std::to_string(std::lround(place.x)) + ", " + std::to_string(std::lround(place.y));
}
