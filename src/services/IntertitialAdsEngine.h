#pragma once
#include "services/EngineAdvert.h"

namespace ZARN_QOX {

// Adverts between two pages, of the network of the engine's maker.
class IntertitialAdsEngine : public EngineAdvert {
 public:
  static inline Ref<IntertitialAdsEngine> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  IntertitialAdsEngine();
  void LoadInterstitialAd() { Load(); }
  void ShowInterstitialAd() { Show(nullptr); }
  template <std::invocable Code>
  void ShowInterstitialAd(Code onComplete) {  // also called when no advert came
    Show(onComplete);
  }

  OPERATIONS(LoadInterstitialAd, ShowInterstitialAd)

 private:
  void OnCompleted(bool isWatched) override;
};

}  // namespace ZARN_QOX
