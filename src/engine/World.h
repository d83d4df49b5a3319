#pragma once
#include <memory>
#include <utility>
#include <vector>

#include "engine/Solid.h"

namespace engine {

// Box2D's world of a scene: it is there as long as something in the scene has a body.
class World : b2ContactListener {
 public:
  using Pair = std::pair<Collider*, Collider*>;

  World() { box.SetContactListener(this); }

  static void Look();  // once a frame, before the steps: where has code moved things?
  // One step of physics, at which this part of the way has passed from the last frame to this one. Answers what
  // touches or has touched meanwhile, where one of the two is a dynamic body and neither is a trigger.
  static std::vector<Pair> Step(float passed);

 private:
  void Step(Scene& scene, float passed, std::vector<Pair>& touching);
  void Renew(Scene& scene);
  void BeginContact(b2Contact* contact) override;

  b2World box{{0, 0}};
  std::vector<std::unique_ptr<Solid>> solids;
  std::vector<Pair> begun;  // in this step; what is thrown back may have left again
};

}  // namespace engine
