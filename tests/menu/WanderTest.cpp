#include <random>

#include "engine/Numbers.h"
#include "tests/state/Saved.h"

// Somebody presses whatever can be pressed, at home and in what opens from there.
class Wanderer : public testing::TestWithParam<int> {};
INSTANTIATE_TEST_SUITE_P(Menu, Wanderer, testing::Range(1, 5));

// Any error in the log fails the test, and so does a debt.
TEST_P(Wanderer, FindsNothingBroken) {
  Player game("NewMainMenu");
  game.options["account"] = "Wanderer " + engine::ToText(GetParam());
  ChangePlayer(game, [](ZARN_QOX::GameData& player) {
    if (GetParam() % 2 == 0) AnswerHome(player);
    player.GoldCoinCount = player.KeyCount = player.SilverCoinCount = player.SilverKeyCount = 30;
    player.EarnedStarCount = 80;
  });
  std::mt19937 random(GetParam());
  for (int i = 0; i < 300; ++i) {
    const std::vector<engine::Vector2> places = game.Touchable();
    if (places.empty() || random() % 20 == 0)
      game.PressBack();
    else
      game.Click(places[random() % places.size()]);
    if (game.HasEnded()) game.Reopen();  // they chose to leave
    game.Wait(0.05f * static_cast<float>(1 << random() % 7));
  }
  game.Quit();
  const auto player = Saved<ZARN_QOX::GameData>(game, "GameData.json");
  for (const int count : {player.GoldCoinCount, player.KeyCount, player.SilverCoinCount, player.SilverKeyCount,
                          player.HintCount, player.SkipCount, player.VideoCount})
    EXPECT_GE(count, 0);
}
