#pragma once
#include <string>
#include <string_view>

#include "engine/Json.h"
#include "engine/Vector.h"

// What a Player sees of the game, in the game's own process. Whatever can't be answered throws std::runtime_error.
namespace Looks {

// "active OBJECT", "read FIELD", "where OBJECT", "touchable", "opened", "copied": see the Player's operations.
// Looking changes nothing.
engine::Json Answer(std::string_view question);

// The middle of what is seen of an object that is named, or a place on the screen: "door" or [640, 360].
engine::Vector2 PlaceOf(const engine::Json& spot, bool mayBeCovered = false);
bool IsReached(const std::string& object);  // by a click

// Changes when anything below the object moves, turns, grows, comes or goes.
size_t Pose(const std::string& object);

}  // namespace Looks
