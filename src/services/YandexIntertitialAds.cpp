/*
 * Keeps one interstitial advert of the regional network and writes its events to the log. A
 * request discards the advert at hand and starts a load; a failed load repeats the request later.
 * A show clears the loaded mark, and Hear answers the network's notices, asking for the next
 * advert on closing or after a failed show.
 */
#include "services/YandexIntertitialAds.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "state/UtilityData.h"

COMPONENT(QOX::YandexIntertitialAds)

namespace QOX {

using platform::AdvertNetwork;
using platform::AdvertNotice;

void YandexIntertitialAds::OnCreated() { platform::Adverts::Start(AdvertNetwork::Regional, ""); }

void YandexIntertitialAds::Say(const std::string& text) {
  // Saying "a" and then "b" gives b, the divider, then a.
  message = text + "\n--------\n" + message;
  engine::Log::Info(text);
}

void YandexIntertitialAds::RequestInterstitial() {
  if (interstitial) interstitial->Destroy();
  interstitial = nullptr;
  StopRoutines();  // of a request before: only one is under way
  // A retry still waiting from a failed load would otherwise throw away the advert that this
  // request brings.
  CancelCalls(&YandexIntertitialAds::RequestInterstitial);
  Start(Load());
  Say("Interstitial is requested");
}

engine::Routine YandexIntertitialAds::Load() {
  try {
    interstitial = co_await platform::Adverts::Load(AdvertNetwork::Regional, platform::AdvertKind::Interstitial,
                                                    UTF::UtilityData::IntertitialAdIdYandex);
    loaded = 1;
    Say("HandleAdLoaded event received");
  } catch (const platform::AdvertError& error) {
    Say(std::string("HandleAdFailedToLoad event received with message: ") + error.what());
    CallLater(&YandexIntertitialAds::RequestInterstitial, 30);  // the network may be gone for long
  }
}

bool YandexIntertitialAds::isAdsAvailable() {
  // Both are needed: once a show has been asked for, the object can still be there with loaded at
  // 0.
  if (interstitial && loaded == 1) return true;
  // A negative answer costs a new request, which also drops a load under way.
  RequestInterstitial();
  return false;
}

void YandexIntertitialAds::ShowInterstitialYandex() {
  if (!interstitial) return Say("Interstitial is not ready yet");
  interstitial->Noticed.RemoveAll();  // of an attempt that failed
  interstitial->Noticed.Add(this, &YandexIntertitialAds::Hear);
  loaded = 0;
  interstitial->Show();
}

void YandexIntertitialAds::Hear(AdvertNotice notice) {
  switch (notice.what) {
    case AdvertNotice::Opened:
      Say("HandleAdShown event received");
      return RequestInterstitial();
    case AdvertNotice::Impression:
      return Say("HandleImpression event received with data: " + notice.text);
    case AdvertNotice::Clicked:
      return Say("HandleAdClicked event received");
    case AdvertNotice::Earned:
      return;
    case AdvertNotice::Closed:
      Say("HandleAdDismissed event received");
      return RequestInterstitial();
    case AdvertNotice::ShowFailed:
      Say("HandleAdFailedToShow event received with message: " + notice.text);
      return RequestInterstitial();
  }
}

}  // namespace QOX
