/*
 * Declares the screens around a level that runs alone: settings, store, questions and the menu
 * that starts it. Each is an engine component holding references to its widgets; the first three
 * also refer to the game manager, which the menu does without. The engine enters through the
 * overridden callbacks, other code through the public methods. The question page keeps the
 * description of its panels private, so callers name a panel by its ID.
 */
#pragma once
#include "engine/Component.h"
#include "level/Names.h"
#include "state/PageID.h"

namespace QM_Common {

// The settings page of a level that runs alone.
class QMSettingsPage : public engine::Component {
 public:
  Ref<QMGameManager> GameManager;
  Ref<engine::Button> CloseButton, HomeButton, ResetButton, StoreButton, SkipLevelButton;
  Ref<engine::Slider> MusicSlider, SFXSlider;

  void OpenSettingsPage();
  void CloseSettingsPage();
  void OnHomeButtonClicked();
  void OnResetButtonClicked();
  void OnStoreButtonClicked();
  void OnSkipLevelButtonClicked();
  void OnMusicValueChanged(float value);
  void OnSFXValueChanged(float value);
  void LoadSoundVolume();

  void OnEnabled() override;
  void OnFirstFrame() override;

  // The members are repeated by name, so one that is renamed above must be renamed here too.
  FIELDS(GameManager, CloseButton, HomeButton, ResetButton, StoreButton, SkipLevelButton, MusicSlider, SFXSlider)
  OPERATIONS(OpenSettingsPage, CloseSettingsPage)
};

// Its store.
class QMStorePage : public engine::Component {
 public:
  Ref<QMGameManager> GameManager;
  Ref<engine::Button> CloseButton;

  void OpenStorePage();
  void CloseStorePage();
  // Listed under OPERATIONS next to open and close, unlike the button handlers of the settings
  // page.
  void OnBuyCoins(int coin);

  void OnFirstFrame() override;

  FIELDS(GameManager, CloseButton)
  OPERATIONS(OpenStorePage, CloseStorePage, OnBuyCoins)
};

// Its questions, one panel each.
class QMPopUpPage : public engine::Component {
 public:
  Ref<QMGameManager> GameManager;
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
  void ShowPopUpPage(ZARN_QOX::PopPageID panelID);
  void ShowPopUpPage(ZARN_QOX::PopUpPageID popUpPageID);
  void OpenPopUpPage();
  void ClosePopUpPage();
  void ConfirmationPanelToggleUpdate();
  void ConfirmationHintPanelToggleCheck(bool isOn);

  void OnFirstFrame() override;

  // The names under OPTIONAL are a subset of these: the easy puzzle, the medium puzzle and the
  // mini game, each with its panel and its yes and no buttons, and the mini game's picture. Code
  // that uses one of them has to allow for an empty reference.
  FIELDS(GameManager, NotEnoughCoinsPanel, ConfirmationHintPanel, WalkThroughVideo, PuzzleVideo, PuzzleEasy,
         PuzzleMedium, MiniGameBuy, LevelSkip, NotEnoughCoinsCloseButton, NotEnoughCoinStoreButton,
         ConfirmationHintYesButton, ConfirmationHintNoButton, WalkthroughVideoYesButton, WalkthroughVideoNoButton,
         PuzzleVideoYesButton, PuzzleVideoNoButton, PuzzleEasyYesButton, PuzzleEasyNoButton, PuzzleMediumYesButton,
         PuzzleMediumNoButton, MiniGameBuyYesButton, MiniGameBuyNoButton, LevelSkipYesButton, LevelSkipNoButton,
         ConfirmationHintToggleButton, MiniGameBuyObjectImage, LevelSkipCoinText, NotEnoughText)
  OPTIONAL(PuzzleEasy, PuzzleMedium, MiniGameBuy, PuzzleEasyYesButton, PuzzleEasyNoButton, PuzzleMediumYesButton,
           PuzzleMediumNoButton, MiniGameBuyYesButton, MiniGameBuyNoButton, MiniGameBuyObjectImage)

 private:
  // Only declared here, so its layout can change without touching this header; code that reads a
  // Panel needs the full definition first. Panels() is static and hands out a const list, so it
  // has no page of its own to draw on, while Show() works on one page.
  struct Panel;
  static const std::vector<Panel>& Panels();
  void Show(const Panel& panel);
};

// The page from which a level is started that runs alone.
class QMMainMenu : public engine::Component {
 public:
  Ref<engine::Button> LoadButton;
  bool bLoadCustomScene = false;
  // The default ends in a slash, so it names a folder and not yet a scene.
  std::string levelName = "Assets/All Common/Scenes/";

  void LoadCustomLevel();

  void OnFirstFrame() override;

  FIELDS(LoadButton, bLoadCustomScene, levelName)
  OPERATIONS(LoadCustomLevel)
};

}  // namespace QM_Common
