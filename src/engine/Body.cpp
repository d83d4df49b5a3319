#include "engine/Body.h"

#include "engine/Class.h"

COMPONENT(engine::Body)

namespace engine {

void Body::Push(Vector2 impulse) {
  if (mass > 0) velocity = velocity + impulse * (1 / mass);
}
void Body::Twist(float impulse) { twist += impulse; }

void Body::HoldPlace(bool held) {
  holdsPlace = held;
  if (!held) return;
  velocity = {};
  spin = twist = 0;
}
void Body::HoldTurn(bool held) {
  holdsTurn = held;
  if (held) spin = twist = 0;
}

}  // namespace engine
