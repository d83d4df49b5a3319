/*
 * Loads and shows one rewarded advert of the regional network at a time and passes the earned
 * reward to RewardedAdManager. loadandShow asks for a show right after the load, while
 * doubleLoadAndShow picks the double payout. Load clears the loading mark and raises the event for
 * the buttons on success and failure alike. A closed advert is dropped, and the next load starts
 * only when someone asks for it.
 */
#include "services/YandexRewardedAds.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "services/RewardedAdManager.h"
#include "state/DataManager.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::YandexRewardedAds)

namespace ZARN_QOX {

using platform::AdvertNetwork;
using platform::AdvertNotice;
namespace UtilityData = UTF::UtilityData;

void YandexRewardedAds::OnCreated() { platform::Adverts::Start(AdvertNetwork::Regional, ""); }

void YandexRewardedAds::Say(std::string text) {
  message = std::move(text);
  engine::Log::Info(message);
}

void YandexRewardedAds::LoadAndShow() {
  if (isYandexAdLoading) return Say("Ad is already loading...");
  // Set before the request, since Load reads it when the advert arrives.
  loadandShow = 1;
  RequestRewardedAd();
}

void YandexRewardedAds::RequestRewardedAd() {
  if (isYandexAdLoading) return Say("Ad is already loading...");
  // Set before the routine starts, so that further requests are turned away until Load has ended
  // either way.
  isYandexAdLoading = true;
  Say("Requesting RewardedAd...");
  if (rewardedAd) rewardedAd->Destroy();
  rewardedAd = nullptr;
  Start(Load());
  Say("Rewarded Ad is requested");
}

engine::Routine YandexRewardedAds::Load() {
  try {
    rewardedAd = co_await platform::Adverts::Load(AdvertNetwork::Regional, platform::AdvertKind::Rewarded,
                                                  UtilityData::RewardedAdIdYandex);
    isYandexAdLoading = false;
    DataManager::Instance->enableAdsBtn.Raise();
    Say("RewardedAd successfully loaded!");
    // If both pages have closed meanwhile, the advert is kept for a later ShowRewardedAd and
    // loadandShow stays 1.
    if (loadandShow == 1 && (UtilityData::storePageOpen || UtilityData::popUp)) ShowRewardedAd();
  } catch (const platform::AdvertError& error) {
    isYandexAdLoading = false;
    DataManager::Instance->enableAdsBtn.Raise();
    // A double asked for with this load must not carry over to a later advert.
    doubleLoadAndShow = 0;
    Say(std::string("Ad failed to load: ") + error.what());
  }
}

void YandexRewardedAds::ShowRewardedAd() {
  if (!rewardedAd || !rewardedAd->CanShow()) return Say("RewardedAd is not ready yet");
  loadandShow = 0;
  rewardedAd->Noticed.RemoveAll();  // of an attempt that failed
  rewardedAd->Noticed.Add(this, &YandexRewardedAds::Hear);
  rewardedAd->Show();
  DataManager::Instance->enableAdsBtn.Raise();
}

void YandexRewardedAds::Hear(AdvertNotice notice) {
  switch (notice.what) {
    case AdvertNotice::Opened:
      return Say("HandleAdShown event received");
    case AdvertNotice::Impression:
      return Say("HandleImpression event received with data: " + notice.text);
    case AdvertNotice::Clicked:
      return Say("HandleAdClicked event received");
    case AdvertNotice::Earned:
      Say("HandleRewarded event received: amout = 1, type = " + notice.text);
      // Reads and clears in one step: 1 pays double and leaves 0, so the next advert pays the
      // single reward unless asked again.
      if (std::exchange(doubleLoadAndShow, 0) == 1) return RewardedAdManager::Instance->GiveRewardDouble();
      return RewardedAdManager::Instance->GiveReward();
    case AdvertNotice::Closed:
      Say("HandleAdDismissed event received");
      // From here IsAdsAvailable answers no until another load succeeds.
      rewardedAd = nullptr;
      return;
    case AdvertNotice::ShowFailed:
      doubleLoadAndShow = 0;
      return Say("HandleAdFailedToShow event received with message: " + notice.text);
  }
}

}  // namespace ZARN_QOX
