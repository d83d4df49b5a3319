#include "tests/levels/LevelPlayer.h"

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
