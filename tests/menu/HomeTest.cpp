#include "tests/Player.h"

namespace {

// Home as a new player finds it, and its questions answered.
class Home : public testing::Test {
 protected:
  void AnswerQuestions() {
    game.WaitFor("difficulty/paper/relaxed");
    game.Picture("difficulty");
    game.Click("difficulty/paper/relaxed");
    game.WaitFor("welcome/paper/collect");
    game.Picture("welcome");
  }
  Player game{"NewMainMenu"};
};

}  // namespace

TEST_F(Home, AsksHowToPlayAndPaysTheWelcomeOnce) {
  game.WaitFor("Home/play");
  EXPECT_FALSE(game.IsActive("difficulty"));
  AnswerQuestions();
  const engine::Vector2 collect = game.Where("welcome/paper/collect");
  for (int i = 0; i < 3; ++i) game.Click(collect);
  game.WaitUntil([&] { return !game.IsActive("welcome"); });
  EXPECT_EQ(game.Read("purse/gold/number: Text.text"), "30");
  game.Picture("home");
  game.Reopen();
  game.Wait(6);
  EXPECT_FALSE(game.IsActive("difficulty"));
  EXPECT_FALSE(game.IsActive("welcome"));
  EXPECT_EQ(game.Read("purse/gold/number: Text.text"), "30");
}

TEST_F(Home, KeepsTheWelcomeOfWhoLeavesWhileTheCoinsFly) {
  AnswerQuestions();
  game.Click("welcome/paper/collect");
  game.Kill();
  game.Wait(6);
  EXPECT_FALSE(game.IsActive("welcome"));
  EXPECT_EQ(game.Read("purse/gold/number: Text.text"), "30");
}

TEST_F(Home, ItsLargeButtonLeadsIntoTheLevel) {
  game.WaitFor("Home/play");
  game.Click("Home/play");
  game.WaitUntil([this] { return !game.IsActive("Home"); });
}

TEST_F(Home, ShowsMedalsAndPlayersOnTheirBoards) {
  game.Wait(6);
  AnswerQuestions();
  game.Click("welcome/paper/collect");
  game.WaitUntil([this] { return !game.IsActive("welcome"); });
  game.Click("Home/entrances/best");
  game.Picture("best");
  game.Click("bestTray/frame/entrances/players");
  game.Wait(1);
  game.Picture("players");
}
