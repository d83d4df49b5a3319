/*
 * Writes the completed and total level counts of each block in the menu. Chapter blocks add up the
 * categories listed in the scene, while the mini-game blocks have their games fixed in code.
 * Everything is counted anew from the data manager on the first frame and again at each
 * OnUIUpdate, so no sums are kept between calls.
 */
#include "menu/CategoryLevelCompleteData.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Text.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"

COMPONENT(ZARN_QOX::CategoryLevelCompleteData)

using namespace UTF;

namespace ZARN_QOX {

namespace {

void Show(const CategoryLevelCompleteData::CategoryLevelComplete& group, int completed, int total) {
  group.CompletedLevelsText->Write(engine::ToText(completed));
  group.TotalLevelsText->Write(engine::ToText(total));
}

}  // namespace

void CategoryLevelCompleteData::OnFirstFrame() {
  dataManager = DataManager::Instance;
  SetCategoryLevelCompleteData();
  // Added after the first count, and removed in OnDestroyed so that the data manager doesn't call
  // an object that is gone.
  dataManager->OnUIUpdate.Add(this, &CategoryLevelCompleteData::SetCategoryLevelCompleteData);
}

void CategoryLevelCompleteData::OnDestroyed() {
  // The pointer is still null if the object goes before its first frame; then nothing was added
  // either.
  if (dataManager) dataManager->OnUIUpdate.Remove(this, &CategoryLevelCompleteData::SetCategoryLevelCompleteData);
}

void CategoryLevelCompleteData::SetCategoryLevelCompleteData() {
  for (const CategoryLevelComplete& group : CategoryLevelCompleteDataArray) {
    // The sums start afresh for each block, so a block without categories shows 0 of 0.
    int completed = 0, total = 0;
    for (const EnumLevelCategory chapter : group.Categories) {
      completed += UtilityClass::GetTotalNoOfLevelCompleted(chapter, dataManager->levelData);
      total += UtilityClass::GetTotalNoOfLevels(chapter, dataManager->levelData);
    }
    Show(group, completed, total);
  }
  // Mini-game blocks are told apart by position alone. The checks guard the fixed indices below: a
  // scene with two entries fills brain and relax and leaves casual out.
  const int miniGames = MiniGameCategoryLevelCompleteDataArray.Count();
  if (miniGames > 0) SetBrainChallengeMiniGameData();
  if (miniGames > 1) SetRelaxMiniGameData();
  if (miniGames > 2) SetCasualMiniGameData();
}

// Both sums must cover the same games, here four; a game added to one alone would make the two
// numbers disagree. The same holds for the next two methods.
void CategoryLevelCompleteData::SetBrainChallengeMiniGameData() {
  DataManager& data = *dataManager;
  Show(MiniGameCategoryLevelCompleteDataArray[0],
       data.GetLevelCompletedScrewGame() + data.GetLevelCompletedCarGame() + data.GetLevelCompletedHexaGame() +
           data.GetLevelCompletedEyesBlasterGame(),
       data.TotalLevelScrewGame() + data.TotalCarGame() + data.TotalHexaGame() + data.TotalEyesGame());
}
void CategoryLevelCompleteData::SetRelaxMiniGameData() {
  DataManager& data = *dataManager;
  Show(MiniGameCategoryLevelCompleteDataArray[1],
       data.GetLevelCompletedTapToBlastGame() + data.GetLevelCompletedBubbleShooterGame() +
           data.GetLevelCompletedDotGame(),
       data.TotalTapToBlastGame() + data.TotalBubbleShooterGame() + data.TotalDotGame());
}
void CategoryLevelCompleteData::SetCasualMiniGameData() {
  DataManager& data = *dataManager;
  Show(MiniGameCategoryLevelCompleteDataArray[2],
       data.GetLevelCompletedBusTrafficGame() + data.GetLevelCompletedTileMatchGame() +
           data.GetLevelCompletedFruitsGame(),
       data.TotalBusTrafficGame() + data.TotalTileMatchrGame() + data.TotalLevelFruitGame());
}

}  // namespace ZARN_QOX
