#include "tests/levels/LevelPlayer.h"

// What is special in grandmother's clock: EveryLevel plays it to its end.

namespace {

class Level914 : public testing::Test {
 protected:
  Player game{"QM_914"};
  LevelPlayer player{game};
};

}  // namespace

TEST_F(Level914, HearsGrandmotherOutHoweverOftenThePlayerLeaves) {
  const auto speaks = [this] { return game.IsActive("dialogue/strip"); };
  player.FollowHint();  // past the kitchen door, behind which she has spoken already
  while (!speaks()) {
    player.FollowHint();
    game.Wait(0.8f);
  }
  for (int left = 0; left < 2; ++left) {
    game.Reopen();
    game.WaitFor("room1/T6");
    game.Wait(1);
    EXPECT_FALSE(speaks()) << "she would speak over the whole level";
    game.Click("room1/T4");
    game.WaitUntil(speaks);
  }
  while (speaks()) {
    game.Click(game.IsActive("dialogue/strip/next") ? "dialogue/strip/next" : "dialogue/strip/close");
    game.Wait(0.5f);
  }
  game.Reopen();
  game.Wait(1);
  EXPECT_FALSE(speaks());
  player.FollowHints();
}

// Her words lie over no other close-up, and none of them is lost.
TEST_F(Level914, GrandmotherBeginsAgainForWhoeverLeavesHerEarly) {
  const auto speaks = [this] { return game.IsActive("dialogue/strip"); };
  const auto open = [this](const char* opener) {
    game.WaitFor(opener);
    game.Click(opener);
    game.WaitFor("frame/border/close");
    game.Wait(0.8f);
  };
  const auto close = [this] {
    game.Click("frame/border/close");
    game.WaitUntil([this] { return !game.IsActive("frame/border/close"); });
  };
  while (!game.IsActive("Z4")) player.FollowHint();
  game.WaitUntil(speaks);
  close();
  EXPECT_FALSE(speaks());
  open("room1/T5");
  EXPECT_FALSE(speaks());
  close();
  open("room1/T4");
  game.Click("dialogue/strip/next");
  game.Wait(0.5f);
  close();
  open("room1/T4");
  EXPECT_FALSE(speaks()) << "it has been said";
}

// The striking clock counts several steps at once, and until then the bar doesn't look full.
TEST_F(Level914, HasWayLeftUntilItsClockStrikes) {
  player.skips = true;
  const auto progress = [this] {
    return std::stoi(game.Read(game.Read("ProgressManager.progressText") + ": Text.text"));
  };
  int before = 0;
  for (int now = 0; now < 100; now = progress()) {
    before = now;
    player.FollowHint();
  }
  EXPECT_LT(before, 85);
}

TEST_F(Level914, ItsMachineShowsTheCardSlotAlsoToWhoeverLeavesMeanwhile) {
  player.skips = true;
  while (!game.IsActive("keypad/host/buttons")) player.FollowHint();
  game.WaitFor("keypad/5");
  for (const char* key : {"5", "6", "7", "5", "enter"}) game.Click(std::string("keypad/") + key);
  game.WaitUntil([this] { return game.IsActive("Z11/slot"); });
  game.Reopen();
  player.FollowHints();
}
