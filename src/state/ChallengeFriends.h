#pragma once
#include <string>

#include "engine/Record.h"

namespace ZARN_QOX {

// A friend's challenge: to be faster in a level than they were.
struct ChallengeFriends {
  std::string ChallengeID;
  float TargetTimer = 0;  // seconds
  std::string TargetType, TargetName, ChallengeDescription, ChallengerID, ChallengerName;
  int LevelNo = 0;
  std::string ChallengeStatus;
  std::string ChallengerImage;  // a picture; stays on this device

  FIELDS(ChallengeID, TargetTimer, TargetType, TargetName, ChallengeDescription, ChallengerID, ChallengerName, LevelNo,
         ChallengeStatus)
};

}  // namespace ZARN_QOX
