/*
 * Copies the first row until there are enough level windows, then hands them the saved results of
 * this game. OnCreated must have collected the windows before updateminiGamesDatas can fill them,
 * because a result finds its window by its place in that list. The results are read afresh
 * whenever the page is enabled.
 */
#include "minigames/hub/MinigameLevelSelectionPage.h"

#include <algorithm>

#include "engine/Class.h"
#include "minigames/hub/MiniGameLevel.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::MinigameLevelSelectionPage)

namespace ZARN_QOX {

void MinigameLevelSelectionPage::OnCreated() {
  miniGameLevels = firstRow->GetAllInChildren<MiniGameLevel>(true);
  // Whole rows are copied, so there may be more windows than levels: 5 in a row and a levelCount
  // of 12 give 15. A first row without windows would be copied for ever, hence the second test.
  while (miniGameLevels.Count() < levelCount && !miniGameLevels.IsEmpty())
    miniGameLevels.AddAll(Object::Copy(*firstRow, firstRow->Parent()).GetAllInChildren<MiniGameLevel>(true));
  for (int i = 0; i < miniGameLevels.Count(); ++i) {
    MiniGameLevel& button = *miniGameLevels[i];
    button.minigameLevelSelectionPage = this;
    button.level = i + 1;
    QM_Common::Write(button.number, button.level);
  }
}

// Later results of a level come last, and stay.
void MinigameLevelSelectionPage::updateminiGamesDatas() {
  if (!DataManager::Instance) return;
  QM_Common::Write(goldCoinText, DataManager::Instance->gameData.GoldCoinCount);
  miniGamesDatas = GetSortedMiniGames();
  for (const Shared<MiniGamesData>& result : miniGamesDatas) {
    const int index = result->LevelNumber - 1;
    // Level 1 has index 0. A result whose level has no window here is passed over, and a window
    // without a result is not redrawn.
    if (!miniGameLevels.IsIndex(index)) continue;
    miniGameLevels[index]->setMiniGameData(result);
    miniGameLevels[index]->updateMinigameLevelButton();
  }
}

List<Shared<MiniGamesData>> MinigameLevelSelectionPage::GetSortedMiniGames() const {
  const List<MiniGamesData>& all = DataManager::Instance->gameData.miniGames;
  std::vector<Shared<MiniGamesData>> own;
  for (int i = 0; i < all.Count(); ++i)
    if (all[i].minigameName == miniGameName) own.push_back(all.Share(i));
  // The sort must be stable: otherwise two results of level 3 could change places, and its window
  // would end up with the earlier one.
  std::ranges::stable_sort(own, {}, [](const Shared<MiniGamesData>& result) { return result->LevelNumber; });
  List<Shared<MiniGamesData>> sorted;
  for (Shared<MiniGamesData>& result : own) sorted.Add(std::move(result));
  return sorted;
}

}  // namespace ZARN_QOX
