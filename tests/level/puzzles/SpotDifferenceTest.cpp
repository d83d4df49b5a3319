#include "tests/Player.h"

TEST(SpotDifference, IsLostLeftAndWonForGood) {
  Player game("phone");
  game.Wait(1);
  game.Click("play");
  game.Click("hat");
  EXPECT_EQ(game.Read("spot/canvas/bar: Picture.filled"), "0.33");
  game.Wait(20);
  EXPECT_FALSE(game.IsActive("lost"));
  game.Wait(1);
  EXPECT_TRUE(game.IsActive("lost"));
  // Left while it begins again: nothing runs in a closed game.
  game.Click("again");
  game.Click("spot/canvas/back");
  game.Wait(30);
  game.Click("play");
  EXPECT_FALSE(game.IsActive("lost"));
  EXPECT_EQ(game.Read("spot/canvas/time: Text.text"), "20");
  for (const char* thing : {"hat", "vase", "cat"}) game.Click(thing);
  game.Wait(1.1f);
  EXPECT_FALSE(game.IsActive("spot/canvas"));
  game.Click("play");
  EXPECT_FALSE(game.IsActive("spot/canvas"));
  game.Click("end");  // what the level keeps is gone then, but not this
  game.Reopen();
  game.Wait(1);
  game.Click("play");
  EXPECT_FALSE(game.IsActive("spot/canvas"));
}
