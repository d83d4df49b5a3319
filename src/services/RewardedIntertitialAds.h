#pragma once
#include "services/AdvertUnit.h"

namespace ZARN_QOX {

// Adverts of the primary network that pay in a level, for twice a level's reward, and in store, daily gifts and free
// wheel. For the latter, players in Russia get those of the regional network.
class RewardedIntertitialAds : public AdvertUnit {
 public:
  static inline Ref<RewardedIntertitialAds> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  RewardedIntertitialAds();
  void ShowRewardedIntertitialAdsCor();  // in a level
  void ShowRewardedIntertitialAdsCorForDouble();
  void ShowRewardedIntertitialAdsCorForStore();
  void LoadRewardedIntertialAdsCor();
  void LoadForDouble();  // the end of a level shows those of the primary network everywhere
  bool IsRewardedInterstitialAdAvailable() { return HasAdvert(); }
  void GiveReward();
  void GiveRewardDouble();
  void GiveRewardStore();

  OPERATIONS(ShowRewardedIntertitialAdsCor, ShowRewardedIntertitialAdsCorForDouble,
             ShowRewardedIntertitialAdsCorForStore, LoadRewardedIntertialAdsCor, LoadForDouble)

 private:
  void ShowToStore() override;
  void ShowDouble();
  void OnLoaded() override;
  void OnLoadFailed(const platform::AdvertError& error) override;
  void OnShown() override;
  void OnClosed() override;
  void OnShowFailed(const platform::AdvertNotice& notice) override;
  std::function<void()> Paying(void (RewardedIntertitialAds::*give)());
  void HandleAdLoadingFailure(int code, const std::string& message);
};

}  // namespace ZARN_QOX
