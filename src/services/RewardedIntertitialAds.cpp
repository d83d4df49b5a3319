#include "services/RewardedIntertitialAds.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::RewardedIntertitialAds)

namespace ZARN_QOX {

bool RewardedIntertitialAds::IsRewardedInterstitialAdAvailable() { return false; }
void RewardedIntertitialAds::ShowRewardedIntertitialAdsCor() {}
void RewardedIntertitialAds::ShowRewardedIntertitialAdsCorForDouble() {}
void RewardedIntertitialAds::ShowRewardedIntertitialAdsCorForStore() {}
void RewardedIntertitialAds::LoadRewardedIntertialAdsCor() {}
void RewardedIntertitialAds::DestroyAd() {}
void RewardedIntertitialAds::GiveReward() {}
void RewardedIntertitialAds::GiveRewardDouble() {}
void RewardedIntertitialAds::GiveRewardStore() {}

}  // namespace ZARN_QOX
