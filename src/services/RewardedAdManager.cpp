/*
 * Shows rewarded adverts of the primary network and gives out what they earn. The show requests
 * differ in their tests, but all end in ShowToStore, which hands GiveReward to the base class as
 * the reward. Closing an advert, or failing to show it, starts the next load. The mediation
 * network's manager calls GiveReward too, so the advert behind a reward need not be one of this
 * class.
 */
#include "services/RewardedAdManager.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "services/AdvertRewards.h"
#include "services/AppOpenAdController.h"
#include "state/AdvertReward.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::RewardedAdManager)

namespace ZARN_QOX {

namespace UtilityClass = UTF::UtilityClass;
namespace UtilityData = UTF::UtilityData;

RewardedAdManager::RewardedAdManager() : AdvertUnit(UtilityData::rewardedAdIdAndroid) {}

void RewardedAdManager::OnFirstFrame() { Start(StartNetwork()); }
engine::Routine RewardedAdManager::StartNetwork() {
  co_await platform::Adverts::Start(platform::AdvertNetwork::Primary, "");
  // Waits for the network, which the app-open adverts are set up after.
  AppOpenAdController::Instance->Initialize();
}

void RewardedAdManager::ShowUnlessBusy(const char* said) {
  if (UtilityData::DisableGoogleAds || !UtilityData::CanShowRewardedAds || IsShowingAd() || IsLoadingAd()) return;
  engine::Log::Info(said);
  showAdId = 0;
  ShowToStore();
}
void RewardedAdManager::ShowRewardedAdsCor() { ShowUnlessBusy("showads"); }
void RewardedAdManager::ShowRewardedAdsCorDouble() { ShowUnlessBusy("showadsdouble"); }
// Leaves showAdId as it is, while the two requests above set it to 0.
void RewardedAdManager::ShowRewardedAdsCorLevels() {
  if (!IsLoadingAd() && !UtilityData::DisableGoogleAds && UtilityData::CanShowRewardedAds) ShowToStore();
}
void RewardedAdManager::LoadRewardedAdsCor() {
  if (!UtilityData::DisableGoogleAds && !IsLoadingAd() && UtilityClass::IsConnectedToInternet()) Start(Load());
}

void RewardedAdManager::ShowToStore() {
  Start(Show({.reward = [this] { GiveReward(); }, .atEnd = "wait for loading"}));
}

void RewardedAdManager::OnLoadFailed(const platform::AdvertError& error) {
  DataManager::Instance->enableAdsBtn.Raise();
  engine::Log::Warning(std::string("Failed to load rewarded ad: ") + error.what() + ", code " +
                       engine::ToText(error.code));
}
void RewardedAdManager::OnShown() {
  DataManager::Instance->enableAdsBtn.Raise();
  UtilityClass::AnalyticsRewardedAdOpen();
}
void RewardedAdManager::OnClosed() {
  engine::Log::Info("Rewarded Ad full screen content closed.");
  DataManager& player = *DataManager::Instance;
  // Reads and clears the mark in one step, so a reward put off by GiveReward is given at one
  // closing only.
  if (std::exchange(giveEarnedCoinsReward, false)) player.GiveEarnedCoinsRewardWatchAds.Raise();
  player.CloseGamePause();
  player.CloseGamePauseCongratulations();
  Start(Load());
}
void RewardedAdManager::OnShowFailed(const platform::AdvertNotice&) {
  DataManager::Instance->consentCheck.Raise();
  Start(Load());
}

void RewardedAdManager::GiveReward() {
  DataManager& player = *DataManager::Instance;
  UtilityClass::AnalyticsRewardedAdSuccess();
  const bool isOnlyNetwork =
      UtilityData::DisableIronsourceAds && UtilityData::DisableEngineAds && !UtilityData::DisableGoogleAds;
  // Puts this reward off until OnClosed, which raises the event. That works only for adverts of
  // this class: if another network could have shown it, the mark might wait for a closing that
  // belongs to a different advert, so the reward is then given at once.
  if (player.gameData.RewardedAdID == AdvertReward::MiniGameHint && isOnlyNetwork)
    giveEarnedCoinsReward = true;
  else
    GiveAdvertReward(AdvertDispatch::General);
  player.enableAdsBtn.Raise();
  // Counts a reward that was put off as well, at the time it is earned.
  player.AddWatchCount();
}
void RewardedAdManager::GiveRewardDouble() {
  DataManager::Instance->RewardedIntertitialAdsDoubleEvent.Raise();
  DataManager::Instance->AddWatchCount();
}

}  // namespace ZARN_QOX
