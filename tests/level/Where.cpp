/*
 * Writes an object's place as text late in each frame and turns such text into a screen point.
 */
#include "tests/level/Where.h"

#include <cmath>
#include <cstdio>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Object.h"

COMPONENT(Where)

void Where::OnLateFrame() {
  const engine::Vector3 place = Owner().Position() * 64;
  at = engine::ToText(std::lround(place.x)) + ", " + engine::ToText(std::lround(place.y));
}

engine::Vector2 Where::OnScreen(const std::string& at) {
  engine::Vector2 place;
  std::sscanf(at.c_str(), "%f, %f", &place.x, &place.y);
  // The text "0, 100" becomes 640, 460.
  return place + engine::Vector2{640, 360};
}
