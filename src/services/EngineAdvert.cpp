/*
 * Loads and shows one advert placement, with coroutines for the waiting. Show leads to
 * ShowWhenLoaded, which loads if nothing is ready and looks at adLoaded once a frame. After that
 * the advert's notices drive everything through Hear, which frees isShowingAd and passes the
 * result to the derived class or, after a failure, straight to Complete.
 */
#include "services/EngineAdvert.h"

#include "engine/Class.h"
#include "engine/Guard.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Time.h"
#include "platform/Device.h"
#include "platform/Settings.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::EngineAdvert)

namespace ZARN_QOX {

using engine::Log::Info;
using engine::Log::Warning;
using platform::AdvertNotice;

EngineAdvert::EngineAdvert(platform::AdvertKind kind, const char* android, const char* iphone)
    : kind(kind), androidEntry(android), iphoneEntry(iphone) {}

void EngineAdvert::OnCreated() {
  // Each kind of device other than "iPhone" gets the Android entry.
  _adUnitId = platform::Settings::Text(platform::Device::Kind() == "iPhone" ? iphoneEntry : androidEntry);
}

void EngineAdvert::Load() {
  if (UTF::UtilityData::DisableEngineAds) return;
  Info("Loading Ad: " + _adUnitId);
  adLoaded = false;
  Start(Fetch());
}
engine::Routine EngineAdvert::Fetch() {
  try {
    advert = co_await platform::Adverts::Load(platform::AdvertNetwork::EngineMaker, kind, _adUnitId);
    advert->Noticed.Add(this, &EngineAdvert::Hear);
    Info("Ad Loaded: " + _adUnitId);
    adLoaded = true;
  } catch (const platform::AdvertError& error) {
    Warning("Failed to load Ad: " + _adUnitId + " - " + engine::ToText(error.code) + " - " + error.what());
    adLoaded = false;
  }
}

void EngineAdvert::Show(std::function<void()> onComplete) {
  // A request refused here neither runs its completion step nor replaces the stored one.
  if (UTF::UtilityData::DisableEngineAds || isShowingAd) return;
  if (onComplete) onAdComplete = std::move(onComplete);
  Start(ShowWhenLoaded());
}
engine::Routine EngineAdvert::ShowWhenLoaded() {
  constexpr float timeOut = 5;
  isShowingAd = true;
  if (!adLoaded) Load();
  // A failed load leaves adLoaded false, so it is waited out like a slow one. With frames of 0.02
  // seconds the loop gives up after about 250 of them.
  for (float timer = 0; !adLoaded; timer += engine::Time::RealDelta()) {
    if (timer >= timeOut) {
      Warning("Ad not loaded in time.");
      // Cleared before the completion step, which could otherwise not ask for another advert: Show
      // refuses while this is true.
      isShowingAd = false;
      Complete();
      co_return;
    }
    co_await engine::NextFrame();
  }
  Info("Showing Ad: " + _adUnitId);
  UTF::UtilityClass::ResetLastAdSeenTime();
  advert->Show();
}

void EngineAdvert::Complete() {
  if (onAdComplete) engine::Guarded(this, "end of an advert", onAdComplete);
}
void EngineAdvert::ResumeGame() {
  DataManager::Instance->CloseGamePause();
  DataManager::Instance->CloseGamePauseCongratulations();
}

void EngineAdvert::Hear(AdvertNotice notice) {
  switch (notice.what) {
    case AdvertNotice::Opened:
      // An interstitial counts as watched once it opens; other kinds must wait for Earned. Setting
      // it here also clears the result of the previous showing.
      isWatched = kind == platform::AdvertKind::Interstitial;
      return Info("Ad Show Started: " + _adUnitId);
    case AdvertNotice::Earned:
      isWatched = true;
      return;
    case AdvertNotice::Closed:
      Info("Ad Completed: " + _adUnitId + ", State: " + (isWatched ? "COMPLETED" : "SKIPPED"));
      isShowingAd = false;
      return OnCompleted(isWatched);
    case AdvertNotice::ShowFailed:
      Warning("Ad Show Failed: " + _adUnitId + " - " + engine::ToText(notice.code) + " - " + notice.text);
      isShowingAd = false;
      ResumeGame();
      return Complete();
    default:
      return;
  }
}

}  // namespace ZARN_QOX
