#pragma once
#include <functional>

#include "engine/Component.h"

namespace ZARN_QOX {

// Rewarded adverts of the network of the engine's maker.
class RewardedAdsEngine : public engine::Component {
 public:
  static inline Ref<RewardedAdsEngine> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  bool IsAdLoaded() const { return adLoaded; }
  void LoadAd();
  void ShowAd();
  template <std::invocable Code>
  void ShowAd(Code onComplete) {  // also called when the advert did not come
    ShowThen(onComplete);
  }

  OPERATIONS(LoadAd, ShowAd)

 private:
  void ShowThen(std::function<void()> onComplete);
  bool adLoaded = false;
};

}  // namespace ZARN_QOX
