#pragma once
#include "engine/Vector.h"

// Turns in space, written as the three plain angles of an object: turned about z first, then x, then y.
namespace engine {

// The shortest way from one to the other, and exactly the other at its end.
Vector3 BlendRotations(Vector3 from, Vector3 to, float part);
// Also when the angles differ: (180, 0, 0) is (0, 180, 180).
bool IsSameRotation(Vector3 a, Vector3 b);
// Turned further about its own axes, wherever they point by now.
Vector3 TurnedBy(Vector3 angles, Vector3 further);

// Where the upper side points to, and the turn about z that points it there.
Vector3 UpOf(Vector3 angles);
Vector3 WithUp(Vector2 direction);

}  // namespace engine
