/*
 * Checks the conversions between a level's number in the whole game, its chapter and its place
 * within that chapter, and the functions that read or merge one chapter's lists. Levels run from 1
 * to 1015 over 51 chapters. The tests share the map and player of the PlayerState fixture, which
 * starts each of them in chapter QM46 at level 901.
 */
#include "state/UtilityClass.h"
#include "state/UtilityData.h"
#include "tests/Errors.h"
#include "tests/state/PlayerState.h"

using namespace UTF;
using namespace UTF::UtilityClass;
using namespace ZARN_QOX;

namespace {
class LevelNumbers : public PlayerState {};
class ChapterMap : public PlayerState {};
}  // namespace

TEST_F(LevelNumbers, LeadFromALevelToItsChapterAndBack) {
  // Categories count from 0 but GetChapterStartEndIndex counts chapters from 1, hence the + 1:
  // category 45 asks for chapter 46 and gets 901 to 920.
  for (int category = 0; category < 51; ++category) {
    const auto [first, last] = GetChapterStartEndIndex(category + 1);
    EXPECT_EQ(GetFirstLevelNumberFromCategory(category), first);
    EXPECT_EQ(GetCategoryFromLevelNumber(first), category);
    EXPECT_EQ(GetCategoryFromLevelNumber(last), category);
    EXPECT_EQ(GetCurrentLevelNumberFromCategory(category, last), GetTotalNoOfLevels(category, map));
    EXPECT_TRUE(CheckItIsLastLevelOfCategory(category, map, last));
    EXPECT_FALSE(CheckItIsLastLevelOfCategory(category, map, last - 1));
  }
  EXPECT_EQ(GetChapterStartEndIndex(46), std::pair(901, 920));
  EXPECT_EQ(GetChapterStartEndIndex(51), std::pair(1001, 1015));
  // Numbers just outside 1 to 1015 yield 0, which is also the first chapter's category, so the
  // result alone does not tell the two apart.
  for (int level : {0, 1016}) EXPECT_EQ(GetCategoryFromLevelNumber(level), 0);
  player.CurrentLevel = 905;
  EXPECT_EQ(ReturnCurrentLevelFromCatagory(player), 5);
}

TEST_F(LevelNumbers, GoOnInTheSecondPartOfAChapter) {
  // The number shown can run on from the chapter before: level 52 of QM3 is shown as 27, while
  // level 905 of QM46 is shown as 5. The walkthrough can count differently again: level 346 is
  // shown as 16 but has video 1.
  const struct {
    int category, level, shown, video;
  } cases[] = {{QM2, 26, 1, 1},    {QM3, 52, 27, 27}, {QM3, 75, 50, 50}, {QM5, 95, 20, 20},
               {QM18, 346, 16, 1}, {QM30, 576, 1, 1}, {QM46, 905, 5, 5}};
  for (const auto& some : cases) {
    EXPECT_EQ(GetCurrentLevelNumber(some.category, some.level), some.shown) << some.level;
    EXPECT_EQ(GetCurrentLevelNumberForWalkThrough(some.category, some.level), some.video) << some.level;
  }
  EXPECT_EQ(GetChapterData(QM3)->startLevel, 27);
  EXPECT_TRUE(IsCategoryAvailable(QM30));
  EXPECT_FALSE(IsCategoryAvailable(QM46));
}

TEST_F(LevelNumbers, HaveAnAnswerForChaptersThatDoNotExist) {
  // These lie directly below and above the valid categories 0 to 50. The neutral answer depends on
  // the function: 1 for a current level, 0 for a count, but true for CheckIsLevelAvailable.
  for (int none : {-1, 51}) {
    player.CurrentLevelCategory = static_cast<EnumLevelCategory>(none);
    EXPECT_EQ(ReturnCurrentLevelFromCatagory(player), 1);
    EXPECT_EQ(GetCurrentLevelFromCategoryValue(none, map), 1);
    EXPECT_EQ(GetFirstLevelNumberFromCategory(none) + GetCurrentLevelNumberFromCategory(none, 5), 0);
    EXPECT_EQ(GetCurrentLevelNumber(none, 5) + GetCurrentLevelNumberForWalkThrough(none, 5), 0);
    EXPECT_EQ(GetTotalNoOfLevels(none, map) + GetTotalNoOfLevelCompleted(none, map), 0);
    EXPECT_EQ(GetChapterStartEndIndex(none + 1), std::pair(0, 0));
    EXPECT_FALSE(GetLevelStateArrayLevelState(none, map));
    EXPECT_FALSE(CheckIsChapterAvailable(none, map) || CheckItIsLastLevelOfCategory(none, map, 5));
    EXPECT_TRUE(CheckIsLevelAvailable(none, 5, map));
    EXPECT_EQ(GetLevelCategoryProperName(none) + GetLevelCategoryName(none), "");
    EXPECT_EQ(CompletedAchievement(none), 0);
  }
}

// The getters give access to the map's own lists, so writing through them changes its fields. Only
// a 3 counts as completed, so {3, 0, 3, 1} gives 2.
TEST_F(ChapterMap, IsReadAndChangedByChapter) {
  (*GetLevelStateArrayLevelState(QM46, map))[1] = 4;
  (*GetLevelStateArrayLevelStars(QM46, map))[2] = 2;
  *GetLevelStateArrayLevelCompleted(QM46, map) = {3, 0, 3, 1};
  EXPECT_EQ(map.QM46LevelState[1], 4);
  EXPECT_EQ(map.QM46LevelStars[2], 2);
  EXPECT_EQ(GetTotalNoOfLevelCompleted(QM46, map), 2);
  EXPECT_EQ(NoOfLevelsCompleted(map.QM46LevelCompleted), 2);
  map.QM46CurrentLevel = 907;
  EXPECT_EQ(GetCurrentLevelFromCategoryValue(QM46, map), 907);

  EXPECT_TRUE(CheckIsChapterAvailable(QM45, map));
  EXPECT_FALSE(CheckIsChapterAvailable(QM47, map));
  EXPECT_TRUE(CheckIsLevelAvailable(QM45, 885, map));
  EXPECT_FALSE(CheckIsLevelAvailable(QM45, 886, map));
}

TEST_F(ChapterMap, GainsWhatACloudSaveHasCompleted) {
  map.QM46LevelCompleted[0] = 3;
  LevelData saved;
  saved.QM46LevelCompleted = {0, 3, 1};
  saved.QM1LevelCompleted = List<int>::Sized(40, 3);
  // A 3 in the save is gained, a 1 is not, and the 3 already in the map outlasts the save's 0,
  // which makes 3 + 3 + 0. The 40 entries for QM1 add only 25 levels.
  ChangeQMLevelState(saved);
  EXPECT_EQ(map.QM46LevelCompleted[0] + map.QM46LevelCompleted[1] + map.QM46LevelCompleted[2], 6);
  EXPECT_EQ(manager.GetTotalLevelsCompletedOnyEscapeGame(), 2 + 25);

  // Each call changes target in place, so the next one starts from its result. A source longer
  // than the target changes nothing, not even the 0 in the middle. For walkthroughs a 1 is taken
  // too, and a 0 erases nothing.
  List<int> target{0, 0, 1};
  EXPECT_EQ(GainLevelComplete({3, 1, 3}, target), (List<int>{3, 0, 3}));
  EXPECT_EQ(GainLevelComplete({3, 3, 3, 3}, target), (List<int>{3, 0, 3}));
  EXPECT_EQ(GainWalkthroughComplete({0, 1, 0}, target), (List<int>{3, 1, 3}));
  List<int> states = List<int>::Sized(7);
  // Into a list of zeros, 1 to 3 pass unchanged, 4 and 5 become 1, and 0 and 6 become 2.
  EXPECT_EQ(GainLevelState({0, 1, 2, 3, 4, 5, 6}, states), (List<int>{2, 1, 2, 3, 1, 1, 2}));
}

TEST_F(ChapterMap, TellsWhatAChapterIs) {
  EXPECT_EQ(GetLevelCategoryProperName(QM46), "Canvora Vanished");
  EXPECT_EQ(GetLevelCategoryName(QM46), "CANVORA_VANISHED");
  EXPECT_EQ(GetChapterState(QM46), ChapterState::Intermediate);
  EXPECT_EQ(GetChapterState(QM1), ChapterState::Expert);
  EXPECT_FALSE(IsNewCategory(QM46) || IsEarlyAccessCategory(QM46));

  // Scores of later chapters lie with the game's own service.
  const std::tuple<int, int, bool> services[] = {{QM8, 25, false}, {QM9, 1, true},  {QM10, 19, false},
                                                 {QM10, 20, true}, {QM11, 1, true}, {QM46, 1, true}};
  for (const auto& [category, level, isOwn] : services)
    EXPECT_EQ(IsEngineLeaderboardChapter(category, level), isOwn) << category << " " << level;

  for (int achievement : {22, 23, 30, 31, 106, 116}) player.achievementData.allAchievements[achievement] = true;
  const std::pair<int, int> achieved[] = {{QM1, 2},  {QM2, 1},  {QM5, 1},  {QM14, 0},
                                          {QM16, 1}, {QM17, 1}, {QM18, 2}, {QM20, 0}};
  for (const auto& [category, count] : achieved) EXPECT_EQ(CompletedAchievement(category), count) << category;
}

TEST_F(ChapterMap, ChangesOneDigitOfARating) {
  EXPECT_EQ(SetChapterRatingString("0000", 2, '1'), "0010");
  ExpectError("Index out of range.");
  EXPECT_EQ(SetChapterRatingString("0000", 4, '1'), "0000");
  ExpectError("Input string is null or empty.");
  EXPECT_EQ(SetChapterRatingString("", 0, '1'), "");
}

TEST_F(ChapterMap, LevelsCostMoreKeysWithExperience) {
  for (int i = 0; i < 9; ++i) map.QM1LevelCompleted[i] = 3;
  // The price goes from 1 to 2 either when the first argument passes 5 or when the tenth level is
  // completed.
  EXPECT_EQ(GetLevelUnlockKeyCountValue(5, 20), 1);
  EXPECT_EQ(GetLevelUnlockKeyCountValue(6, 20), 2);
  map.QM1LevelCompleted[9] = 3;
  EXPECT_EQ(GetLevelUnlockKeyCountValue(5, 20), 2);
}
