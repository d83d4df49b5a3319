#pragma once
#include <string>

#include "engine/Type.h"

namespace ZARN_QOX {

// A challenge that an invitation may tell of. It never travels with the link.
struct ChallengeData {
  std::string ChallengerName, ChallengerID;
  int LevelNumber = 0, Timer = 0;
};

// Who sent an invitation to the game, as its link carries it.
struct ReferralData {
  std::string name;  // the sender's device
  ChallengeData Challanged;
  std::string playerId;
  FIELDS(name, playerId)
};

// Who sent an invitation to a friendship, as its link carries it.
struct AddFriendsShareData {
  std::string playerId;
  FIELDS(playerId)
};

}  // namespace ZARN_QOX
