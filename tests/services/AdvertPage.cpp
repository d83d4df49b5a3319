/*
 * Puts one page in front of the advert services, so that a scene's buttons can ask each of them
 * for an advert and the fields show what came of it. The Watch methods first write RewardedAdID
 * and then start the request, while the callbacks added in OnEnabled unlock buttons or raise the
 * counters when an answer comes back. Hints and keys have no callback that counts them: OnFrame
 * copies both from the game data.
 */
#include "tests/services/AdvertPage.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Time.h"
#include "services/BannerAdsManager.h"
#include "services/EngineAdsInitializer.h"
#include "services/GDPRScript.h"
#include "services/HuaweiAdsManager.h"
#include "services/InterstitialAdManager.h"
#include "services/IntertitialAdsEngine.h"
#include "services/IronSourceInterstitialAdsManagerOld.h"
#include "services/IronSourceRewardedAdsManager.h"
#include "services/RewardedAdManager.h"
#include "services/RewardedAdManagerKeys.h"
#include "services/RewardedAdsEngine.h"
#include "services/RewardedIntertitialAds.h"
#include "state/DataManager.h"
#include "state/UtilityData.h"

COMPONENT(AdvertPage)

using namespace ZARN_QOX;
namespace UtilityData = UTF::UtilityData;

void AdvertPage::OnEnabled() {
  DataManager& player = *DataManager::Instance;
  Open(true);
  player.enableAdsBtn.Add(this, [this] { hints->SetClickable(true); });
  player.enableAdsKeysBtn.Add(this, [this] { keys->SetClickable(true); });
  player.OnDailyGiftAdWatched.Add(this, [this] { ++giftsTaken; });
  player.OnFreeGoldCoinWatchedAd.Add(this, [this] { ++coinGifts; });
  player.GiveEarnedCoinsRewardWatchAds.Add(this, [this] { ++earnedCoins; });
  GDPRScript::Instance->FormClosed.Add(this, [this] { ++formsClosed; });
}
// The copies are as old as the last frame. Because time grows frame by frame, a test can also tell
// from it whether the game goes on after an advert.
void AdvertPage::OnFrame() {
  hintCount = DataManager::Instance->gameData.HintCount;
  keyCount = DataManager::Instance->gameData.KeyCount;
  time += engine::Time::Delta();
}

// All three buttons are unlocked on closing as well as on opening, so a lock from an earlier
// request doesn't outlast a change of page.
void AdvertPage::Open(bool is) {
  UtilityData::storePageOpen = is;
  for (const auto& button : {hints, keys, coins}) button->SetClickable(true);
}

void AdvertPage::WatchForHints() {
  RewardedIntertitialAds& adverts = *RewardedIntertitialAds::Instance;
  // A press during loading leaves showAdId at 1 and returns before the lock, so the button stays
  // clickable and no second request starts.
  if (adverts.IsLoadingAd()) adverts.showAdId = 1;
  if (adverts.IsLoadingAd() || adverts.IsShowingAd()) return;
  DataManager::Instance->gameData.RewardedAdID = 1;
  hints->SetClickable(false);
  adverts.ShowRewardedIntertitialAdsCorForStore();
}
void AdvertPage::WatchForKeys() {
  RewardedAdManagerKeys& adverts = *RewardedAdManagerKeys::Instance;
  if (adverts.IsLoadingAd()) adverts.showAdId = 1;
  if (adverts.IsLoadingAd() || adverts.IsShowingAd()) return;
  DataManager::Instance->gameData.RewardedAdID = 4;
  keys->SetClickable(false);
  adverts.ShowRewardedAdsCor();
}
void AdvertPage::WatchForCoins(int id) {
  // The id is written before the first request, since all four services are asked in turn under
  // the same one. Requests to RewardedAdsEngine alone are counted in requestsEnded.
  DataManager::Instance->gameData.RewardedAdID = id;
  QOX::IronSourceRewardedAdsManager::Instance->ShowRewarded();
  RewardedAdManager::Instance->ShowRewardedAdsCor();
  RewardedAdsEngine::Instance->ShowAd([this] { ++requestsEnded; });
  HuaweiAdsManager::Instance->ShowRewardedAd();
}
void AdvertPage::WatchForGift() {
  Open(false);  // another page than the store
  DataManager::Instance->gameData.RewardedAdID = 17;
  RewardedIntertitialAds::Instance->ShowRewardedIntertitialAdsCorForStore();
}
void AdvertPage::GoOn() {
  QOX::IronSourceInterstitialAdsManagerOld::Instance->ShowInterstitialAds();
  InterstitialAdManager::Instance->ShowIntertitialAdsCor();
  IntertitialAdsEngine::Instance->ShowInterstitialAd();
  HuaweiAdsManager::Instance->ShowInterstitialAd();
}

void AdvertPage::PlayMiniGame() {
  UtilityData::InMinigame = true;
  BannerAdsManager::Instance->ShowBannerAd(2);
}
void AdvertPage::LeaveMiniGame() {
  UtilityData::InMinigame = false;
  BannerAdsManager::Instance->HideBannerAd();
}
void AdvertPage::AskAgain() { GDPRScript::Instance->ShowForm(); }
void AdvertPage::Speak(int language) { DataManager::Instance->LoadLocalizationFromResources(engine::ToText(language)); }

void AdvertPage::SwitchOnOnly(int network) {
  // Each flag is true for every number but its own: 2 gives true, false, true. A number outside 1
  // to 3 disables all three.
  UtilityData::DisableGoogleAds = network != 1;
  UtilityData::DisableIronsourceAds = network != 2;
  UtilityData::DisableEngineAds = network != 3;
  if (network == 3) Owner().Add<EngineAdsInitializer>().InitializeAds();
}
