#pragma once
#include "engine/Component.h"

namespace QOX {

// Rewarded adverts of the mediation network, which it also starts.
class IronSourceRewardedAdsManager : public engine::Component {
 public:
  static inline Ref<IronSourceRewardedAdsManager> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  bool isAdLoading = false;
  float timeOut = 10;  // seconds to wait for an advert

  void LoadRewarded();
  void ShowRewarded();
  bool IsRewardedAvailable();
  void InitializeIronsource();

  FIELDS(isAdLoading, timeOut)
  OPERATIONS(LoadRewarded, ShowRewarded)
};

}  // namespace QOX
