#include "tests/levels/LevelPlayer.h"
#include "tests/levels/boards/Ways.h"

// The chapter's last door can be reached by whoever follows the hints, whatever happened before.

namespace {

class Level920 : public testing::Test {
 protected:
  Player game{"QM_920"};
  LevelPlayer player{game};

  Level920() {
    player.solutions["cables"] = [this] {
      Ways::Cables(game).Solve();
      game.WaitUntil([this] { return game.IsActive("cables/pages/solved"); });
    };
  }
};

}  // namespace

TEST_F(Level920, IsFinishedByWhoeverFollowsTheHints) { player.FollowHints(); }

TEST_F(Level920, LosesNothingToWhoeverSkipsItsBoard) {
  player.skips = true;
  player.FollowHints();
}

TEST_F(Level920, GoesOnWhereThePlayerLeft) {
  player.FollowHints([this] { game.Reopen(); });
}

TEST_F(Level920, IsFinishedFromAnyState) {
  player.Wander(150);
  game.Reopen();
  player.Wander(150);
  player.FollowHints();
}

TEST_F(Level920, WhatIsSaidAtTheGateEndsThere) {
  const auto isTelling = [this] { return game.IsActive("dialogue/strip"); };
  game.WaitUntil([this] { return game.IsActive("cutscenes/skip"); });
  game.Click("cutscenes/skip");
  game.WaitFor("room0/T1");
  game.Click("room0/T1");
  game.WaitUntil(isTelling);
  game.Wait(0.5f);
  game.Click("frame/border/close");
  EXPECT_FALSE(isTelling());
  game.Wait(1);
  game.Reopen();
  game.WaitFor("room0/T1");
  EXPECT_FALSE(isTelling()) << "it has been said";
}
