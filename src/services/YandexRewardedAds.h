#pragma once
#include "engine/Component.h"
#include "platform/Adverts.h"

namespace ZARN_QOX {

// Rewarded adverts of the regional network, for players in Russia.
class YandexRewardedAds : public engine::Component {
 public:
  static inline Ref<YandexRewardedAds> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  bool isYandexAdLoading = false;
  int loadandShow = 0;        // 1: what is being loaded is shown if store or pop-up page are still open
  int doubleLoadAndShow = 0;  // 1: the next one pays twice the reward of a task

  void LoadAndShow();
  void RequestRewardedAd();
  bool IsAdsAvailable() { return static_cast<bool>(rewardedAd); }
  void ShowRewardedAd();

  void OnCreated() override;

  FIELDS(isYandexAdLoading, loadandShow, doubleLoadAndShow)
  OPERATIONS(LoadAndShow, RequestRewardedAd, ShowRewardedAd)

 private:
  engine::Routine Load();
  void Hear(platform::AdvertNotice notice);
  void Say(std::string text);

  Shared<platform::Advert> rewardedAd;
  std::string message;  // the last one of the log
};

}  // namespace ZARN_QOX
