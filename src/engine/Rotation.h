#pragma once
#include "engine/Vector.h"

// Turns in space, written as the three plain angles of an object: turned about z first, then x, then y.
namespace engine {

// Turns the shortest way: `from` at part 0, exactly `to` at part 1.
Vector3 BlendRotations(Vector3 from, Vector3 to, float part);
// Different angles may be the same rotation: (180, 0, 0) is (0, 180, 180).
bool IsSameRotation(Vector3 a, Vector3 b);
// An object with these angles, turned further about its own axes.
Vector3 TurnedBy(Vector3 angles, Vector3 further);

// The direction in which the upper side of an object with these angles points, and the turn about z that points it in a
// direction.
Vector3 UpOf(Vector3 angles);
Vector3 WithUp(Vector2 direction);

}  // namespace engine
