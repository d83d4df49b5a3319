/*
 * Shows the rewarded advert that pays a key and hands out its reward. A show passes the payout
 * along as a callback, so the request itself pays nothing. Closing and a failed show both start
 * the next load, while a failed load only raises the event for the key buttons.
 */
#include "services/RewardedAdManagerKeys.h"

#include "engine/Class.h"
#include "services/AdvertRewards.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::RewardedAdManagerKeys)

namespace ZARN_QOX {

RewardedAdManagerKeys::RewardedAdManagerKeys() : AdvertUnit(UTF::UtilityData::rewardedAdIdKeysAndroid) {}

void RewardedAdManagerKeys::ShowRewardedAdsCor() {
  showAdId = 0;
  ShowToStore();
}
void RewardedAdManagerKeys::ShowToStore() {
  Start(Show({.reward = [this] { GiveReward(); }, .atEnd = "wait for loading"}));
}

void RewardedAdManagerKeys::OnLoadFailed(const platform::AdvertError&) {
  DataManager::Instance->enableAdsKeysBtn.Raise();
}
void RewardedAdManagerKeys::OnShown() {
  DataManager::Instance->enableAdsKeysBtn.Raise();
  UTF::UtilityClass::AnalyticsRewardedAdKeyOpen();
}
void RewardedAdManagerKeys::OnClosed() { Start(Load()); }
void RewardedAdManagerKeys::OnShowFailed(const platform::AdvertNotice&) {
  DataManager::Instance->consentCheck.Raise();
  Start(Load());
}

void RewardedAdManagerKeys::GiveReward() {
  UTF::UtilityClass::AnalyticsRewardedAd_Key_Success();
  // Names the payout outright, without writing RewardedAdID first.
  GiveAdvertReward(AdvertDispatch::Keys);
  DataManager::Instance->enableAdsBtn.Raise();
}

}  // namespace ZARN_QOX
