/*
 * Decides which mini-games the store offers and starts the chosen one. A single table ties each
 * card's button to its game; binding, hiding and opening all go over it. A tap runs a LoadScene
 * method, which calls Open; this checks the lives or play time, records the game's name in
 * UtilityData and hands over to the loading page. While the page is enabled,
 * DataManager::OnUIUpdate refreshes cards and lives.
 */
#include "minigames/hub/EarnedCoins.h"

#include "content/LoadingPage.h"
#include "engine/Class.h"
#include "engine/Picture.h"
#include "engine/Scenes.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::EarnedCoins)

namespace ZARN_QOX {

namespace UtilityData = UTF::UtilityData;
using QM_Common::SetShown;

namespace {

using Page = EarnedCoins;

// The number, not the place in the table, goes to dailyPuzzleState. There is no 7, so game 8
// stands at index 6.
constexpr struct {
  int number;
  const char* name;  // for reports
  Ref<engine::Button> Page::*button;
  void (Page::*open)();
  bool GameData::*isOver = nullptr;  // all its levels were won: it isn't offered any more
  bool needsLives = false;           // else play time
} games[] = {
    {1, "EasyMemoryGame", &Page::EarnedCoinsBtn1, &Page::LoadScene1},
    {2, "FruitGame", &Page::EarnedCoinsBtn2, &Page::LoadScene2, &GameData::EarnCoinsP2OnceCompleted, true},
    {3, "GearGame", &Page::EarnedCoinsBtn3, &Page::LoadScene3, &GameData::EarnCoinsP3OnceCompleted, true},
    {4, "BallShooterGame", &Page::EarnedCoinsBtn4, &Page::LoadScene4, &GameData::EarnCoinsP4OnceCompleted, true},
    {5, "HardMemoryGame", &Page::EarnedCoinsBtn5, &Page::LoadScene5},
    {6, "RunnerGame", &Page::EarnedCoinsBtn6, &Page::LoadScene6},
    {8, "Ball Shooter", &Page::EarnedCoinsBtn8, &Page::LoadScene8},
    {9, "8TH", &Page::EarnedCoinsBtn9, &Page::LoadScene9},
    {10, "Hexa Puzzle", &Page::EarnedCoinsBtn10, &Page::LoadScene10},
    {11, "Box Slide", &Page::EarnedCoinsBtn11, &Page::LoadScene11},
    {12, "Monster Plaster", &Page::EarnedCoinsBtn12, &Page::LoadScene12}};

const GameData& Player() { return DataManager::Instance->gameData; }

}  // namespace

void EarnedCoins::OnFirstFrame() {
  for (const auto& game : games) QM_Common::Bind(this, this->*game.button, game.open);
  // Needed where the scene sets no page, since Open uses it without a check.
  if (!loadingPage) loadingPage = FindInactiveObjectByType<LoadingPage>();
}

void EarnedCoins::OnEnabled() {
  if (!DataManager::Instance) return;
  events.Join(&DataManager::OnUIUpdate, this, &EarnedCoins::UiUpdate);
  UiUpdate();
}
void EarnedCoins::OnDisabled() {
  events.Leave();
  refills.Forget();
}

void EarnedCoins::UiUpdate() {
  // Without an isOver flag a game's card is never hidden here.
  for (const auto& game : games)
    if (game.isOver && Player().*game.isOver) SetShown(this->*game.button, false);
  UpdateLifeText();
  constexpr int fourTimes = 3;
  // As soon as there is a badge, allSpritesXp needs at least four entries, because index 3 is
  // read.
  for (const auto& badge : xpImages) badge->Show(allSpritesXp[fourTimes]);
}
void EarnedCoins::UpdateLifeText() {
  refills.Restart(*this, lifeTextTimer1, timerTextTimer1);
  for (const auto& label : LifeTexts) QM_Common::Write(label, Player().lifeLeftBallShooterGame.lifeleft);
}

void EarnedCoins::Open(int number) {
  UtilityData::dailyPuzzleState = number;
  for (const auto& game : games) {
    if (game.number != number) continue;
    // With no lives left FruitGame stays shut, while EasyMemoryGame opens as long as timeDuration
    // is above 0.
    const bool canPlay = game.needsLives ? Player().lifeLeftBallShooterGame.lifeleft > 0
                                         : Player().easyMemoryGameTimeData.timeDuration > 0;
    if (!canPlay) return;
    StorePageObj->Activate(false);
    UtilityData::currentPuzzleName = game.name;
    loadingPage->showLoadingPage(UtilityData::LOADPUZZLEID);
    UTF::UtilityClass::AnalyticsEarnedCoinPuzzleEntry(game.name);
  }
}

}  // namespace ZARN_QOX
