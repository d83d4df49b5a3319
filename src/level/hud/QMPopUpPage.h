/*
 * Declares a page with one panel object per question and, for nearly all of them, a yes and a no
 * button of its own. Callers pick the panel by an identifier, and two overloads take identifiers
 * from two different enumerations. What the panels have in common is kept behind a private type,
 * so other classes cannot build or pass a panel themselves.
 */
#pragma once
#include "engine/Component.h"
#include "level/Names.h"
#include "state/PageID.h"

namespace QM_Common {

// Its questions, one panel each.
class QMPopUpPage : public engine::Component {
 public:
  Ref<QMGameManager> GameManager;
  // Puzzle and mini-game members are also listed under OPTIONAL below, so code that touches them
  // has to allow for an empty reference.
  Ref<Object> NotEnoughCoinsPanel, ConfirmationHintPanel, WalkThroughVideo, PuzzleVideo, PuzzleEasy, PuzzleMedium,
      MiniGameBuy, LevelSkip;
  Ref<engine::Button> NotEnoughCoinsCloseButton, NotEnoughCoinStoreButton, ConfirmationHintYesButton,
      ConfirmationHintNoButton, WalkthroughVideoYesButton, WalkthroughVideoNoButton, PuzzleVideoYesButton,
      PuzzleVideoNoButton, PuzzleEasyYesButton, PuzzleEasyNoButton, PuzzleMediumYesButton, PuzzleMediumNoButton,
      MiniGameBuyYesButton, MiniGameBuyNoButton, LevelSkipYesButton, LevelSkipNoButton;
  Ref<engine::Toggle> ConfirmationHintToggleButton;
  Ref<engine::Picture> MiniGameBuyObjectImage;
  Ref<engine::Text> LevelSkipCoinText;
  Ref<ZARN_QOX::LocalizeText> NotEnoughText;

  void SayWhatIsMissing(ZARN_QOX::StorePageID missing);  // on the panel that is shown next
  // The type of the argument alone selects the overload, so a bare number cannot stand in for the
  // identifier.
  void ShowPopUpPage(ZARN_QOX::PopPageID panelID);
  void ShowPopUpPage(ZARN_QOX::PopUpPageID popUpPageID);
  void OpenPopUpPage();
  void ClosePopUpPage();
  void ConfirmationPanelToggleUpdate();
  void ConfirmationHintPanelToggleCheck(bool isOn);

  void OnFirstFrame() override;

  FIELDS(GameManager, NotEnoughCoinsPanel, ConfirmationHintPanel, WalkThroughVideo, PuzzleVideo, PuzzleEasy,
         PuzzleMedium, MiniGameBuy, LevelSkip, NotEnoughCoinsCloseButton, NotEnoughCoinStoreButton,
         ConfirmationHintYesButton, ConfirmationHintNoButton, WalkthroughVideoYesButton, WalkthroughVideoNoButton,
         PuzzleVideoYesButton, PuzzleVideoNoButton, PuzzleEasyYesButton, PuzzleEasyNoButton, PuzzleMediumYesButton,
         PuzzleMediumNoButton, MiniGameBuyYesButton, MiniGameBuyNoButton, LevelSkipYesButton, LevelSkipNoButton,
         ConfirmationHintToggleButton, MiniGameBuyObjectImage, LevelSkipCoinText, NotEnoughText)
  OPTIONAL(PuzzleEasy, PuzzleMedium, MiniGameBuy, PuzzleEasyYesButton, PuzzleEasyNoButton, PuzzleMediumYesButton,
           PuzzleMediumNoButton, MiniGameBuyYesButton, MiniGameBuyNoButton, MiniGameBuyObjectImage)

 private:
  // Only declared here, so its layout can change without altering this header.
  struct Panel;
  static const std::vector<Panel>& Panels();
  void Show(const Panel& panel);
};

}  // namespace QM_Common
