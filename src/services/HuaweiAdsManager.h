#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// The fourth advert network. It is asked like the others and never has anything.
class HuaweiAdsManager : public engine::Component {
 public:
  static inline Ref<HuaweiAdsManager> Instance;
  static constexpr engine::Keep kept = engine::Keep::Component;

  void ShowInterstitialAd() {}
  void ShowRewardedAd() {}
  void ShowBannerAd() {}
  void HideBannerAd() {}
  void ShowSplashImage() {}
  void ShowSplashVideo() {}
  void OnInterstitialAdClosed() {}
  void SetTestAdStatus() {}
  bool IsIntertitialAdsAvailable() { return false; }
  bool IsRewardedAdsAvailable() { return false; }

  OPERATIONS(ShowInterstitialAd, ShowRewardedAd, ShowBannerAd, HideBannerAd, ShowSplashImage, ShowSplashVideo,
             OnInterstitialAdClosed, SetTestAdStatus)
};

}  // namespace ZARN_QOX
