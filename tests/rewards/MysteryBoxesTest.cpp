/*
 * Finishes the last level of a chapter three times and opens another of the three boxes each time.
 * The presses are repeated and a second box is tried, then the game is killed, so the prize must
 * already be in the record and be there once.
 */
#include "tests/state/Saved.h"

using ZARN_QOX::GameData;

// After the last level of a chapter the player opens one of three boxes.
TEST(MysteryBoxes, GiveOnePrizeForOneFinish) {
  const char* boxes[] = {"one", "two", "three"};
  for (int i = 0; i < 3; ++i) {
    SCOPED_TRACE(boxes[i]);
    Player game("CongratulationPage");
    game.SetChance(i);
    ChangePlayer(game, [](GameData& player) {
      player.CurrentLevel = 920;
      player.CurrentLevelCategory = ZARN_QOX::EnumLevelCategory::QM46;
      player.lastLevelCompletedTime = 1200;
      player.GoldCoinCount = player.KeyCount = 0;
    });
    game.WaitFor("claim/panel/collect");
    game.Click("claim/panel/collect");
    // Clicks are held back while the block is up, so the panel and the block both have to be gone.
    game.WaitUntil([&] { return !game.IsActive("claim/panel") && !game.IsActive("clickBlock/stop"); });
    const std::string box = std::string("mystery-boxes/") + boxes[i];
    game.WaitFor(box);
    if (i == 0) game.Picture("boxes");
    // Both places are noted before the first press, since opening one box may take the others
    // away.
    const engine::Vector2 place = game.Where(box),
                          other = game.Where(std::string("mystery-boxes/") + boxes[(i + 1) % 3]);
    for (int press = 0; press < 3; ++press) game.Click(place);
    game.Click(other);
    if (i == 0) game.Picture("prize");
    game.Kill();  // while it flies
    game.Wait(0.1f);
    game.Quit();
    const auto player = Saved<GameData>(game, "GameData.json");
    // The row belongs to the box and the columns are its possible prizes, as coins and keys. A
    // record of 55 coins and 5 keys in the first round leaves {50, 5} once the claim is taken off.
    const std::pair<int, int> prizes[3][4] = {{{60, 0}, {75, 0}, {0, 12}, {50, 5}},
                                              {{125, 0}, {140, 0}, {0, 25}, {10, 25}},
                                              {{175, 0}, {150, 10}, {0, 40}, {200, 0}}};
    constexpr int claim = 5;  // for the level itself
    const std::pair got(player.GoldCoinCount - claim, player.KeyCount);
    EXPECT_TRUE(std::ranges::find(prizes[i], got) != std::end(prizes[i])) << got.first << ", " << got.second;
  }
}
