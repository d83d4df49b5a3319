#include "tests/levels/LevelPlayer.h"
#include "tests/levels/Save901.h"

// What is special in the clock tower: EveryLevel plays it to its end.

namespace {

class Level903 : public testing::Test {
 protected:
  Player game{"QM_903"};
  LevelPlayer player{game};
};

}  // namespace

// The phone waits half a second, until the deed was seen. Who leaves then has done it all the same.
TEST_F(Level903, TicksTasksThatWereLeftJustBefore) {
  game.Wait(0.1f);
  game.Quit();
  SaveLevel("903", game.DataFolder(), 1, {}, "Task,ShowTask1Completed");
  game.WaitUntil([this] { return game.IsActive("phone/case/task/tick"); });
  game.WaitUntil([this] { return game.Read("TaskManager.IsTaskShown[0]") == "true"; });
  EXPECT_EQ(game.Read("TaskManager.IsTaskShown[1]"), "false");
  game.Quit();
  SaveLevel("903", game.DataFolder(), 2, {}, "Task,ShowTask1Completed,ShowTask2Completed");
  game.WaitUntil([this] { return game.Read("TaskManager.IsTaskShown[1]") == "true"; });
}

TEST_F(Level903, ShowsTheClockworkWithTheHandsThatItHas) {
  const std::string hour = "T12/hour", minute = "T12/minute";
  player.skips = true;
  while (!game.IsActive(hour) && !game.IsActive(minute)) {
    player.FollowHint();
    game.Wait(1);  // it is put on
  }
  EXPECT_NE(game.IsActive(hour), game.IsActive(minute));
  game.Reopen();
  game.Wait(1);
  EXPECT_NE(game.IsActive(hour), game.IsActive(minute));
  game.Picture("one hand");
}

// Who opened the wheels once more found no way out of them.
TEST_F(Level903, LeavesItsWheelsOnTheDialOnceTheyGo) {
  player.skips = true;
  while (!game.IsActive("toBalcony")) player.FollowHint();
  const auto look = [this] {
    game.WaitUntil([this] { return !game.IsActive("frame/border/close"); });
    game.WaitFor("T12");
    game.Click("T12");
    game.WaitFor("frame/border/close");
    EXPECT_TRUE(game.IsActive("Z12/solved"));
    EXPECT_FALSE(game.IsActive("open-pins"));
  };
  look();
  game.Picture("wheels");
  game.Click("frame/border/close");
  game.Reopen();
  look();
}

// Ten moves are more than one keeps in mind.
TEST_F(Level903, KeepsASolutionThatWasShownBesideItsRiddle) {
  while (!game.IsActive("statues1/host/buttons")) player.FollowHint();
  EXPECT_FALSE(game.IsActive("statues1/hint"));
  game.WaitFor("statues1/host/buttons/help");
  game.Click("statues1/host/buttons/help");
  game.WaitFor("solvingHints/close");
  game.Click("solvingHints/close");
  EXPECT_TRUE(game.IsActive("statues1/hint"));
}

TEST_F(Level903, TheChestKeepsANumberThatWasLookedUp) {
  player.skips = true;
  while (!game.IsActive("closeUps/room2/Z11")) player.FollowHint();
  game.WaitFor("loc1/host/buttons/help");
  game.Click("loc1/host/buttons/help");
  game.WaitFor("solvingHints/close");
  game.Click("solvingHints/close");
  EXPECT_TRUE(game.IsActive("loc1/hint"));
  game.Reopen();
  for (const std::string view : {"T10", "T11"}) {
    game.WaitFor(view);
    game.Click(view);
  }
  game.WaitFor("loc1/host/buttons/help");
  EXPECT_TRUE(game.IsActive("loc1/hint"));
  game.Picture("number");
}
