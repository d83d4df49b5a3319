#pragma once
#include <functional>

#include "engine/Component.h"

namespace ZARN_QOX {

// Adverts between two pages, of the network of the engine's maker.
class IntertitialAdsEngine : public engine::Component {
 public:
  static inline Ref<IntertitialAdsEngine> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  bool IsAdLoaded() const { return adLoaded; }
  void LoadInterstitialAd();
  void ShowInterstitialAd();
  template <std::invocable Code>
  void ShowInterstitialAd(Code onComplete) {  // also called when the advert did not come
    ShowThen(onComplete);
  }

  OPERATIONS(LoadInterstitialAd, ShowInterstitialAd)

 private:
  void ShowThen(std::function<void()> onComplete);
  bool adLoaded = false;
};

}  // namespace ZARN_QOX
