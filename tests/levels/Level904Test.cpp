/*
 * Follows hints to one spot of the level, then clicks by hand and checks which objects are active
 * or where they lie. In between, the game is reopened or killed, or another view is opened over
 * the riddle. What was said, moved or solved before that must still hold afterwards.
 */
#include "tests/levels/LevelPlayer.h"
#include "tests/levels/Solutions.h"

// What is special in the tea house in the rain: EveryLevel plays it to its end.

namespace {

class Level904 : public testing::Test {
 protected:
  Player game{"QM_904"};
  LevelPlayer player{game};
};

}  // namespace

TEST_F(Level904, BeginsAgainForWhoeverLeftDuringItsFirstWords) {
  game.WaitFor("dialogue/strip/next");
  game.Reopen();
  game.WaitFor("dialogue/strip/next");
  // The hint is followed while the words are still up; from then on, reopening must not bring them
  // back.
  player.FollowHint();
  game.Reopen();
  game.Wait(1);
  EXPECT_FALSE(game.IsActive("dialogue/strip/next"));
}

TEST_F(Level904, SaysItsLastWordsWhenThePhoneHasGoneDown) {
  player.skips = true;
  while (!game.IsActive("Z7/ticket")) {
    player.FollowHint();
    game.Wait(2);  // the drawer opens
  }
  game.Click("Z7/ticket");
  game.WaitFor("dialogue/strip/next");
  EXPECT_FALSE(game.IsActive("phone"));
}

TEST_F(Level904, TheStonesStayWhereTheyAreWhileThePlayerLooksAtTheScroll) {
  player.skips = true;
  while (!game.IsActive("stones/5")) player.FollowHint();
  player.Settle();
  const engine::Vector2 before = game.Where("stones/1");
  game.Click("stones/5");
  game.Click("stones/1");
  game.Wait(1);
  ASSERT_NE(game.Where("stones/1"), before);
  for (int look = 0; look < 2; ++look) {
    game.Click(player.SlotOf("scroll"));
    game.Wait(1);
    EXPECT_TRUE(game.IsActive("panels/P0"));
    game.Click("panelFrame/border/close");
    game.Wait(1);
    // The two clicks swapped the stones, so stone 5 lies where stone 1 was. The second round shows
    // that another look moves nothing either.
    EXPECT_EQ(game.Where("stones/5"), before);
  }
  game.Click("gems/host/buttons/help");
  game.WaitFor("solvingHints/close");  // nor is the player led out of the riddle
  game.Click("solvingHints/close");
  game.Wait(0.5f);
  game.Click("frame/border/close");
  game.Wait(1);
  EXPECT_FALSE(game.IsActive("stones/5"));
}

TEST_F(Level904, KeepsItsSolvedTilesThroughAKill) {
  int solved = 0;
  player.solutions["tiles"] = [&] {
    game.Wait(1);
    SolutionOf("904/tiles")(game);
    // Only the first solving is followed by a kill. Were the tiles lost by it, the hints would ask
    // for them again and solved would end at 2.
    if (++solved == 1) game.Kill();
  };
  player.FollowHints();
  EXPECT_EQ(solved, 1);
}
