/*
 * Counts how many levels exist and how many are completed, over the chapter map and the
 * mini-games. The MINI_GAMES table is expanded twice, first to define a getter and a setter for
 * each row and then to add up all the getters, so a new row joins both. Chapters are reached
 * through ChapterFields in the same way as elsewhere in the manager.
 */
#include "state/DataManager.h"

namespace ZARN_QOX {

namespace {

int CountCompleted(const List<int>& levels) {
  int count = 0;
  // Exactly 1 counts as completed, so 1, 0, 1, 2 gives 2.
  for (int level : levels) count += level == 1;
  return count;
}

void Complete(MiniGameLevelData& games, List<int> MiniGameLevelData::*game, int index) {
  List<int>& levels = games.*game;
  // A record may hold an empty list for a game; without the default list no index would fit and
  // the completion would be lost.
  if (levels.IsEmpty()) levels = MiniGameLevelData().*game;
  // Completing a level again writes the same 1, so the count doesn't grow.
  if (levels.IsIndex(index)) levels[index] = 1;
}

int CountCompletedInChapters(const LevelData& map) {
  int count = 0;
  for (int category = 0; category < ChapterFields::Count; ++category)
    count += (map.*ChapterFields::Of(category)->GetCompletedLevels)();
  return count;
}

}  // namespace

// One row for each mini-game: its list in the record, how many of its levels are completed, and what completes one.
#define MINI_GAMES(X)                                                                           \
  X(screwGameCount, GetLevelCompletedScrewGame, SetLevelCompletedScrewMiniGame)                 \
  X(fruitsGameCount, GetLevelCompletedFruitsGame, SetLevelCompletedFruitMiniGame)               \
  X(eyesCount, GetLevelCompletedEyesBlasterGame, SetLevelCompletedEyesMiniGame)                 \
  X(hexaCount, GetLevelCompletedHexaGame, SetLevelCompletedHexaMiniGame)                        \
  X(carCount, GetLevelCompletedCarGame, SetLevelCompletedCarMiniGame)                           \
  X(dotCount, GetLevelCompletedDotGame, SetLevelCompletedDotGame)                               \
  X(bubbleShooterCount, GetLevelCompletedBubbleShooterGame, SetLevelCompletedBubbleShooterGame) \
  X(tileMatchNewData, GetLevelCompletedTileMatchGame, SetLevelCompletedTileMatchMiniGame)       \
  X(tapToBlastCount, GetLevelCompletedTapToBlastGame, SetLevelCompletedTapToBlastGame)          \
  X(busTrafficCount, GetLevelCompletedBusTrafficGame, SetLevelCompletedBusTrafficGame)

// The pointer to member lets Complete find the same list in the player's record and in a fresh
// one. The setters don't save; the caller must see to it.
#define X(list, GetCompleted, SetCompleted)                                               \
  int DataManager::GetCompleted() { return CountCompleted(gameData.miniLevelData.list); } \
  void DataManager::SetCompleted(int index) { Complete(gameData.miniLevelData, &MiniGameLevelData::list, index); }
MINI_GAMES(X)
#undef X

int DataManager::GetTotalLevelsCount() {
  // These totals don't come from the table: a mini-game added there needs its total here as well,
  // or the completed levels could outnumber the total.
  int count = TotalLevelScrewGame() + TotalLevelFruitGame() + TotalHexaGame() + TotalCarGame() + TotalEyesGame() +
              TotalDotGame() + TotalBubbleShooterGame() + TotalTileMatchrGame() + TotalTapToBlastGame() +
              TotalBusTrafficGame();
  // Counts released levels, not all that the chapter has room for.
  for (int category = 0; category < ChapterFields::Count; ++category) count += ChapterFields::Of(category)->released;
  return count;
}

int DataManager::GetTotalLevelsCompletedOnyEscapeGame() { return CountCompletedInChapters(levelData); }
int DataManager::GetTotalLevelsCompleted() { return GetTotalLevelsCompleted(levelData); }
// Chapters are counted in the map passed in, but mini-games in this manager's own gameData.
int DataManager::GetTotalLevelsCompleted(const LevelData& Ld) {
  int count = CountCompletedInChapters(Ld);
#define X(list, GetCompleted, SetCompleted) count += GetCompleted();
  MINI_GAMES(X)
#undef X
  return count;
}

}  // namespace ZARN_QOX
