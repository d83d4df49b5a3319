/*
 * Carries out the answers to the questions of the popup hub: leaving, paying for a level, visiting
 * other games, claiming packs and restoring progress. WireMenuPanels ties the buttons to their
 * handlers. Many handlers do their work through DataManager and then hand their panel to Answer,
 * while HideOnly switches a panel off without it. Payments share Unlock, which either enables the
 * level or asks for the refill popup. The pictures of other games share LoadPromotion, whose
 * callback also refreshes the texts beside them.
 */
#include "pages/PopUpPage.h"
#include "completion/CongratulationPage.h"
#include "engine/Button.h"
#include "engine/Log.h"
#include "engine/Loop.h"
#include "engine/Picture.h"
#include "engine/Scenes.h"
#include "engine/Text.h"
#include "level/SaveManager.h"
#include "level/hud/TimerManager.h"
#include "platform/Device.h"
#include "services/AllPromotionManager.h"
#include "services/InAppReviewManager.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"
#include "state/SaveLater.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

// Answers around the levels: leaving, opening a level, other games, restoring progress.
namespace ZARN_QOX {

using engine::Log::Info;
using platform::Device::OpenAddress;
namespace UtilityClass = UTF::UtilityClass;
namespace UtilityData = UTF::UtilityData;

namespace {
// Reads Instance without a test, so the manager must exist before a handler that uses this can
// run.
DataManager& Data() { return *DataManager::Instance; }

// Only some of its time is saved while a level is played.
void LeaveLevel() {
  // The timer is looked up before the next scene is asked for, while the level's objects can still
  // be found. Where there is none, leaving goes on all the same.
  if (auto* const timer = engine::Scenes::Find<QM_Common::TimerManager>()) timer->UpdateTimerData();
  engine::Scenes::Load(UtilityData::newMainMenuSceneName);
  Data().OnChallengeLeftAsync();
}
}  // namespace

// Leaving
void PopUpPage::QuitButtonYes() {
  Info("quit");
  engine::Loop::Quit();
}
void PopUpPage::QuitButtonNo() {
  Answer(QuitGamePanel);
  UnAdditive();
}
void PopUpPage::LevelQuitYes() {
  Info("level");
  LeaveLevel();
  GameData& player = Data().gameData;
  // With 4 or 7 here, neither the counter nor this save is touched; the event below is sent in
  // every case.
  if (player.newPromotionScenarioCompleted == 5 || player.newPromotionScenarioCompleted == 6) {
    ++player.appExit;
    Data().SaveGameData();
  }
  const int chapter = player.CurrentLevelCategory;
  // These values can still be read after LeaveLevel: the player's data sits in DataManager, and
  // the progress is reached through SaveManager's name, not through an object of the scene.
  UtilityClass::AnalyticsLevelExitToLevelQuitEvent(
      chapter, UtilityClass::GetCurrentLevelNumberFromCategory(player),
      static_cast<int>(QM_Common::SaveManager::LevelData.currentLevelProgress));
}
void PopUpPage::LevelQuitNo() {
  Answer(LevelQuitPanel);
  UnAdditive();
}
void PopUpPage::ProgressYes() {
  // The same way out as LevelQuitYes, but this one counts no exit and sends no quit event.
  LeaveLevel();
  Info("progress");
}
void PopUpPage::ProgressNo() {
  Answer(ProgressLevelPanel);
  UnAdditive();
}

// Rating, updates, community
void PopUpPage::RateUs() {
  // Set before the address opens and whatever the player does there: pressing the button is what
  // counts, not a rating given.
  Data().gameData.rateUs = 1;
  OpenAddress(UtilityData::rateUsUrl);
  Answer(RateUsPanel);
  Info("RateUs");
}
void PopUpPage::MayBeLater() { Answer(RateUsPanel); }
// Opens the same address as RateUs but leaves its panel standing; UpdatePopUpExit closes that.
void PopUpPage::Upgrade() { OpenAddress(UtilityData::rateUsUrl); }
void PopUpPage::UpdatePopUpExit() { Answer(UpdatePopUpPanel); }
void PopUpPage::CommunityPanelExit() { Answer(CommunityPanel); }
// The four links leave the community panel open, so the player can follow several before closing
// it.
void PopUpPage::FaceBookLink() { OpenAddress(UtilityData::FaceBookLinkText); }
void PopUpPage::WhatsAppLink() { OpenAddress(UtilityData::WhatsAppLinkText); }
void PopUpPage::TwitterLink() { OpenAddress(UtilityData::TwitterLinkText); }
void PopUpPage::InstaGramLink() { OpenAddress(UtilityData::InstagramLinkText); }

// Other games
void PopUpPage::MoreGamesYes() {
  OpenAddress(UtilityData::moreGamesUrl);
  Answer(MoreGamesPanel);
  Info("MoreGames");
  UtilityClass::AnalyticsMoreGames();
}
void PopUpPage::MoreGamesConfirmationExit() { Answer(MoreGamesPanel); }
void PopUpPage::PromotionGameYes() {
  // Raises an event instead of opening an address here, so what happens next is up to those who
  // have joined it.
  Data().OpenPromotionGames.Raise();
  Answer(PromotionGamesPanel);
}
void PopUpPage::PromotionGamesConfirmationExit() { Answer(PromotionGamesPanel); }

// Opening a level: it opens only when the price was taken, and the store follows when it wasn't.
void PopUpPage::Unlock(const Ref<Object>& panel, bool (DataManager::*pay)(), StorePageID missing) {
  const SaveLater price;  // the open level is saved first: a killed game has taken nothing for nothing
  // The payment step comes in as a member pointer, so one path serves both currencies. With
  // DeductCoin, true enables the level and answers the panel; false goes on below with
  // StorePageID::Coin.
  if ((Data().*pay)()) {
    Data().EnableLevel();
    // The return keeps a paid level from running into the steps for a missing price.
    return Answer(panel);
  }
  // Hidden directly and not through Answer: the question isn't settled, and the hub goes on to
  // another popup.
  if (panel) panel->Activate(false);
  // Store page and text are set before the popup is asked for, so it doesn't come up with those of
  // an earlier shortage.
  UtilityData::StorePageID = missing;
  SetRefillPopUpText();
  CustomShowPopup(static_cast<int>(PopPageID::NOT_ENOUGH_COINS));
}
// This and PurchaseNextLevelUsingKey differ only in the panel they close. NextLevelUnlockPurchase
// is the one that takes coins.
void PopUpPage::purchaseLevelUsingKey() { Unlock(RandomPurchasePanel, &DataManager::DeductKeys, StorePageID::Key); }
void PopUpPage::PurchaseNextLevelUsingKey() {
  Unlock(PurchaseNextLevelPanel, &DataManager::DeductKeys, StorePageID::Key);
}
void PopUpPage::NextLevelUnlockPurchase() { Unlock(NextLevelUnlockPopUp, &DataManager::DeductCoin, StorePageID::Coin); }
void PopUpPage::RandomPurchasesPanelExit() { Answer(RandomPurchasePanel); }
void PopUpPage::RandomPurchase() { Answer(RandomPurchasePanel); }
void PopUpPage::PurchaseNextLevelExit() { Answer(PurchaseNextLevelPanel); }
void PopUpPage::NextLevelUnlockPurchaseExit() { Answer(NextLevelUnlockPopUp); }

// Free packs that come with the chosen difficulty
void PopUpPage::OnClickClaimFreeOfferPackBeginner() {
  Data().OnClaimDifficultPackBeginner();
  ClosePopUpPage();
  Answer(DifficultPanelBeginnerPanel);
}
void PopUpPage::OnClickClaimFreeOfferPackExpert() {
  Data().OnClaimDifficultPanelExpert();
  ClosePopUpPage();
  Answer(DifficultPanelExpertPanel);
}
void PopUpPage::CloseDifficultPanel() {
  // Names no panel, which is why the close buttons of both difficulty panels can share it.
  ClosePopUpPage();
  Close();
}

// Restoring progress
void PopUpPage::ConfirmationLoadingCloudYes() {
  // While RestoreProgressPage is enabled this reaches its LoadingCloud, which closes that page and
  // calls GooglePlaySaveManager::LoadGame. The question itself is answered last.
  Data().showConfirmationLoadingCloud.Raise();
  Data().InvokeUIUpdate();
  Answer(ConfirmationLoadingCloudPanel);
}
void PopUpPage::ConfirmationLoadingCloudNo() { Answer(ConfirmationLoadingCloudPanel); }
void PopUpPage::ConfirmationLoadingDeviceYes() {
  // Reaches RestoreProgressPage::LoadingDevice in the same way, which calls ReplaceGame instead.
  Data().showConfirmationLoadingDevice.Raise();
  Answer(ConfirmationLoadingDevicePanel);
}
void PopUpPage::ConfirmationLoadingDeviceNo() { Answer(ConfirmationLoadingDevicePanel); }

// These let nobody know that the hub has closed: nothing waits for them.
void PopUpPage::HideOnly(const Ref<Object>& panel) {
  // Empty references are passed over, so a missing background doesn't keep the panel and the hub
  // from being hidden.
  for (const Ref<Object>& object : {panel, popUpPage, BGPanel})
    if (object) object->Activate(false);
}
void PopUpPage::InAppReviewConfirmYes() {
  // Without a review manager no review is requested, but the question still closes.
  if (InAppReviewManager::Instance) InAppReviewManager::Instance->RequestReview();
  ClosePopUpPage();
  Answer(InAppReviewConfirmPanel);
}
void PopUpPage::InAppReviewConfirmNo() { HideOnly(InAppReviewConfirmPanel); }
void PopUpPage::EarnCoinPuzzleConvertNo() { HideOnly(EarnCoinExitConvertPanel); }
void PopUpPage::CloseComingSoon() { HideOnly(ComingSoonPanel); }
void PopUpPage::RefferalExit() { Answer(ReferralPanel); }
void PopUpPage::GetCoinsExit() { Answer(GetCoinsPanel); }
void PopUpPage::LeaderBoardExit() { Answer(LeaderboardPanel); }

// Another game, beside the questions about leaving. The end of a level shows others already.
void PopUpPage::LoadPromotion(const Ref<engine::Picture>& picture) {
  // The questions about leaving the game and leaving a level each have their own picture; one that
  // isn't set is passed over.
  if (!picture) return;
  const bool isShown = !CongratulationPage::isInCongratulationPage && AllPromotionManager::Instance;
  // Switched on already before the load, then set again by its result: a failed load takes the
  // picture away.
  picture->Owner().Activate(isShown);
  if (!isShown) return;
  // The callback may run after this method has returned, so it captures its own copy of the
  // reference and not the parameter. It also needs this page to be alive, as it calls
  // UpdateFullPromotionUI on it.
  AllPromotionManager::Instance->LoadGame(picture, &GameData::newAdvancedGamePromotion, this,
                                          [this, picture](bool isLoaded) {
                                            picture->Owner().Activate(isLoaded);
                                            UpdateFullPromotionUI();
                                          });
}
void PopUpPage::OpenExitPopUpForPromotion() { LoadPromotion(gamePromotionImg); }
void PopUpPage::OpenExitPopUpForPromotionLevel() { LoadPromotion(gamePromotionImgLevel); }
void PopUpPage::UpdateFullPromotionUI() {
  const List<std::string>& keys = Data().locaticationGameText;
  // The type serves as an index into the list of keys: with three keys, types 0 to 2 are written,
  // while 3 leaves both texts as they were.
  const int type = static_cast<int>(UtilityData::defaultFullPromotionType);
  for (const Ref<engine::Text>& text : {gameTypeText, gameTypeTextLevel})
    if (text && keys.IsIndex(type)) text->Write(LocalizationManager::Localize(keys[type]));
}
void PopUpPage::StartFullPromotionDynamic() {
  // Needs both the object and the congratulation page; the texts below are refreshed in either
  // case.
  if (LinkCongratulationPageObj && CongratulationPage::isInCongratulationPage)
    LinkCongratulationPageObj->Activate(true);
  UpdateFullPromotionUI();
}
void PopUpPage::OpenFullPromotionDynamicUrl() {
  Info("call" + UtilityData::currentFullPromotionLink);
  OpenAddress(UtilityData::currentNewAdvancedFullPromotionLink);
}
void PopUpPage::OpenFullPromotionCongratulationsPageUrl() { OpenAddress(UtilityData::gameUrl); }

void PopUpPage::WireMenuPanels() {
  using P = PopUpPage;
  // Some names are close: LevelUnlockBtn and NextLevelUnlockBtn take keys,
  // NextLevelUnlockPurchaseButton takes coins. Link and LinkLevel share one handler, but
  // LinkCongratulationsPage opens another address.
  Join({
      {QuitYesBtn, &P::QuitButtonYes},
      {QuitNoBtn, &P::QuitButtonNo},
      {LevelQuitYesBtn, &P::LevelQuitYes},
      {LevelQuitNoBtn, &P::LevelQuitNo},
      {ProgressYesBtn, &P::ProgressYes},
      {ProgressNoBtn, &P::ProgressNo},
      {RateUsBtn, &P::RateUs},
      {MayBeLaterBtn, &P::MayBeLater},
      {UpdgradeBtn, &P::Upgrade},
      {UpgradeExitBtn, &P::UpdatePopUpExit},
      {CommunityPanelExitBtn, &P::CommunityPanelExit},
      {MoreGamesYesBtn, &P::MoreGamesYes},
      {MoreGamesExitBtn, &P::MoreGamesConfirmationExit},
      {PromotionGamesYesBtn, &P::PromotionGameYes},
      {PromotionGamesExitBtn, &P::PromotionGamesConfirmationExit},
      {LevelUnlockBtn, &P::purchaseLevelUsingKey},
      {RandomPurchaseExitBtn, &P::RandomPurchasesPanelExit},
      {NextLevelUnlockBtn, &P::PurchaseNextLevelUsingKey},
      {PurchaseNextLevelExitBtn, &P::PurchaseNextLevelExit},
      {NextLevelUnlockPurchaseButton, &P::NextLevelUnlockPurchase},
      {NextLevelUnlockPurchaseExitButton, &P::NextLevelUnlockPurchaseExit},
      {ClaimFreeOfferPackBeginner, &P::OnClickClaimFreeOfferPackBeginner},
      {ClaimFreeOfferPackExpert, &P::OnClickClaimFreeOfferPackExpert},
      {DifficultPanelBeginnerCloseButton, &P::CloseDifficultPanel},
      {DifficultPanelExpertCloseButton, &P::CloseDifficultPanel},
      {ConfirmationLoadCloudYesBtn, &P::ConfirmationLoadingCloudYes},
      {ConfirmationLoadCloudNoBtn, &P::ConfirmationLoadingCloudNo},
      {ConfirmationLoadDeviceYesBtn, &P::ConfirmationLoadingDeviceYes},
      {ConfirmationLoadDeviceNoBtn, &P::ConfirmationLoadingDeviceNo},
      {InAppReviewConfirmPanelYesButton, &P::InAppReviewConfirmYes},
      {InAppReviewConfirmPanelNoButton, &P::InAppReviewConfirmNo},
      {EarnCoinsPuzzleConvertYesButton, &P::EarnCoinPuzzleConvertYes},
      {EarnCoinsPuzzleConvertNoButton, &P::EarnCoinPuzzleConvertNo},
      {ComingSoonBtn, &P::CloseComingSoon},
      {ReferalExitBtn, &P::RefferalExit},
      {GetCoinsExitBtn, &P::GetCoinsExit},
      {leaderBoardExitBtn, &P::LeaderBoardExit},
      {Link, &P::OpenFullPromotionDynamicUrl},
      {LinkLevel, &P::OpenFullPromotionDynamicUrl},
      {LinkCongratulationsPage, &P::OpenFullPromotionCongratulationsPageUrl},
  });
}

}  // namespace ZARN_QOX
