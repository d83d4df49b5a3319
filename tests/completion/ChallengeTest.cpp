/*
 * Plays a level whose clock ends at ten seconds, and checks both the page that follows and the
 * records on disk. Begin brings each test to the running clock, and ExpectStars quits the game
 * before it reads what was saved.
 */
#include "state/LevelData.h"
#include "tests/state/Saved.h"

// A level against the clock of a friend.

namespace {

using engine::Json;
using ZARN_QOX::GameData;

class Challenge : public testing::Test {
 protected:
  Player game{"played"};

  // Returns once the counter shows 00:00:10, so the waits in the tests count from about the start
  // of the clock.
  void Begin() {
    game.Set("level", Json::Parse(R"({"scene": "race", "challenge": true, "target": 10})"));
    game.Wait(0.2f);
    game.Click("page/end");
    game.WaitFor("page/finish");
    game.WaitUntil([this] { return game.Read("metaCounters/challenge/time: Text.text") == "00:00:10"; });
  }
  // The level keeps count while the player's total also gets ofVictory: (3, 3) means 3 stars on
  // the level and 6 in all. With 0 the level must not be listed as completed anywhere.
  void ExpectStars(int count, int ofVictory = 0) {
    game.Quit();
    const GameData player = Saved<GameData>(game, "GameData.json");
    EXPECT_EQ(player.TotalStarCount, count + ofVictory);
    EXPECT_EQ(player.AllCompletedLevels.IsEmpty(), count == 0);
    EXPECT_EQ(player.LevelsCompleted.IsEmpty(), count == 0);
    const auto map = Saved<ZARN_QOX::LevelData>(game, "QMLevelData.json");
    EXPECT_EQ(map.QM46LevelStars[0], count);
    EXPECT_EQ(map.QM46HintRewardGiven[0], count > 0);
    EXPECT_NE(map.QM46LevelState[0], 3) << "it is played for the friend, not for the path";
  }
};

}  // namespace

TEST_F(Challenge, PaysNothingOnceItsTimeIsOver) {
  Begin();
  // About one of the ten seconds is left, so the level can still be finished here.
  game.Wait(9);
  EXPECT_TRUE(game.IsActive("page/finish"));
  game.WaitFor("challenge-result/ways/home");
  game.Wait(3);
  game.Picture("lost");
  EXPECT_EQ(game.Read("page/congrats: Text.text"), "Time is up!");
  EXPECT_FALSE(game.IsActive("claim/panel"));
  EXPECT_FALSE(game.IsActive("page/result"));
  EXPECT_EQ(game.Read("page/score: Text.text"), "0");
  EXPECT_EQ(game.Read("page/time: Text.text"), "00:00:10");
  ExpectStars(0);
}

TEST_F(Challenge, IsWonInItsLastSecond) {
  Begin();
  // Half a second before the end; the page drops the fraction and shows 9 seconds.
  game.Wait(9.5f);
  game.Click("page/finish");
  game.WaitFor("claim/panel/collect");
  game.Wait(2);  // the friend's clock has stopped
  EXPECT_TRUE(game.IsActive("claim/panel"));
  EXPECT_EQ(game.Read("page/time: Text.text"), "00:00:09");
  EXPECT_EQ(game.Read("page/score: Text.text"), "20000");
  ExpectStars(3, 3);  // whoever ends the game now has both
}

// The path had not moved on for the friend, so it doesn't go back either.
TEST_F(Challenge, LeavesThePathAloneWhenItIsPlayedAgain) {
  game.Wait(0.05f);  // makes the records of a new player
  game.Quit();
  auto map = Saved<ZARN_QOX::LevelData>(game, "QMLevelData.json");
  // Differs from the level being played, so a retry that set the path back would show.
  map.QM46CurrentLevel = 905;
  Save(game, "QMLevelData.json", map);
  Begin();
  game.WaitFor("challenge-result/ways/retry");
  game.Click("challenge-result/ways/retry");
  game.WaitUntil([this] { return !game.IsActive("page/again"); });
  game.Quit();
  EXPECT_EQ(Saved<ZARN_QOX::LevelData>(game, "QMLevelData.json").QM46CurrentLevel, 905);
}
