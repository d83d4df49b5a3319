/*
 * Ends levels through GameManager without showing a page and compares the records after loading
 * them again. Each Finish builds on the records of the one before, so the order within a test
 * matters.
 */
#include "completion/GameManager.h"
#include "engine/Numbers.h"
#include "tests/OwnFolder.h"
#include "tests/state/PlayerState.h"

// What the end of a level has written before its page is there: the game may be closed at once.

namespace {

class LevelRecords : public PlayerState {
 protected:
  enum How { Completed, Skipped };

  void Finish(int level, float seconds, How how = Completed) {
    player.CurrentLevel = level;
    Object::Make("meta").Add<ZARN_QOX::GameManager>().LoadCongratulationsPage(how, seconds);
    // Makes the checks see what was written, not what is in memory.
    Reload();
  }
  std::string Completions() {
    std::string all;
    for (const ZARN_QOX::LevelCompletionData& level : player.AllCompletedLevels)
      all += engine::ToText(level.LevelNo) + ":" + engine::ToText(level.LevelTime) + " ";
    return all;
  }
};

}  // namespace

TEST_F(LevelRecords, KeepTheBestTimeAndThatOfTheFirstFinish) {
  Finish(901, 125.9f);
  Finish(902, 300);
  Finish(901, 130);
  EXPECT_EQ(Completions(), "901:125 902:300 ");
  // A better time replaces the old entry and moves it to the end: 901 goes from 125 to 110 and now
  // follows 902. Skips leave no entry.
  Finish(901, 110);
  Finish(902, 20, Skipped);
  Finish(903, 20, Skipped);
  EXPECT_EQ(Completions(), "902:300 901:110 ");
  const auto& times = player.bestTimeCompletions;
  EXPECT_EQ(times[900].bestTimeCompletion, 110);
  EXPECT_EQ(times[900].lastTimeCompletion, 125);
  EXPECT_EQ(times[901].bestTimeCompletion, 300);
  EXPECT_FALSE(times[902].initialCheck);
}

TEST_F(LevelRecords, HaveTheStarsBeforeAnybodySeesThem) {
  const struct {
    float seconds;
    How how;
    int best, total;
  } finishes[] = {{1801, Completed, 1, 1},
                  {1800, Completed, 2, 2},
                  {90, Skipped, 2, 2},
                  {1200, Completed, 3, 3},
                  {1201, Completed, 3, 3}};
  for (const auto& finish : finishes) {
    Finish(905, finish.seconds, finish.how);
    EXPECT_EQ(map.QM46LevelStars[4], finish.best) << finish.seconds;
    EXPECT_EQ(player.TotalStarCount, finish.total) << finish.seconds;
  }
}
