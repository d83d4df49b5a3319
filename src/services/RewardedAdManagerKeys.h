#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// The advert that pays a key in the store. It has a unit of its own, so that one is always at hand.
class RewardedAdManagerKeys : public engine::Component {
 public:
  static inline Ref<RewardedAdManagerKeys> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  int showAdId = 0;  // 1: a page wants the advert that is being loaded

  bool IsLoadingAd() const { return _isLoadingAd; }
  bool IsShowingAd() const { return _isShowingAd; }

  void ShowRewardedAdsCor();
  void GiveReward();

  FIELDS(showAdId)
  OPERATIONS(ShowRewardedAdsCor)

 private:
  bool _isLoadingAd = false, _isShowingAd = false;
};

}  // namespace ZARN_QOX
