/*
 * Manages one banner, whose view is only a flag until an advert has been loaded for it. Loading
 * takes time, and the banner may be hidden or destroyed meanwhile, so ShowAd, HideAd and DestroyAd
 * record the wish in _bannerView and isHidden, and Load obeys it when the advert arrives.
 */
#include "services/GoogleBannerAdsManager.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::GoogleBannerAdsManager)

namespace ZARN_QOX {

using engine::Log::Info;

void GoogleBannerAdsManager::CreateBannerView() {
  Info("Creating banner view.");
  DestroyAd();
  _bannerView = true;
  Info("Banner view created.");
}

void GoogleBannerAdsManager::LoadAd() {
  if (!_bannerView) CreateBannerView();
  Info("Loading banner ad.");
  Start(Load());
}
engine::Routine GoogleBannerAdsManager::Load() {
  try {
    const auto loaded = co_await platform::Adverts::Load(platform::AdvertNetwork::Primary, platform::AdvertKind::Banner,
                                                         UTF::UtilityData::BannerAdsId);
    // The old advert goes only now that its successor is here. A failed load throws before this
    // point and leaves the old one in place.
    if (advert) advert->Destroy();
    advert = loaded;
    advert->Noticed.Add(this, &GoogleBannerAdsManager::Hear);
    // DestroyAd may have run during the wait; the new advert is then destroyed at once. That also
    // empties the pointer, hence the test on the next line.
    if (!_bannerView) DestroyAd();
    if (advert && isHidden) advert->Hide();
    Info(std::string("Banner view loaded an ad with response : ") + platform::Advert::servedBy);
  } catch (const platform::AdvertError& error) {
    engine::Log::Warning(std::string("Banner view failed to load an ad with error : ") + error.what());
  }
}

void GoogleBannerAdsManager::Hear(platform::AdvertNotice notice) {
  using platform::AdvertNotice;
  switch (notice.what) {
    case AdvertNotice::Opened:
      return Info("Banner view full screen content opened.");
    case AdvertNotice::Impression:
      return Info("Banner view recorded an impression.");
    case AdvertNotice::Clicked:
      return Info("Banner view was clicked.");
    case AdvertNotice::Closed:
      return Info("Banner view full screen content closed.");
    case AdvertNotice::Earned:
    case AdvertNotice::ShowFailed:
      return;
  }
}

void GoogleBannerAdsManager::ShowAd() {
  if (!_bannerView) return;
  Info("Showing banner view.");
  isHidden = false;
  if (advert) advert->Show();
}
void GoogleBannerAdsManager::HideAd() {
  if (!_bannerView) return;
  Info("Hiding banner view.");
  // Kept even when no advert has come yet, so that one arriving later is hidden at once.
  isHidden = true;
  if (advert) advert->Hide();
}
void GoogleBannerAdsManager::DestroyAd() {
  if (_bannerView) Info("Destroying banner view.");
  _bannerView = isHidden = false;
  if (advert) advert->Destroy();
  advert = nullptr;
}
void GoogleBannerAdsManager::LogResponseInfo() {
  if (advert) Info(platform::Advert::servedBy);
}

}  // namespace ZARN_QOX
