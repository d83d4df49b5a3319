#pragma once
#include "engine/Object.h"

namespace engine {

ENUM(Motion, Dynamic, Kinematic, Static)

// Lets physics move its object, with the colliders on it and below it. Dynamic: it falls by the gravity of its scene,
// rolls and is stopped. Kinematic: it moves with its own speed, or as code moves it, and pushes others out of its way.
// Static: it stands, as a collider without a body does.
class Body final : public Component {
 public:
  Motion GetMotion() const { return motion; }
  void SetMotion(Motion value) { motion = value; }
  Vector2 Velocity() const { return velocity; }  // units a second
  void SetVelocity(Vector2 value) { velocity = value; }
  float Spin() const { return spin; }  // degrees a second, to the left
  void SetSpin(float value) { spin = value; }
  void Push(Vector2 impulse);  // a mass of 1 is as much faster then
  void Twist(float impulse);   // so does a moment of inertia of 1 spin faster
  void HoldPlace(bool held);   // until it is let go, it neither falls nor turns; code can still move it
  void HoldTurn(bool held);    // it moves, but doesn't turn

  FIELDS(motion, mass, friction, bounce, gravityShare, holdsPlace, holdsTurn)
  OPERATIONS(Switch, HoldPlace, HoldTurn)

 private:
  Motion motion = Motion::Dynamic;
  float mass = 1;
  float friction = 0.4f;   // with another one: the root of both, multiplied
  float bounce = 0;        // the part of its speed that it keeps when it is thrown back; the greater one counts
  float gravityShare = 1;  // of the scene's gravity
  bool holdsPlace = false, holdsTurn = false;

  Vector2 velocity;
  float spin = 0;
  float twist = 0;  // an impulse that waits for the next step
};

}  // namespace engine
