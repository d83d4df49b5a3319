#pragma once
#include "engine/Type.h"

namespace ZARN_QOX {

// The player as other players and the web service know them.
struct UserData {
  bool IsPlayerAddedToDB = false, IsPlayerUserCreated = false, IsPlayerDeviceRegistered = false;
  std::string PlayerID, PlayerUserName, PlayerUserID;
  int PlayerUserImage = 0, PlayerStarCount = 0, PlayerLevelCount = 0;
  std::string PlayerCountry, PlayerState, PlayerCity;
  int PlayerCountryVisibility = 1;
  FIELDS(IsPlayerAddedToDB, IsPlayerUserCreated, IsPlayerDeviceRegistered, PlayerID, PlayerUserName, PlayerUserID,
         PlayerUserImage, PlayerStarCount, PlayerLevelCount, PlayerCountry, PlayerState, PlayerCity,
         PlayerCountryVisibility)
};

}  // namespace ZARN_QOX
