#pragma once
#include "engine/World.h"

// Which colliders begin to touch, for the components that answer it.
namespace engine::Touches {

void Tell(std::vector<World::Pair> touching);  // after each step of physics, with what it has kept apart itself
void Forget(const Collider& collider);         // if it comes back, it touches anew

}  // namespace engine::Touches
