#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Adverts of the primary network that pay in a level, for twice a level's reward, and in store, daily gifts and free
// wheel. Players in Russia get those of the regional network for the latter.
class RewardedIntertitialAds : public engine::Component {
 public:
  static inline Ref<RewardedIntertitialAds> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  int showAdId = 0;  // 1: a page wants the advert that is being loaded

  bool IsLoadingAd() const { return _isLoadingAd; }
  bool IsShowingAd() const { return _isShowingAd; }
  bool IsRewardedInterstitialAdAvailable();

  void ShowRewardedIntertitialAdsCor();  // in a level
  void ShowRewardedIntertitialAdsCorForDouble();
  void ShowRewardedIntertitialAdsCorForStore();
  void LoadRewardedIntertialAdsCor();
  void DestroyAd();

  void GiveReward();
  void GiveRewardDouble();
  void GiveRewardStore();

  FIELDS(showAdId)
  OPERATIONS(ShowRewardedIntertitialAdsCor, ShowRewardedIntertitialAdsCorForDouble,
             ShowRewardedIntertitialAdsCorForStore, LoadRewardedIntertialAdsCor, DestroyAd)

 private:
  bool _isLoadingAd = false, _isShowingAd = false;
};

}  // namespace ZARN_QOX
