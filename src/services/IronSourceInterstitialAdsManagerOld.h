#pragma once
#include "engine/Component.h"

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

  FIELDS(isLoadingAd)
  OPERATIONS(LoadInterstitialAds, ShowInterstitialAds)
};

}  // namespace QOX
