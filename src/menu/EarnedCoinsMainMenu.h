#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

class LoadingPage;
class MainMenuUpdated;

// A mini-game in the menu's list. Its id there is not the game's number.
struct MiniGameButtons {
  int MiniGameID = 0;
  std::string MiniGameSprite;
  Ref<engine::Button> MiniGameButton;

  FIELDS(MiniGameID, MiniGameSprite, MiniGameButton)
};

// The mini-games of the menu's list. Home remembers the one that was chosen last, and opens it with one press.
class EarnedCoinsMainMenu : public engine::Component {
 public:
  Ref<LoadingPage> loadingPage;
  List<ZARN_QOX::MiniGameButtons> MiniGameButtons;
  int MiniGameIndex = 0;
  List<Ref<Object>> ObjectsToHide;  // they show the chapter that was played last
  Ref<engine::Picture> GameBanner;
  Ref<engine::Button> MiniGameContinueButton;
  Ref<MainMenuUpdated> mainMenuUpdated;

  void MiniGameClicked(ZARN_QOX::MiniGameButtons miniGame);
  void MiniGameContinue();
  void LoadScene1() { Open(1); }
  void LoadScene2() { Open(2); }
  void LoadScene3() { Open(3); }
  void LoadScene5() { Open(5); }
  void LoadScene10() { Open(10); }
  void LoadScene11() { Open(11); }
  void LoadScene12() { Open(12); }
  void LoadSceneScrewGame() { Open(13); }
  void LoadSceneDotGame() { Open(14); }
  void LoadSceneTileMatchGame() { Open(15); }
  void LoadSceneBubbleShooterGame() { Open(16); }
  void LoadSceneTapToBlastGame() { Open(17); }
  void LoadSceneBussTrafficGame() { Open(19); }
  void OnSceneLoaded();

  void OnFirstFrame() override;

  FIELDS(loadingPage, MiniGameButtons, ObjectsToHide, GameBanner, MiniGameContinueButton, mainMenuUpdated)
  OPERATIONS(MiniGameContinue, LoadScene1, LoadScene2, LoadScene3, LoadScene5, LoadScene10, LoadScene11, LoadScene12,
             LoadSceneScrewGame, LoadSceneDotGame, LoadSceneBubbleShooterGame, LoadSceneTileMatchGame,
             LoadSceneTapToBlastGame, LoadSceneBussTrafficGame, OnSceneLoaded)

 private:
  void Open(int game);
  void ShowChosen(const std::string& picture);
};

}  // namespace ZARN_QOX
