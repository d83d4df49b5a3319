/*
 * Asks the advert networks for a rewarded advert and pays silver coins from a panel. Each request
 * writes the wanted reward into RewardedAdID before the advert is shown, because that is what gets
 * paid at its end. Buttons for keys and silver go off with the request and come back through
 * enableKeysBtn and enableBtn. Gold asks several networks in turn, keys and silver one unit each.
 */
#include "rewards/StorePage.h"
#include "engine/Button.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Text.h"
#include "pages/CollectEffect.h"
#include "pages/OnlineGate.h"
#include "services/HuaweiAdsManager.h"
#include "services/IronSourceRewardedAdsManager.h"
#include "services/RewardedAdManager.h"
#include "services/RewardedAdManagerKeys.h"
#include "services/RewardedAdsEngine.h"
#include "services/RewardedIntertitialAds.h"
#include "state/AdvertReward.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

// What the store gives for adverts. The advert pays whatever is written into RewardedAdID when it ends.

using namespace UTF;
using QM_Common::Bind;
using QM_Common::SetClickable;
using QM_Common::SetShown;

namespace ZARN_QOX {

namespace {

constexpr int times = 4;  // what an advert multiplies

GameData& Player() { return DataManager::Instance->gameData; }
// Notes in the saved record that adverts are to be loaded from now on.
void WantAdverts() {
  Player().IsNeedToLoadAds = true;
  DataManager::Instance->SaveGameData();
}
// A second press while the advert is on its way: it still pays this, and is shown as soon as it is there.
template <class Unit>
bool IsBusy(Unit& unit, int reward) {
  // An advert on the screen keeps the reward it was started for, so RewardedAdID is left alone
  // here. Only one that is still loading is switched to the new reward.
  if (unit.IsShowingAd()) return true;
  if (!unit.IsLoadingAd()) return false;
  Player().RewardedAdID = reward;
  unit.showAdId = 1;
  return true;
}

}  // namespace

void StorePage::WireAdverts() {
  Bind(this, FreeHintWatchAdButton, &StorePage::FreeHintWatchAd);
  Bind(this, FreeSkipWatchAdButton, &StorePage::FreeSkipWatchAd);
  Bind(this, FreeVideoWatchAdButton, &StorePage::FreeVideoWatchAd);
  // This button has three handlers: the request, the throbber and the word that no advert comes.
  Bind(this, FreeGoldCoinWatchAdButton, &StorePage::FreeGoldCoinWatchAd);
  Bind(this, FreeGoldCoinWatchAdButton, &StorePage::ShowLoadingThrobber);
  for (const auto& button :
       {FreeHintWatchAdButton, FreeSkipWatchAdButton, FreeVideoWatchAdButton, FreeGoldCoinWatchAdButton})
    Bind(this, button, &SayWhenNoAdvertComes);
  Bind(this, FreeSilverCoinWatchAdButton, &StorePage::FreeSilverCoinWatchAd);
  Bind(this, SilverCoinRewardAdCollectButton, &StorePage::OnClickSilverCoinRewardAdCollectButton);
}

// The scene binds these buttons to their advert, too.
void StorePage::FreeHintWatchAd() { Player().RewardedAdID = AdvertReward::Hint; }
void StorePage::FreeSkipWatchAd() { Player().RewardedAdID = AdvertReward::Skip; }
void StorePage::FreeVideoWatchAd() { Player().RewardedAdID = AdvertReward::Video; }

void StorePage::FreeKeyWatchAd() {
  // Offline, without a unit or with a busy one, it returns before the button goes off; otherwise
  // the button might stay off with no advert to turn it on again.
  if (!UtilityClass::IsConnectedToInternet()) return;
  const Ref<RewardedAdManagerKeys> unit = RewardedAdManagerKeys::Instance;
  if (!unit || IsBusy(*unit, AdvertReward::Key)) return;
  // Has to be written before the advert is asked for, as a reward left from an earlier press would
  // be paid otherwise.
  Player().RewardedAdID = AdvertReward::Key;
  SetClickable(FreeKeyWatchAdButton, false);
  UtilityClass::AnalyticsRewardedKeyBtnClicked();
  unit->ShowRewardedAdsCor();
}

// All networks that are switched on are asked; one advert comes, and pays once.
void StorePage::FreeGoldCoinWatchAd() {
  WantAdverts();
  // A network that is off or has no instance is passed over without touching RewardedAdID. Without
  // a connection only the log entry is left out: the network is still asked.
  const auto ask = [](bool isOff, const auto& network, void (*log)(), auto show) {
    if (isOff || !network) return;
    Player().RewardedAdID = AdvertReward::GoldCoins;
    if (UtilityClass::IsConnectedToInternet()) log();
    show(*network);
  };
  using namespace UtilityData;
  ask(DisableIronsourceAds, QOX::IronSourceRewardedAdsManager::Instance, &UtilityClass::AnalyticsRewardedBtnClicked,
      [this](auto& network) {
        // A network in the middle of loading is waited for in a routine, so the others are asked
        // without delay.
        network.isAdLoading ? void(Start(ShowGoldAdvertWhenLoaded())) : network.ShowRewarded();
      });
  ask(DisableGoogleAds, RewardedAdManager::Instance, &UtilityClass::AnalyticsRewardedBtnClicked,
      [](auto& network) { network.ShowRewardedAdsCor(); });
  ask(DisableEngineAds, RewardedAdsEngine::Instance, &UtilityClass::AnalyticsRewardedBtnClicked,
      [](auto& network) { network.ShowAd(); });
  ask(DisableHuaweiAds, HuaweiAdsManager::Instance, &UtilityClass::AnalyticsRewardedHuaweiAdsBtnClicked,
      [](auto& network) { network.ShowRewardedAd(); });
}

// While the network loads an advert by itself it takes no requests. Whoever closes the store no longer waits.
engine::Routine StorePage::ShowGoldAdvertWhenLoaded() {
  const Ref<QOX::IronSourceRewardedAdsManager> network = QOX::IronSourceRewardedAdsManager::Instance;
  co_await engine::Until([network] { return !network->isAdLoading; });
  // Loading may also end without an advert, and then nothing is shown.
  if (!network->IsRewardedAvailable()) co_return;
  // Written again, since the player may have asked for another reward during the wait.
  Player().RewardedAdID = AdvertReward::GoldCoins;
  network->ShowRewarded();
}

void StorePage::FreeSilverCoinWatchAd() {
  WantAdverts();
  const auto load = [this] {
    if (Owner().IsActive()) LoadAd(true);  // or the player has left meanwhile
  };
  // A good connection loads the advert, a slow one only raises the popup. The check takes time,
  // which is why the load looks first whether the store is still open.
  WhenOnline(this, load, {.speed = Speed::Good, .offline = {}, .slow = [this] { LoadAd(false); }});
}
void StorePage::LoadAd(bool status) {
  if (!status) return DataManager::Instance->InternetSlowPopUp.Raise();
  const Ref<RewardedIntertitialAds> unit = RewardedIntertitialAds::Instance;
  if (!unit || IsBusy(*unit, AdvertReward::SilverCoins)) return;
  Player().RewardedAdID = AdvertReward::SilverCoins;
  // Off only once a request is certain to go out; enableBtn turns it on again.
  SetClickable(FreeSilverCoinWatchAdButton, false);
  UtilityClass::AnalyticsRewardedBtnClicked();
  unit->ShowRewardedIntertitialAdsCorForStore();
  ShowLoadingThrobber();
}

void StorePage::enableBtn() {
  engine::Log::Info("enableBtn");
  // The gold button comes back only if gold was the last reward asked for, the silver one in any
  // case.
  if (Player().RewardedAdID == AdvertReward::GoldCoins) SetClickable(FreeGoldCoinWatchAdButton, true);
  SetClickable(FreeSilverCoinWatchAdButton, true);
  HideLoadingThrobber();
}
// Counterpart to FreeKeyWatchAd, which turned the button off.
void StorePage::enableKeysBtn() {
  SetClickable(FreeKeyWatchAdButton, true);
  HideLoadingThrobber();
}
void StorePage::ShowLoadingThrobber() {
  SetShown(LoadingThrobber, true);
  // An upper limit: the throbber goes after three seconds even if no event hides it sooner.
  CallLater(&StorePage::HideLoadingThrobber, 3);
}
void StorePage::HideLoadingThrobber() { SetShown(LoadingThrobber, false); }

// Silver coins are collected from a panel of their own.

void StorePage::ShowSilverCoinRewardedAdPanel() {
  SetShown(SilverCoinRewardAdPanel, true);
  if (SilverCoinRewardedAdCollectEffect) SetShown(SilverCoinRewardedAdCollectEffect->CollectFrame, true);
  UpdateSilverCoinRewardedAdUI();
}
// Shows the silver coins the player has, and on the effect the plain amount beside the fourfold
// one.
void StorePage::UpdateSilverCoinRewardedAdUI() {
  if (SilverCoinRewardAdPanelSilverCoinText)
    SilverCoinRewardAdPanelSilverCoinText->Write(engine::ToText(Player().SilverCoinCount));
  if (SilverCoinRewardedAdCollectEffect)
    SilverCoinRewardedAdCollectEffect->ShowAmounts(UtilityData::SilverCoinRewardAdValue,
                                                   UtilityData::SilverCoinRewardAdValue * times);
}
void StorePage::OnClickSilverCoinRewardAdCollectButton() {
  constexpr int base = UtilityData::SilverCoinRewardAdValue;
  // Off before the payment, so that pressing again during the effect pays nothing more.
  SetClickable(SilverCoinRewardAdCollectButton, false);
  // Cleared as the coins are added, before the effect, so the reward no longer counts as waiting
  // while they fly.
  Player().SilverOfAdvertWaits = false;
  DataManager::Instance->AddSilverCoinCount(base * times, -1);
  // The coins are already added, so a scene without the effect loses nothing but the show and
  // closes the panel at once.
  if (SilverCoinRewardedAdCollectEffect)
    SilverCoinRewardedAdCollectEffect->ScaleAndMove([this] { HideSilverCoinRewardedAdPanel(); }, base, base * times);
  else
    HideSilverCoinRewardedAdPanel();
}
void StorePage::HideSilverCoinRewardedAdPanel() {
  SetShown(SilverCoinRewardAdPanel, false);
  // The button takes presses again only when its panel is hidden, ready for the next advert.
  SetClickable(SilverCoinRewardAdCollectButton, true);
  DataManager::Instance->InvokeUIUpdate();
}

}  // namespace ZARN_QOX
