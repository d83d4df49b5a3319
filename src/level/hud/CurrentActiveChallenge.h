#pragma once
#include "engine/List.h"
#include "state/ChallengeFriends.h"

namespace ZARN_QOX {

// The friend challenge that is being played: while there is one, nothing of the level is read or written.
struct CurrentActiveChallenge {
  static inline bool IsInChallenge = false;
  static inline Shared<ChallengeFriends> CurrentChallenge;  // the same record for hub, level and result
  static inline bool IsRetry = false;
};

}  // namespace ZARN_QOX
