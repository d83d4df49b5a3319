/*
 * Finds which colliders have begun to touch since the last step and tells the components that
 * listen. Tell takes the pairs that physics reports, adds those that merely overlap, and compares
 * the result with the pairs known from the step before. Only new pairs are told, once to each
 * side.
 */
#include "engine/Touches.h"

#include <set>
#include <unordered_set>

#include "engine/Life.h"

namespace engine::Touches {

namespace {

using Pair = World::Pair;
std::set<Pair> known;  // what touched after the last step

// Gives a pair the same form whichever collider comes first, so that the set finds it again.
Pair Sorted(const Pair& pair) { return pair.first < pair.second ? pair : Pair(pair.second, pair.first); }

using Hearers = std::unordered_set<const Object*>;
// The nearest object upwards that listens answers, beginning with the collider's own; those above
// it are not told.
Object* HearerOf(const Collider& collider, const Hearers& hearers) {
  Object* object = &collider.Owner();
  while (object && !hearers.contains(object)) object = object->Parent();
  return object;
}

struct Place {
  Collider* collider;
  Box box;
  const Body* body;
  bool isHeard;
  bool IsPushed() const {  // by all that is no trigger
    return body && !collider->IsTrigger() && body->GetNature().motion == Motion::Dynamic;
  }
};

bool AreNear(const Box& a, const Box& b) {
  constexpr float margin = 0.01f;
  return a.at.x < b.End().x + margin && b.at.x < a.End().x + margin && a.at.y < b.End().y + margin &&
         b.at.y < a.End().y + margin;
}

bool Touch(const Place& a, const Place& b) {
  if (!AreNear(a.box, b.box)) return false;
  const Object &first = a.collider->Owner(), &second = b.collider->Owner();
  if (&first == &second || (a.body && a.body == b.body) || &first.GetScene() != &second.GetScene()) return false;
  // Physics reports such a pair itself: one side is pushed about and neither is a trigger.
  const bool isJoined = (a.IsPushed() && !b.collider->IsTrigger()) || (b.IsPushed() && !a.collider->IsTrigger());
  return !isJoined && a.collider->Touches(*b.collider);
}

// Adds what lies on or in something else, though physics doesn't keep the two apart.
void AddLying(std::vector<Pair>& touching, const Hearers& hearers) {
  std::vector<Place> places;
  for (Collider* collider : Collider::Live())
    places.push_back({collider, collider->WorldBox(), Body::Of(*collider), HearerOf(*collider, hearers) != nullptr});
  for (size_t i = 0; i < places.size(); ++i)
    for (size_t j = i + 1; j < places.size(); ++j)
      if ((places[i].isHeard || places[j].isHeard) && Touch(places[i], places[j]))
        touching.emplace_back(places[i].collider, places[j].collider);
}

void TellOne(Collider& own, Collider& other, const Hearers& hearers) {
  const Object* const hearer = HearerOf(own, hearers);
  if (!hearer) return;
  std::vector<Component*> components;
  // Copied first, as an answer may add or remove components while the loop runs.
  for (const auto& component : hearer->Components()) components.push_back(component.get());
  for (Component* component : components)
    if (component->IsLive() && own.IsLive() && other.IsLive())
      Guarded(component, "OnTouched", [&] { component->OnTouched(own, other); });
}

}  // namespace

void Tell(std::vector<Pair> touching) {
  Hearers hearers;
  for (const Component* component : Life::TouchHearers()) hearers.insert(&component->Owner());
  const std::set<Pair> before = std::exchange(known, {});
  // Known stays empty here, so what already touches counts as new once somebody listens.
  if (hearers.empty()) return;
  AddLying(touching, hearers);
  std::vector<Pair> begun;
  // The insertion also drops pairs that were reported twice. All new pairs are gathered before
  // anyone is told, since an answer may lead to Forget, which changes the known ones.
  for (const Pair& pair : touching)
    if (known.insert(Sorted(pair)).second && !before.contains(Sorted(pair))) begun.push_back(pair);
  for (const auto& [one, other] : begun) {
    TellOne(*one, *other, hearers);
    TellOne(*other, *one, hearers);
  }
}

void Forget(const Collider& collider) {
  std::erase_if(known, [&](const Pair& pair) { return pair.first == &collider || pair.second == &collider; });
}

}  // namespace engine::Touches
