#pragma once
#include <functional>

#include "engine/Component.h"

namespace ZARN_QOX {

// Some things need a network, and adverts a fast one. A page says what it wants to do then; without a network, or with
// one that is too slow, the notices of the scene say so. It never stops the game while it asks.
enum class Speed { Any, Good };
struct OnlineGate {
  Speed speed = Speed::Any;
  std::function<void()> offline;  // in place of the common notices
  std::function<void()> slow;
};
void WhenOnline(engine::Component* page, std::function<void()> go, OnlineGate gate = {});

// For who has just asked for an advert. One may be there already, so only the network's silence is told.
void SayWhenNoAdvertComes();

}  // namespace ZARN_QOX
