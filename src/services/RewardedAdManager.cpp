#include "services/RewardedAdManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::RewardedAdManager)

namespace ZARN_QOX {

bool RewardedAdManager::IsRewardedAdAvailable() { return false; }
void RewardedAdManager::ShowRewardedAdsCor() {}
void RewardedAdManager::ShowRewardedAdsCorDouble() {}
void RewardedAdManager::ShowRewardedAdsCorLevels() {}
void RewardedAdManager::LoadRewardedAdsCor() {}
void RewardedAdManager::DestroyAd() {}
void RewardedAdManager::GiveReward() {}
void RewardedAdManager::GiveRewardDouble() {}

}  // namespace ZARN_QOX
