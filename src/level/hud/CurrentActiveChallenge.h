#pragma once

namespace ZARN_QOX {

// The friend challenge that is being played: while there is one, nothing of the level is read or written.
struct CurrentActiveChallenge {
  static inline bool IsInChallenge = false;
};

}  // namespace ZARN_QOX
