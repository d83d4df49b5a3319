/*
 * Shows the primary network's adverts for three payouts, and sends store requests and loading in
 * Russia to the regional network. A store or double request made during a load is noted in
 * showAdId instead of being started; ShowToStore reads that note to choose between the two
 * payouts. Each show carries its own payout callback, wrapped by Paying, so the hooks need not
 * know what was asked for. Closing and a failed show raise the same event and load the next
 * advert.
 */
#include "services/RewardedIntertitialAds.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "services/AdvertRewards.h"
#include "services/YandexRewardedAds.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::RewardedIntertitialAds)

namespace ZARN_QOX {

namespace UtilityClass = UTF::UtilityClass;

namespace {
enum { forStore = 1, forDouble };  // values of showAdId
}

RewardedIntertitialAds::RewardedIntertitialAds() : AdvertUnit(UTF::UtilityData::rewardedInterstitialAdIdKeysAndroid) {}

void RewardedIntertitialAds::ShowRewardedIntertitialAdsCor() {
  Start(Show({.reward = Paying(&RewardedIntertitialAds::GiveReward), .waits = false}));
}
void RewardedIntertitialAds::ShowRewardedIntertitialAdsCorForDouble() {
  if (IsOnScreen()) return;
  if (IsLoadingAd()) {
    // Only a note is left here: 2, which ShowToStore takes for a double. Requests made during one
    // load overwrite each other's note, so the last one counts.
    showAdId = forDouble;
    return;
  }
  showAdId = 0;
  ShowDouble();
}
void RewardedIntertitialAds::ShowDouble() {
  Start(Show({.reward = Paying(&RewardedIntertitialAds::GiveRewardDouble),
              .window = engine::RealSeconds(2),
              .atEnd = "isshowing false"}));
}
void RewardedIntertitialAds::ShowRewardedIntertitialAdsCorForStore() {
  // The regional unit keeps its own state, so showAdId is not touched on this path. It joins a
  // load under way by setting loadandShow, shows an advert at hand, or else starts a load that is
  // meant to end in a show.
  if (DataManager::Instance->gameData.isInRussia) {
    YandexRewardedAds& regional = *YandexRewardedAds::Instance;
    if (regional.isYandexAdLoading) {
      regional.loadandShow = 1;
      return;
    }
    return regional.IsAdsAvailable() ? regional.ShowRewardedAd() : regional.LoadAndShow();
  }
  if (IsOnScreen()) return;
  if (IsLoadingAd()) {
    showAdId = forStore;
    return;
  }
  showAdId = 0;
  ShowToStore();
}
void RewardedIntertitialAds::ShowToStore() {
  // Without this test a double asked for during a load would be paid as a store reward.
  if (showAdId == forDouble) return ShowDouble();
  Start(Show({.reward = Paying(&RewardedIntertitialAds::GiveRewardStore)}));
}
void RewardedIntertitialAds::LoadRewardedIntertialAdsCor() {
  if (DataManager::Instance->gameData.isInRussia) {
    YandexRewardedAds& regional = *YandexRewardedAds::Instance;
    // Nothing is requested while a load runs or an advert is at hand, since RequestRewardedAd
    // would destroy the latter.
    if (!regional.isYandexAdLoading && !regional.IsAdsAvailable()) regional.RequestRewardedAd();
  } else if (!IsLoadingAd() && UtilityClass::IsConnectedToInternet()) {
    Start(Load());
  }
}
void RewardedIntertitialAds::LoadForDouble() {
  // Unlike LoadRewardedIntertialAdsCor, this also refuses while an advert is ready or on screen.
  if (!IsLoadingAd() && !HasAdvert() && !IsOnScreen() && UtilityClass::IsConnectedToInternet()) Start(Load());
}

// Sends the success count first and then runs the payout. The method pointer is kept in the
// closure, so one wrapper serves all three payouts.
std::function<void()> RewardedIntertitialAds::Paying(void (RewardedIntertitialAds::*give)()) {
  return [this, give] {
    UtilityClass::AnalyticsRewardedInterstitialAdSuccess();
    (this->*give)();
  };
}

void RewardedIntertitialAds::OnLoaded() { UtilityClass::AnalyticsRewardedInterstitialAdRequest(); }
void RewardedIntertitialAds::OnLoadFailed(const platform::AdvertError& error) {
  UtilityClass::AnalyticsRewardedInterstitialFail();
  HandleAdLoadingFailure(error.code, error.what());
}
void RewardedIntertitialAds::OnShown() { DataManager::Instance->enableAdsBtn.Raise(); }
void RewardedIntertitialAds::OnClosed() {
  DataManager::Instance->RewardedIntertitialAdsClosed.Raise();
  Start(Load());
}
void RewardedIntertitialAds::OnShowFailed(const platform::AdvertNotice& notice) {
  DataManager::Instance->RewardedIntertitialAdsClosed.Raise();
  HandleAdLoadingFailure(notice.code, notice.text);
  Start(Load());
}

// The text is tested before the code: "No fill" with code 0 warns of a missing advert, not of the
// network. The event for the buttons is raised whichever branch is taken.
void RewardedIntertitialAds::HandleAdLoadingFailure(int code, const std::string& message) {
  const auto tells = [&](const char* what) { return message.find(what) != message.npos; };
  engine::Log::Info("Error: " + message + ", Code: " + engine::ToText(code));
  if (tells("No fill"))
    engine::Log::Warning("No ad available.");
  else if (tells("Dns") || tells("Failed to connect"))
    engine::Log::Warning("DNS error or connection failure occurred while loading the ad: " + message);
  else if (code == 0)
    engine::Log::Warning("Network error occurred while loading the ad: " + message);
  else
    engine::Log::Warning("An unknown error occurred: " + message);
  DataManager::Instance->enableAdsBtn.Raise();
}

void RewardedIntertitialAds::GiveReward() {
  engine::Log::Info("give rewarded intertitial ads");
  DataManager& player = *DataManager::Instance;
  player.popUpExit.Raise();
  player.GiveRewardedIntertitialAds.Raise();
  player.AddWatchCount();
}
void RewardedIntertitialAds::GiveRewardDouble() {
  DataManager::Instance->RewardedIntertitialAdsDoubleEvent.Raise();
  DataManager::Instance->AddWatchCount();
}
void RewardedIntertitialAds::GiveRewardStore() {
  UtilityClass::AnalyticsRewardedAdSuccess();
  GiveAdvertReward(AdvertDispatch::Store);
  DataManager::Instance->enableAdsBtn.Raise();
  DataManager::Instance->AddWatchCount();
}

}  // namespace ZARN_QOX
