#pragma once
#include <string>

#include "engine/Event.h"

// Addresses by which the game is opened: invitations of friends.
namespace platform::Links {

inline Event<std::string> OnOpened;  // with the full address

// The address that starts the game is told when its first scene runs, so that everything in it can listen.
void OpenAtStart(std::string address);
const std::string& OpenedAtStart();  // empty when the player has started the game

// What stands behind "key=" in an address, up to the next "&", as it is.
std::string ValueIn(const std::string& address, const std::string& key);

}  // namespace platform::Links
