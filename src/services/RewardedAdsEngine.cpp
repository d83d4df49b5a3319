/*
 * Pays the player if the engine's advert was watched; then, watched or not, it loads the next
 * advert, completes this one, resets the time an advert was last seen and lets the game go on.
 */
#include "services/RewardedAdsEngine.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "services/RewardedAdManager.h"
#include "state/UtilityClass.h"

COMPONENT(ZARN_QOX::RewardedAdsEngine)

namespace ZARN_QOX {

RewardedAdsEngine::RewardedAdsEngine()
    : EngineAdvert(platform::AdvertKind::Rewarded, "engineRewardedAndroid", "engineRewardedIphone") {}

void RewardedAdsEngine::OnCompleted(bool isWatched) {
  if (isWatched) {
    engine::Log::Info("Rewarding user for watching the ad!");
    engine::Log::Info("User has received the reward!");
    RewardedAdManager::Instance->GiveReward();
    ResumeGame();
  }
  LoadAd();
  Complete();
  UTF::UtilityClass::ResetLastAdSeenTime();
  ResumeGame();
}

}  // namespace ZARN_QOX
