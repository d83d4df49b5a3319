#include "tests/levels/LevelPlayer.h"
#include "tests/levels/Steamer.h"

// The steamer in the fog can be finished by whoever follows the hints, whatever happened before.

namespace {

class Level907 : public testing::Test {
 protected:
  Player game{"QM_907"};
  LevelPlayer player{game};
  Steamer steamer{game};

  Level907() {
    player.solutions["dial"] = [this] {
      for (const float turn : {60.0f, -90.0f, 120.0f}) steamer.TurnPointer(turn);
    };
    player.solutions["lamps"] = [this] {
      constexpr int presses[] = {3, 3, 1, 2};
      for (int lamp = 0; lamp < 4; ++lamp) steamer.TurnLamp(lamp, presses[lamp]);
    };
    player.solutions["symbols"] = [this] {
      for (const char* ring : {"left", "left", "right"}) steamer.TurnRing(ring);
    };
    player.solutions["map"] = [this] {
      for (int piece = 0; piece < 9; ++piece) steamer.PutRight(piece);
      game.WaitUntil([this] { return game.IsActive("map/pages/solved"); });
    };
  }
};

}  // namespace

TEST_F(Level907, IsFinishedByWhoeverFollowsTheHints) { player.FollowHints(); }

TEST_F(Level907, LosesNothingToWhoeverSkipsEachBoard) {
  player.skips = true;
  player.FollowHints();
}

TEST_F(Level907, GoesOnWhereThePlayerLeft) {
  player.skips = true;
  player.FollowHints([this] { game.Reopen(); });
}

TEST_F(Level907, IsFinishedFromAnyState) {
  player.skips = true;
  player.Wander(150);
  game.Reopen();
  player.Wander(150);
  player.FollowHints();
}

// A hair, a footprint and a letter are looked at for some seconds, or not at all.
TEST_F(Level907, TicksItsTaskForWhoeverSkipsItsClues) {
  player.skips = true;
  std::string skipped;
  player.FollowHints([&] {
    game.Wait(1.5f);  // the thing moves before its clue is shown
    for (const std::string skip : {"story/skip1", "story/skip2", "story/skip3"}) {
      if (!game.IsActive(skip)) continue;
      skipped += skip.back();
      game.Click(skip);
      EXPECT_FALSE(game.IsActive("cutscenes/story")) << skip;
    }
    if (skipped.size() == 3) game.WaitUntil([&] { return game.Read("TaskManager.IsTaskShown[0]") == "true"; });
  });
  EXPECT_EQ(skipped, "123");
}
