#include "social/referral/LevelCompleteRewardShare.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::LevelCompleteRewardShare)

namespace ZARN_QOX {

void LevelCompleteRewardShare::LeaderboardShare() {}

}  // namespace ZARN_QOX
