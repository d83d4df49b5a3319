/*
 * Starts the mediation network and keeps a rewarded advert ready. Once the network has started,
 * NetworkStarted has the interstitial loaded and the banner set up. Load starts Fetch beside
 * itself and looks for the result at intervals, so isAdLoading is dropped after timeOut even when
 * no answer has come. Show plays what is at hand, or asks for a load and waits next to it. Notices
 * of the advert arrive in Hear, which passes on the reward and loads the next one.
 */
#include "services/IronSourceRewardedAdsManager.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "services/BannerAdsManager.h"
#include "services/IronSourceInterstitialAdsManagerOld.h"
#include "services/RewardedAdManager.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(QOX::IronSourceRewardedAdsManager)

namespace QOX {

using engine::Log::Info;
using engine::Log::Warning;
using platform::AdvertNetwork;
using platform::AdvertNotice;
using ZARN_QOX::DataManager;
namespace UtilityData = UTF::UtilityData;

void IronSourceRewardedAdsManager::OnEnabled() {
  if (!UtilityData::DisableIronsourceAds) NetworkStarted.Add(this, &IronSourceRewardedAdsManager::OnNetworkStarted);
}
void IronSourceRewardedAdsManager::OnDisabled() { NetworkStarted.Remove(this); }
void IronSourceRewardedAdsManager::OnFirstFrame() {
  if (!UtilityData::DisableIronsourceAds) Start(StartNetwork());
}
void IronSourceRewardedAdsManager::OnPaused(bool paused) {
  if (!UtilityData::DisableIronsourceAds) platform::Adverts::SetPaused(AdvertNetwork::Mediation, paused);
}

void IronSourceRewardedAdsManager::InitializeIronsource() {
  Start(StartNetwork());
  // OnEnabled may have subscribed already; removing first keeps it to one call for each start.
  NetworkStarted.Remove(this);
  NetworkStarted.Add(this, &IronSourceRewardedAdsManager::OnNetworkStarted);
  IronSourceInterstitialAdsManagerOld::Instance->InitializeIntertitialAds();
}

engine::Routine IronSourceRewardedAdsManager::StartNetwork() {
  Info("Initializing the IronSource SDK");  // never with its key
  const engine::Task<> start = platform::Adverts::Start(AdvertNetwork::Mediation, UtilityData::IronSourceAppKey);
  // Requested before the wait, and not from OnNetworkStarted, which loads only the interstitial
  // and the banner.
  LoadRewarded();
  co_await start;
  NetworkStarted.Raise();
}
void IronSourceRewardedAdsManager::OnNetworkStarted() {
  Info("IronSource SDK Initialized Successfully!");
  IronSourceInterstitialAdsManagerOld::Instance->LoadInterstitialAds();
  ZARN_QOX::BannerAdsManager::Instance->Initialize();
}

void IronSourceRewardedAdsManager::LoadRewarded() {
  if (!UtilityData::DisableIronsourceAds) Start(Load());
}
void IronSourceRewardedAdsManager::ShowRewarded() {
  // While a load is on, the request is dropped, not queued.
  if (!UtilityData::DisableIronsourceAds && !isAdLoading) Start(Show());
}

engine::Routine IronSourceRewardedAdsManager::Fetch() {
  try {
    // A failed load throws before the assignment, so the earlier advert stays in place.
    advert = co_await platform::Adverts::Load(AdvertNetwork::Mediation, platform::AdvertKind::Rewarded, "");
    advert->Noticed.Add(this, &IronSourceRewardedAdsManager::Hear);
    Info("IronSource Rewarded Ad is now AVAILABLE.");
    // Must come after advert is set, since listeners go on to test whether it can be shown.
    available.Raise();
  } catch (const platform::AdvertError&) {
    Warning("IronSource Rewarded Ad is UNAVAILABLE.");
  }
}

engine::Routine IronSourceRewardedAdsManager::Load() {
  if (isAdLoading) {
    Info("Rewarded ad is already loading. Skipping duplicate request.");
    co_return;
  }
  isAdLoading = true;
  Info("Requesting to load Rewarded Ad...");
  // Not awaited, so a fetch that never answers can't hold the flag for ever. The loop looks every
  // half second, at most 20 times with a timeOut of 10. A later answer still stores its advert and
  // raises available.
  Start(Fetch());
  for (float elapsed = 0; !IsRewardedAvailable() && elapsed < timeOut; elapsed += 0.5f)
    co_await engine::RealSeconds(0.5f);
  isAdLoading = false;
  if (IsRewardedAvailable())
    Info("Rewarded Ad successfully loaded.");
  else
    Warning("Failed to load Rewarded Ad within the timeout period.");
}

// The load begins to wait before this does. So at each look it has already said that it is done, and what has come is
// shown once: when it came, between two looks, the load was still on.
engine::Routine IronSourceRewardedAdsManager::Show() {
  if (IsRewardedAvailable()) {
    Info("Showing Rewarded Video...");
    advert->Show();
    co_return;
  }
  if (isAdLoading) {
    Warning("Rewarded ad is already loading. Skipping duplicate request.");
    co_return;
  }
  Warning("Rewarded ad not ready! Loading now...");
  available.Add(this, &IronSourceRewardedAdsManager::ShowAvailable);
  LoadRewarded();
  for (float elapsed = 0; !IsRewardedAvailable() && elapsed < timeOut; elapsed += 0.5f)
    co_await engine::RealSeconds(0.5f);
  // Needed after a timeout: an advert from a later load could otherwise open although this request
  // has given up.
  available.Remove(this, &IronSourceRewardedAdsManager::ShowAvailable);
  if (IsRewardedAvailable()) {
    Info("Ad is now available! Showing Rewarded Video...");
    // Starts a second Show, which finds the advert at hand and plays it.
    ShowRewarded();
  } else {
    Warning("Ad failed to load within the timeout period.");
  }
}

// Answers one arrival only, as it takes itself off first. The advert is then shown only if one of
// the two flags is set and no load is on.
void IronSourceRewardedAdsManager::ShowAvailable() {
  Info("Ad is now available! Showing Rewarded Video...");
  available.Remove(this, &IronSourceRewardedAdsManager::ShowAvailable);
  if (UtilityData::isStoreOpen || UtilityData::popUp) ShowRewarded();
}

void IronSourceRewardedAdsManager::Hear(AdvertNotice notice) {
  switch (notice.what) {
    case AdvertNotice::Opened:
      isAdLoading = false;
      Info(std::string("Rewarded video ad opened from network: ") + platform::Advert::servedBy);
      return UTF::UtilityClass::AnalyticsAdNetwork(platform::Advert::servedBy);
    case AdvertNotice::Impression:
      return;
    case AdvertNotice::Clicked:
      return Info("Rewarded Video Ad CLICKED.");
    case AdvertNotice::Earned:
      // The reward hangs on this notice alone; closing gives nothing by itself.
      return ZARN_QOX::RewardedAdManager::Instance->GiveReward();
    case AdvertNotice::Closed:
      isAdLoading = false;
      Info("Rewarded Video Ad CLOSED. Reloading...");
      DataManager::Instance->CloseGamePause();
      DataManager::Instance->CloseGamePauseCongratulations();
      return LoadRewarded();
    case AdvertNotice::ShowFailed:
      return Warning("Rewarded Video Failed to Show: " + notice.text);
  }
}

}  // namespace QOX
