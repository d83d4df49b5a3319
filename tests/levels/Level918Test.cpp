#include "tests/levels/LevelPlayer.h"
#include "tests/levels/boards/Packing.h"
#include "tests/levels/boards/Ways.h"

// The toymaker is found by whoever follows the hints, whatever happened before.

namespace {

class Level918 : public testing::Test {
 protected:
  Player game{"QM_918"};
  LevelPlayer player{game};

  Level918() {
    player.solutions["jetty"] = [this] {
      Packing::SolveJetty(game);
      game.WaitUntil([this] { return game.IsActive("jetty/host/solved"); });
    };
    player.solutions["track"] = [this] {
      Ways::Track{game}.Solve();
      game.WaitUntil([this] { return game.IsActive("track/pages/solved"); });
    };
  }
};

}  // namespace

TEST_F(Level918, IsFinishedByWhoeverFollowsTheHints) { player.FollowHints(); }

TEST_F(Level918, LosesNothingToWhoeverSkipsEachBoard) {
  player.skips = true;
  player.FollowHints();
}

TEST_F(Level918, GoesOnWhereThePlayerLeft) {
  player.FollowHints([this] { game.Reopen(); });
}

TEST_F(Level918, IsFinishedFromAnyState) {
  player.Wander(150);
  game.Reopen();
  player.Wander(150);
  player.FollowHints();
}
