#include "tests/Player.h"

// Escape never throws a player out: it asks.

TEST(Leave, ALevelGoesOnAfterNoAndEndsAtHomeAfterYes) {
  Player game;
  game.WaitFor("start/play");
  game.Click("start/play");
  game.WaitUntil([&] { return !game.IsActive("start") && !game.IsActive("loading"); });
  for (int time = 0; time < 2; ++time) {  // it works again
    game.PressBack();
    game.WaitFor("quitLevel/no");
    game.Picture("level");
    game.Click("quitLevel/no");
    game.WaitUntil([&] { return !game.IsActive("hub-leave"); });
  }
  game.PressBack();
  game.WaitFor("quitLevel/cross");
  game.Click("quitLevel/cross");
  game.WaitUntil([&] { return !game.IsActive("hub-leave"); });
  game.PressBack();
  game.WaitFor("quitLevel/yes");
  game.Click("quitLevel/yes");
  game.WaitFor("start/play");
}

TEST(Leave, TheGameClosesOnlyAfterYes) {
  Player game("NewMainMenu");
  game.PressBack();
  game.PressBack();
  game.WaitFor("quitGame/no");
  game.Click("quitGame/no");
  game.WaitUntil([&] { return !game.IsActive("hub-leave"); });
  game.PressBack();
  game.WaitFor("quitGame/yes");
  game.Click("quitGame/yes");
  EXPECT_TRUE(game.HasEnded());
}

// For whoever looks at them: build/test/played/Hubs.…
TEST(Hubs, SpeakEveryLanguage) {
  Player game("hubs");
  for (const char* language : {"english", "german", "thai", "arabic"}) {
    for (int i = 0; i < 19; ++i) {
      game.Click("next");
      game.Wait(0.1f);
      std::string shown = game.Read("HubTour.shown");
      shown.replace(shown.find(' '), 1, "-");
      game.Picture(shown + "-" + language);
    }
    game.Click("speak");
  }
}
