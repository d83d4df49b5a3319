/*
 * Sets a number of stars, opens the piggy bank and checks which gifts are reached, how full their
 * bars are and what taking them adds. Gift builds the paths inside the page and Open leads there
 * from home, while the last test enters from the end of a level. The bars fill in order, each
 * beginning where the one before it ends.
 */
#include "engine/Numbers.h"
#include "tests/state/Saved.h"

// Stars of all levels bring help, each gift once.

namespace {

using ZARN_QOX::GameData;

// Gift(2, "take") gives piggy-bank/frame/gift[2]/take.
std::string Gift(int index, const char* part) { return "piggy-bank/frame/gift[" + engine::ToText(index) + "]/" + part; }
void Open(Player& game) {
  // Waiting for the entrance lets this serve both a first start and one after Kill.
  game.WaitFor("Home/entrances/gifts");
  game.Click("Home/entrances/gifts");
  game.Click("giftTray/frame/entrances/pig");
  game.Wait(1);  // it drops in from above
}

}  // namespace

TEST(PiggyBank, GivesWhatTheStarsHaveReachedOnce) {
  Player game("NewMainMenu");
  ChangePlayer(game, [](GameData& player) {
    AnswerHome(player);
    player.EarnedStarCount = 30;
    player.HintCount = 5;
    player.PiggyBankFreeReward1 = "0";  // damaged
  });
  Open(game);
  game.Picture("reached");
  // 30 stars reach gifts 0 and 1 but not 2 and 5. Three presses on each may bring only the 3 hints
  // that turn 5 into 8.
  for (int i : {0, 1, 2, 5}) {
    const engine::Vector2 take = game.Where(Gift(i, "take"));
    for (int press = 0; press < 3; ++press) game.Click(take);
  }
  EXPECT_EQ(game.Read("piggy-bank/frame/hints/number: Text.text"), "8");
  EXPECT_EQ(game.Read(Gift(1, "stars") + ": Text.text"), "30 / 30");
  EXPECT_EQ(game.Read(Gift(4, "stars") + ": Text.text"), "30 / 105");
  game.Picture("taken");
  game.Kill();
  Open(game);
  // After the kill the two taken gifts stay taken, and the other four still show their button.
  for (int i = 0; i < 6; ++i) EXPECT_EQ(game.IsActive(Gift(i, "take")), i > 1) << i;
  game.Click("piggy-bank/frame/skips");
  EXPECT_FALSE(game.IsActive("piggy-bank"));
  EXPECT_TRUE(game.IsActive("store/marks/skips"));
}

// How far each bar is filled: only as far as the first gift that is not reached.
TEST(PiggyBank, FillsItsBarsOneAfterTheOther) {
  const struct {
    int stars;
    const char* bars[6];
    // The number of gifts that can be taken. At 60 stars the fourth bar is half full, halfway from
    // 45 to 75. At 104 the fifth stands at 29 / 30, and one star more opens the last two together.
    int open;
  } cases[] = {{-3, {"0", "0", "0", "0", "0", "0"}, 0},
               {6, {"0.5", "0", "0", "0", "0", "0"}, 0},
               {60, {"1", "1", "1", "0.5", "0", "0"}, 3},
               {104, {"1", "1", "1", "1", "0.966667", "0"}, 4},
               {105, {"1", "1", "1", "1", "1", "1"}, 6}};
  for (const auto& [stars, bars, open] : cases) {
    SCOPED_TRACE(stars);
    Player game("NewMainMenu");
    game.options = {{"account", "Ada " + engine::ToText(stars)}};  // progress of one account would meet in the cloud
    // The named copy is needed because structured bindings could not be captured directly before
    // C++20.
    ChangePlayer(game, [stars = stars](GameData& player) {
      AnswerHome(player);
      player.EarnedStarCount = stars;
    });
    Open(game);
    for (int i = 0; i < 6; ++i) {
      EXPECT_NEAR(std::stof(game.Read(Gift(i, "bar/done") + ": Picture.filled")), std::stof(bars[i]), 0.001f) << i;
      EXPECT_EQ(game.Read(Gift(i, "take") + ": Button.clickable"), i < open ? "true" : "false") << i;
    }
  }
}

TEST(PiggyBank, IsAtTheEndOfALevelToo) {
  Player game("CongratulationPage");
  ChangePlayer(game, [](GameData& player) {
    // 45 stars are just enough for the third gift, which adds 2 to the one skip.
    player.EarnedStarCount = 45;
    player.SkipCount = 1;
    player.congratulationPageId = 1;  // skipped: it gives nothing of its own
  });
  game.WaitFor("page/ways/pig");
  game.Click("page/ways/pig");
  game.Wait(1);
  game.Picture("level end");
  game.Click(Gift(2, "take"));
  game.Click("piggy-bank/frame/close");
  // The purse of the page behind must show the new number without being reopened.
  EXPECT_EQ(game.Read("page/purse/skips/number: Text.text"), "3");
}
