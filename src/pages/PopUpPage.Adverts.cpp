/*
 * Runs the panels that lead into an advert and the coin rewards that come after one. A countdown
 * either ends in an interstitial or is cut short by the skip button, and both ways clear
 * stopAdTimer before they close the page. Rewards go through Collect, which adds the coins first
 * and names the next method for the effect to call, until InvokeUIUpdate raises popUpExit.
 */
#include "pages/PopUpPage.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "pages/CollectEffect.h"
#include "services/AskNetwork.h"
#include "services/HuaweiAdsManager.h"
#include "services/InterstitialAdManager.h"
#include "services/IntertitialAdsEngine.h"
#include "services/IronSourceInterstitialAdsManagerOld.h"
#include "services/IronSourceRewardedAdsManager.h"
#include "services/RewardedAdManager.h"
#include "services/RewardedAdsEngine.h"
#include "state/AdvertReward.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

// Where adverts meet the player: a countdown before one, coins after one, a word in a level.
namespace ZARN_QOX {

using engine::ToText;
using QM_Common::SetShown;
using QM_Common::Write;
namespace UtilityClass = UTF::UtilityClass;
using UTF::UtilityData::TASK_REWARD_VALUE;

namespace {

DataManager& Data() { return *DataManager::Instance; }

}  // namespace

void PopUpPage::ShowAdsAfterPopUp() {
  SetShown(RewardedIntertitialAdsPopUp, true);
  // A countdown still running from an earlier showing would write to the same text and play its
  // own advert.
  showRewardedIntertitialAdsCor.Stop();
  showRewardedIntertitialAdsCor = Start(CountDown());
}

engine::Routine PopUpPage::CountDown() {
  for (int left = 5; left > 0; --left) {
    // Checked once a second, before the next number is written; clearing the flag lets the next
    // countdown start from 5 again.
    if (stopAdTimer) {
      Write(RewardedIntertitialAdsTimerText, "Ad Stopped");
      stopAdTimer = false;
      co_return;
    }
    Write(RewardedIntertitialAdsTimerText, ToText(left));
    co_await engine::Seconds(1);
  }
  stopAdTimer = false;
  UtilityClass::PlayInterstitialAdInLevel();
  Close();
  ClosePopUpPage();
}

void PopUpPage::SkipFuncRIAds() {
  Ask(&QOX::IronSourceInterstitialAdsManagerOld::ShowInterstitialAds);
  Ask(&InterstitialAdManager::ShowIntertitialAdsCor);
  Ask<IntertitialAdsEngine>(&IntertitialAdsEngine::ShowInterstitialAd);
  Ask(&HuaweiAdsManager::ShowInterstitialAd);
  // Left running, the countdown would go on to play another advert.
  showRewardedIntertitialAdsCor.Stop();
  stopAdTimer = false;
  Answer(RewardedIntertitialAdsPopUp);
  ClosePopUpPage();
}

void PopUpPage::Claim() {
  Data().gameData.IsNeedToLoadAds = true;
  Data().SaveGameData();
  // Set before a service is asked, so that the reward's kind is known by the time an advert ends.
  Data().gameData.RewardedAdID = AdvertReward::TaskCoinsTwice;
  Ask(&QOX::IronSourceRewardedAdsManager::ShowRewarded);
  Ask(&RewardedAdManager::ShowRewardedAdsCorDouble);
  Ask<RewardedAdsEngine>(&RewardedAdsEngine::ShowAd);
  Ask(&HuaweiAdsManager::ShowRewardedAd);
}
void PopUpPage::Continue() { Data().TaskAdsReward.Raise(); }

// The coins are there before they fly.
void PopUpPage::Collect(int coins, Operation next) {
  Data().AddGoldCoinCount(coins, -1);
  // Without an effect the coins are still added, but next is not called.
  if (GoldCoinCollectEffect) GoldCoinCollectEffect->ScaleAndMove([this, next] { (this->*next)(); }, coins);
}

void PopUpPage::RewardedIntertialAdsTaskClaim() {
  engine::Log::Info("claim rewarded");
  Data().AddGoldCoinCount(2 * TASK_REWARD_VALUE, -1);
  if (GoldCoinCollectEffect)
    GoldCoinCollectEffect->ScaleAndMoveNew([this] { InvokeUIUpdate(); }, 2 * TASK_REWARD_VALUE);
}

// The chain adds TASK_REWARD_VALUE, then 5, then 10, so 15 coins more than the reward. The text is
// written between the steps and shows the coins that have just flown.
void PopUpPage::TaskAdsReward() { Collect(TASK_REWARD_VALUE, &PopUpPage::TaskRewardUI); }
void PopUpPage::TaskRewardUI() {
  Write(GoldCoinText, ToText(Data().gameData.GoldCoinCount));
  Collect(5, &PopUpPage::CollectOneUI);
  CallAds();
}
void PopUpPage::CollectOneUI() {
  Write(GoldCoinText, ToText(Data().gameData.GoldCoinCount));
  Collect(10, &PopUpPage::CollectTwoUI);
}
void PopUpPage::CollectTwoUI() {
  Write(GoldCoinText, ToText(Data().gameData.GoldCoinCount));
  InvokeUIUpdate();
}
void PopUpPage::InvokeUIUpdate() {
  Data().InvokeUIUpdate();
  // This page joined popUpExit in OnEnabled, so raising it leads to Close.
  Data().popUpExit.Raise();
}

void PopUpPage::CallAds() {
  if (UtilityClass::CheckCanPlayInterstitialAd() && UtilityClass::isIntertitialAdsAvailable())
    UtilityClass::PlayInterstitialAdInLevel();
}

void PopUpPage::ShowInLevelAdPopUp() {
  SetShown(InLevelAd, true);
  OpenPopUpPage();
  CallLater(&PopUpPage::HideInLevelAdPopUp, 1.5f);
}
void PopUpPage::HideInLevelAdPopUp() { HideOnly(InLevelAd); }

void PopUpPage::ShowLoadingThrobber() {
  if (!LoadingThrobber) return;
  LoadingThrobber->Activate(true);
  Start(HideThrobberLater());
}
engine::Routine PopUpPage::HideThrobberLater() {
  co_await engine::RealSeconds(1);
  HideLoadingThrobber();
}
void PopUpPage::ClosePanel() { HideLoadingThrobber(); }

void PopUpPage::WireAdvertPanels() {
  using P = PopUpPage;
  // ClaimBtn stands twice because Join adds one handler per pair: a click asks for the advert and
  // shows the throbber.
  Join({{SkipRewardedAdsIntertitialBtn, &P::SkipFuncRIAds},
        {ClaimBtn, &P::Claim},
        {ClaimBtn, &P::ShowLoadingThrobber},
        {ContinueBtn, &P::Continue}});
}

}  // namespace ZARN_QOX
