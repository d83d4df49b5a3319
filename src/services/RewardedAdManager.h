#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Rewarded adverts of the primary network. Here is also decided what any watched advert pays: whoever asks for one
// writes into GameData::RewardedAdID what it shall be, and the networks call GiveReward.
class RewardedAdManager : public engine::Component {
 public:
  static inline Ref<RewardedAdManager> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  int showAdId = 0;  // 1: a page wants the advert that is being loaded

  bool IsLoadingAd() const { return _isLoadingAd; }
  bool IsShowingAd() const { return _isShowingAd; }
  bool IsRewardedAdAvailable();

  void ShowRewardedAdsCor();
  void ShowRewardedAdsCorDouble();  // for twice the reward of a task
  void ShowRewardedAdsCorLevels();  // in a level
  void LoadRewardedAdsCor();
  void DestroyAd();

  void GiveReward();
  void GiveRewardDouble();

  FIELDS(showAdId)
  OPERATIONS(ShowRewardedAdsCor, ShowRewardedAdsCorDouble, ShowRewardedAdsCorLevels, LoadRewardedAdsCor, DestroyAd)

 private:
  bool _isLoadingAd = false, _isShowingAd = false;
};

}  // namespace ZARN_QOX
