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
