/*
 * Measures how far a finger goes round a thing, as the angle between two directions in the space
 * of its parent. Begin has to set the first direction.
 */
#include "levels/FingerTurn.h"

#include <numbers>

#include "engine/Pointer.h"

namespace QM_Common {

engine::Vector2 FingerTurn::Direction(const Object& thing, engine::Vector2 finger) {
  return engine::Pointer::ToLocal(*thing.Parent(), finger) - thing.LocalPosition().Flat();
}

float FingerTurn::Next(const Object& thing, engine::Vector2 finger) {
  const engine::Vector2 from = std::exchange(last, Direction(thing, finger));
  // Cross and dot product give a signed angle: from (1, 0) to (0, 1) it is atan2(1, 0), thus 90
  // degrees.
  const float turn = std::atan2(from.x * last.y - from.y * last.x, from.x * last.x + from.y * last.y);
  return turn * 180 / std::numbers::pi_v<float>;
}

}  // namespace QM_Common
