/*
 * Kills the game at one change of a file after another during eight deals, and compares the saved
 * record with those before and after a complete deal. A deal is a list of presses: the fixture
 * makes all but the last, and the test makes the last one while the kill is pending. Any third
 * state would mean that something was lost or given without its price.
 */
#include <tuple>

#include "tests/state/Saved.h"

// A game that is killed at any moment neither loses what the player has nor gives it twice.

namespace {

using ZARN_QOX::GameData;

struct Deal {
  const char* name;
  std::vector<std::string> way;  // the last press is the deal
};
// GoogleTest finds this by its name and prints the deal's name in place of its bytes.
void PrintTo(const Deal& deal, std::ostream* out) { *out << deal.name; }

class Killed : public testing::TestWithParam<Deal> {
 protected:
  void Begin() {
    ChangePlayer(game, [](GameData& player) {
      AnswerHome(player);
      // Enough of everything that any of the deals can be paid.
      player.GoldCoinCount = player.KeyCount = player.SilverCoinCount = player.SilverKeyCount = 100;
      player.HintCount = player.SkipCount = player.VideoCount = 3;
      player.EarnedStarCount = 50;
      player.achievementData.SilverCoinCount = 0;
      player.PiggyBankFreeReward1 = GameData().PiggyBankFreeReward1;
      const std::string deal = GetParam().name;
      // Only the deal under test is left waiting. The welcome counts as claimed in the others, so
      // that it does not lie over home.
      player.StartingWelcomeBonusClaimed = deal != "Welcome";
      player.GoldOfAdvertWaits = deal == "AdvertGold";
      player.SilverOfAdvertWaits = deal == "AdvertSilver";
      player.SlotMachineWaits = deal == "SlotMachine";
    });
    // Written as i + 1 < size because size() - 1 would wrap round for an empty way. back() below
    // needs at least one press all the same.
    for (size_t i = 0; i + 1 < GetParam().way.size(); ++i) {
      game.WaitFor(GetParam().way[i]);
      game.Click(GetParam().way[i]);
    }
    game.WaitFor(GetParam().way.back());
    game.Wait(1.2f);  // it has come down
  }
  // Reads the saved file, so the game must have stopped before. A deal that changes another field
  // needs that field here, or its loss would go unnoticed.
  auto Has() {
    const auto player = Saved<GameData>(game, "GameData.json");
    return std::tuple(player.GoldCoinCount, player.KeyCount, player.SilverCoinCount, player.SilverKeyCount,
                      player.HintCount, player.SkipCount, player.VideoCount, player.PiggyBankFreeReward1,
                      player.StartingWelcomeBonusClaimed, player.achievementData.SilverCoinCount,
                      player.GoldOfAdvertWaits, player.SilverOfAdvertWaits, player.SlotMachineWaits);
  }
  Player game{"NewMainMenu"};
};

INSTANTIATE_TEST_SUITE_P(
    Rewards, Killed,
    testing::Values(
        Deal{"SilverToGold", {"Home/purse/silverCoins", "store/exchange/silver/s1"}},
        Deal{"KeysToGold", {"Home/purse/silverCoins", "store/exchange/fromKeys/k3"}},
        Deal{"GoldToKeys", {"Home/purse/silverCoins", "store/exchange/toKeys/g2"}},
        Deal{"PiggyBank", {"Home/entrances/gifts", "giftTray/frame/entrances/pig", "piggy-bank/frame/gift[2]/take"}},
        Deal{"AdvertGold", {"Home/purse/gold", "store/goldReward/content/collect"}},
        Deal{"AdvertSilver", {"Home/purse/gold", "store/silverReward/content/collect"}},
        Deal{"SlotMachine",
             {"Home/entrances/gifts", "giftTray/frame/entrances/prizeWheel", "prize-wheel/slotMachine/collect"}},
        Deal{"Welcome", {"welcome/paper/collect"}}),
    [](const auto& info) { return std::string(info.param.name); });

}  // namespace

TEST_P(Killed, ADealIsDoneOrNot) {
  Begin();
  const auto before = Has();
  game.Click(GetParam().way.back());
  game.Wait(6);
  game.Quit();
  const auto done = Has();
  // Without this a deal that does nothing would pass all the comparisons below.
  EXPECT_NE(before, done);
  const auto deal = [this] {
    game.Click(GetParam().way.back());
    game.Wait(6);
  };
  // The comma runs Begin before each kill, so every pass starts from the same record. The loop
  // ends when the deal finishes before the kill is due. The deals must turn out the same each
  // time, or the result would match neither state.
  for (int change = 1; Begin(), game.KillDuring(change, deal); ++change) {
    const auto after = Has();
    EXPECT_TRUE(after == before || after == done) << change << ": " << testing::PrintToString(after);
    game.Wait(1);  // it starts, and nothing is added
    game.Quit();
    EXPECT_EQ(Has(), after);
  }
}
