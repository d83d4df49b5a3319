/*
 * Pays for a finished level and runs the smaller panels around it. The coins wait in
 * GoldOfLevelWaits until CheckNeedToGiveLevelCompleteReward() copies them to coinReward;
 * RewardKeyOnComplete() then opens the claim panel, pays at once or goes straight to the stars.
 * Amounts are credited before their pictures fly, and the flights are chained by callbacks that
 * end in Refresh() or OnCommonRewardCompleted(). ClickBlock keeps touches away while a claim is
 * running. The rating questions, the notice about completed levels and the links to other games
 * stand apart from this path.
 */
#include <algorithm>
#include <cmath>

#include "completion/CongratulationPage.h"
#include "engine/Animator.h"
#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "engine/Report.h"
#include "engine/Text.h"
#include "pages/CollectEffect.h"
#include "pages/OnlineGate.h"
#include "pages/PopUpPage.h"
#include "platform/Device.h"
#include "platform/GameAccount.h"
#include "rewards/Prize.h"
#include "services/AllPromotionManager.h"
#include "services/InAppReviewManager.h"
#include "services/RewardedIntertitialAds.h"
#include "state/AddTo.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

// What a finished level pays, and the smaller panels around it.

using namespace UTF;
using QM_Common::SetShown;

namespace ZARN_QOX {

namespace {

// Needs a living DataManager: Instance is followed without a check.
DataManager& Manager() { return *DataManager::Instance; }
void Hide(const Ref<engine::Text>& label) {
  if (label) label->Owner().Activate(false);
}

}  // namespace

// Whoever needed help in a level gets some of it back, once.
void CongratulationPage::KeepCoins() {
  // The index counts from 0, so the first level of the chapter is entry 0. A level number of 0
  // would give -1, which IsIndex() turns away. QM46HintSpent is read at the same index without a
  // check of its own and so has to be as long as QM46HintRewardGiven.
  const GameData& player = Manager().gameData;
  const int index = UtilityClass::GetCurrentLevelNumberFromCategory(player) - 1;
  const LevelData& map = Manager().levelData;
  if (player.CurrentLevelCategory != EnumLevelCategory::QM46 || !map.QM46HintRewardGiven.IsIndex(index) ||
      map.QM46HintRewardGiven[index])
    return;
  constexpr int least = 5;
  // A value of 7.5 becomes 8, 6.5 becomes 6, and 2 is raised to the least sum of 5. With nothing
  // spent the value is 0, which gives 5 as well.
  const float value = UtilityClass::GetHintRewardValue(index + 1, 0) * static_cast<float>(map.QM46HintSpent[index]);
  Manager().KeepGoldOfLevel(std::max(least, static_cast<int>(std::nearbyint(value))));  // halves go to the even one
}
void CongratulationPage::CheckNeedToGiveLevelCompleteReward() {
  // Comes first, so that coins kept just now are found when the waiting sum is read below.
  KeepCoins();
  const GameData& player = Manager().gameData;
  // Coins that belong to another level don't count here: with LevelOfGold 901 and CurrentLevel 902
  // the reward is 0 and the claim panel stays closed.
  coinReward = player.LevelOfGold == player.CurrentLevel ? player.GoldOfLevelWaits : 0;
  bHasHintReward = coinReward > 0;
  if (CommonGoldCoinRewardText) CommonGoldCoinRewardText->Write(engine::ToText(coinReward));
}

// Runs from a timer shortly after the first frame, when the result has been worked out. With coins
// and a panel, the player's press goes on from here; without a panel they are credited directly.
// With no coins the stars follow at once, except after a challenge that ran out of time.
void CongratulationPage::RewardKeyOnComplete() {
  if (bHasHintReward && CommonClaimRewardObject)
    CommonClaimRewardObject->Activate(true);
  else if (bHasHintReward)
    CollectGoldCoinReward();
  else if (!ChallengeTimeOver)
    ShowStars();
  SetShown(ClickBlock, false);
  if (DataManager::PushCloudSave) DataManager::PushCloudSave();
}

// Coins

void CongratulationPage::PlayCommonRewardAnim(int id) {
  if (!CommonClaimRewardObject) return;
  SetShown(ClickBlock, true);
  // All three buttons go dead at the first press, because another clip would credit the coins a
  // second time.
  for (const auto& button : {CommonClaimReward1Button, CommonClaimReward2Button, CommonClaimReward3Button})
    if (button) button->SetClickable(false);
  // Frees the page after five seconds even if the clip doesn't get as far as its event.
  CallLater([this] { SetShown(ClickBlock, false); }, 5);
  // The trigger is "1", "2" or "3". The clip's own event calls CollectGoldCoinReward(), which is
  // why it is called here only when there is no animator.
  CommonClaimRewardAnimator ? CommonClaimRewardAnimator->Trigger(engine::ToText(id)) : CollectGoldCoinReward();
}

// The lid credits the coins when it opens, and nothing else does.
void CongratulationPage::Check(engine::Report& report) const {
  if (!ClickBlock) report.Problem("ClickBlock", "is empty: a press could leave the coins behind");
  if (!CommonClaimRewardAnimator) return;
  int id = 0;
  for (const auto& button : {CommonClaimReward1Button, CommonClaimReward2Button, CommonClaimReward3Button}) {
    // The id is counted before an empty button is skipped, so the second button is still checked
    // against clip "2" when the first one is missing.
    const std::string name = engine::ToText(++id);
    if (!button) continue;
    int credits = 0;
    // A clip answers to its trigger, or to its name if it has none. Credits are summed over all
    // clips that match, so two clips with one call each count as 2 and are reported.
    for (const engine::Clip& clip : CommonClaimRewardAnimator->Clips())
      if ((clip.trigger.empty() ? clip.name : clip.trigger) == name)
        for (const engine::ClipEvent& event : clip.events)
          for (const engine::SceneCall& call : event.call.calls)
            if (call.operation && call.operation->name == "CollectGoldCoinReward") ++credits;
    if (credits != 1)
      report.Problem("CommonClaimRewardAnimator", "clip " + name + " must call CollectGoldCoinReward() once, not " +
                                                      engine::ToText(credits) + " times");
  }
}

// They have waited since the level's end. The save that pays them ends that, too.
int CongratulationPage::TakeCoins() {
  // coinReward keeps its value, so a second call would return the same sum again. The claim
  // methods therefore switch their buttons off or hide them before they lead here.
  Manager().gameData.GoldOfLevelWaits = 0;
  return coinReward;
}
void CongratulationPage::CollectGoldCoinReward() {
  // The coins are granted before the picture flies, so leaving the page during the flight doesn't
  // cost them.
  Grant({.gold = TakeCoins()});
  Hide(CommonGoldCoinRewardText);
  CollectEffect::Play(CommonGoldCoinCollectEffect, [this] { OnCommonRewardCompleted(); });
}
void CongratulationPage::ShowCommonGoldCoinCollectEffect() {
  // Plays the flights only and credits nothing. The chain is built from its end: gold, then silver
  // coins, then silver keys. A missing effect or a silver amount of 0 hands over to the next link;
  // with no silver coins and 2 silver keys, the keys follow the gold directly.
  const auto keys = [this] {
    if (!CommonSilverKeyCollectEffect || silverKeyReward == 0) return OnCommonRewardCompleted();
    Hide(CommonSilverKeyRewardText);
    CollectEffect::Play(CommonSilverKeyCollectEffect, [this] { OnCommonRewardCompleted(); });
  };
  const auto silver = [this, keys] {
    if (!CommonSilverCoinCollectEffect || silverCoinReward == 0) return keys();
    Hide(CommonSilverCoinRewardText);
    CollectEffect::Play(CommonSilverCoinCollectEffect, keys);
  };
  if (!CommonGoldCoinCollectEffect) return silver();
  Hide(CommonGoldCoinRewardText);
  CollectEffect::Play(CommonGoldCoinCollectEffect, silver);
}
void CongratulationPage::OnCommonRewardCompleted() {
  SetShown(ClickBlock, false);  // what can be seen now can be pressed
  ShowStars();
  Refresh();
}
void CongratulationPage::Refresh() {
  CloseRewardPanel();
  Manager().InvokeUIUpdate();
}
void CongratulationPage::CloseRewardPanel() { SetShown(CommonClaimRewardObject, false); }

// Keys

void CongratulationPage::NormalClaim() {
  // Hiding the button first lets the single key be claimed once.
  SetShown(ClaimBtnReward, false);
  FlyKeys(1);
}
void CongratulationPage::DoubleClaim() {
  // Pays nothing yet. The two keys come with DoubleAdCompleted(), which OnEnabled() joins to the
  // advert's event.
  Manager().gameData.IsNeedToLoadAds = true;
  Manager().SaveGameData();
  wait.Begin();
  RewardedIntertitialAds::Instance->ShowRewardedIntertitialAdsCorForDouble();
  SayWhenNoAdvertComes();
}
void CongratulationPage::DoubleAdCompleted() { FlyKeys(2); }
void CongratulationPage::FlyKeys(int keys) {
  UtilityData::LEVEL_END_REWARD_VALUE = keys;
  // Credited before the flight starts; the callback only moves the page on.
  Manager().AddKeyCount(keys, -1);
  CollectEffect::Play(CommonGoldKeyCollectEffect, keys, [this] { OnCommonRewardCompleted(); });
}
void CongratulationPage::ShowLoadingThrobber2() {
  // The throbber goes after three seconds at the latest, or earlier when the advert reports that
  // it was closed.
  SetShown(LoadingThrobber2, true);
  CallLater(&CongratulationPage::HideLoadingThrobber2, 3);
}
void CongratulationPage::HideLoadingThrobber2() {
  // Both the timer and the closing event lead here, so the wait may be ended twice.
  SetShown(LoadingThrobber2, false);
  wait.End();
}

// Keys and coins at once

void CongratulationPage::ClaimReward() {
  SetShown(ClaimRewardButton, false);
  // Coins and two keys are paid in one grant. The flights then run one after the other, keys
  // first, and the counters are refreshed at the end.
  Grant({.gold = TakeCoins(), .keys = 2});
  CollectEffect::Play(KeyCollectEffect, [this] { CollectEffect::Play(CoinCollectEffect, [this] { Refresh(); }); });
}

// The second panel

void CongratulationPage::PlayRewardAnim(int id) {
  SetShown(ClickBlock, true);
  if (QM2ClaimRewardAnimator) QM2ClaimRewardAnimator->Trigger(engine::ToText(id));
  for (const auto& button : {QM2ClaimReward1Button, QM2ClaimReward2Button, QM2ClaimReward3Button})
    if (button) button->SetClickable(false);
  // Unlike on the common panel, the timer credits the reward here and not the clip, so it is paid
  // without an animator, too.
  CallLater(&CongratulationPage::CreditSecondPanel, 1.5f);
}
void CongratulationPage::CreditSecondPanel() {
  SetShown(ClickBlock, false);
  // The silver keys are added before Grant(), so whatever it saves or announces already includes
  // them.
  AddTo(Manager().gameData.SilverKeyCount, silverKeyReward);
  Grant({.gold = TakeCoins(), .silver = silverCoinReward});
  // All amounts are credited by now. Without the coin effect, the silver flights are left out as
  // well.
  if (!QM2CoinCollectEffect) return Refresh();
  QM2CoinCollectEffect->ScaleAndMove([this] { FlySilver(); });
}
void CongratulationPage::FlySilver() {
  // Silver coins fly before silver keys. With 0 coins the keys start at once; with coins but no
  // effect for them, the page is refreshed without any flight.
  const auto keys = [this] {
    silverKeyReward != 0 ? CollectEffect::Play(QM2SilverKeyCollectEffect, [this] { Refresh(); }) : Refresh();
  };
  if (silverCoinReward == 0) return keys();
  if (!QM2SilverCoinCollectEffect) return Refresh();
  QM2SilverCoinCollectEffect->ScaleAndMove(keys);
}
void CongratulationPage::ShowQM2KeyCollectEffect() {
  if (!QM2KeyCollectEffect) return Refresh();
  QM2KeyCollectEffect->ScaleAndMove([this] { FlySilver(); });
}

// Questions

// The stars may be shown again for each key; who has said no is asked after the next level.
void CongratulationPage::OnRewardCollectedCompleted() {
  // CanShowRateUs reads the other way round from its name: ShowReview() sets it to true once the
  // player has agreed, and the question appears only while it is false.
  if (!Manager().gameData.CanShowRateUs && !hasDeclined) SetShown(reviewObj, true);
}
void CongratulationPage::ShowReview() {
  // Saved before the review is requested, so the question doesn't return if the request is broken
  // off.
  Manager().gameData.CanShowRateUs = true;
  Manager().SaveGameData();
  HideReviewPopUp();
  InAppReviewManager::Instance->RequestReview();
}
void CongratulationPage::HideReviewPopUp() {
  hasDeclined = true;
  SetShown(reviewObj, false);
}
void CongratulationPage::RateUs() {
  platform::Device::OpenAddress(UtilityData::rateUsUrl);
  UtilityClass::AnalyticsRateUs();
}
void CongratulationPage::EnableObj(int ID) {
  SetShown(SubmitBtn, true);
  // ID is a number of stars, not an index: 3 switches on entries 0, 1 and 2 and switches off the
  // rest.
  for (int i = 0; i < allStars.Count(); ++i) allStars[i]->Activate(i < ID);
}
void CongratulationPage::Submit() {
  SetShown(SubmitBtn, false);
  SetShown(ThankyouText, true);
  // The thanks can be read for a second before the whole rating panel closes.
  CallLater(&CongratulationPage::delayOffRateUs, 1);
}
void CongratulationPage::delayOffRateUs() { SetShown(rateUsObj, false); }

void CongratulationPage::CheckLevelCompleted() {
  const int count = Manager().GetTotalLevelsCompleted();
  engine::Log::Info("completed: " + engine::ToText(count));
  if (count % 50 == 0) engine::Log::Info("Handling level " + engine::ToText(count));
  // The panel appears at 25, 50, 75, 100, 150 and then at every further fifty; 125 shows nothing.
  if (count == 25 || count == 75 || count % 50 == 0) SetShown(levelCompletedObj, true);
  if (UserNameText) {
    UserNameText->Owner().Activate(platform::GameAccount::IsSignedIn());
    if (platform::GameAccount::IsSignedIn()) UserNameText->Write(platform::GameAccount::Name());
  }
  if (levelText) levelText->Write(engine::ToText(count));
}

// Other games

void CongratulationPage::RedirectToGameLink() {
  // Asks first. The link itself is opened by OpenPromotionGame(), which OnFirstFrame() joins to
  // the event OpenPromotionGames.
  popUpPage->ShowPopup(static_cast<int>(POPUPID::PROMOTION_GAMES_CONFIRMATION_PANEL));
}
void CongratulationPage::OpenPromotionGame() { platform::Device::OpenAddress(currentLink); }
void CongratulationPage::MoreGames() { popUpPage->ShowPopup(static_cast<int>(POPUPID::MORE_GAMES_CONFIRMATION_PANEL)); }
void CongratulationPage::StartFullPromotionDynamic() {
  // The callback ignores its argument, so the type text is written whether the loading went well
  // or not.
  if (gamePromotionImg && AllPromotionManager::Instance)
    AllPromotionManager::Instance->LoadGame(gamePromotionImg, &GameData::newAdvancedGamePromotion, this,
                                            [this](bool) { UpdateFullPromotionUI(); });
}
void CongratulationPage::UpdateFullPromotionUI() {
  // The promotion type serves as an index into the list of text keys. A type beyond its end leaves
  // the label as it was.
  const int type = static_cast<int>(UtilityData::defaultFullPromotionType);
  const List<std::string>& keys = Manager().locaticationGameText;
  if (gameTypeText && keys.IsIndex(type)) gameTypeText->Write(LocalizationManager::Localize(keys[type]));
}
void CongratulationPage::OpenFullPromotionDynamicUrl() {
  engine::Log::Info("call" + UtilityData::currentNewAdvancedFullPromotionLink);
  platform::Device::OpenAddress(UtilityData::currentNewAdvancedFullPromotionLink);
}
void CongratulationPage::LoadPopScene() {
  SetShown(newReleasePanel, true);
  UtilityClass::AnalyticsNewRelease();
}
void CongratulationPage::OpenML() { platform::Device::OpenAddress(UtilityData::rateUsUrl); }
void CongratulationPage::StartAppStoreChanges() {
  for (const Ref<engine::Picture>& badge : appStoreImgChanger) badge->Show(appStore);
}

}  // namespace ZARN_QOX
