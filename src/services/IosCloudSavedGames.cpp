/*
 * Merges chapter records between two level maps, field by field, through the member pointers that
 * ChapterFields gives for a chapter. The other merges pick the two maps or loop over the chapters,
 * and end in the merge with three arguments, which changes only its destination.
 */
#include "services/IosCloudSavedGames.h"

#include "state/DataManager.h"
#include "state/UtilityClass.h"

namespace ZARN_QOX::IosCloudSavedGames {

namespace {
constexpr int chapters = 12;
}

void MergeLevelData(LevelData& source, LevelData& destination, int chapter) {
  // Chapters count from 1 but ChapterFields from 0, so chapter 12 takes index 11. Chapters 0 and
  // 13 change nothing.
  if (chapter < 1 || chapter > chapters) return;
  const ChapterFields& fields = *ChapterFields::Of(chapter - 1);
  destination.*fields.LevelState = source.*fields.LevelState;
  destination.*fields.LevelStars = source.*fields.LevelStars;
  destination.*fields.LevelCompleted =
      UTF::UtilityClass::GainLevelComplete(destination.*fields.LevelCompleted, source.*fields.LevelCompleted);
}
void MergeLoadedDataIntoLocal(LevelData& loaded, LevelData& local) {
  for (int chapter = 1; chapter <= chapters; ++chapter) MergeLevelData(loaded, local, chapter);
}
// Same merge with the sides swapped: the first argument is the source.
void MergeLocalDataIntoLoaded(LevelData& local, LevelData& loaded) { MergeLoadedDataIntoLocal(local, loaded); }
void MergeLevelData(LevelData& loaded) { MergeLocalDataIntoLoaded(DataManager::Instance->levelData, loaded); }
void MergeIndividualLevelData(LevelData& loaded, int chapter) {
  MergeLevelData(DataManager::Instance->levelData, loaded, chapter);
}

void HandleFirstTimeLoginForLevelData() { DataManager::Instance->levelData.FirstTimeLogin = true; }
LevelData& InitializeNewLevelData() {
  HandleFirstTimeLoginForLevelData();
  return DataManager::Instance->levelData;
}
void UpdateLocalLevelData(LevelData&) {
  HandleFirstTimeLoginForLevelData();
  DataManager::Instance->SaveLevelData();
}

}  // namespace ZARN_QOX::IosCloudSavedGames
