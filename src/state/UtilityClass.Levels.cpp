/*
 * Translates between global level numbers and chapters, and answers questions about the levels,
 * their names, achievements and saved progress. A typical function looks its chapter up with
 * ChapterFields::Of, checks the pointer for null, and then reads either the fixed range in that
 * entry or, through its member pointers, the matching field of a LevelData. The chapter table is
 * shared by these lookups, so a chapter needs code of its own only where a function names it. The
 * functions at the end merge level lists position by position.
 */
#include "state/UtilityClass.h"

#include <cctype>

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "platform/ContentCatalogue.h"
#include "state/DataManager.h"
#include "state/UtilityData.h"

using namespace ZARN_QOX;

namespace UTF::UtilityClass {

// The range is half open: with first 31 and 7 levels, 31 to 37 match and 38 goes on to the next
// chapter. A number that no chapter holds gives 0, which is also the first category, so the result
// alone does not prove a match.
int GetCategoryFromLevelNumber(int levelNumber) {
  for (int category = 0; category < ChapterFields::Count; ++category) {
    // The index stays below ChapterFields::Count, so the pointer is used without a null check.
    const ChapterFields& chapter = *ChapterFields::Of(category);
    if (levelNumber >= chapter.first && levelNumber < chapter.first + chapter.levels) return category;
  }
  return 0;
}

int GetFirstLevelNumberFromCategory(int enumLevelCategory) {
  const ChapterFields* chapter = ChapterFields::Of(enumLevelCategory);
  return chapter ? chapter->first : 0;
}

// Level 35 in a chapter that starts at 31 gives 35 - 31 + 1 = 5. The level is not tested against
// the end of the chapter, so the caller must pass a matching pair.
int GetCurrentLevelNumberFromCategory(int enumLevelCategory, int levelID) {
  const ChapterFields* chapter = ChapterFields::Of(enumLevelCategory);
  return chapter ? levelID - chapter->first + 1 : 0;
}

int GetCurrentLevelNumberFromCategory(const GameData& player) {
  return GetCurrentLevelNumberFromCategory(player.CurrentLevelCategory, player.CurrentLevel);
}

// An unknown category gives 1 here, where the function above gives 0.
int ReturnCurrentLevelFromCatagory(const GameData& gameData) {
  return ChapterFields::Of(gameData.CurrentLevelCategory) ? GetCurrentLevelNumberFromCategory(gameData) : 1;
}

// Some chapters are told as the second part of the one before them, and go on with its numbers.
int GetCurrentLevelNumber(int enumLevelCategory, int levelID) {
  // The bool counts as 1 in the subtraction below, so these chapters are measured from the start
  // of the one before. If that one starts at 51 and has 20 levels, level 71 reads as 21 and not as
  // 1. This relies on neighbouring category values and on level ranges that follow each other.
  const bool goesOn = enumLevelCategory == QM3 || enumLevelCategory == QM5 || enumLevelCategory == QM18;
  return GetCurrentLevelNumberFromCategory(enumLevelCategory - goesOn, levelID);
}
int GetCurrentLevelNumberForWalkThrough(int enumLevelCategory, int levelID) {
  // The videos of this one are counted from 1.
  return enumLevelCategory == QM18 ? GetCurrentLevelNumberFromCategory(QM18, levelID)
                                   : GetCurrentLevelNumber(enumLevelCategory, levelID);
}

std::pair<int, int> GetChapterStartEndIndex(int chapter) {
  // Callers count chapters from 1, the table from 0. With first 31 and 7 levels the pair is 31 and
  // 37, both inside the chapter.
  const ChapterFields* fields = ChapterFields::Of(chapter - 1);
  return fields ? std::pair(fields->first, fields->first + fields->levels - 1) : std::pair(0, 0);
}

bool CheckItIsLastLevelOfCategory(int category, const LevelData&, int currentLevel) {
  const ChapterFields* chapter = ChapterFields::Of(category);
  // The end comes from levels and not from released, which CheckIsLevelAvailable uses.
  return chapter && currentLevel == chapter->first + chapter->levels - 1;
}

int GetTotalNoOfLevels(int enumLevelCategory, const LevelData&) {
  const ChapterFields* chapter = ChapterFields::Of(enumLevelCategory);
  return chapter ? chapter->levels : 0;
}

int GetTotalNoOfLevelCompleted(int enumLevelCategory, const LevelData& levelData) {
  const ChapterFields* chapter = ChapterFields::Of(enumLevelCategory);
  // The entry holds a pointer to a member function. The parentheses around it are needed because a
  // call binds tighter than .* does.
  return chapter ? (levelData.*chapter->GetCompletedLevels)() : 0;
}

List<int>* GetLevelStateArrayLevelState(int levelCategory, LevelData& levelData) {
  const ChapterFields* chapter = ChapterFields::Of(levelCategory);
  return chapter ? &(levelData.*chapter->LevelState) : nullptr;
}
List<int>* GetLevelStateArrayLevelStars(int levelCategory, LevelData& levelData) {
  const ChapterFields* chapter = ChapterFields::Of(levelCategory);
  return chapter ? &(levelData.*chapter->LevelStars) : nullptr;
}
List<int>* GetLevelStateArrayLevelCompleted(int levelCategory, LevelData& levelData) {
  const ChapterFields* chapter = ChapterFields::Of(levelCategory);
  return chapter ? &(levelData.*chapter->LevelCompleted) : nullptr;
}

int GetCurrentLevelFromCategoryValue(int levelCategory, const LevelData& levelData) {
  const ChapterFields* chapter = ChapterFields::Of(levelCategory);
  return chapter ? levelData.*chapter->CurrentLevel : 1;
}

bool CheckIsChapterAvailable(int category, const LevelData&) {
  const ChapterFields* chapter = ChapterFields::Of(category);
  return chapter && chapter->released > 0;
}

bool CheckIsLevelAvailable(int category, int level, const LevelData&) {
  const ChapterFields* chapter = ChapterFields::Of(category);
  // With first 31 and released 4, level 34 passes (3 < 4) and 35 does not. A category without a
  // chapter passes too, while CheckIsChapterAvailable answers false for it.
  return !chapter || level - chapter->first < chapter->released;
}

bool IsLevelStillToCome(int level) {
  // A true answer here settles the matter. After that, offline levels skip the catalogue, where an
  // empty folder name means that the content was not found.
  if (DataManager::Instance->CheckIsLevelAddedChallenge(level)) return true;
  return !UtilityData::offlineLevels.Has(level) &&
         platform::ContentCatalogue::FolderOf(GetQMAddressableKeyForLevel(level)).empty();
}

int NoOfLevelsCompleted(const List<int>& numbers) {
  int count = 0;
  for (int number : numbers) count += number == UtilityData::COMPLETED_STATE;
  return count;
}

bool IsComingSoonLevel(int currentLevel) { return currentLevel > UtilityData::comingSoon; }

bool IsEngineLeaderboardChapter(int levelCategory, int levelId) {
  // QM10 is split: its levels up to 19 give false, those from 20 on give true.
  return levelCategory == QM9 || levelCategory > QM10 || (levelCategory == QM10 && levelId >= 20);
}

std::string GetLevelCategoryProperName(int enumLevelCategory) {
  if (!ChapterFields::Of(enumLevelCategory)) return "";
  return enumLevelCategory == QM46 ? "Canvora Vanished" : "Chapter " + engine::ToText(enumLevelCategory + 1);
}

std::string GetLevelCategoryName(int enumLevelCategory) {
  std::string name = GetLevelCategoryProperName(enumLevelCategory);
  // Category 2 comes out as CHAPTER_3, and the empty name of an unknown category stays empty.
  for (char& letter : name) letter = letter == ' ' ? '_' : static_cast<char>(std::toupper(letter));
  return name;
}

bool IsCategoryAvailable(int categoryToFind) { return GetChapterData(categoryToFind) != nullptr; }
const ChapterDataPart* GetChapterData(int enumLevelCategory) {
  // The loop variable has to be a reference, since the address of a copy would be invalid after
  // the return.
  for (const ChapterDataPart& part : UtilityData::partTwoChapters)
    if (part.levelCategory == enumLevelCategory) return &part;
  return nullptr;
}

bool IsEarlyAccessCategory(int enumLevelCategory) {
  return UtilityData::earlyAccessCategory.Has(static_cast<EnumLevelCategory>(enumLevelCategory));
}
bool IsNewCategory(int enumLevelCategory) {
  return UtilityData::newCategory.Has(static_cast<EnumLevelCategory>(enumLevelCategory));
}

ChapterState GetChapterState(int enumLevelCategory) {
  switch (enumLevelCategory) {
    case QM1:
    case QM4:
    case QM12:
    case QM13:
    case QM27:
    case QM39:
      return ChapterState::Expert;
    case QM3:
    case QM5:
    case QM10:
      return ChapterState::Easy;
    case QM14:
    case QM17:
    case QM18:
    case QM22:
      return ChapterState::Beginner;
    // Categories not named above, unknown ones included, end up here.
    default:
      return ChapterState::Intermediate;
  }
}

int CompletedAchievement(int enumLevelCategory) {
  // The first and last achievement of each chapter; later chapters have none.
  constexpr std::pair<int, int> none{0, -1};
  constexpr std::pair<int, int> achievements[] = {
      {23, 30}, {31, 37}, {38, 42},  {13, 17}, {18, 22},   {0, 6},     {7, 12},    {53, 63}, {64, 75}, {76, 86},
      {87, 91}, {94, 97}, {98, 102}, none,     {107, 111}, {112, 116}, {103, 106}, {23, 30}, {23, 30}};
  // The 19 entries cover categories 0 to 18. Other values leave before the table is read.
  if (enumLevelCategory < 0 || enumLevelCategory >= std::ssize(achievements)) return 0;
  const auto [first, last] = achievements[enumLevelCategory];
  // Both ends are included, so {0, 6} checks seven entries. The pair none ends before it begins,
  // so nothing is counted.
  return AcheivementCheck(first, last);
}

int AcheivementCheck(int start, int end) {
  const List<bool>& achievements = DataManager::PlayerRecord().achievementData.allAchievements;
  int count = 0;
  for (int i = start; i <= end; ++i) count += achievements[i];
  return count;
}

// Works on a copy, so the caller has to store the result. The text "000" with index 1 and '5'
// gives "050"; an index outside the text gives it back unchanged.
std::string SetChapterRatingString(const std::string& input, int index, char newValue) {
  if (input.empty()) {
    engine::Log::Error("Input string is null or empty.");
    return "";
  }
  if (index < 0 || index >= std::ssize(input)) {
    engine::Log::Error("Index out of range.");
    return input;
  }
  std::string changed = input;
  changed[index] = newValue;
  engine::Log::Info("Updated char at index " + engine::ToText(index) + ": " + newValue);
  engine::Log::Info("Final string: " + changed);
  return changed;
}

int GetLevelUnlockKeyCountValue(int LevelNumer, int) {
  // Level 3 gives 1 with 9 levels completed and 2 with 10. Level 6 gives 2 either way.
  return LevelNumer > 5 || DataManager::Instance->GetTotalLevelsCompleted() >= 10 ? 2 : 1;
}

float GetHintRewardValue(int, int) { return 0.1f; }

void ChangeQMLevelState(const LevelData& levelData) {
  for (int category = 0; category < ChapterFields::Count; ++category) {
    // One member pointer picks the list in both the saved and the live data, so both sides belong
    // to the same chapter.
    const auto completed = ChapterFields::Of(category)->LevelCompleted;
    const List<int>& saved = levelData.*completed;
    List<int>& live = DataManager::Instance->levelData.*completed;
    // The lists may differ in length, so only positions found in both are visited. Completion is
    // only added: a level finished in the live data stays finished when the save says otherwise.
    for (int i = 0; i < std::min(saved.Count(), live.Count()); ++i)
      if (saved[i] == UtilityData::COMPLETED_STATE) live[i] = UtilityData::COMPLETED_STATE;
  }
}

namespace {

template <class Change>
List<int>& Gain(const List<int>& current, List<int>& target, Change change) {
  // Lists of different length are not merged at all, and target comes back as it was. Otherwise
  // change gets the current and the old target value for each position.
  if (current.Count() == target.Count())
    for (int i = 0; i < target.Count(); ++i) target[i] = change(current[i], target[i]);
  return target;
}

}  // namespace

List<int>& GainLevelComplete(const List<int>& current, List<int>& target) {
  return Gain(current, target, [](int from, int to) { return from == UtilityData::COMPLETED_STATE ? from : to; });
}
List<int>& GainLevelState(const List<int>& current, List<int>& target) {
  // The old target value has no name because it plays no part. A level being played or resumed
  // becomes unlocked, a completed one stays completed, and other values become locked.
  return Gain(current, target, [](int from, int) {
    const bool isPlayed = from == UtilityData::CURRENTLY_PLAYING_STATE || from == UtilityData::RESUME_STATE;
    if (from == UtilityData::UNLOCK_STATE || isPlayed) return UtilityData::UNLOCK_STATE;
    return from == UtilityData::COMPLETED_STATE ? from : UtilityData::LOCK_STATE;
  });
}
List<int>& GainWalkthroughComplete(const List<int>& current, List<int>& target) {
  return Gain(current, target, [](int from, int to) { return from == 1 ? from : to; });
}

}  // namespace UTF::UtilityClass
