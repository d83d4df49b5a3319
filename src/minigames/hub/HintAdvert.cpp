/*
 * Names the hint as the reward in the player's record, then puts the request to four advert
 * services in turn.
 */
#include "minigames/hub/HintAdvert.h"

#include "services/AskNetwork.h"
#include "services/HuaweiAdsManager.h"
#include "services/IronSourceRewardedAdsManager.h"
#include "services/RewardedAdManager.h"
#include "services/RewardedAdsEngine.h"
#include "state/AdvertReward.h"
#include "state/DataManager.h"

namespace ZARN_QOX {

void ShowHintAdvert(void (RewardedAdManager::*ask)()) {
  // Written before the first request, so that the reward is already named whenever an advert ends.
  DataManager::Instance->gameData.RewardedAdID = AdvertReward::MiniGameHint;
  Ask(ask);
  Ask<RewardedAdsEngine>(&RewardedAdsEngine::ShowAd);
  Ask(&QOX::IronSourceRewardedAdsManager::ShowRewarded);
  Ask(&HuaweiAdsManager::ShowRewardedAd);
}

}  // namespace ZARN_QOX
