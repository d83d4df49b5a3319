/*
 * Steps one Box2D world for each scene that has a body, and gathers the pairs of colliders that
 * touched. The static Step makes or drops a scene's world; the private one matches its solids to
 * the scene, leads them, advances the box and lets them follow. Pairs come both from the listener
 * and from the contacts that still touch afterwards.
 */
#include "engine/World.h"

#include <algorithm>
#include <unordered_map>

#include "engine/Scenes.h"
#include "engine/Time.h"

namespace engine {

namespace {

std::vector<Scene*> AllScenes() {
  std::vector<Scene*> scenes{&Scenes::Kept()};
  for (const auto& scene : Scenes::Loaded()) scenes.push_back(scene.get());
  return scenes;
}

World::Pair PairOf(b2Contact& contact) {
  const auto colliderOf = [](b2Fixture& fixture) { return reinterpret_cast<Collider*>(fixture.GetUserData().pointer); };
  return {colliderOf(*contact.GetFixtureA()), colliderOf(*contact.GetFixtureB())};
}

// Every body with the colliders that move with it, then what has none.
std::vector<Solid::Plan> PlansFor(const Scene& scene) {
  std::vector<Solid::Plan> plans;
  // Holds indexes into plans, not pointers, since plans may move its elements as it grows. A
  // second collider of the body at place 0 finds 0 again and joins that plan.
  std::unordered_map<const Object*, size_t> places;
  const auto at = [&](Object& object, Body* mover) -> Solid::Plan& {
    const auto [place, isNew] = places.try_emplace(&object, plans.size());
    return isNew ? plans.emplace_back(Solid::Plan{&object, mover, {}}) : plans[place->second];
  };
  // Bodies come first, so that one without colliders gets a plan too.
  for (Body* body : Body::Live())
    if (&body->Owner().GetScene() == &scene) at(body->Owner(), body);
  for (Collider* collider : Collider::Live()) {
    if (collider->IsTrigger() || &collider->Owner().GetScene() != &scene) continue;
    Body* const mover = Body::Of(*collider);
    at(mover ? mover->Owner() : collider->Owner(), mover).Add(*collider);
  }
  return plans;
}

}  // namespace

void World::Look() {
  for (const Scene* scene : AllScenes())
    if (scene->world)
      for (const auto& solid : scene->world->solids) solid->Look();
}

std::vector<World::Pair> World::Step(float passed) {
  std::vector<Pair> touching;
  for (Scene* scene : AllScenes()) {
    const bool isNeeded =
        std::ranges::any_of(Body::Live(), [&](const Body* body) { return &body->Owner().GetScene() == scene; });
    // Without a body left the world goes with all its solids, even if colliders remain in the
    // scene.
    if (!isNeeded) scene->world.reset();
    if (isNeeded && !scene->world) scene->world = std::make_shared<World>();
    if (isNeeded) scene->world->Step(*scene, passed, touching);
  }
  return touching;
}

void World::Step(Scene& scene, float passed, std::vector<Pair>& touching) {
  Renew(scene);
  for (const auto& solid : solids) solid->Lead(passed);
  begun.clear();
  box.SetGravity({scene.gravity.x, scene.gravity.y});
  box.Step(Time::physicsStep, 8, 3);
  for (const auto& solid : solids) solid->Follow();
  // A pair that began in this step and still touches is added twice, here and from the list below,
  // which also holds pairs whose bounding boxes merely overlap.
  touching.insert(touching.end(), begun.begin(), begun.end());
  for (b2Contact* contact = box.GetContactList(); contact; contact = contact->GetNext())
    if (contact->IsTouching()) touching.push_back(PairOf(*contact));
}

// What has changed its form is made anew; whatever rested on it wakes.
void World::Renew(Scene& scene) {
  std::vector<std::unique_ptr<Solid>> before = std::exchange(solids, {});
  std::unordered_map<const Object*, std::unique_ptr<Solid>*> places;
  // The map points into before, so that vector must keep its size; what is not moved out of it is
  // destroyed at the end.
  for (auto& solid : before) places.emplace(solid->Target(), &solid);
  for (Solid::Plan& plan : PlansFor(scene)) {
    const auto place = places.find(plan.object);
    const bool stays = place != places.end() && (*place->second)->IsLike(plan);
    solids.push_back(stays ? std::move(*place->second) : std::make_unique<Solid>(box, std::move(plan)));
  }
}

// Box2D calls this within box.Step, while its world is locked, so the pair is only noted.
void World::BeginContact(b2Contact* contact) { begun.push_back(PairOf(*contact)); }

}  // namespace engine
