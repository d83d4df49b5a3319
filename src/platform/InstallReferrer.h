#pragma once
#include <string>

#include "engine/Task.h"

// What the store knows of the way by which the player came to the game.
namespace platform::InstallReferrer {

// The store's answer for players who came without an invitation.
inline constexpr const char* organic = "utm_source=google-play&utm_medium=organic";

// The token of the invitation that has led here, as it stood in the link. Throws when the store can't tell.
engine::Task<std::string> Ask();

}  // namespace platform::InstallReferrer
