/*
 * Plays a scene in which three references are empty. Each gap must be reported, and the play must
 * go on around them: pages close, things can be clicked, the game is reopened, and dragging the
 * bolts to the vice still brings the animation to index 1.
 */
#include "tests/Errors.h"
#include "tests/Player.h"

TEST(Gaps, InASceneCostNoMoreThanWhatLacksSomething) {
  ExpectError("ZoomShots[2].ZoomShotObject is empty");
  ExpectError("ZoomShots[4].TriggerButton is empty");
  ExpectError("InnerPanels[1].InnerPanel is empty");
  Player game("gaps");
  for (const char* close : {"dialogue/strip/close", "textPanel/page/close"}) {
    game.WaitFor(close);
    game.Click(close);
  }
  game.Wait(6);
  EXPECT_FALSE(game.IsActive("phone"));
  for (const char* thing : {"shelf", "letterbox", "tin", "bolt"})
    game.Click(std::string("rooms/inside/things/") + thing);
  game.Wait(2);
  game.Reopen();
  game.Wait(0.1f);
  game.Click("rooms/inside/things/bench");
  game.Wait(0.5f);
  game.Click("closeUps/inside/bench/vice");
  game.Wait(0.5f);
  game.Drag("places/place/bolts", "closeUps/inside/vice/vice");
  game.Wait(0.6f);
  EXPECT_EQ(game.Read("AnimationManager.Animations[1].CurrentIndex"), "1");
}
