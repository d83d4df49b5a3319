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
  void Stop();                 // so does what is hidden: shown again, it begins at rest
  void Push(Vector2 impulse);  // a mass of 1 is as much faster then
  void Twist(float impulse);   // so does a moment of inertia of 1 spin faster
  void HoldPlace(bool held);   // until it is let go, it neither falls nor turns; code can still move it
  void HoldTurn(bool held);    // it moves, but doesn't turn

  void OnEnabled() override;
  void OnDisabled() override;

  static const std::vector<Body*>& Live();
  static Body* Of(const Component& part);  // the one that moves it, or null

  // What physics makes of the fields.
  struct Nature {
    engine::Motion motion = engine::Motion::Static;
    float mass = 1, friction = usualFriction, bounce = 0, gravityShare = 1;
    bool holdsTurn = false;
    friend bool operator==(const Nature&, const Nature&) = default;
  };
  Nature GetNature() const;

  FIELDS(motion, mass, friction, bounce, gravityShare, holdsPlace, holdsTurn)
  OPERATIONS(Switch, Stop, HoldPlace, HoldTurn)

 private:
  friend class Solid;
  static constexpr float usualFriction = 0.4f;  // also of colliders without a body
  Motion motion = Motion::Dynamic;
  float mass = 1;
  float friction = usualFriction;  // with another one: the root of both, multiplied
  float bounce = 0;                // the part of its speed that it keeps when it is thrown back; the greater one counts
  float gravityShare = 1;          // of the scene's gravity
  bool holdsPlace = false, holdsTurn = false;

  Vector2 velocity;
  float spin = 0;
  float twist = 0;  // an impulse that waits for the next step
};

}  // namespace engine
