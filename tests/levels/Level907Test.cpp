#include "tests/levels/LevelPlayer.h"
#include "tests/levels/Save901.h"

// What is special in the steamer in the fog: EveryLevel plays it to its end.

namespace {

class Level907 : public testing::Test {
 protected:
  Player game{"QM_907"};
  LevelPlayer player{game};
};

}  // namespace

// A hair, a footprint and a letter are looked at for some seconds, or not at all.
TEST_F(Level907, TicksItsTaskForWhoeverSkipsItsClues) {
  player.skips = true;
  std::string skipped, done;
  player.FollowHints([&] {
    game.Wait(1.5f);  // the thing moves before its clue is shown
    for (const std::string skip : {"story/skip1", "story/skip2", "story/skip3"}) {
      if (!game.IsActive(skip)) continue;
      skipped += skip.back();
      game.Click(skip);
      EXPECT_FALSE(game.IsActive("cutscenes/story")) << skip;
    }
    if (skipped.size() < 3 || !done.empty()) return;
    game.WaitUntil([&] { return game.Read("TaskManager.IsTaskShown[0]") == "true"; });
    done = game.Read("status/progress/text: Text.text");
  });
  EXPECT_EQ(skipped, "123");
  EXPECT_NE(done, "100%") << "the way out is still to be found";
}

TEST_F(Level907, ItsTelegraphStaysAsItWasSet) {
  const auto isSet = [this] { return game.IsActive("rooms/room0/set") && game.IsActive("closeUps/room0/Z1/set"); };
  player.skips = true;
  while (!game.IsActive("closeUps/room0/Z1/open")) {
    EXPECT_FALSE(game.IsActive("rooms/room0/set"));
    player.FollowHint();
  }
  EXPECT_TRUE(isSet());
  game.Picture("opened");
  game.Quit();
  SaveLevel("907", game.DataFolder(), 0, {{5, {0}}}, "intro,box1stinner");  // left while it was still praised
  game.WaitFor("T1");
  EXPECT_TRUE(game.IsActive("rooms/room0/set"));
  game.Picture("room");
  game.Click("T1");
  game.WaitUntil([this] { return game.IsActive("closeUps/room0/Z1"); });
  EXPECT_TRUE(isSet());
  game.WaitFor("Z1/i0");
  EXPECT_TRUE(isSet());
}
