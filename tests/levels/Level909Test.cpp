#include "tests/levels/LevelPlayer.h"

// The old abbey can be finished by whoever follows the hints, whatever happened before.

namespace {

class Level909 : public testing::Test {
 protected:
  Player game{"QM_909"};
  LevelPlayer player{game};

  Level909() {
    player.solutions["rings"] = [this] {
      for (const int tile : {4, 8, 11, 7}) {  // those that lie on places 4, 0, 11 and 15 then
        game.Click("rings/game/floor/tile[" + std::to_string(tile) + "]");
        game.Wait(0.8f);
      }
      game.WaitUntil([this] { return game.IsActive("rings/pages/solved"); });
    };
  }
};

}  // namespace

TEST_F(Level909, IsFinishedByWhoeverFollowsTheHints) { player.FollowHints(); }

TEST_F(Level909, LosesNothingToWhoeverSkipsEachBoard) {
  player.skips = true;
  player.FollowHints();
}

TEST_F(Level909, GoesOnWhereThePlayerLeft) {
  player.FollowHints([this] { game.Reopen(); });
}

TEST_F(Level909, IsFinishedFromAnyState) {
  player.Wander(150);
  game.Reopen();
  player.Wander(150);
  player.FollowHints();
}
