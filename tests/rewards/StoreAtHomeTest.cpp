/*
 * Plays the store as it opens over the home scene: where its counters lead, what adverts bring,
 * and what the exchange takes and gives. The tests prepare a saved player with Begin, enter
 * through a counter with Open and read balances from the store's own labels. Kills, early closing
 * and repeated presses are put between the steps, to show that a reward is neither lost nor paid
 * twice.
 */
#include "tests/state/Saved.h"

// The store gives for adverts, and changes one currency into another.

namespace {

using ZARN_QOX::GameData;

class StoreAtHome : public testing::Test {
 protected:
  // AnswerHome changes the record first, so whatever the test sets afterwards has the last word.
  void Begin(const std::function<void(GameData&)>& change) {
    ChangePlayer(game, [&](GameData& player) {
      AnswerHome(player);
      change(player);
    });
  }
  // Returns only when the store is active, so a test may press its buttons at once.
  void Open(const std::string& counter) {
    game.WaitFor("Home/purse/" + counter);
    game.Click("Home/purse/" + counter);
    game.WaitUntil([this] { return game.IsActive("store"); });
  }
  void WatchAdvert() {
    game.WaitFor("advert/collect");
    game.Click("advert/collect");
  }
  // Reads what the player sees, not the saved record. std::stoi throws if the label doesn't begin
  // with a number.
  int Count(const std::string& counter) { return std::stoi(game.Read("store/" + counter + "/number: Text.text")); }

  Player game{"NewMainMenu"};
};

}  // namespace

TEST_F(StoreAtHome, OpensWhereItsCountersLead) {
  Begin([](GameData& player) { player.KeyCount = player.SilverCoinCount = player.SilverKeyCount = 10; });
  // Each counter is paired with the part of the store it must open. Both silver currencies lead to
  // the exchange, the others to a card or group of their own.
  for (const auto& [counter, shown] : {std::pair{"gold", "coins"},
                                       {"keys", "keys"},
                                       {"hints", "marks/hints"},
                                       {"skips", "marks/skips"},
                                       {"videos", "marks/videos"},
                                       {"silverCoins", "exchange"},
                                       {"silverKeys", "exchange"}}) {
    Open(counter);
    EXPECT_TRUE(game.IsActive(std::string("store/") + shown)) << counter;
    EXPECT_TRUE(game.IsActive(std::string("store/") + shown + "/tab")) << counter << " belongs to no tab";
    game.Picture(counter);
    // One side is made a std::string so that the texts are compared and not their addresses.
    EXPECT_EQ(game.IsActive("store/exchange"), shown == std::string("exchange")) << counter;
    game.Click("store/close");
  }
  game.WaitFor("Home/entrances/shop");
  game.Click("Home/entrances/shop");
  EXPECT_TRUE(game.IsActive("store/coins"));
}

// What an advert has brought waits until it is collected, and is paid once, whenever the game ends.
TEST_F(StoreAtHome, KeepsCoinsOfAnAdvertUntilTheyAreCollected) {
  const struct {
    std::string card, counter, panel;
    int amount;
  } adverts[] = {{"gold", "gold", "goldReward", 20}, {"silver", "silverCoins", "silverReward", 100}};
  // Silver is still 7 when its turn comes, as the first round pays only gold. The rounds then go
  // 7, 27, 47 for gold and 7, 107, 207 for silver.
  Begin([](GameData& player) { player.GoldCoinCount = player.SilverCoinCount = 7; });
  for (const auto& [card, counter, panel, amount] : adverts) {
    Open("gold");
    game.Click("store/coins/" + card + "/get");
    WatchAdvert();
    game.WaitFor("store/" + panel + "/content/collect");
    game.Picture(panel);
    // Killed while the reward still waits on its panel: the panel has to be there again at the
    // next visit.
    game.Kill();
    Open("gold");
    game.WaitFor("store/" + panel + "/content/collect");
    const engine::Vector2 collect = game.Where("store/" + panel + "/content/collect");
    // All three presses go to one remembered place, so they land there even if the button has gone
    // after the first. The sum below allows for one payment only.
    for (int press = 0; press < 3; ++press) game.Click(collect);
    game.Kill();  // while they fly
    Open("gold");
    EXPECT_FALSE(game.IsActive("store/" + panel)) << panel;
    EXPECT_EQ(Count("purse/" + counter), 7 + amount);

    game.Click("store/coins/" + card + "/get");
    WatchAdvert();
    game.WaitFor("store/" + panel + "/content/collect");
    // Presses until the panel has closed. The exact total that follows shows that none of the
    // extra presses was paid.
    while (game.IsActive("store/" + panel)) {
      game.Click(collect);
      game.Wait(0.1f);
    }
    game.WaitUntil([&] { return Count("purse/" + counter) == 7 + 2 * amount; });
    game.Quit();
  }
}

// The player may close the store while an advert is on its way. One that has not come stays away, and its button works
// again; what another one brings is there at the next visit.
TEST_F(StoreAtHome, MayBeClosedBeforeAnAdvertComes) {
  Begin([](GameData& player) { player.KeyCount = 1, player.SilverCoinCount = 7; });
  game.Set("outside", engine::Json::Parse(R"({"Adverts.Load": 2, "Adverts.Show": 1})"));
  Open("keys");
  game.Click("store/keys/key/get");
  game.Click("store/close");
  // Longer than loading and showing take together (2 + 1), so an advert that was still going to
  // come would be here by now.
  game.Wait(6);
  EXPECT_FALSE(game.IsActive("advert"));
  Open("keys");
  game.Click("store/keys/key/get");
  WatchAdvert();
  // 1 + 1: the advert that was given up has added nothing.
  game.WaitUntil([this] { return Count("purse/keys") == 2; });

  game.Click("store/tabs/coins");
  game.Click("store/coins/silver/get");
  // After this short pause the advert does come although the store is closed. Its silver waits on
  // the panel at the next visit: 7 + 100 = 107.
  game.Wait(0.2f);
  game.Click("store/close");
  WatchAdvert();
  game.Wait(1);
  Open("gold");
  game.Click("store/silverReward/content/collect");
  game.WaitUntil([this] { return Count("purse/silverCoins") == 107; });
}

TEST_F(StoreAtHome, ChangesCurrenciesAtItsRates) {
  // Serves both as a balance and as a signed change to one; the defaulted comparison takes in all
  // three numbers.
  struct Purse {
    int gold, keys, silver;
    bool operator==(const Purse&) const = default;
  };
  const auto purse = [this] { return Purse{Count("purse/gold"), Count("purse/keys"), Count("purse/silverCoins")}; };
  Begin([](GameData& player) {
    player.GoldCoinCount = player.KeyCount = 100;
    // Enough for every offer once: the silver ones cost 3810 and the two for keys 150, which
    // leaves 4010 - 3960 = 50 for the presses at the end.
    player.SilverCoinCount = 4010;
  });
  Open("gold");
  game.Click("store/tabs/exchange");
  const struct {
    const char* button;
    Purse change;
  } rates[] = {{"silver/s6", {1, 0, -10}},   {"silver/s1", {10, 0, -100}},   {"silver/s2", {23, 0, -200}},
               {"silver/s3", {54, 0, -500}}, {"silver/s4", {107, 0, -1000}}, {"silver/s5", {215, 0, -2000}},
               {"fromKeys/k1", {5, -1, 0}},  {"fromKeys/k2", {25, -5, 0}},   {"fromKeys/k3", {50, -10, 0}},
               {"toKeys/c1", {0, 1, -50}},   {"toKeys/c2", {0, 2, -100}},    {"toKeys/g1", {-10, 1, 0}},
               {"toKeys/g2", {-20, 2, 0}}};
  Purse has = purse();
  // Carries the expected balance along in has, so every offer is checked on top of all those
  // before it. The labels are read only when neither flying effect is active.
  const auto expect = [&](const char* button, const Purse& change) {
    has = {has.gold + change.gold, has.keys + change.keys, has.silver + change.silver};
    game.WaitUntil([&] { return !game.IsActive("store/effects/gold") && !game.IsActive("store/effects/keys"); });
    EXPECT_TRUE(purse() == has) << button;
  };
  for (const auto& [button, change] : rates) {
    game.Click(std::string("store/exchange/") + button);
    expect(button, change);
  }
  // 50 silver coins are left: too few for 100, enough for one of 50, however fast it is pressed
  EXPECT_EQ(has.silver, 50);
  EXPECT_EQ(game.Read("store/exchange/silver/s1: Button.clickable"), "false");
  const engine::Vector2 last = game.Where("store/exchange/toKeys/c1");
  // The first press spends the last 50, so the other two find nothing to pay with and only one key
  // may be added.
  for (int press = 0; press < 3; ++press) game.Click(last);
  expect("three presses", {0, 1, -50});

  game.Kill();
  Open("gold");
  game.Click("store/tabs/exchange");
  EXPECT_TRUE(purse() == has);
}

TEST_F(StoreAtHome, ShowsBothHalvesOfTheExchangeToWhoHasNothing) {
  Begin([](GameData& player) { player.GoldCoinCount = player.KeyCount = player.SilverCoinCount = 0; });
  Open("gold");
  game.Click("store/tabs/exchange");
  // With nothing to spend, the offers stay in sight but can't be pressed.
  for (const char* offer : {"silver/s6", "fromKeys/k1", "toKeys/c1", "toKeys/some"}) {
    const std::string path = std::string("store/exchange/") + offer;
    EXPECT_TRUE(game.IsActive(path)) << offer;
    EXPECT_EQ(game.Read(path + ": Button.clickable"), "false") << offer;
  }
  EXPECT_FALSE(game.IsActive("store/coins")) << "one tab is open at a time";
  game.Picture("nothing");
  game.Click("store/tabs/coins");
  EXPECT_TRUE(game.IsActive("store/coins"));
  EXPECT_FALSE(game.IsActive("store/exchange"));
}
