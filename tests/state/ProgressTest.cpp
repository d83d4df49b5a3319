/*
 * Checks how completing, unlocking, rating and spending change the player's progress, mostly in
 * chapter QM46 with levels 901 to 920. A level's entry in the chapter's lists is its number minus
 * 901. In LevelState, 4 stands for a level that was opened, 3 for a completed one, 2 for a locked
 * one and 1 for one that can be played.
 */
#include <limits>

#include "tests/state/PlayerState.h"

using namespace ZARN_QOX;

namespace {
class Progress : public PlayerState {
 protected:
  // Follows the game's order: the level is opened, made the current one and then reported as
  // completed. UpdateLevelStateOnComplete takes no level, so it depends on the calls before it.
  void Complete(int level) {
    manager.SetCurrentLevelOnOpen(level);
    manager.SetCurrentLevel(level);
    manager.UpdateLevelStateOnComplete();
  }
};
}  // namespace

TEST_F(Progress, ACompletedLevelOpensTheNextOneForGood) {
  manager.SetCurrentLevelOnOpen(901);
  EXPECT_EQ(map.QM46LevelState[0], 4);
  Complete(901);
  Reload();
  EXPECT_EQ(manager.GetTotalLevelsCompleted(), 1);
  EXPECT_EQ(map.QM46CurrentLevel, 902);
  EXPECT_EQ(map.QM46LevelState[0], 3);
  EXPECT_EQ(map.QM46LevelState[1], 1);

  // The level is set again by hand so that the second report is about 901 and not about whatever
  // level is current after the first.
  player.CurrentLevel = 901;
  player.CurrentLevelCategory = QM46;
  manager.UpdateLevelStateOnComplete();
  EXPECT_EQ(map.QM46CurrentLevel, 902) << "a completion that is told twice counts once";
}

TEST_F(Progress, ReplayedLevelsStayCompleted) {
  Complete(905);
  Complete(906);
  manager.SetCurrentLevelOnOpen(905);
  EXPECT_EQ(map.QM46LevelState[4], 4);
  Complete(905);
  EXPECT_EQ(map.QM46LevelState[4], 3);
  // Completing 905 again sets the following level back to 1, although 906 was completed before.
  // The total still is 2, so it cannot be taken from the 3s in LevelState.
  EXPECT_EQ(map.QM46LevelState[5], 1);
  EXPECT_EQ(manager.GetTotalLevelsCompletedOnyEscapeGame(), 2);
}

TEST_F(Progress, AfterTheLastLevelComesNone) {
  Complete(920);
  // The current level moves one past the chapter's end, but the list is not extended for it.
  EXPECT_EQ(map.QM46CurrentLevel, 921);
  EXPECT_EQ(map.QM46LevelState.Count(), 20);
  EXPECT_TRUE(manager.CheckIsLevelAdded(921)) << "true means: not yet released";
  EXPECT_FALSE(manager.CheckIsLevelAdded(920));
  player.CurrentLevelCategory = QM45;
  // The current chapter is QM45 here, yet 905 is found as released, because the chapter follows
  // from the level's number.
  EXPECT_FALSE(manager.CheckIsLevelAddedChallenge(905)) << "challenges come from any chapter";
  EXPECT_TRUE(manager.CheckIsLevelAddedChallenge(886));
}

TEST_F(Progress, LevelsOfOtherChaptersChangeNoList) {
  const List<int> before = map.QM46LevelState;
  // 900 and 921 would be entries -1 and 20 of a list that has entries 0 to 19, so both must be
  // ignored.
  Complete(900);
  Complete(921);
  manager.OnCoinUsed(5);
  EXPECT_EQ(map.QM46LevelState, before);
  EXPECT_EQ(manager.GetTotalLevelsCompleted(), 0);
}

TEST_F(Progress, OnlyLockedLevelsAreUnlocked) {
  int told = 0;
  manager.OnLevelUnlocked.Add(&manager, [&] { ++told; });
  map.QM46LevelState[1] = 2;
  map.QM46LevelState[2] = 3;
  for (int level : {902, 903}) {
    player.currentLevelForPurchase = level;
    manager.EnableLevel();
  }
  EXPECT_EQ(map.QM46LevelState[1], 1);
  EXPECT_EQ(map.QM46LevelState[2], 3);
  // Level 903 was completed and keeps its 3, but listeners, labels and cloud are told for both
  // calls.
  EXPECT_EQ(told, 2);
  EXPECT_EQ(refreshes, 2);
  EXPECT_EQ(pushes, 2);
}

TEST_F(Progress, HintsAndCoinsOfALevelAreCountedTogether) {
  player.CurrentLevel = 902;
  manager.OnHintUsed();
  manager.OnCoinUsed(10);
  Reload();
  // One hint and 10 coins add up to 11 in the same entry.
  EXPECT_EQ(map.QM46HintSpent[1], 11);
}

// The account's record may say anything.
TEST_F(Progress, MoreStarsThanANumberHoldsAreNoDebt) {
  // Adding the 3 stars to the largest int would overflow, so the total has to stop at that
  // maximum.
  player.EarnedStarCount = std::numeric_limits<int>::max();
  map.QM46LevelStars[0] = 3;
  manager.CountStars();
  EXPECT_EQ(player.TotalStarCount, player.EarnedStarCount);
}

TEST_F(Progress, TheFirstTaskOfALevelIsShownOnce) {
  EXPECT_TRUE(manager.GetIsFirstTaskAlreadyShownTask(903)) << "true means: not yet shown";
  manager.SetFirstTaskShown(903);
  Reload();
  EXPECT_FALSE(manager.GetIsFirstTaskAlreadyShownTask(903));
  EXPECT_TRUE(manager.GetIsFirstTaskAlreadyShownTask(904));
  manager.ResetFirstTaskShown(903);
  EXPECT_TRUE(manager.GetIsFirstTaskAlreadyShownTask(903));
  // 2000 is beyond the last level, 1015, and is remembered all the same.
  manager.SetFirstTaskShown(2000);
  EXPECT_FALSE(manager.GetIsFirstTaskAlreadyShownTask(2000));
}

TEST_F(Progress, AChapterHasOneRating) {
  manager.SetChapterRatingData(3);
  manager.SetChapterRatingData(5);
  Reload();
  EXPECT_EQ(player.ratingsData.Count(), 1);
  EXPECT_EQ(manager.GetRatingByChapter(QM46)->StarCount, 5);
  EXPECT_FALSE(manager.GetRatingByChapter(QM1));

  // The string needs one digit for each of its 50 levels. One of the wrong length is replaced by
  // zeros, while one of the right length keeps its digits.
  player.ratingValues.rating_1_50 = "5";
  manager.SetRatingString();
  EXPECT_EQ(player.ratingValues.rating_1_50, std::string(50, '0')) << "all are renewed when one is missing";
  player.ratingValues.rating_1_50[3] = '4';
  manager.SetRatingString();
  EXPECT_EQ(player.ratingValues.rating_1_50[3], '4');
}

TEST_F(Progress, EachMiniGameCountsItsOwnLevels) {
  using M = DataManager;
  // The games differ only in which methods they use, so pointers to these let one loop check them
  // all.
  const struct {
    int (M::*count)();
    void (M::*complete)(int);
    int (M::*total)();
  } games[] = {
      {&M::GetLevelCompletedScrewGame, &M::SetLevelCompletedScrewMiniGame, &M::TotalLevelScrewGame},
      {&M::GetLevelCompletedFruitsGame, &M::SetLevelCompletedFruitMiniGame, &M::TotalLevelFruitGame},
      {&M::GetLevelCompletedEyesBlasterGame, &M::SetLevelCompletedEyesMiniGame, &M::TotalEyesGame},
      {&M::GetLevelCompletedHexaGame, &M::SetLevelCompletedHexaMiniGame, &M::TotalHexaGame},
      {&M::GetLevelCompletedCarGame, &M::SetLevelCompletedCarMiniGame, &M::TotalCarGame},
      {&M::GetLevelCompletedDotGame, &M::SetLevelCompletedDotGame, &M::TotalDotGame},
      {&M::GetLevelCompletedBubbleShooterGame, &M::SetLevelCompletedBubbleShooterGame, &M::TotalBubbleShooterGame},
      {&M::GetLevelCompletedTileMatchGame, &M::SetLevelCompletedTileMatchMiniGame, &M::TotalTileMatchrGame},
      {&M::GetLevelCompletedTapToBlastGame, &M::SetLevelCompletedTapToBlastGame, &M::TotalTapToBlastGame},
      {&M::GetLevelCompletedBusTrafficGame, &M::SetLevelCompletedBusTrafficGame, &M::TotalBusTrafficGame},
  };
  int completed = 0;
  for (const auto& game : games) {
    EXPECT_EQ((manager.*game.count)(), 0);
    // Only two of these five reports count: level 0 once despite the repetition, and the last
    // level. 100000 and -1 belong to no level.
    for (int level : {0, 0, (manager.*game.total)() - 1, 100000, -1}) (manager.*game.complete)(level);
    EXPECT_EQ((manager.*game.count)(), 2) << completed;
    EXPECT_EQ(manager.GetTotalLevelsCompleted(), completed += 2);
  }
  player.miniLevelData.screwGameCount[7] = 2;
  EXPECT_EQ(manager.GetLevelCompletedScrewGame(), 2) << "only 1 stands for a completed level";
  // Clearing drops the two completed dot levels. The next report has to make the list long enough
  // again, and then 1 is counted, which is why the last line subtracts 1.
  player.miniLevelData.dotCount.Clear();
  manager.SetLevelCompletedDotGame(1549);
  EXPECT_EQ(manager.GetLevelCompletedDotGame(), 1);

  EXPECT_EQ(manager.GetTotalLevelsCount(), 4761);
  EXPECT_EQ(manager.GetTotalLevelsCompletedOnyEscapeGame(), 0);
  LevelData other;
  other.QM1LevelCompleted = {3, 3};
  // Only the chapters come from the map passed in. The mini games still come from the player: 20 -
  // 1 + 2 = 21.
  EXPECT_EQ(manager.GetTotalLevelsCompleted(other), completed - 1 + 2);
}
