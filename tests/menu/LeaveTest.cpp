#include "tests/Player.h"

// Escape never throws a player out: it asks.

TEST(Leave, ALevelGoesOnAfterNoAndEndsAtHomeAfterYes) {
  Player game("NewMainMenu");
  game.WaitFor("Home/play");
  game.Click("Home/play");
  game.WaitUntil([&] { return !game.IsActive("Home") && !game.IsActive("loading"); });
  for (int time = 0; time < 2; ++time) {  // it works again
    game.PressBack();
    game.WaitFor("quitLevel/no");
    game.Wait(1);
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
  game.WaitFor("Home/play");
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

// Beside the question another game of ours, with its picture; after a level there are some already.
TEST(Leave, NoGameIsShownWithoutItsPicture) {
  const struct {
    const char *scene, *first;
    bool isOnline, isShown;
  } places[] = {{"NewMainMenu", "Home/play", true, true},
                {"NewMainMenu", "Home/play", false, false},
                {"CongratulationPage", "page/next", true, false}};
  for (const auto& [scene, first, isOnline, isShown] : places) {
    Player game(scene);
    game.WaitFor(first);
    game.SetOnline(isOnline);
    game.PressBack();
    game.WaitFor("quitGame/no");
    game.Wait(1);
    EXPECT_EQ(game.IsActive("quitGame/promoted"), isShown) << scene << isOnline;
    game.Picture(scene + std::string(isOnline ? "" : " offline"));
  }
}

TEST(Hubs, EveryQuestionCanBeClosedWithItsCross) {
  Player game("hubs");
  int questions = 0;
  for (;; ++questions) {
    game.Click("next");
    const std::string question = game.Read("HubTour.shown");
    if (question.empty()) break;
    if (question == "coins/hint") game.Picture("hint");
    game.Click(question + "/cross");
    EXPECT_FALSE(game.IsActive(question)) << question;
    EXPECT_FALSE(game.IsActive(question.substr(0, question.find('/')))) << question;
  }
  EXPECT_EQ(questions, 19);
}
