#pragma once
#include <string>

#include "platform/Share.h"

// What all buttons have in common by which players send something to others.
namespace ZARN_QOX::Invitation {

// Names this device as the sender. Where no store hands the token on, some links carry the device's id as it is.
std::string DeviceToken();
std::string DeviceTokenForStores();
std::string PlayerToken();  // names the player, for a friendship; empty before they have an id

// Opens the device's page for it. While one is open nothing happens. Title and words are keys of texts; those of the
// words begin with "QM_C_Mail_", since other programs show them.
void Send(const char* title, const char* words, const std::string& link, std::string picture = "");

// From now on the game looks for coins that invited players have brought. `countFirst` is told of the first time.
void NoteThatPlayerShares(void (*countFirst)() = nullptr, void (*count)() = nullptr);

}  // namespace ZARN_QOX::Invitation
