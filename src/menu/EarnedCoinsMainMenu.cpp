/*
 * Runs the mini-game list of the menu: a press on a game makes it the chosen one, shows its banner
 * and saves it, and the continue button opens it. The choice is kept as the id of the list, while
 * Open works with the game's number, so MiniGameContinue translates through the table first. Open
 * then sets the shared puzzle state and shows the loading page.
 */
#include "menu/EarnedCoinsMainMenu.h"

#include "content/LoadingPage.h"
#include "engine/Class.h"
#include "engine/Picture.h"
#include "menu/MainMenuUpdated.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::EarnedCoinsMainMenu)

namespace ZARN_QOX {

namespace UtilityData = UTF::UtilityData;

namespace {

// The ids and numbers part after the third row: id 4 is number 5, and id 11 is number 15. Both
// must stay unique, as the loops below don't stop at the first match.
constexpr struct {
  int id, number;
  const char* name;  // for reports
  bool isInMinigame;
  const char* scene = nullptr;  // of a game that is one file of its own
} games[] = {{1, 1, "EasyMemoryGame", false},
             {2, 2, "FruitGame", true},
             {3, 3, "GearGame", false},
             {4, 5, "HardMemoryGame", false},
             {5, 10, "Hexa_Puzzle", true},
             {6, 11, "Box_Slide", true},
             {7, 12, "Monster_Plaster", false},
             {8, 13, "Screw_Game", true, "EarnedCoins_P13_Init"},
             {9, 14, "Dot_Game", true, "QM_EarnedCoins_P14"},
             {10, 16, "Bubble_Shooter", true, "QM_EarnedCoins_P16_main"},
             {11, 15, "Tile_Match_Game", true, "QM_EarnedCoins_P15_Init"},
             {12, 17, "Tap_to_Blast", true, "QM_EarnedCoins_P17_Loader"},
             {13, 19, "Bus_Traffic", true, "QM_EarnedCoins_P19_Init"}};

GameData& Player() { return DataManager::Instance->gameData; }

}  // namespace

void EarnedCoinsMainMenu::OnFirstFrame() {
  QM_Common::Bind(this, MiniGameContinueButton, &EarnedCoinsMainMenu::MiniGameContinue);
  // Only the index is captured and the entry is looked up at the press, so the list must keep its
  // order and length from here on.
  for (int i = 0; i < MiniGameButtons.Count(); ++i)
    QM_Common::Bind(this, MiniGameButtons[i].MiniGameButton, [this, i] { MiniGameClicked(MiniGameButtons[i]); });
  // -1 means that no game has been chosen. MiniGameIndex then stays 0, which is no id in the
  // table, so continuing would open nothing.
  if (Player().MiniGameIndex == -1) return;
  MiniGameIndex = Player().MiniGameIndex;
  // A saved id that has no button in this scene leaves the banner and the hidden objects as they
  // are.
  if (const auto chosen = MiniGameButtons.Find([&](const auto& game) { return game.MiniGameID == MiniGameIndex; }))
    ShowChosen(chosen->MiniGameSprite);
}

void EarnedCoinsMainMenu::ShowChosen(const std::string& picture) {
  for (const Ref<Object>& object : ObjectsToHide) object->Activate(false);
  GameBanner->Show(picture);
  QM_Common::SetShown(MiniGameContinueButton, true);
}

void EarnedCoinsMainMenu::MiniGameClicked(ZARN_QOX::MiniGameButtons miniGame) {
  ShowChosen(miniGame.MiniGameSprite);
  MiniGameIndex = miniGame.MiniGameID;
  mainMenuUpdated->MoveToTopValue();
  // Saved at the choice, not at the opening, so the banner is back after a restart even if the
  // game was never started.
  Player().MiniGameIndex = MiniGameIndex;
  DataManager::Instance->SaveGameData();
}

void EarnedCoinsMainMenu::MiniGameContinue() {
  for (const auto& game : games)
    if (game.id == MiniGameIndex) Open(game.number);
}

// Takes the number, not the id; a number that isn't in the table does nothing.
void EarnedCoinsMainMenu::Open(int number) {
  for (const auto& game : games) {
    if (game.number != number) continue;
    if (game.isInMinigame) UtilityData::InMinigame = true;
    UtilityData::dailyPuzzleState = number;
    UtilityData::currentPuzzleName = game.name;
    // A game with its own scene goes by the scene's name, and its page id is saved with the
    // player. The others are found by the puzzle state set above.
    const int kind = game.scene ? UtilityData::LOADEARNEDCOINSCUSTOMGAME : UtilityData::LOADPUZZLEID;
    if (game.scene) {
      UtilityData::miniGameSceneName = game.scene;
      Player().loadingPageId = kind;
      DataManager::Instance->SaveGameData();
    }
    loadingPage->showLoadingPage(kind);
    UTF::UtilityClass::AnalyticsEarnedCoinPuzzleEntry(game.name);
  }
}

void EarnedCoinsMainMenu::OnSceneLoaded() { DataManager::Instance->DisbleMiniGameLoading(); }

}  // namespace ZARN_QOX
