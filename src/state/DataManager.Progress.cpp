#include "state/DataManager.h"

#include "engine/Log.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

using namespace UTF;

namespace ZARN_QOX {

namespace {

// Sets what a list of the chapter map keeps of a level; levels that the chapter doesn't have keep nothing.
void Set(List<int>& list, int at, int value) {
  if (list.IsIndex(at)) list[at] = value;
}

bool IsNotReleased(int category, int level) {
  const ChapterFields* chapter = ChapterFields::Of(category);
  return chapter && level - chapter->first >= chapter->released;
}

}  // namespace

void DataManager::EnableLevel() {
  if (const ChapterFields* chapter = ChapterFields::Of(gameData.CurrentLevelCategory)) {
    List<int>& states = levelData.*chapter->LevelState;
    const int at = gameData.currentLevelForPurchase - chapter->first;
    if (states.IsIndex(at) && states[at] == UtilityData::LOCK_STATE) states[at] = UtilityData::UNLOCK_STATE;
  }
  SaveLevelData();
  InvokeUIUpdate();
  if (PushCloudSave) PushCloudSave();
  OnLevelUnlocked.Raise();
}

bool DataManager::CheckIsLevelAdded(int level) { return IsNotReleased(gameData.CurrentLevelCategory, level); }
bool DataManager::CheckIsLevelAddedChallenge(int level) {
  return IsNotReleased(UtilityClass::GetCategoryFromLevelNumber(level), level);
}

void DataManager::SetCurrentLevelOnOpen(int level) {
  if (const ChapterFields* chapter = ChapterFields::Of(gameData.CurrentLevelCategory)) {
    levelData.*chapter->CurrentLevel = level;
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

bool DataManager::HandleLevelActions(int levelCount) {
  if (levelCount % 25 != 0) return false;
  engine::Log::Info("Handling level " + std::to_string(levelCount));
  return true;
}

void DataManager::SetFirstTaskShown(int currentLevel) {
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
  if (!ratings.rating_1_50.empty() && !ratings.rating_51_100.empty() && !ratings.rating_101_150.empty()) return;
  const std::string none(50, '0');
  ratings = {none, none, none};
  SaveGameData();
  engine::Log::Info(none);
}

void DataManager::CategoryRateUsShown(int category) { gameData.CategoryRateUsShown.Add(category); }
bool DataManager::IsCategoryRateUsShown(int category) { return gameData.CategoryRateUsShown.Has(category); }

void DataManager::SetChapterRatingData(int starCount) {
  const int chapter = gameData.CurrentLevelCategory;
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
