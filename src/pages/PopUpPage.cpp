/*
 * Keeps the hub of pop-up panels: it shows one on request, fills in the texts and closes them all
 * again. A request comes in as an id from one of three enums; each enum has a table that maps the
 * id to a panel and to steps before and after showing it, and Show carries the row out. Panels
 * gathers the rows of the tables, so that Close can hide whatever is open. Events from DataManager
 * are joined on enabling and left on disabling, while buttons are wired on the first frame.
 */
#include "pages/PopUpPage.h"

#include <algorithm>

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Scenes.h"
#include "engine/Toggle.h"
#include "level/hud/CurrentActiveChallenge.h"
#include "state/BaseQMCommonClass.h"
#include "state/DataManager.h"
#include "state/LocalizeText.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::PopUpPage)

namespace ZARN_QOX {

using engine::ToText;
using QM_Common::SetShown;
using QM_Common::Write;
namespace UtilityClass = UTF::UtilityClass;
namespace UtilityData = UTF::UtilityData;

void PopUpPage::OnEnabled() {
  // open goes up here and down in OnDisabled, and the two flags fall only when it reaches 0. With
  // two enables, the first disable leaves 1 and the flags stay true.
  ++open;
  isPopuP = UtilityData::popUp = true;
  // A page shown alone has no events to join, and UiUpdate would dereference the missing instance.
  if (!DataManager::Instance) return;
  events.Join(&DataManager::popUpExit, this, &PopUpPage::Close);
  events.Join(&DataManager::OnUIUpdate, this, &PopUpPage::UiUpdate);
  events.Join(&DataManager::popUpAddtiveGameQuit, this, &PopUpPage::LoadGameExit);
  events.Join(&DataManager::popUpAddtiveLevelQuit, this, &PopUpPage::LoadLevelExit);
  events.Join(&DataManager::popUpAdditiveRateUs, this, &PopUpPage::LoadRateUsPopUp);
  events.Join(&DataManager::RewardedIntertitialAdsDoubleEvent, this, &PopUpPage::RewardedIntertialAdsTaskClaim);
  events.Join(&DataManager::TaskAdsReward, this, &PopUpPage::TaskAdsReward);
  // Updates raised while the page was disabled went unheard, so the texts are brought up to date
  // here.
  UiUpdate();
  SetShown(adAndContinue, false);
  DataManager::Instance->CloseGamePause();
  DataManager::Instance->CloseGamePauseCongratulations();
}

void PopUpPage::OnDisabled() {
  isPopuP = UtilityData::popUp = --open > 0;
  events.Leave();
}

void PopUpPage::OnFirstFrame() {
  // Wiring is done here and not in OnEnabled, which can run again: Join only adds handlers, so
  // another pass would add each one once more.
  WireLevelPanels();
  WireMenuPanels();
  WireAdvertPanels();
  // The cast picks the overload that takes the new state, since a method of the same name takes
  // none.
  if (dontShowAgainForConfirmationHint)
    dontShowAgainForConfirmationHint->change.Add(
        this, static_cast<void (PopUpPage::*)(bool)>(&PopUpPage::ToggleCheckerForDontShowAgain));
  if (iosLoginTextLeaderBoard && androidLoginTextLeaderBoard) {
    iosLoginTextLeaderBoard->Activate(false);
    androidLoginTextLeaderBoard->Activate(true);
  }
  StartFullPromotionDynamic();
}

void PopUpPage::Join(std::initializer_list<Wire> wires) {
  for (const Wire& wire : wires)
    if (wire.button) wire.button->click.Add(this, wire.operation);
}

bool PopUpPage::Show(const std::vector<Request>& requests, int id) {
  // The first row with the id wins. False means that no row has it or that its panel is missing
  // here; in the second case before has already run.
  const auto request = std::find_if(requests.begin(), requests.end(), [id](const Request& r) { return r.id == id; });
  if (request == requests.end()) return false;
  // before has to come ahead of reading the panel: for QUIT_LEVEL_POP_UP it is ChooseQuitPanel,
  // which sets the very quitPanel that the row points to.
  if (request->before) (this->*request->before)();
  const Ref<Object>& panel = this->*request->panel;
  if (!panel) return false;
  // Other panels are not hidden, and popUpPage is not switched on; both are left to the caller.
  panel->Activate(true);
  SetShown(BGPanel, true);
  if (request->after) (this->*request->after)();
  return true;
}

// A hub that was opened for the request must not stay without a way out.
void PopUpPage::SayUnhandled(std::string_view name, int id) {
  engine::Log::Warning("Unhandled POPUPID: " + (name.empty() ? ToText(id) : std::string(name)));
  const auto isShown = [this](Panel panel) { return this->*panel && (this->*panel)->IsSetActive(); };
  // Closes only if the hub is open and none of its known panels is active, so an unknown id does
  // not take away a panel that the player is still reading.
  if (popUpPage && popUpPage->IsSetActive() && std::none_of(Panels().begin(), Panels().end(), isShown)) Close();
}

void PopUpPage::ShowPopup(int panelId) {
  if (!Show(AroundLevels(), panelId)) SayUnhandled(engine::TypeOf<POPUPID>().NameOf(panelId), panelId);
}
void PopUpPage::CustomShowPopup(int panelId) {
  if (!Show(OfLevels(), panelId)) SayUnhandled(engine::TypeOf<PopPageID>().NameOf(panelId), panelId);
}
void PopUpPage::CustomShowGoldPopUp(int popUpPageID) {
  // Here a failed request closes the hub at once, even with another panel open, and logs nothing.
  if (Show(ForCoins(), popUpPageID)) return;
  ClosePopUpPage();
  Close();
}

void PopUpPage::ChooseQuitPanel() {
  if (CurrentActiveChallenge::IsInChallenge) {  // nothing of it is kept
    quitPanel = LevelQuitPanel;
    if (auto* const text = quitPanel->GetInChildren<LocalizeText>(true)) text->LocalizationKey("QM_Hub_QuitChallenge");
    return OpenExitPopUpForPromotionLevel();
  }
  const int done = DataManager::PlayerRecord().percentageOfPlayingLevel;
  // From 50 on the player sees what is left: 70 done gives ProgressLevelPanel with 30%. At 49 it
  // is LevelQuitPanel with the promotion.
  quitPanel = done >= 50 ? ProgressLevelPanel : LevelQuitPanel;
  if (done >= 50)
    Write(progressText, ToText(100 - done) + "%");
  else
    OpenExitPopUpForPromotionLevel();
}

void PopUpPage::LoadGameExit() { ShowPopup(static_cast<int>(POPUPID::EXITCONFORMATIONPANEL)); }
void PopUpPage::LoadLevelExit() { ShowPopup(static_cast<int>(POPUPID::QUIT_LEVEL_POP_UP)); }
void PopUpPage::LoadRateUsPopUp() { ShowPopup(static_cast<int>(POPUPID::RATEUSPOP_1)); }

void PopUpPage::OpenPopUpPage() {
  SetShown(popUpPage, true);
  SetShown(BGPanel, true);
}

void PopUpPage::ClosePopUpPage() {
  // Only tells the listeners; the hiding is done in Close.
  if (DataManager::Instance) DataManager::Instance->OnPopUpPageClosed.Raise();
}

void PopUpPage::Close() {
  SetShown(popUpPage, false);
  SetShown(BGPanel, false);
  // Switches off each listed panel whether or not it is open, so nothing has to remember which one
  // was shown.
  for (const Panel panel : Panels()) SetShown(this->*panel, false);
  HideLoadingThrobber();
  // Told last, so that listeners find the hub and its panels already hidden.
  ClosePopUpPage();
}

void PopUpPage::UnAdditive() { engine::Scenes::Unload(UtilityData::popSceneName); }
void PopUpPage::HideLoadingThrobber() { SetShown(LoadingThrobber, false); }

void PopUpPage::UiUpdate() {
  DataManager& data = *DataManager::Instance;
  const int chapter = data.gameData.CurrentLevelCategory, level = data.gameData.currentLevelForPurchase;
  Write(LevelUnlockNumberText, ToText(level));
  SetLevelUnlockKeyText(
      ToText(UtilityClass::GetLevelUnlockKeyCountValue(UtilityClass::GetCurrentLevelNumberFromCategory(chapter, level),
                                                       UtilityClass::GetTotalNoOfLevels(chapter, data.levelData))));
  SetRefillPopUpText();
  UpdateToggleState();
  SetLevelUiText();
}

void PopUpPage::SetRefillPopUpText() {
  constexpr const char* keys[] = {"QM_C_B166", "QM_C_B167", "QM_C_PopUp_Hint", "QM_C_PopUp_Skip", "QM_C_PopUp_Video"};
  const size_t tab = static_cast<size_t>(UtilityData::StorePageID);
  // The keys stand in the order of StorePageID's values. A value of 5 or more keeps the text as it
  // was, and so does a negative one, which turns into a huge size_t.
  if (RefillPopUpText && tab < std::size(keys)) RefillPopUpText->LocalizationKey(keys[tab]);
  // Silver helps out where there is enough for an exchange.
  constexpr int enough = 10;
  const GameData& player = DataManager::PlayerRecord();
  // Both conditions must hold: 10 silver coins show the button on the Coin tab, 9 hide it, and so
  // does another tab whatever the count.
  SetShown(SilverCoinConvertButton, UtilityData::StorePageID == StorePageID::Coin && player.SilverCoinCount >= enough);
  SetShown(SilverKeyConvertButton, UtilityData::StorePageID == StorePageID::Key && player.SilverKeyCount >= enough);
}

// What levels charge; help gets dearer with the levels that the player has solved.
void PopUpPage::SetLevelUiText() {
  using Prices = QM_Common::BaseQMCommonClass;
  const int solved = DataManager::Instance->GetTotalLevelsCompletedOnyEscapeGame();
  // Both limits are strict, so a player exactly at one still pays the lower factor. This limit is
  // tested first, because a count above it may pass the other test too.
  const bool isFar = solved > UtilityData::QuadrupleTheCoinDeductAfterLevels;
  const int factor = isFar                                                  ? UtilityData::FOUR
                     : solved > UtilityData::DoubleTheCoinDeductAfterLevels ? UtilityData::TWO
                                                                            : 1;
  Write(walkThroughText, ToText(Prices::LEVEL_VIDEO_GOLD_COIN_COUNT * factor));
  Write(LevelHintText, ToText(Prices::LEVEL_HINT_GOLD_COIN_COUNT));
  Write(puzzleSkipText, ToText(Prices::LEVEL_PUZZLE_SKIP_GOLD_COIN_COUNT * factor));
  Write(puzzleVideoText, ToText(Prices::LEVEL_PUZZLE_VIDEO_GOLD_COIN_COUNT * factor));
  // The puzzle hint stays at its base price until the far limit and then costs UtilityData::TWO
  // times as much, where the skips and videos go up to FOUR. The other two hints keep their price.
  Write(puzzlehintText, ToText(Prices::LEVEL_PUZZLE_HINT_GOLD_COIN_COUNT * (isFar ? UtilityData::TWO : 1)));
  Write(solvingSkipText, ToText(Prices::LEVEL_SOLVING_SKIP_GOLD_COIN_COUNT * factor));
  Write(solvingHintText, ToText(Prices::LEVEL_SOLVING_HINT_GOLD_COIN_COUNT));
}

void PopUpPage::SetPuzzleNeedSkipCountText(std::string value) {
  // One value serves the four need-skip panels, so it must not be moved into the first text.
  for (const auto& text :
       {PuzzleNeedSkipCountText, MiniGameNeedSkipCountText, HiddenGameNeedSkipCountText, SolvingNeedSkipCountText})
    Write(text, value);
}
// SetLevelUiText writes to this text as well, so the next UiUpdate puts the usual price back.
void PopUpPage::SetPuzzleSkipText(std::string value) { Write(puzzleSkipText, std::move(value)); }
void PopUpPage::SetSolvingSkipText(std::string value) { Write(solvingSkipText, std::move(value)); }
void PopUpPage::SetLevelUnlockKeyText(std::string value) {
  Write(LevelUnlockKeyText, value);
  Write(LevelUnlockKeyText_2, value);
}

void PopUpPage::UpdateToggleState() {
  // The toggle says the opposite of the field: it is on when NeedHintConfirmation is false.
  if (dontShowAgainForConfirmationHint)
    dontShowAgainForConfirmationHint->Turn(!DataManager::Instance->gameData.NeedHintConfirmation);
}

void PopUpPage::ToggleCheckerForDontShowAgain(bool on) {
  DataManager& data = *DataManager::Instance;
  // The choice is kept twice with opposite senses: on gives 1 here and false in
  // NeedHintConfirmation. Both are set before the save and the event, so that neither works with
  // the old choice.
  data.gameData.noNeedHintConfirmation = on ? 1 : 0;
  if (on) UtilityClass::HintdeductionPopUpOFF();
  data.gameData.NeedHintConfirmation = !on;
  data.SaveGameData();
  data.OnToggleNeedHint.Raise(!on);
}
void PopUpPage::ToggleCheckerForDontShowAgain() {
  DataManager& data = *DataManager::Instance;
  data.gameData.noNeedHintConfirmation = dontShowAgainForConfirmationHint->IsTurnedOn() ? 1 : 0;
  data.SaveGameData();
}

int PopUpPage::ReturnIntFromInput() {
  int number = 0;
  if (inputField) engine::ReadWhole(inputField->Shown(), number);
  return number;
}

// The panels by the three kinds of ids.
const std::vector<PopUpPage::Request>& PopUpPage::AroundLevels() {
  using P = PopUpPage;
  using enum POPUPID;
  // A row holds the id, the panel and, where needed, the steps before and after it is shown. The
  // table is static and keeps member pointers, not panels, so it is built once and read through
  // whichever page asks. Several ids may share a panel, as most kinds of missing coins share
  // NotEnoughRefillPanel.
  static const std::vector<Request> requests = {
      {int(EXITCONFORMATIONPANEL), &P::QuitGamePanel, &P::OpenExitPopUpForPromotion},
      {int(RANDOMPURCHASEPOPUP), &P::RandomPurchasePanel},
      {int(PURCHASENEXTLEVEL), &P::PurchaseNextLevelPanel},
      {int(RATEUSPOP_1), &P::RateUsPanel},
      {int(RATEUSPOPUP_2), &P::RateUsPanel},
      {int(COMMUNITYPAGE), &P::CommunityPanel},
      {int(QUIT_LEVEL_POP_UP), &P::quitPanel, &P::ChooseQuitPanel},
      {int(QUIT_LEVEL_POP_UP_PROGRESS), &P::ProgressLevelPanel},
      {int(QUIT_LEVEL_POP_UP_PROGRESS_70), &P::ProgressLevelPanel},
      {int(MORE_GAMES_CONFIRMATION_PANEL), &P::MoreGamesPanel},
      {int(PROMOTION_GAMES_CONFIRMATION_PANEL), &P::PromotionGamesPanel},
      {int(NOT_ENOUGH_COINS), &P::NotEnoughRefillPanel},
      {int(NOT_ENOUGH_COINS_HINT), &P::NotEnoughRefillPanel},
      {int(NOT_ENOUGH_COINS_WALKTHROUGH), &P::NotEnoughRefillPanel},
      {int(NOT_ENOUGH_COINS_BG_HINT), &P::NotEnoughRefillPanel},
      {int(NOT_ENOUGH_COINS_PUZZLE_HINT), &P::NotEnoughCoin1Panel},
      {int(NOT_ENOUGH_COINS_PUZZLE_SKIP), &P::NotEnoughRefillPanel},
      {int(NOT_ENOUGH_COINS_PUZZLE_WALKTHROUGH), &P::NotEnoughRefillPanel},
      {int(CONFIRMATION_PANEL_HINT), &P::ConfirmationHintPanel, &P::UpdateToggleState},
      {int(CONFIRMATION_PANEL_WALKTHROUGH), &P::WalkThroughVideo},
      {int(CONFIRMATION_PANEL_PUZZLE_WALKTHROUGH), &P::PuzzleVideoPanel},
      {int(CONFIRMATION_PANEL_PUZZLE_SKIP), &P::PuzzleSkipPanel},
      {int(CONFIRMATION_PANEL_BG_HINT), &P::BothNormalAndBgHintPanel},
      {int(CONFIRMATION_PANEL_WALKTHROUGH_PAID), &P::WalkThroughPaid},
      {int(CONFIRMATION_PANEL_PUZZLE_WALKTHROUGH_PAID), &P::PuzzleVideoPaid},
      {int(LEADERBOARD_PANEL), &P::LeaderboardPanel},
      {int(REFFERAL_PANEL), &P::ReferralPanel},
      {int(UPDATE_POP_UP), &P::UpdatePopUpPanel},
      {int(MINIGAME_SKIP_PANEL), &P::MiniGameSkipPanel},
      {int(EASY_PUZZLE_PANEL), &P::EasyPuzzlePanel},
      {int(MEDIUM_PUZZLE_PANEL), &P::MediumPuzzlePanel},
      {int(COMING_SOON_PANEL), &P::ComingSoonPanel},
      {int(CONFIRMATION_CLOUD_LOADING_PANEL), &P::ConfirmationLoadingCloudPanel},
      {int(CONFIRMATION_DEVICE_LOADING_PANEL), &P::ConfirmationLoadingDevicePanel},
      {int(REFFERAL_PANEL_GET_COINS), &P::GetCoinsPanel},
      {int(CONFIRMATION_ONLINE_PUZZLE_HINT_PANEL), &P::OnlinePuzzleHintPanel},
      {int(CONFIRMATION_PUZZLE_PAID_HINT_PANEL), &P::ConfirmationPuzzleHintPanel},
      {int(MINIGAME_SPECIAL_PANEL), &P::MiniGameSpecialPanel},
      {int(LEVEL_SKIP_PANEL), &P::LevelSkipPanel},
      {int(LEVEL_SKIP_PANELPAID), &P::LevelSkipPanel_Paid},
      {int(LEVEL_SOLVING_SKIP), &P::SolvingSkipPanel},
      {int(HIDDEN_GAME_SKIP), &P::HiddenGameSkipPanel},
      {int(HIDDEN_GAME_HINT), &P::HiddenGameHintPanel},
      {int(EARN_COIN_EXIT), &P::EarnCoinExitConvertPanel},
      {int(INAPPREVIEW_POPUP), &P::InAppReviewConfirmPanel},
      {int(REWARDEDINTERITIALADSPOPUP), &P::RewardedIntertitialAdsPopUp, nullptr, &P::ShowAdsAfterPopUp},
      {int(NEXTLEVELUNLOCKPURCHASEPOPUP), &P::NextLevelUnlockPopUp},
  };
  return requests;
}

const std::vector<PopUpPage::Request>& PopUpPage::OfLevels() {
  using P = PopUpPage;
  using enum PopPageID;
  // The hint row runs UpdateToggleState first, so the toggle matches the stored choice when the
  // panel appears. This row recurs in all three tables, as each entry point searches only its own.
  static const std::vector<Request> requests = {
      {int(NOT_ENOUGH_COINS), &P::NotEnoughRefillPanel},
      {int(CONFIRMATION_PANEL_HINT), &P::ConfirmationHintPanel, &P::UpdateToggleState},
      {int(CONFIRMATION_PANEL_WALKTHROUGH), &P::WalkThroughVideo},
      {int(CONFIRMATION_PANEL_WALKTHROUGH_PAY), &P::WalkThroughPaid},
      {int(CONFIRMATION_PANEL_PUZZLE_SKIP), &P::PuzzleSkipPanel},
      {int(CONFIRMATION_PANEL_PUZZLE_PAID_HINT), &P::ConfirmationPuzzleHintPanel},
      {int(CONFIRMATION_PANEL_PUZZLE_VIDEO), &P::PuzzleVideoPanel},
      {int(CONFIRMATION_PANEL_PUZZLE_VIDEO_PAY), &P::PuzzleVideoPaid},
      {int(CONFIRMATION_PANEL_PUZZLE_EASY), &P::EasyPuzzlePanel},
      {int(CONFIRMATION_PANEL_PUZZLE_MEDIUM), &P::MediumPuzzlePanel},
      {int(CONFIRMATION_PANEL_SOLVING_SKIP), &P::SolvingSkipPanel},
      {int(CONFIRMATION_PANEL_MINI_GAME_PAID_HINT), &P::MiniGamePaidHintPanel},
      {int(CONFIRMATION_PANEL_MINI_GAME_SKIP), &P::MiniGameSkipPanel},
      {int(CONFIRMATION_PANEL_MINI_GAME_BUY), &P::MiniGameSpecialPanel},
      {int(CONFIRMATION_PANEL_LEVEL_SKIP), &P::LevelSkipPanel},
      {int(CONFIRMATION_PANEL_HIDDEN_GAME_SKIP), &P::HiddenGameSkipPanel},
      {int(CONFIRMATION_PANEL_HIDDEN_GAME_HINT), &P::HiddenGameHintPanel},
      {int(CONFIRMATION_PANEL_PUZZLE_SKIP_NEED_SKIP), &P::PuzzleNeedSkipCount},
      {int(CONFIRMATION_PANEL_MINI_GAME_SKIP_NEED_SKIP), &P::MiniGameNeedSkipCount},
      {int(CONFIRMATION_PANEL_SOLVING_SKIP_NEED_SKIP), &P::SolvingNeedSkipCount},
      {int(CONFIRMATION_PANEL_HIDDEN_GAME_SKIP_NEED_SKIP), &P::HiddenGameNeedSkipCount},
  };
  return requests;
}

const std::vector<PopUpPage::Request>& PopUpPage::ForCoins() {
  using P = PopUpPage;
  using enum PopUpPageID;
  static const std::vector<Request> requests = {
      {int(NOT_ENOUGH_GOLD_COINS), &P::NotEnoughRefillPanel},
      {int(LEVEL_HINT), &P::ConfirmationHintPanel, &P::UpdateToggleState},
      {int(LEVEL_VIDEO_PAID), &P::WalkThroughVideo},
      {int(LEVEL_VIDEO_PAY), &P::WalkThroughPaid},
      {int(PUZZLE_SKIP), &P::PuzzleSkipPanel},
      {int(PUZZLE_HINT), &P::ConfirmationPuzzleHintPanel},
      {int(PUZZLE_VIDEO_PAID), &P::PuzzleVideoPanel},
      {int(PUZZLE_VIDEO_PAY), &P::PuzzleVideoPaid},
      {int(PUZZLE_EASY_MODE), &P::EasyPuzzlePanel},
      {int(PUZZLE_MEDIUM_MODE), &P::MediumPuzzlePanel},
      {int(SOLVING_SKIP), &P::SolvingSkipPanel},
      {int(HIDDEN_GAME_HINT), &P::HiddenGameHintPanel},
      {int(HIDDEN_GAME_SKIP), &P::HiddenGameSkipPanel},
      {int(MINI_GAME_HINT), &P::MiniGamePaidHintPanel},
      {int(MINI_GAME_SKIP), &P::MiniGameSkipPanel},
      {int(PUZZLE_SKIP_NEED_COIN), &P::PuzzleNeedSkipCount},
      {int(MINI_GAME_SKIP_NEED_COIN), &P::MiniGameNeedSkipCount},
      {int(SOLVING_SKIP_NEED_COIN), &P::SolvingNeedSkipCount},
      {int(HIDDEN_GAME_SKIP_NEED_COIN), &P::HiddenGameNeedSkipCount},
      {int(EARN_COIN_PUZZLE_CONVERT), &P::EarnCoinExitConvertPanel},
      {int(SHOW_OFFER_PACK_BEGINNER), &P::DifficultPanelBeginnerPanel},
      {int(SHOW_OFFER_PACK_EXPERT), &P::DifficultPanelExpertPanel},
  };
  return requests;
}

const std::vector<PopUpPage::Panel>& PopUpPage::Panels() {
  static const std::vector<Panel> panels = [] {
    // These three stand in no table and are added by hand, as a panel must be that is shown in
    // some other way than by request; otherwise Close would leave it open.
    std::vector<Panel> all = {&PopUpPage::NotEnoughCoin2Panel, &PopUpPage::NotEnoughCoin3Panel, &PopUpPage::InLevelAd};
    // Panels that occur in several rows are hidden several times, which changes nothing.
    // LevelQuitPanel is listed only through quitPanel, so quitPanel must still point to it when
    // Close runs.
    for (const auto* requests : {&AroundLevels(), &OfLevels(), &ForCoins()})
      for (const Request& request : *requests) all.push_back(request.panel);
    return all;
  }();
  return panels;
}

}  // namespace ZARN_QOX
