/*
 * Checks which achievements are unlocked by the operations of AchievementManager, and when. The
 * fixture listens to the event AchievementUnlocked and collects the ids in a set. A test puts the
 * player into a chapter and level, calls an operation by name through Call, and compares what the
 * set then holds. Ids count from 0 while the numbers in the operations' names count from 1, so an
 * operation ending in _44 unlocks 43. What is already unlocked stays in the player's data between
 * calls, so the order of calls within a test matters.
 */
#include <map>
#include <set>
#include <sstream>

#include "engine/Class.h"
#include "engine/DateTime.h"
#include "engine/Numbers.h"
#include "pages/AchievementManager.h"
#include "platform/GameAccount.h"
#include "state/UtilityClass.h"
#include "tests/state/PlayerState.h"

using namespace ZARN_QOX;

namespace {

// Level scripts call the operations by name.
class AchievementRules : public PlayerState {
 protected:
  AchievementRules() {
    platform::GameAccount::Activate();
    // The set is filled while an operation runs, which is why it can be read as soon as the call
    // returns.
    manager.AchievementUnlocked.Add(&manager, [this](int id) { unlocked.insert(id); });
  }
  // Chapters count from 1 here and from 0 in the category. The player's level has a numbering of
  // its own, so the loop tries one after another until it stands for the wanted level of the
  // chapter. The limit stops the search for a level that a chapter doesn't have.
  void SetLevel(int chapter, int level) {
    // Has to come before the loop, as LevelNumber reads the category.
    player.CurrentLevelCategory = static_cast<EnumLevelCategory>(chapter - 1);
    for (player.CurrentLevel = 1; LevelNumber() != level; ++player.CurrentLevel) ASSERT_LT(player.CurrentLevel, 2000);
  }
  int LevelNumber() const {
    return UTF::UtilityClass::GetCurrentLevelNumberFromCategory(player.CurrentLevelCategory, player.CurrentLevel);
  }
  // What is unlocked by it
  std::set<int> Call(const char* operation) { return Call(operation, engine::Arguments()); }
  std::set<int> Call(const char* operation, int id) { return Call(operation, engine::Arguments{id}); }
  // Clears the set first, so the result holds only what this call has unlocked. It is returned as
  // a copy and stays as it is when the next call clears the set.
  std::set<int> Call(const char* operation, const engine::Arguments& arguments) {
    unlocked.clear();
    engine::FindOperation(achievements, operation)->call(achievements, arguments);
    return unlocked;
  }

  AchievementManager& achievements = Make();
  std::set<int> unlocked;

 private:
  static AchievementManager& Make() {
    Object& object = Object::Make("achievements");
    // Hidden before the component is added, so the manager is never on an active object here and
    // does only what the tests call.
    object.Activate(false);
    return object.Add<AchievementManager>();
  }
};

}  // namespace

TEST_F(AchievementRules, EachChapterHasItsLevels) {
  // The field again tells whether a second call in the same level reports the achievement once
  // more. In chapter 6, level 5 gives 2 and then nothing; in chapter 4, level 5 gives 15 both
  // times.
  const struct {
    int chapter;
    const char* operation;
    std::map<int, int> levels;  // and what they unlock
    bool again;
  } rows[] = {{6, "AchievementsQM6_2_3_4_5_6", {{1, 1}, {5, 2}, {10, 3}, {15, 4}, {22, 5}}, false},
              {7, "AchievementsQM7_8_12", {{1, 7}, {15, 11}}, false},
              {4, "AchievementsQM4_14_15_16_17", {{4, 13}, {1, 14}, {5, 15}, {10, 16}}, true},
              {5, "AchievementsQM5_19_20_21_22", {{1, 18}, {5, 19}, {10, 20}, {15, 21}}, true},
              {1, "AchievementsQM1_27_28_30", {{5, 26}, {10, 27}, {23, 29}}, false},
              {2, "AchievementsQM2_33_34_35_36", {{1, 32}, {5, 33}, {10, 34}, {15, 35}}, true},
              {3, "AchievementsQM3_39_40_41_42", {{1, 38}, {5, 39}, {10, 40}, {15, 41}}, true},
              {8, "Achievements_QM8_54_56_59_63_64", {{1, 53}, {5, 55}, {10, 58}, {20, 62}, {25, 63}}, false},
              {9, "Achievements_QM9_65_67_70_73_76", {{1, 64}, {5, 66}, {10, 69}, {15, 72}, {20, 75}}, false},
              {10, "Achievements_QM10_77_80_83_85_86", {{1, 76}, {5, 79}, {10, 82}, {15, 84}, {20, 85}}, false},
              {11, "Achievements_QM11_88_89_90_91", {{1, 87}, {5, 88}, {10, 89}, {15, 90}}, false},
              {12, "Achievements_QM12_93_94_95", {{1, 92}, {3, 93}, {5, 94}}, false},
              {13, "Achievements_QM13_97_98_99_100", {{1, 96}, {5, 97}, {10, 98}, {15, 99}}, false},
              {17, "Achievements_QM17_102_103_104", {{1, 101}, {5, 102}, {10, 103}}, false},
              {15, "AchievementsQM15_106_107_108_109", {{1, 105}, {5, 106}, {10, 107}, {15, 108}}, false},
              {16, "AchievementsQM16_111_112_113_114", {{1, 110}, {5, 111}, {10, 112}, {15, 113}}, false}};
  for (const auto& [chapter, operation, levels, again] : rows) {
    // Goes through the levels that are not in the map as well: they must unlock nothing.
    for (int level = 1; level <= ChapterFields::Of(chapter - 1)->levels; ++level) {
      SCOPED_TRACE(std::string(operation) + " " + engine::ToText(level));
      SetLevel(chapter, level);
      const std::set<int> expected = levels.contains(level) ? std::set<int>{levels.at(level)} : std::set<int>{};
      EXPECT_EQ(Call(operation), expected);
      EXPECT_EQ(Call(operation), again ? expected : std::set<int>{});
    }
    // No row belongs to chapter 14, so it is a wrong chapter for every operation. Level 1 is
    // chosen because most rows would unlock something there.
    SetLevel(14, 1);
    EXPECT_EQ(Call(operation), std::set<int>{}) << operation << " in another chapter";
  }
}

TEST_F(AchievementRules, FortyFiveMinutesAreQuick) {
  SetLevel(6, 5);
  // One second more than 45 * 60 = 2700. The slow time has to be tried first: once the achievement
  // is unlocked, this operation doesn't report it again, and an empty result would prove nothing.
  player.lastLevelCompletedTime = 2701;
  EXPECT_EQ(Call("AchievementsQM6_2_3_4_5_6"), std::set<int>{});
  player.lastLevelCompletedTime = 2700;
  EXPECT_EQ(Call("AchievementsQM6_2_3_4_5_6"), std::set<int>{2});
}

TEST_F(AchievementRules, SomeEventsCountFromTheSecondOrThirdTime) {
  std::string heard;
  // Goes on to a fourth time, so that the text would also show an achievement that is reported
  // twice. In between, the first operation gets the id of the second, which it must ignore.
  for (int i = 1; i <= 4; ++i) {
    if (!Call("QM1_Achievement_26", 25).empty()) heard += "25 at " + engine::ToText(i) + " ";
    if (!Call("QM2_Achievement_37", 36).empty()) heard += "36 at " + engine::ToText(i) + " ";
    EXPECT_EQ(Call("QM1_Achievement_26", 36), std::set<int>{});
  }
  EXPECT_EQ(heard, "25 at 2 36 at 3 ");
}

// Each operation knows the achievements that its name counts from 1.
TEST_F(AchievementRules, LevelsNameWhatHasHappenedInThem) {
  for (const std::string name :
       {"QM6_Achievements_1", "QM1_Achievement_9_10", "QM1_Achievement_24_25_29", "QM1_Achievement_29",
        "QM1_Achievement_30", "QM2_Achievement_32", "QM8_Achievement_55_57_58_60_61_62",
        "QM9_Achievement_66_68_69_71_72_74_75", "QM10_Achievement_78_79_81_82_84"}) {
    SCOPED_TRACE(name);
    // Some achievements are named by more than one operation, such as 29 and 55 to 75 in their
    // groups, so each name starts with nothing unlocked.
    player.achievementData = {};
    SetLevel(std::stoi(name.substr(2)), 1);
    std::set<int> known, heard;
    // Finds the underscore after the word that begins with "Ach" and takes the rest.
    // "QM1_Achievement_24_25_29" leaves "24_25_29", which becomes the ids 23, 24 and 28. The
    // chapter comes from the digits after "QM", where stoi stops at the underscore.
    std::istringstream numbers(name.substr(name.find('_', name.find("_Ach") + 1) + 1));
    for (std::string number; std::getline(numbers, number, '_');) known.insert(std::stoi(number) - 1);
    // Tries far more ids than the name has, from -1 on, so an operation that lets a foreign id
    // through is found as well.
    for (int id = -1; id <= 115; ++id) heard.merge(Call(name.c_str(), id));
    EXPECT_EQ(heard, known);
    for (const int id : known) EXPECT_EQ(Call(name.c_str(), id), std::set<int>{}) << "once";
  }
  // The player's own count of days is the loop variable: 6 days are too few, 7 unlock it.
  for (player.achievementData.DayCountDailyReward = 6; player.achievementData.DayCountDailyReward < 8;
       ++player.achievementData.DayCountDailyReward)
    EXPECT_EQ(Call("CommonAchievements_44").contains(43), player.achievementData.DayCountDailyReward == 7);
}

TEST_F(AchievementRules, CoinsAndFriendsAddUp) {
  for (int i = 1; i <= 100; ++i) {
    // These operations are called directly and not through Call, so the set is cleared by hand,
    // once for both.
    unlocked.clear();
    achievements.CommonAchievements_46(10);
    // A hundred times 10 coins make 1000, and only the call that reaches the sum unlocks it. The
    // friends reach theirs at the tenth call.
    EXPECT_EQ(unlocked.contains(45), i == 100);
    if (i <= 10) achievements.CommonAchievements_51();
    EXPECT_EQ(unlocked.contains(50), i == 10);
  }
}

TEST_F(AchievementRules, AnOpenChapterIsSeenAtTheStartOfALevel) {
  const auto start = [this](void (AchievementManager::*check)()) {
    unlocked.clear();
    (achievements.*check)();
    return unlocked;
  };
  SetLevel(6, 1);
  // With 2 in this one place the chapter isn't open yet; with 4 it is, and the achievement comes
  // once. The check for chapter 7 below reports its own each time.
  map.QM6LevelState[7] = 2;
  EXPECT_EQ(start(&AchievementManager::AchievementsQM6_7), std::set<int>{}) << "one is locked";
  map.QM6LevelState[7] = 4;
  EXPECT_EQ(start(&AchievementManager::AchievementsQM6_7), std::set<int>{6});
  EXPECT_EQ(start(&AchievementManager::AchievementsQM6_7), std::set<int>{});
  SetLevel(7, 1);
  for (int i = 0; i < 2; ++i) EXPECT_EQ(start(&AchievementManager::AchievementsQM7_13), std::set<int>{12});
}

TEST_F(AchievementRules, FiveLevelsOnOneDay) {
  engine::DateTime now = engine::DateTime::FromUnix(1700000000);
  const auto finish = [&](int level) {
    // The clock is set before each call, so the day is the one that the test has chosen and
    // doesn't depend on when it runs.
    engine::DateTime::SetNow(now);
    SetLevel(7, level);
    return Call("AchievementQM7_11");
  };
  // Level 3 comes twice but counts once, which makes four different levels. The next day brings
  // four more, and 8 is repeated. Only level 1 is the fifth of that day, although it was also
  // finished the day before.
  for (const int level : {1, 2, 3, 3, 4}) EXPECT_EQ(finish(level), std::set<int>{}) << level;
  now = now.AddDays(1);
  for (const int level : {5, 6, 7, 8, 8}) EXPECT_EQ(finish(level), std::set<int>{}) << level;
  EXPECT_EQ(finish(1), std::set<int>{10});
  EXPECT_EQ(finish(2), std::set<int>{});
}
