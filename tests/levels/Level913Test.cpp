#include "tests/levels/LevelPlayer.h"
#include "tests/levels/boards/TurnBoards.h"

// The ghost train can be finished by whoever follows the hints, whatever happened before.

namespace {

class Level913 : public testing::Test {
 protected:
  Player game{"QM_913"};
  LevelPlayer player{game};

  Level913() {
    player.solutions["monsters"] = [this] {
      SolveMonsters(game);
      game.WaitUntil([this] { return game.IsActive("monsters/pages/solved"); });
    };
  }
};

}  // namespace

TEST_F(Level913, IsFinishedByWhoeverFollowsTheHints) { player.FollowHints(); }

TEST_F(Level913, LosesNothingToWhoeverSkipsEachBoard) {
  player.skips = true;
  player.FollowHints();
}

TEST_F(Level913, GoesOnWhereThePlayerLeft) {
  player.FollowHints([this] { game.Reopen(); });
}

TEST_F(Level913, IsFinishedFromAnyState) {
  player.Wander(150);
  game.Reopen();
  player.Wander(150);
  player.FollowHints();
}
