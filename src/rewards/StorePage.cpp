/*
 * Runs the store page from opening to closing: it picks the tab, writes the player's counts and
 * shows how rewards arrive. OnEnabled joins the DataManager events, refreshes the page and opens
 * the tab named in UtilityData; OnDisabled leaves those events and resets the wish to the coin
 * tab. OnFirstFrame binds the buttons, most of which lead to OpenStorePage or to another page.
 * Collect events end in Play or PlayPlain, which hand InvokeUIUpdate to the effect so that the
 * counts can be refreshed.
 */
#include "rewards/StorePage.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "engine/Report.h"
#include "engine/Text.h"
#include "pages/CollectEffect.h"
#include "pages/OnlineGate.h"
#include "rewards/FreeSpinWheel.h"
#include "rewards/PiggyBank.h"
#include "rewards/SecondaryStorePage.h"
#include "rewards/SpinWheel.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::StorePage)

using namespace UTF;
using QM_Common::Bind;
using QM_Common::SetShown;
using QM_Common::Write;

namespace ZARN_QOX {

namespace {

const GameData& Player() { return DataManager::Instance->gameData; }

}  // namespace

void StorePage::OnEnabled() {
  // AdvertUnit reads this flag to decide whether an advert that finishes loading may still be
  // shown to the store.
  UtilityData::storePageOpen = true;
  using Page = StorePage;
  // Everything joined through shown is dropped together in OnDisabled, so a closed store neither
  // redraws nor plays effects for these events.
  shown.Join(&DataManager::OnUIUpdate, this, &Page::UpdateUI);
  shown.Join(&DataManager::OnGoldCoinCollectEffect, this, &Page::OnGoldCoinCollectEffect);
  shown.Join(&DataManager::OnHintCollectEffect, this, &Page::OnHintCollectEffect);
  shown.Join(&DataManager::OnSkipCollectEffect, this, &Page::OnSkipCollectEffect);
  shown.Join(&DataManager::OnVideoCollectEffect, this, &Page::OnVideoCollectEffect);
  shown.Join(&DataManager::OnKeyCollectEffect, this, &Page::OnKeyCollectEffect);
  shown.Join(&DataManager::OnSilverCoinCollectEffect, this, &Page::OnSilverCoinCollectEffect);
  shown.Join(&DataManager::OnSilverKeyCollectEffect, this, &Page::OnSilverKeyCollectEffect);
  shown.Join(&DataManager::OpenConvertPage, this, &Page::OpenConvertPage);
  shown.Join(&DataManager::OnFreeSilverCoinWatchedAd, this, &Page::ShowSilverCoinRewardedAdPanel);
  shown.Join(&DataManager::RewardedIntertitialAdsClosed, this, &Page::HideLoadingThrobber);
  shown.Join(&DataManager::InternetSlowPopUp, this, [this] { SetShown(SlowInternetPopUpObj, true); });
  shown.Join(&DataManager::NoInternetPopUp, this, [this] { SetShown(NoInternetPopDownObj, true); });
  shown.Join(&DataManager::NoAdsAvailable, this, [this] { SetShown(NoAdsAvailablePopUp, true); });
  shown.Join(&DataManager::enableAdsBtn, this, &Page::enableBtn);
  shown.Join(&DataManager::enableAdsKeysBtn, this, &Page::enableKeysBtn);
  UpdateUI();
  // An advert that came after the store had closed has not been shown, and said nothing.
  for (const auto& button : {FreeSilverCoinWatchAdButton, FreeKeyWatchAdButton})
    if (button) button->SetClickable(true);
  // Comes after UpdateUI, so the counts are current before the tab is chosen.
  OpenStorePage(static_cast<int>(UtilityData::StorePageID));
  // While SilverOfAdvertWaits is set, the panel comes back each time the store is enabled.
  if (Player().SilverOfAdvertWaits) ShowSilverCoinRewardedAdPanel();
}
// Whoever opens it next without a wish sees the coins.
void StorePage::OnDisabled() {
  UtilityData::storePageOpen = false;
  shown.Leave();
  UtilityData::StorePageID = StorePageID::Coin;
}

void StorePage::OnFirstFrame() {
  // Bindings are made here, on the first frame, while OnEnabled repeats with each opening.
  Wire();
  WireAdverts();
  WireConverters();
  SetShown(KeyButton, false);  // the keys are reached from their counter
  StartFuncConvertKey();
  CheckInteractable();
}
void StorePage::Wire() {
  Bind(this, CloseStoreButton, &StorePage::CloseStorePage);
  Bind(this, GoldCoinButton, [this] { OpenStorePage(static_cast<int>(StorePageID::Coin)); });
  Bind(this, KeyButton, [this] { OpenStorePage(static_cast<int>(StorePageID::Key)); });
  // Shows the skips tab and leaves the arrows as they were, unlike the coin and key buttons, which
  // go through OpenStorePage.
  Bind(this, BoosterButton, [this] { ShowTab(3); });
  Bind(this, EarnedCoinsbtn, &StorePage::EarnCoinRewardBtnFunc);
  for (const auto& button : {ConverterButton, SilverCoinGoldCoinCovertButton, SilverKeyToKeyConvertButton})
    Bind(this, button, &StorePage::OpenConverterPage);
  // Hides the converter alone; the store behind it stays open on its tab.
  Bind(this, ConverterPageCloseButton, [this] { SetShown(ConverterPage, false); });
  Bind(this, spinWheelButton, &StorePage::OpenSpinWheel);
  for (const auto& button : {FreeSpinWheelButton, FreeSpinWheelButton2})
    Bind(this, button, [this] { FreeSpinWheelPage->OpenFreeSpinWheel(); });
  Bind(this, piggyBankButton, [this] { piggyBank->OpenPiggyBank(); });
}

void StorePage::Check(engine::Report& report) const {
  // An empty list is accepted. Otherwise six are needed, because ShowTab is called with indexes up
  // to 5.
  if (!StateObjects.IsEmpty() && StateObjects.Count() != 6) report.Problem("StateObjects", "the store has six tabs");
}

void StorePage::OpenStorePage() { Owner().Activate(true); }
void StorePage::OpenStorePage(int id) {
  OpenStorePage();
  // For coins, keys, hints, skips and videos the ID itself is the tab index, so those enum values
  // must follow the order of StateObjects. Only coins and keys mark the arrow of the same number.
  switch (static_cast<StorePageID>(id)) {
    case StorePageID::Coin:
    case StorePageID::Key:
      MarkTab(id);
      return ShowTab(id);
    case StorePageID::Hint:
    case StorePageID::Skip:
    case StorePageID::Video:
      return ShowTab(id);
    // Both currencies share the converter page, and neither the tab nor the arrows change.
    case StorePageID::SilverCoin:
    case StorePageID::SilverKey:
      return OpenConverterPage();
    case StorePageID::EarnedCoins:
      // Earned coins are tab 5 but use the arrow at index 2, so the two numbers differ here.
      MarkTab(2);
      return ShowTab(5);
    // The store opens and keeps whatever tab and arrow it had.
    case StorePageID::OfferPack:
      return;
  }
}
void StorePage::OpenConvertPage() { OpenStorePage(static_cast<int>(StorePageID::SilverCoin)); }
void StorePage::CloseStorePage() {
  // Deactivated before the event is raised, so listeners are told once the store has been put
  // away.
  Owner().Activate(false);
  OnStoreClosed.Raise();
}
void StorePage::OpenForFriends(const std::function<void(SecondaryStorePage&)>& open) {
  if (!secondaryStorePage) return;
  // The callback has to run first: it may make SharingPanel active, and the panel's state
  // afterwards tells whether a view really opened.
  open(*secondaryStorePage);
  const Ref<Object>& view = secondaryStorePage->SharingPanel;
  isForFriends = view && view->IsSetActive();  // without a network there is none
}
void StorePage::LeaveFriends() {
  // The flag is cleared as it is read, so a second call does nothing. OnStoreClosed is not raised
  // on this path.
  if (std::exchange(isForFriends, false)) Owner().Activate(false);
}
void StorePage::ShowTab(int id) { QM_Common::ShowOnly(StateObjects, id); }
void StorePage::MarkTab(int id) {
  for (int i = 0; i < Arrows.Count(); ++i) Arrows[i]->Show(i == id ? highlightSprite : defaultSprite);
}
void StorePage::EarnCoinRewardBtnFunc() {
  OpenStorePage(static_cast<int>(StorePageID::EarnedCoins));
  UtilityClass::AnalyticsEarnedCoinPuzzleBtn();
}
void StorePage::OpenSpinWheel() {
  WhenOnline(this, [this] { spinWheel->OpenSpinWheel(); }, {.speed = Speed::Good});
}

void StorePage::UpdateUI() {
  const GameData& player = Player();
  Write({GoldCoinText, GoldCoinCountTextForSharing, ConverterPageGoldCoinText}, player.GoldCoinCount);
  Write({KeyText, KeyCountTextForSharing, ConverterPageKeyText}, player.KeyCount);
  Write({SilverCoinText, ConverterPageSilverCoinText}, player.SilverCoinCount);
  Write({SilverKeyText, ConverterPageSilverKeyText}, player.SilverKeyCount);
  Write({HintText}, player.HintCount);
  Write({SkipText}, player.SkipCount);
  Write({VideoText}, player.VideoCount);
  // Each update also puts the stepper back to ten, so an amount picked earlier does not outlive a
  // change of the balances.
  ResetConverterPage();
  ShowPackTime();
  SetShown(PackTimer, player.IsFreeForNow);
  // These two packs show the clock in place of the day count; for others both objects are left as
  // they were.
  if (player.PackType1 || player.PackType5) {
    SetShown(PackTimerClock, true);
    SetShown(PackTimerDayCount, false);
  }
  IsPlayerInLevel = player.isPlayerInLevel == 1;
  for (const auto& badge : {HintAdCountImage, SkipAdCountImage, VideoAdCountImage})
    if (badge) badge->Show(Plus2Sprite);
  SetShown(GoldCoinAdPlus5Image, false);
  SetShown(GoldCoinAdPlus10Image, true);
  Write({VideoWatchAdCountText}, player.VideoCountAdsWatchCount);
  // Each watched advert takes away a quarter: a count of 0 fills 1.0, 1 gives 0.75 and 4 gives 0.
  if (VideoWatchAdImage) VideoWatchAdImage->SetFilled(static_cast<float>(4 - player.VideoCountAdsWatchCount) * 0.25f);
  UpdateSilverCoinRewardedAdUI();
  // Ten silver keys are the least the converter takes; at 9 or fewer the counters are hidden.
  if (player.SilverKeyCount <= 9) SetShown({SilverKeyCountObject, SilverKeyCountObject2}, false);
}
void StorePage::ShowPackTime() {
  // The cast drops the fraction, so 59.9 seconds are written as 59.
  if (PackTimerText) PackTimerText->Write(UtilityClass::SecondsToHoursFormat(static_cast<int>(Player().PackTimer)));
}
void StorePage::OnFrame() {
  // Reads the copy that UpdateUI took, so a change of level reaches the timer only with the next
  // update.
  if (IsPlayerInLevel) ShowPackTime();
}
void StorePage::InvokeUIUpdate() {
  // Called directly because UpdateUI is joined to its event only while the store is enabled.
  CheckInteractable();
  DataManager::Instance->InvokeUIUpdate();
}

// What was won has been credited; this only shows how it arrives.

void StorePage::Play(const Ref<CollectEffect>& effect, int amount) {
  // The refresh goes along as a callback, so the effect decides when it runs.
  CollectEffect::Play(effect, amount, [this] { InvokeUIUpdate(); });
}
void StorePage::OnGoldCoinCollectEffect(int count) { Play(GoldCoinCollectEffect, count); }
void StorePage::OnKeyCollectEffect(int count) { Play(KeyCollectEffect, count); }
void StorePage::OnSilverCoinCollectEffect(int count) { Play(SilverCoinCollectEffect, count); }
void StorePage::OnSilverKeyCollectEffect(int count) { Play(SilverKeyCollectEffect, count); }
// Not joined in OnEnabled, so it has to be called directly. A missing effect ends the call at
// once, without a refresh.
void StorePage::OnGoldCoinCollectEffectForSharing(int count) {
  if (CoinCollectEffectForSharing) Play(CoinCollectEffectForSharing, count);
}
void StorePage::OnKeyCollectEffectForSharing(int count) {
  if (KeyCollectEffectForSharing) Play(KeyCollectEffectForSharing, count);
}
void StorePage::PlayPlain(const Ref<CollectEffect>& effect) {
  // For rewards that arrive without an amount; the refresh is handed over just as in Play.
  CollectEffect::Play(effect, [this] { InvokeUIUpdate(); });
}
void StorePage::OnHintCollectEffect() { PlayPlain(HintCollectEffect); }
void StorePage::OnSkipCollectEffect() { PlayPlain(SkipCollectEffect); }
void StorePage::OnVideoCollectEffect() { PlayPlain(VideoCollectEffect); }

}  // namespace ZARN_QOX
