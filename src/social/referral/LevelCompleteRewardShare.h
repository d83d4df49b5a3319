#pragma once
#include "social/referral/ChallengeShare.h"

namespace ZARN_QOX {

// The same at the end of a level, with a second button that shares the level's board.
class LevelCompleteRewardShare : public ChallengeShare {
 public:
  Ref<engine::Button> LeaderboardShareBtn;

  void OnFirstFrame() override;
  void LeaderboardShare();

  FIELDS(LeaderboardShareBtn)
  REQUIRED()
};

}  // namespace ZARN_QOX
