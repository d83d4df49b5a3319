#pragma once
#include "engine/Ref.h"
#include "state/ChallengeFriends.h"

namespace ZARN_QOX {

// The friend challenge that is being played: while there is one, nothing of the level is read or written.
struct CurrentActiveChallenge {
  static inline bool IsInChallenge = false;
  static inline ChallengeFriends CurrentChallenge;
  static inline bool IsRetry = false;
};

}  // namespace ZARN_QOX
