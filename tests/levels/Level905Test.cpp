#include "tests/levels/Cinema.h"
#include "tests/levels/LevelPlayer.h"

// The old cinema can be finished by whoever follows the hints, whatever happened before.

namespace {

class Level905 : public testing::Test {
 protected:
  Player game{"QM_905"};
  LevelPlayer player{game};
  Cinema cinema{game};

  Level905() {
    // The first two and the photograph are looked at for a second before they report.
    player.solutions["path"] = [this] {
      cinema.Push(0, "durrdldlrr");
      game.Wait(1);
    };
    player.solutions["planks"] = [this] {
      for (int place = 0; place < 3; ++place) cinema.Exchange(place, place + 3);
    };
    player.solutions["letters"] = [this] { cinema.Type("BPMUKV"); };
    player.solutions["photo"] = [this] {
      for (const auto& [one, other] : {std::pair(0, 3), {1, 3}, {2, 3}, {3, 6}, {5, 6}, {6, 7}, {7, 8}})
        cinema.Swap(one, other);
      game.Wait(1);
    };
    player.solutions["columns"] = [this] {
      cinema.Draw(1, 0.75f);
      cinema.Draw(3, 0.25f);
      game.WaitUntil([this] { return game.IsActive("columns/pages/solved"); });
    };
  }
};

}  // namespace

TEST_F(Level905, IsFinishedByWhoeverFollowsTheHints) { player.FollowHints(); }

TEST_F(Level905, LosesNothingToWhoeverSkipsEachBoard) {
  player.skips = true;
  player.FollowHints();
}

TEST_F(Level905, GoesOnWhereThePlayerLeft) {
  player.skips = true;
  player.FollowHints([this] { game.Reopen(); });
}

TEST_F(Level905, IsFinishedFromAnyState) {
  player.skips = true;
  player.Wander(150);
  game.Reopen();
  player.Wander(150);
  player.FollowHints();
}

// As its boards fall, one stands before the projector, and the hatch in the auditorium stays open.
TEST_F(Level905, ShowsTheProjectorBehindTheBoards) {
  player.skips = true;
  while (!game.IsActive("T16")) {
    EXPECT_FALSE(game.IsActive("boarded-window-done"));
    player.FollowHint();
    if (game.IsActive("Z12") || game.IsActive("Z14")) game.Wait(3);  // the last board falls
  }
  EXPECT_TRUE(game.IsActive("Z16") && !game.IsActive("Z14"));
  EXPECT_TRUE(game.IsActive("boarded-window-done") && !game.IsActive("T12"));
  game.Picture("projector");
}
