#pragma once
#include "engine/Component.h"
#include "platform/Adverts.h"

namespace QOX {

// Adverts between two pages, of the mediation network.
class IronSourceInterstitialAdsManagerOld : public engine::Component {
 public:
  static inline Ref<IronSourceInterstitialAdsManagerOld> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  bool isLoadingAd = false;

  void LoadInterstitialAds();
  void ShowInterstitialAds();
  bool IsIntertitialAdsAvailable();  // loads one when there is none
  void InitializeIntertitialAds();

  void OnEnabled() override;
  void OnPaused(bool paused) override;

  FIELDS(isLoadingAd)
  OPERATIONS(LoadInterstitialAds, ShowInterstitialAds)

 private:
  void OnNetworkStarted();
  engine::Routine Load();
  engine::Routine Show();
  void Hear(platform::AdvertNotice notice);

  Shared<platform::Advert> advert;
};

}  // namespace QOX
