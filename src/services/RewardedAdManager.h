#pragma once
#include "services/AdvertUnit.h"

namespace ZARN_QOX {

// Rewarded adverts of the primary network. Here is also decided what an advert of any network pays: whoever asks for
// one writes it into GameData::RewardedAdID first, and the network calls GiveReward.
class RewardedAdManager : public AdvertUnit {
 public:
  static inline Ref<RewardedAdManager> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  RewardedAdManager();
  void ShowRewardedAdsCor();
  void ShowRewardedAdsCorDouble();  // for twice the reward of a task
  void ShowRewardedAdsCorLevels();  // in a level
  void LoadRewardedAdsCor();
  bool IsRewardedAdAvailable() { return HasAdvert(); }
  void GiveReward();
  void GiveRewardDouble();

  void OnFirstFrame() override;

  OPERATIONS(ShowRewardedAdsCor, ShowRewardedAdsCorDouble, ShowRewardedAdsCorLevels, LoadRewardedAdsCor)

 private:
  void ShowToStore() override;
  void OnLoadFailed(const platform::AdvertError& error) override;
  void OnShown() override;
  void OnClosed() override;
  void OnShowFailed(const platform::AdvertNotice& notice) override;
  void ShowUnlessBusy(const char* said);
  engine::Routine StartNetwork();

  bool giveEarnedCoinsReward = false;  // when the advert has closed
};

}  // namespace ZARN_QOX
