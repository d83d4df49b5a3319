#include "tests/levels/LevelPlayer.h"
#include "tests/levels/boards/Exchanges.h"

// Grandmother's clock strikes again for whoever follows the hints, whatever happened before.

namespace {

class Level914 : public testing::Test {
 protected:
  Player game{"QM_914"};
  LevelPlayer player{game};

  Level914() {
    player.solutions["keypad"] = [this] {
      for (const char* const key : {"5", "6", "7", "5", "enter"}) game.Click(std::string("keypad/") + key);
    };
    player.solutions["moon"] = [this] {
      Exchanges::SolveMoon(game);
      game.WaitUntil([this] { return game.IsActive("moon/pages/solved"); });
    };
  }
};

}  // namespace

TEST_F(Level914, IsFinishedByWhoeverFollowsTheHints) { player.FollowHints(); }

TEST_F(Level914, LosesNothingToWhoeverSkipsEachBoard) {
  player.skips = true;
  player.FollowHints();
}

TEST_F(Level914, GoesOnWhereThePlayerLeft) {
  player.FollowHints([this] { game.Reopen(); });
}

TEST_F(Level914, IsFinishedFromAnyState) {
  player.Wander(150);
  game.Reopen();
  player.Wander(150);
  player.FollowHints();
}

TEST_F(Level914, HearsGrandmotherOutHoweverOftenThePlayerLeaves) {
  const auto speaks = [this] { return game.IsActive("dialogue/strip"); };
  player.FollowHint();  // past the kitchen door, behind which she has spoken already
  while (!speaks()) {
    player.FollowHint();
    game.Wait(0.8f);
  }
  for (int left = 0; left < 2; ++left) {
    game.Reopen();
    game.WaitUntil(speaks);
  }
  EXPECT_TRUE(game.IsActive("rooms/room1/T6"));
  while (speaks()) {
    game.Click(game.IsActive("dialogue/strip/next") ? "dialogue/strip/next" : "dialogue/strip/close");
    game.Wait(0.5f);
  }
  game.Reopen();
  game.Wait(1);
  EXPECT_FALSE(speaks());
  player.FollowHints();
}
