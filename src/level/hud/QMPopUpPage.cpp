/*
 * Shows the level's questions and turns a yes into a call on QMGameManager. A single table ties
 * each panel to its ids, its buttons and its action; OnFirstFrame wires the buttons from it, and
 * ShowPopUpPage looks panels up in it. Opening goes through Show, and both answers go through
 * ClosePopUpPage, which lets the hosts play on.
 */
#include "level/hud/QMPopUpPage.h"

#include <optional>

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "engine/Text.h"
#include "engine/Toggle.h"
#include "level/hud/QMDataManager.h"
#include "level/hud/QMGameManager.h"
#include "state/BaseQMCommonClass.h"
#include "state/LocalizeText.h"

COMPONENT(QM_Common::QMPopUpPage)

namespace QM_Common {

using ZARN_QOX::PopPageID;
using ZARN_QOX::PopUpPageID;

// One panel: what asks for it, its two answers, and what a yes does. Those that nothing asks for stay unanswered.
struct QMPopUpPage::Panel {
  Ref<Object> QMPopUpPage::*panel;
  // Used when hints are the currency; coinID names the same panel for coins. A panel without a
  // coinID cannot be opened by a PopUpPageID, since an empty optional equals no id.
  PopPageID id;
  std::optional<PopUpPageID> coinID;
  Ref<engine::Button> QMPopUpPage::*yes, QMPopUpPage::*no;
  void (QMGameManager::*does)() = nullptr;
};
const std::vector<QMPopUpPage::Panel>& QMPopUpPage::Panels() {
  using Page = QMPopUpPage;
  // Static and const, so the panels keep their addresses; the click handlers hold references to
  // them for as long as the program runs.
  static const std::vector<Panel> panels = {
      {&Page::NotEnoughCoinsPanel, PopPageID::NOT_ENOUGH_COINS, PopUpPageID::NOT_ENOUGH_GOLD_COINS,
       &Page::NotEnoughCoinStoreButton, &Page::NotEnoughCoinsCloseButton, &QMGameManager::OpenStorePage},
      {&Page::ConfirmationHintPanel, PopPageID::CONFIRMATION_PANEL_HINT, PopUpPageID::LEVEL_HINT,
       &Page::ConfirmationHintYesButton, &Page::ConfirmationHintNoButton, &QMGameManager::OnHint},
      {&Page::WalkThroughVideo, PopPageID::CONFIRMATION_PANEL_WALKTHROUGH, PopUpPageID::LEVEL_VIDEO_PAID,
       &Page::WalkthroughVideoYesButton, &Page::WalkthroughVideoNoButton, &QMGameManager::ShowLevelWalkthrough},
      {&Page::PuzzleVideo, PopPageID::CONFIRMATION_PANEL_PUZZLE_VIDEO, PopUpPageID::PUZZLE_VIDEO_PAID,
       &Page::PuzzleVideoYesButton, &Page::PuzzleVideoNoButton, &QMGameManager::ShowPuzzleVideo},
      {&Page::PuzzleEasy,
       PopPageID::CONFIRMATION_PANEL_PUZZLE_EASY,
       {},
       &Page::PuzzleEasyYesButton,
       &Page::PuzzleEasyNoButton},
      {&Page::PuzzleMedium,
       PopPageID::CONFIRMATION_PANEL_PUZZLE_MEDIUM,
       {},
       &Page::PuzzleMediumYesButton,
       &Page::PuzzleMediumNoButton},
      {&Page::MiniGameBuy,
       PopPageID::CONFIRMATION_PANEL_MINI_GAME_BUY,
       {},
       &Page::MiniGameBuyYesButton,
       &Page::MiniGameBuyNoButton},
      {&Page::LevelSkip,
       PopPageID::CONFIRMATION_PANEL_LEVEL_SKIP,
       {},
       &Page::LevelSkipYesButton,
       &Page::LevelSkipNoButton,
       &QMGameManager::ShowLevelSkip}};
  return panels;
}

void QMPopUpPage::OnFirstFrame() {
  for (const Panel& panel : Panels())
    for (const auto button : {panel.yes, panel.no}) {
      // A page may lack some of the buttons; they are passed over.
      if (!(this->*button)) continue;
      (this->*button)->click.Add(this, [this, &panel, isYes = button == panel.yes] {
        (this->*panel.panel)->Activate(false);
        // Has to come before the action. The action may stop the hosts again or open the next
        // panel, as OnHint does when the purse is too empty; closing afterwards would hide that
        // panel and set the hosts going under it.
        ClosePopUpPage();
        if (isYes && panel.does) ((*GameManager).*panel.does)();
      });
    }
  ConfirmationHintToggleButton->change.Add(this, &QMPopUpPage::ConfirmationHintPanelToggleCheck);
}

void QMPopUpPage::ShowPopUpPage(PopPageID panelID) {
  for (const Panel& panel : Panels())
    if (panel.id == panelID) Show(panel);
}
void QMPopUpPage::ShowPopUpPage(PopUpPageID popUpPageID) {
  for (const Panel& panel : Panels())
    if (panel.coinID == popUpPageID) Show(panel);
}
void QMPopUpPage::Show(const Panel& panel) {
  OpenPopUpPage();
  // Text, picture and switch are brought up to date before the panel itself is turned on, so it
  // does not appear with old contents.
  if (panel.id == PopPageID::CONFIRMATION_PANEL_HINT) ConfirmationPanelToggleUpdate();
  if (panel.id == PopPageID::CONFIRMATION_PANEL_LEVEL_SKIP)
    LevelSkipCoinText->Write(engine::ToText(BaseQMCommonClass::LEVEL_SKIP_COUNT));
  if (panel.id == PopPageID::CONFIRMATION_PANEL_MINI_GAME_BUY && MiniGameBuyObjectImage) {
    MiniGameBuyObjectImage->Show(GameManager->_playingMiniGameBuyObjectSprite);
    MiniGameBuyObjectImage->TakeOwnSize();
  }
  (this->*panel.panel)->Activate(true);
}
void QMPopUpPage::SayWhatIsMissing(ZARN_QOX::StorePageID missing) {
  using enum ZARN_QOX::StorePageID;
  // Sets the text only and opens nothing; ShowNotEnough calls it before the pop-up is shown.
  if (!NotEnoughText) return;
  NotEnoughText->LocalizationKey(missing == Skip   ? "QM_C_PopUp_Skip"
                                 : missing == Hint ? "QM_C_PopUp_Hint"
                                                   : "QM_PopUp_NoCoins");
}
void QMPopUpPage::OpenPopUpPage() { Owner().Activate(true); }
void QMPopUpPage::ClosePopUpPage() {
  Owner().Activate(false);
  // Clears IsAsking and lets the hosts continue, so hiding the page without this call would leave
  // them standing still.
  GameManager->ClosePopUpPage();
}
// The switch reads "do not ask again".
void QMPopUpPage::ConfirmationPanelToggleUpdate() {
  // Hence the negation: a player who still wants to be asked sees the switch off.
  ConfirmationHintToggleButton->Turn(!GameManager->QMDataManager->GetNeedHintConfirmation());
}
void QMPopUpPage::ConfirmationHintPanelToggleCheck(bool isOn) {
  QMDataManager& data = *GameManager->QMDataManager;
  data.SetNeedHintConfirmation(!isOn);
  // Kept in both places when the level runs inside the game. Turned on, it stores false, and
  // OnClickHintButton then goes to OnHint without asking.
  if (data.BaseDataManager) data.BaseDataManager->SetNeedHintConfirmation(!isOn);
}

}  // namespace QM_Common
