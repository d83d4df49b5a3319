#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Rewarded adverts of the regional network, for players in Russia.
class YandexRewardedAds : public engine::Component {
 public:
  static inline Ref<YandexRewardedAds> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  bool isYandexAdLoading = false;
  int loadandShow = 0;        // 1: what is being loaded is shown when it comes
  int doubleLoadAndShow = 0;  // 1: the next one pays twice the reward of a task

  void LoadAndShow();
  void RequestRewardedAd();
  bool IsAdsAvailable();
  void ShowRewardedAd();

  FIELDS(isYandexAdLoading, loadandShow, doubleLoadAndShow)
  OPERATIONS(LoadAndShow, RequestRewardedAd, ShowRewardedAd)
};

}  // namespace ZARN_QOX
