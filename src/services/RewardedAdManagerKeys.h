#pragma once
#include "services/AdvertUnit.h"

namespace ZARN_QOX {

// The advert that pays a key in the store, with a unit of its own.
class RewardedAdManagerKeys : public AdvertUnit {
 public:
  static inline Ref<RewardedAdManagerKeys> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  RewardedAdManagerKeys();
  void ShowRewardedAdsCor();
  void GiveReward();

  OPERATIONS(ShowRewardedAdsCor)

 private:
  void ShowToStore() override;
  void OnLoadFailed(const platform::AdvertError& error) override;
  void OnShown() override;
  void OnClosed() override;
  void OnShowFailed(const platform::AdvertNotice& notice) override;
};

}  // namespace ZARN_QOX
