#include "state/UtilityClass.h"
#include "state/DataManager.h"

using namespace ZARN_QOX;

namespace UTF::UtilityClass {

int GetCategoryFromLevelNumber(int levelNumber) {
  for (int category = 0; category < ChapterFields::Count; ++category) {
    const ChapterFields& chapter = *ChapterFields::Of(category);
    if (levelNumber >= chapter.first && levelNumber < chapter.first + chapter.levels) return category;
  }
  return 0;
}

int GetCurrentLevelNumberFromCategory(int enumLevelCategory, int levelID) {
  const ChapterFields* chapter = ChapterFields::Of(enumLevelCategory);
  return chapter ? levelID - chapter->first + 1 : 0;
}

int GetTotalNoOfLevels(int enumLevelCategory, const LevelData&) {
  const ChapterFields* chapter = ChapterFields::Of(enumLevelCategory);
  return chapter ? chapter->levels : 0;
}

int GetLevelUnlockKeyCountValue(int LevelNumer, int) {
  return LevelNumer > 5 || DataManager::Instance->GetTotalLevelsCompleted() >= 10 ? 2 : 1;
}

}  // namespace UTF::UtilityClass
