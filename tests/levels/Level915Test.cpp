#include "tests/levels/LevelPlayer.h"
#include "tests/levels/boards/TurnBoards.h"

// The forest road can be finished by whoever follows the hints, whatever happened before.

namespace {

class Level915 : public testing::Test {
 protected:
  Player game{"QM_915"};
  LevelPlayer player{game};

  Level915() {
    player.solutions["figures"] = [this] {
      SolveFigures(game);
      game.WaitUntil([this] { return game.IsActive("figures/pages/solved"); });
    };
  }
};

}  // namespace

TEST_F(Level915, IsFinishedByWhoeverFollowsTheHints) { player.FollowHints(); }

TEST_F(Level915, LosesNothingToWhoeverSkipsEachBoard) {
  player.skips = true;
  player.FollowHints();
}

TEST_F(Level915, GoesOnWhereThePlayerLeft) {
  player.FollowHints([this] { game.Reopen(); });
}

TEST_F(Level915, IsFinishedFromAnyState) {
  player.Wander(150);
  game.Reopen();
  player.Wander(150);
  player.FollowHints();
}

// Whoever holds all of the axe may begin with any piece.
TEST_F(Level915, ThePegWaitsForTheHandle) {
  bool tried = false;
  player.skips = true;
  player.FollowHints([&] {
    if (tried) return;
    game.Wait(2);  // what was taken flies into the bar
    for (const char* piece : {"axe head", "axe handle", "tent peg"})
      if (player.SlotOf(piece).empty()) return;
    tried = true;
    game.Click(player.SlotOf("axe head"));
    game.WaitFor("panels/P1");
    game.Wait(1);
    game.Drag(player.SlotOf("tent peg"), "panels/P1");
    game.Wait(1);
    EXPECT_FALSE(game.IsActive("panels/P1/i9"));
  });
  EXPECT_TRUE(tried);
}
