#pragma once
#include "services/EngineAdvert.h"

namespace ZARN_QOX {

// Rewarded adverts of the network of the engine's maker.
class RewardedAdsEngine : public EngineAdvert {
 public:
  static inline Ref<RewardedAdsEngine> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  RewardedAdsEngine();
  void LoadAd() { Load(); }
  void ShowAd() { Show(nullptr); }
  template <std::invocable Code>
  void ShowAd(Code onComplete) {  // also called when no advert came
    Show(onComplete);
  }

  OPERATIONS(LoadAd, ShowAd)

 private:
  void OnCompleted(bool isWatched) override;
};

}  // namespace ZARN_QOX
