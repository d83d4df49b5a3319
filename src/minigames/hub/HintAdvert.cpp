#include "minigames/hub/HintAdvert.h"

#include "services/AskNetwork.h"
#include "services/HuaweiAdsManager.h"
#include "services/IronSourceRewardedAdsManager.h"
#include "services/RewardedAdManager.h"
#include "services/RewardedAdsEngine.h"
#include "state/DataManager.h"

namespace ZARN_QOX {

void ShowHintAdvert(void (RewardedAdManager::*ask)()) {
  constexpr int miniGameHint = 16;
  DataManager::Instance->gameData.RewardedAdID = miniGameHint;
  Ask(ask);
  Ask<RewardedAdsEngine>(&RewardedAdsEngine::ShowAd);
  Ask(&QOX::IronSourceRewardedAdsManager::ShowRewarded);
  Ask(&HuaweiAdsManager::ShowRewardedAd);
}

}  // namespace ZARN_QOX
