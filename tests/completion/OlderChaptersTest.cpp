/*
 * Writes a finished level, its rewards and a running timer into the player's files, then works two
 * scenes through their buttons and reads labels and saved files to see what came of it. The first
 * test pays out at the end of a level and passes on to links and the sign-in page; the second
 * gathers silver within a level and quits. The records have to be in place before the first wait,
 * since the expected labels derive from them.
 */
#include "state/LevelData.h"
#include "tests/state/Saved.h"

// What the chapter of this game doesn't use at the end of its levels or around them, and others do.

namespace {

using ZARN_QOX::GameData;

std::string Count(Player& game, const std::string& counter) { return game.Read(counter + "/number: Text.text"); }
// Both fingers are down before either lifts, so a reward paid once per finger would show in the
// exact counts that follow.
void PressTwice(Player& game, const std::string& button) {
  game.Press(button, 0);
  game.Press(button, 1);
  game.Release(0);
  game.Release(1);
}

}  // namespace

TEST(OlderChapters, PayInOtherPanelsToo) {
  Player game("older-end");
  game.options["account"] = "none";
  ChangePlayer(game, [](GameData& player) {
    player.CurrentLevel = 905;
    player.CurrentLevelCategory = ZARN_QOX::QM46;
    player.lastLevelCompletedTime = 300;
    player.IsFreeForNow = true;
    // 3725.4 seconds are 3600 + 120 + 5.4, shown as 01:02:05 with the fraction dropped.
    player.PackTimer = 3725.4f;
  });
  auto map = Saved<ZARN_QOX::LevelData>(game, "QMLevelData.json");
  // Index 4 belongs to level 905, counted from 901 as 0.
  map.QM46HintSpent[4] = 70;
  Save(game, "QMLevelData.json", map);
  game.WaitFor("both");
  EXPECT_TRUE(game.IsActive("claim/three"));
  EXPECT_FALSE(game.IsActive("claim/one"));
  EXPECT_EQ(game.Read("pack/time: Text.text"), "01:02:05");
  EXPECT_FALSE(game.IsActive("page/game"));
  EXPECT_FALSE(game.IsActive("purse/silverKeys"));

  PressTwice(game, "both");
  game.WaitUntil([&] { return Count(game, "purse/gold") == "7"; });
  EXPECT_EQ(Count(game, "purse/keys"), "2");

  PressTwice(game, "second/one");
  game.WaitUntil([&] { return Count(game, "purse/silverKeys") == "7"; });
  EXPECT_EQ(Count(game, "purse/gold"), "14");
  EXPECT_EQ(Count(game, "purse/silverCoins"), "3");
  EXPECT_EQ(Count(game, "purse/keys"), "2");

  game.WaitUntil([&] { return !game.Read("link/type: Text.text").empty(); });
  game.Picture("all");
  game.Click("page/link");
  EXPECT_NE(game.OpenedAddress(), "");
  game.Click("page/offer");
  game.Click("login/signIn");
  game.WaitFor("sign-in/cancel");
  game.Click("sign-in/cancel");
  EXPECT_TRUE(game.IsActive("login/signIn"));
}

TEST(OlderChapters, CountSilverAndFreeTimeInTheirLevels) {
  Player game("older-level");
  ChangePlayer(game, [](GameData& player) {
    player.CurrentLevel = 905;
    player.CurrentLevelCategory = ZARN_QOX::QM46;
    player.IsFreeForNow = true;
    // After half a second about 61.5 are left, which the label rounds down to 00:01:01.
    player.PackTimer = 62;
  });
  game.WaitFor("open");
  game.Wait(0.5f);
  EXPECT_EQ(game.Read("pack/time: Text.text"), "00:01:01");
  EXPECT_FALSE(game.IsActive("coins"));
  game.Click("coin");
  EXPECT_EQ(Count(game, "coins"), "3");
  // A click brings nine keys: 9 after the first, too few for the counter to appear, and 18 after
  // the second.
  game.Click("key");
  EXPECT_FALSE(game.IsActive("page/keys"));  // from ten on
  game.Click("key");
  EXPECT_EQ(Count(game, "page/keys"), "18");
  game.Click("open");
  game.Wait(0.1f);
  EXPECT_EQ(game.Read("settings/light: Slider.value"), "1");
  // The limit of 70 seconds leaves room for the 62 of the pack to run out.
  game.WaitUntil([&] { return !game.IsActive("pack"); }, 70);
  game.Quit();
  EXPECT_FALSE(Saved<GameData>(game, "GameData.json").IsFreeForNow);
  const auto map = Saved<ZARN_QOX::LevelData>(game, "QMLevelData.json");
  EXPECT_EQ(map.QM46LevelSilverCoin[4], 3);
  EXPECT_EQ(map.QM46LevelSilverKey[4], 18);
}
