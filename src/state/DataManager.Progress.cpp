/*
 * Keeps the player's progress on the chapter map: level states, stars, spent hints, and the coins
 * and stars still to be paid. Methods that work on a level find its chapter with
 * ChapterFields::Of, subtract the chapter's first level to get a list index, and reach the right
 * list of levelData through a pointer to member. SaveLevelData writes the map and SaveGameData the
 * player's record, so the order of the two matters when coins are paid. Coins wait in gameData
 * between KeepGoldOfLevel and PayGoldOfLevel, stars between KeepStarsOfGame and PayStarsOfGame.
 */
#include "state/DataManager.h"

#include <algorithm>
#include <utility>

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "state/AddTo.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

using namespace UTF;

namespace ZARN_QOX {

namespace {

// Sets what a list of the chapter map keeps of a level; levels that the chapter doesn't have keep nothing.
template <class T>
void Set(List<T>& list, int at, T value) {
  if (list.IsIndex(at)) list[at] = value;
}

// In a chapter that begins at 101 with 50 released levels, level 150 gives 49 and is out, while
// 151 gives 50 and is not. A category without a chapter gives false.
bool IsNotReleased(int category, int level) {
  const ChapterFields* chapter = ChapterFields::Of(category);
  return chapter && level - chapter->first >= chapter->released;
}

}  // namespace

void DataManager::EnableLevel() {
  if (const ChapterFields* chapter = ChapterFields::Of(gameData.CurrentLevelCategory)) {
    List<int>& states = levelData.*chapter->LevelState;
    const int at = gameData.currentLevelForPurchase - chapter->first;
    // Nothing but a locked level changes, so a level already completed or being played keeps its
    // state.
    if (states.IsIndex(at) && states[at] == UtilityData::LOCK_STATE) states[at] = UtilityData::UNLOCK_STATE;
  }
  SaveLevelData();
  InvokeUIUpdate();
  if (PushCloudSave) PushCloudSave();
  OnLevelUnlocked.Raise();
}

bool DataManager::CheckIsLevelAdded(int level) { return IsNotReleased(gameData.CurrentLevelCategory, level); }
// Takes the chapter from the level number, since the level asked about need not be in the current
// category.
bool DataManager::CheckIsLevelAddedChallenge(int level) {
  return IsNotReleased(UtilityClass::GetCategoryFromLevelNumber(level), level);
}

void DataManager::SetCurrentLevelOnOpen(int level) {
  if (const ChapterFields* chapter = ChapterFields::Of(gameData.CurrentLevelCategory)) {
    levelData.*chapter->CurrentLevel = level;
    // The state is overwritten even for a completed level; that it was completed stays in
    // LevelCompleted.
    Set(levelData.*chapter->LevelState, level - chapter->first, UtilityData::CURRENTLY_PLAYING_STATE);
  }
  SaveLevelData();
  if (PushCloudSave) PushCloudSave();
}

void DataManager::UpdateLevelStateOnComplete() {
  if (const ChapterFields* chapter = ChapterFields::Of(gameData.CurrentLevelCategory)) {
    const int at = gameData.CurrentLevel - chapter->first;
    List<int>& states = levelData.*chapter->LevelState;
    Set(levelData.*chapter->LevelCompleted, at, UtilityData::COMPLETED_STATE);
    Set(states, at, UtilityData::COMPLETED_STATE);
    // The test is on this level, not the next: an index of -1 would otherwise open the first level
    // of the chapter. After the last level, Set finds no index and does nothing.
    if (states.IsIndex(at)) Set(states, at + 1, UtilityData::UNLOCK_STATE);
    // Not one more than before: the same completion may be told twice.
    levelData.*chapter->CurrentLevel = gameData.CurrentLevel + 1;
  }
  SaveLevelData();
}

// Hints and coins are counted together.
void DataManager::OnHintUsed() { OnCoinUsed(1); }
void DataManager::OnCoinUsed(int addCoinUsed) {
  if (const ChapterFields* chapter = ChapterFields::Of(gameData.CurrentLevelCategory)) {
    List<int>& spent = levelData.*chapter->HintSpent;
    const int at = gameData.CurrentLevel - chapter->first;
    if (spent.IsIndex(at)) spent[at] += addCoinUsed;
  }
  SaveLevelData();
}

// Only the map says how many stars the levels gave. A total that is counted anew can't miss any, wherever the game
// ended.
void DataManager::CountStars() {
  // A level adds 0 to 3 stars whatever the map holds: with 10 earned stars and levels of 3, 2 and
  // 7 the total is 10 + 3 + 2 + 3 = 18.
  constexpr int most = 3;
  int stars = gameData.EarnedStarCount;
  for (int category = 0; category < ChapterFields::Count; ++category)
    for (const int ofLevel : levelData.*ChapterFields::Of(category)->LevelStars)
      AddTo(stars, std::clamp(ofLevel, 0, most));
  gameData.TotalStarCount = stars;
}

// The amount is safe before the level is marked as paid, and the mark before the coins: whenever the game ends, the
// next start pays what is missing, once.
void DataManager::KeepGoldOfLevel(int amount) {
  PayGoldOfLevel();  // of another level, never collected
  gameData.GoldOfLevelWaits = amount;
  // The level is kept with the amount because CurrentLevel may have moved on by the time the coins
  // are paid.
  gameData.LevelOfGold = gameData.CurrentLevel;
  SaveGameData();
  MarkHelpAsPaid(gameData.LevelOfGold);
}
void DataManager::PayGoldOfLevel() {
  if (gameData.GoldOfLevelWaits == 0) return;
  // Repeats the mark in case the game ended between the save and the mark in KeepGoldOfLevel.
  // Marking twice writes the same values.
  MarkHelpAsPaid(gameData.LevelOfGold);
  // The amount is taken and set to zero in one step, so the save below holds both the new coins
  // and the empty wait.
  AddTo(gameData.GoldCoinCount, std::exchange(gameData.GoldOfLevelWaits, 0));
  SaveGameData();
}

// One save takes the mark away and pays.
void DataManager::KeepStarsOfGame(int amount) {
  gameData.StarsOfGameWait = amount;
  SaveGameData();
}
void DataManager::PayStarsOfGame() {
  // The wait is already zero when the stars are added, so a second call pays nothing.
  if (const int stars = std::exchange(gameData.StarsOfGameWait, 0)) AddStarEarnedCoinCount(stars, -1);
}

// The chapter comes from the level itself, as a waiting payment may belong to a chapter the player
// has left.
void DataManager::MarkHelpAsPaid(int level) {
  const ChapterFields* const chapter = ChapterFields::Of(UtilityClass::GetCategoryFromLevelNumber(level));
  if (!chapter) return;
  const int at = level - chapter->first;
  Set(levelData.*chapter->HintRewardGiven, at, true);
  Set(levelData.*chapter->HintSpent, at, 0);
  SaveLevelData();
}

bool DataManager::HandleLevelActions(int levelCount) {
  // True for multiples of 25: 50 passes, 51 doesn't, and 0 passes too.
  if (levelCount % 25 != 0) return false;
  engine::Log::Info("Handling level " + engine::ToText(levelCount));
  return true;
}

void DataManager::SetFirstTaskShown(int currentLevel) {
  // Here the level number is itself the index; no chapter's first level is subtracted.
  Set(gameData.FirstTimeTaskShown, currentLevel, 1);
  SaveGameData();
}
bool DataManager::GetIsFirstTaskAlreadyShownTask(int currentLevel) {
  const List<int>& shown = gameData.FirstTimeTaskShown;
  return shown.IsIndex(currentLevel) && shown[currentLevel] == 0;
}
void DataManager::ResetFirstTaskShown(int currentLevel) {
  Set(gameData.FirstTimeTaskShown, currentLevel, 0);
  SaveGameData();
}

void DataManager::SetRatingString() {
  RatingValues& ratings = gameData.ratingValues;
  // One empty string is enough to reset all three to fifty zeros, including those that held
  // ratings.
  if (!ratings.rating_1_50.empty() && !ratings.rating_51_100.empty() && !ratings.rating_101_150.empty()) return;
  const std::string none(50, '0');
  ratings = {none, none, none};
  SaveGameData();
  engine::Log::Info(none);
}

// Changes the record in memory; a later save of the game data writes it.
void DataManager::CategoryRateUsShown(int category) { gameData.CategoryRateUsShown.Add(category); }
bool DataManager::IsCategoryRateUsShown(int category) { return gameData.CategoryRateUsShown.Has(category); }

void DataManager::SetChapterRatingData(int starCount) {
  const int chapter = gameData.CurrentLevelCategory;
  // The entry is shared with the list, so writing through it changes the stored rating and a
  // chapter keeps a single entry.
  if (const Shared<RatingData> rating = GetRatingByChapter(chapter))
    rating->StarCount = starCount;
  else
    gameData.ratingsData.Add({chapter, starCount});
  SaveGameData();
}
Shared<RatingData> DataManager::GetRatingByChapter(int chapter) {
  return gameData.ratingsData.Find([chapter](const RatingData& rating) { return rating.Chapter == chapter; });
}

}  // namespace ZARN_QOX
