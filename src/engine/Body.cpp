/*
 * Keeps the speeds of bodies and a list of the enabled ones, in the order of their enabling.
 */
#include "engine/Body.h"

#include "engine/Class.h"

COMPONENT(engine::Body)

namespace engine {

namespace {
std::vector<Body*> live;
}

void Body::OnEnabled() { live.push_back(this); }
void Body::OnDisabled() {
  std::erase(live, this);
  Stop();
}

void Body::Stop() {
  velocity = {};
  spin = twist = 0;
}

const std::vector<Body*>& Body::Live() { return live; }

Body* Body::Of(const Component& part) {
  // Begins at the part's own object and goes up; bodies that are off are passed over.
  for (const Object* object = &part.Owner(); object; object = object->Parent())
    for (const auto& component : object->Components())
      if (Component& some = *component; typeid(some) == typeid(Body) && some.IsOn()) return static_cast<Body*>(&some);
  return nullptr;
}

Body::Nature Body::GetNature() const {
  // The field itself stays, so letting go brings the old motion back.
  return {holdsPlace ? Motion::Kinematic : motion, mass, friction, bounce, gravityShare, holdsTurn};
}

void Body::Push(Vector2 impulse) {
  // An impulse of 6 adds 3 to a mass of 2.
  if (mass > 0) velocity = velocity + impulse * (1 / mass);
}
void Body::Twist(float impulse) { twist += impulse; }

void Body::HoldPlace(bool held) {
  holdsPlace = held;
  if (held) Stop();
}
void Body::HoldTurn(bool held) {
  holdsTurn = held;
  if (held) spin = twist = 0;
}

}  // namespace engine
