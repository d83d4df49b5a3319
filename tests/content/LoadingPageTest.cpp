#include "tests/Errors.h"
#include "tests/Player.h"

// What the overlay does while something is opened, and how it is left.

TEST(LoadingPage, SaysWhatIsNotThereYetAndLeadsHome) {
  for (const char* kind : {"level", "puzzle", "game"}) {
    SCOPED_TRACE(kind);
    Player game("overlay");
    game.Wait(0.2f);
    game.Click(std::string("page/") + kind);
    game.Wait(0.2f);
    EXPECT_EQ(game.Read("loading/percent: Text.text"), "Not available yet");
    game.Click("loading/home");
    game.WaitUntil([&] { return game.IsActive("start/play"); });
    EXPECT_FALSE(game.IsActive("loading"));
  }
}

TEST(LoadingPage, GoesWhenItsSceneIsMissing) {
  ExpectError("Credits");
  Player game("overlay");
  game.Wait(0.2f);
  game.Click("page/credits");
  EXPECT_TRUE(game.IsActive("loading"));
  game.WaitUntil([&] { return !game.IsActive("loading"); });
  EXPECT_NE(game.Log().find("Failed to load scene: Credits"), std::string::npos);
  game.Click("page/level");  // and can be used again
}

TEST(LoadingPage, HomeStopsALevelOnItsWay) {
  Player game;
  game.Wait(0.2f);
  game.Click("start/play");
  game.Wait(0.5f);
  game.Picture("overlay");
  game.Click("loading/home");
  game.Wait(3);
  EXPECT_TRUE(game.IsActive("start/play"));
  game.Click("start/play");
  game.WaitUntil([&] { return game.Log().find("Scene loaded successfully: QM_901") != std::string::npos; });
}
