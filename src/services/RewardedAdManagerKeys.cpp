#include "services/RewardedAdManagerKeys.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::RewardedAdManagerKeys)

namespace ZARN_QOX {

void RewardedAdManagerKeys::ShowRewardedAdsCor() {}
void RewardedAdManagerKeys::GiveReward() {}

}  // namespace ZARN_QOX
