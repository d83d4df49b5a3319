#pragma once
#include <box2d/box2d.h>

#include <vector>

#include "engine/Body.h"
#include "engine/Collider.h"

namespace engine {

// Where something stands and how far it is turned, in degrees.
struct Pose {
  Vector2 at;
  float angle = 0;
  friend bool operator==(const Pose&, const Pose&) = default;
  static Pose Of(const Object& object);
};

// What is one thing for physics: an object with a body and the colliders that move with it, or one with colliders that
// have no body, which stands.
class Solid {
 public:
  // A collider as seen from the body; of what stands, as it lies in the world.
  struct Part {
    Collider* collider;
    float radius;  // 0 unless it is a circle
    std::vector<Vector2> corners;
  };
  struct Plan {
    Object* object;
    Body* mover;  // none: it stands
    std::vector<Part> parts;
    void Add(Collider& collider);
  };

  Solid(b2World& world, Plan plan);
  Solid(const Solid&) = delete;
  Solid& operator=(const Solid&) = delete;
  ~Solid();

  const Object* Target() const { return object.Get(); }  // null once it is gone
  bool IsLike(const Plan& other) const;                  // but for its place
  void Look();                                           // once a frame: has code moved it?
  // Before a step of physics, at which this part of the way has passed from the last frame to this one.
  void Lead(float passed);
  void Follow();  // after the step: the object goes where physics has moved it

 private:
  void AddShape(const Part& part);
  void Weigh();
  void Put();
  void Glide(const Pose& target);
  void Move(Vector2 way, float turn);

  Ref<Object> object;
  Plan plan;
  Body::Nature nature;
  b2Body* body;
  Pose before, now;    // where the object was in the last frame, and is in this one
  bool jumps = false;  // code has put it there: it was never between the two
};

}  // namespace engine
