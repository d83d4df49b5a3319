/*
 * Keeps one interstitial of the mediation network in hand. The rewarded manager raises
 * NetworkStarted, which begins a load here, and closing an advert begins the next. A request to
 * show plays the advert at hand; when none can be shown, it only loads one for a later request.
 */
#include "services/IronSourceInterstitialAdsManagerOld.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "services/IronSourceRewardedAdsManager.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(QOX::IronSourceInterstitialAdsManagerOld)

namespace QOX {

using engine::Log::Info;
using platform::AdvertNetwork;
using platform::AdvertNotice;
using ZARN_QOX::DataManager;
namespace UtilityClass = UTF::UtilityClass;

void IronSourceInterstitialAdsManagerOld::OnEnabled() {
  if (!UTF::UtilityData::DisableIronsourceAds) InitializeIntertitialAds();
}
void IronSourceInterstitialAdsManagerOld::InitializeIntertitialAds() {
  Event<>& started = IronSourceRewardedAdsManager::NetworkStarted;
  // Runs both on enabling and from InitializeIronsource. Removing first keeps a single
  // subscription, so one start is not heard twice.
  started.Remove(this);
  started.Add(this, &IronSourceInterstitialAdsManagerOld::OnNetworkStarted);
}
void IronSourceInterstitialAdsManagerOld::OnNetworkStarted() {
  Info("Sdk in initialized!!");
  LoadInterstitialAds();
}
void IronSourceInterstitialAdsManagerOld::OnPaused(bool paused) {
  platform::Adverts::SetPaused(AdvertNetwork::Mediation, paused);
}

void IronSourceInterstitialAdsManagerOld::LoadInterstitialAds() {
  if (!UTF::UtilityData::DisableIronsourceAds) Start(Load());
}
void IronSourceInterstitialAdsManagerOld::ShowInterstitialAds() {
  if (!UTF::UtilityData::DisableIronsourceAds) Start(Show());
}
bool IronSourceInterstitialAdsManagerOld::IsIntertitialAdsAvailable() {
  if (advert && advert->CanShow()) return true;
  Start(Load());
  return false;
}

engine::Routine IronSourceInterstitialAdsManagerOld::Load() {
  if (!co_await UtilityClass::AskInternetConnected()) co_return;
  // Tested after the wait for the connection, with no further wait before the flag is set, so of
  // two requests that waited together only one goes on.
  if (isLoadingAd) {
    Info("🔄 Interstitial Ad is already loading...");
    co_return;
  }
  Info("🔄 Starting to load Interstitial Ad...");
  isLoadingAd = true;
  try {
    advert = co_await platform::Adverts::Load(AdvertNetwork::Mediation, platform::AdvertKind::Interstitial, "");
    advert->Noticed.Add(this, &IronSourceInterstitialAdsManagerOld::Hear);
  } catch (const platform::AdvertError&) {  // the next request tries again
  }
  // Also reached after a failed load, because the error is caught above. If the flag stayed set,
  // each later load would be skipped.
  isLoadingAd = false;
}

engine::Routine IronSourceInterstitialAdsManagerOld::Show() {
  if (advert && advert->CanShow()) {
    UtilityClass::ResetLastAdSeenTime();
    advert->Show();
    co_return;
  }
  Info("Interstitial not ready! Loading...");
  co_await Load();
}

void IronSourceInterstitialAdsManagerOld::Hear(AdvertNotice notice) {
  const AdvertNotice::What what = notice.what;
  if (what != AdvertNotice::Opened && what != AdvertNotice::ShowFailed && what != AdvertNotice::Closed) return;
  // Only a closed advert is replaced here, but all three notices lift the pause.
  if (what == AdvertNotice::Closed) LoadInterstitialAds();
  DataManager::Instance->CloseGamePause();
  DataManager::Instance->CloseGamePauseCongratulations();
}

}  // namespace QOX
