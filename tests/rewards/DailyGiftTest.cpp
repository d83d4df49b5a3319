/*
 * Takes the daily gift in the ways a player might, including pressing too often, closing the page,
 * waiting for an advert and dying halfway, and checks the purse afterwards. The fixture sets a
 * server clock and rewrites the record so that a gift is due, then the tests turn to the wanted
 * page and press. Amounts are read from the labels at home, or from the saved record once the game
 * has quit. The pages lie in a ring, so the arrows reach the other games from either side.
 */
#include "engine/Numbers.h"
#include "tests/state/Saved.h"

// Once a day home gives coins or keys.

namespace {

using ZARN_QOX::GameData;

class DailyGift : public testing::Test {
 protected:
  // Sets the clock before the record is changed, so that the day is counted from a known hour.
  // Clearing the mark makes the gift due, and the purse gets known amounts to which the tests add.
  void Begin(int coins, int keys) {
    game.SetServerClock(today);
    ChangePlayer(game, [&](GameData& player) {
      AnswerHome(player);
      player.DailyGiftOffer.completed = false;
      player.GoldCoinCount = coins;
      player.KeyCount = keys;
    });
  }
  // First comes what is there for nothing, and behind the arrow the choice.
  void TurnToTheChoice() {
    game.WaitFor("daily-gift/frame/toRight");
    // The page is still moving when its arrow appears, and a click needs it in place.
    game.Wait(1);
    game.Click("daily-gift/frame/toRight");
  }
  // The page comes by itself some time after the start. Waiting seven seconds keeps a page that is
  // merely late from passing as one that is not offered.
  bool IsOffered() {
    game.Wait(7);
    return game.IsActive("daily-gift");
  }
  std::string Coins() { return game.Read("Home/purse/gold/number: Text.text"); }
  std::string Keys() { return game.Read("Home/purse/keys/number: Text.text"); }

  const engine::DateTime today{2026, 12, 24, 16, 0, 0};
  Player game{"NewMainMenu"};
  static constexpr const char *coins = "daily-gift/frame/gold/take", *keys = "daily-gift/frame/keys/take";
};

}  // namespace

TEST_F(DailyGift, IsTakenOnceHoweverOftenItIsPressedAndComesAgainTheNextDay) {
  Begin(29, 1);
  TurnToTheChoice();
  EXPECT_EQ(game.Read("daily-gift/frame/gold/amount: Text.text"), "10");
  EXPECT_EQ(game.Read("daily-gift/frame/keys/amount: Text.text"), "2");
  game.Picture("gift");
  // Remembers the place and not the name, because clicking a name fails once the button is gone.
  // The later presses then hit whatever lies there.
  const engine::Vector2 take = game.Where(coins);
  for (int i = 0; i < 3; ++i) game.Click(take);
  game.Picture("taken");
  for (int i = 0; i < 4; ++i) game.Click(take);
  game.WaitUntil([this] { return !game.IsActive("daily-gift"); });
  // Seven presses pay once: 29 + 10 = 39.
  EXPECT_EQ(Coins(), "39");
  game.Reopen();
  EXPECT_FALSE(IsOffered());
  EXPECT_EQ(Coins(), "39");

  // This is 15:00 on the 25th: the date has changed, yet the gift stays away until 24 hours have
  // passed. The ten seconds added below step clearly over that limit.
  game.SetServerClock(today.AddHours(23));
  game.Reopen();
  EXPECT_FALSE(IsOffered());
  game.SetServerClock(today.AddHours(24).AddSeconds(10));
  game.Reopen();
  EXPECT_TRUE(IsOffered());
  TurnToTheChoice();
  EXPECT_EQ(game.Read("daily-gift/frame/gold/amount: Text.text"), "5");
  game.Click(keys);
  game.WaitUntil([this] { return !game.IsActive("daily-gift"); });
  // The choice is one or the other: keys go from 1 to 3, while the coins stay at 39.
  EXPECT_EQ(Keys(), "3");
  EXPECT_EQ(Coins(), "39");
}

// What is there for nothing comes first, and leaves the page open for the choice.
TEST_F(DailyGift, BeginsWithTheCoinsForNothing) {
  Begin(0, 0);
  // Both free gifts are pressed three times and pay once: 50 + 100 = 150, and the chosen coins
  // then make 160.
  for (const char* gift : {"bonus50", "bonus100"}) {
    const std::string take = std::string("daily-gift/frame/") + gift + "/take";
    game.WaitFor(take);
    game.Wait(1);
    const engine::Vector2 place = game.Where(take);
    for (int press = 0; press < 3; ++press) game.Click(place);
    game.WaitUntil([&] { return game.IsActive(std::string("daily-gift/frame/") + gift + "/taken"); });
  }
  EXPECT_EQ(Coins(), "150");
  TurnToTheChoice();
  game.Click(coins);
  game.WaitUntil([this] { return !game.IsActive("daily-gift"); });
  EXPECT_EQ(Coins(), "160");
}

// Closing the page without taking anything uses up the gift of the day, even after a restart.
TEST_F(DailyGift, IsOverWhenItsPageIsClosed) {
  Begin(0, 0);
  game.WaitFor("daily-gift/frame/close");
  game.Wait(1);
  game.Click("daily-gift/frame/close");
  EXPECT_FALSE(game.IsActive("daily-gift"));
  game.Reopen();
  EXPECT_FALSE(IsOffered());
}

// Killed at any moment: either nothing has happened yet, or coins and mark are both there.
TEST_F(DailyGift, IsNeitherLostNorPaidTwiceWhenTheGameDies) {
  bool isKilled = true;
  // Kills at the first change of a file, then at the second and so on. The pass in which the
  // taking ends before the kill is checked too, and is the last.
  for (int change = 1; isKilled; ++change) {
    Begin(29, 0);
    ChangePlayer(game, [](GameData& player) { player.DailyGiftOffer.completed = false; });
    TurnToTheChoice();
    isKilled = game.KillDuring(change, [this] {
      game.Click(coins);
      game.Wait(1);
    });
    const bool isOffered = IsOffered();
    // Offer and coins must agree: 29 if the gift is still offered, 39 if it is not. Still offered
    // with 39 would pay twice, and gone with 29 would have lost it.
    EXPECT_EQ(Coins(), isOffered ? "29" : "39") << change;
  }
}

// The game's first advert may take its time: then it comes by itself, once, however often its button is pressed.
TEST_F(DailyGift, GivesForAnAdvertThatComesLate) {
  game.Set("outside", engine::Json::Parse(R"({"Adverts.Load": 12})"));
  Begin(0, 2);
  TurnToTheChoice();
  game.Click(coins);
  // Taking the keys right after the coins keeps the page open, where the steps for adverts then
  // unlock.
  game.Click(keys);
  const std::string step = "daily-gift/frame/gold/step[0]/";
  game.WaitUntil([&] { return !game.IsActive(step + "locked"); });
  const engine::Vector2 get = game.Where(step + "get");
  for (int press = 0; press < 3; ++press) game.Click(get);
  game.WaitFor("advert/collect");
  game.Click("advert/collect");
  game.WaitFor("daily-gift/frame/gold/step[1]/get");
  // Waits longer than the 12 set for Adverts.Load, so a second advert called up by the extra
  // presses would have time to appear.
  game.Wait(15);
  EXPECT_FALSE(game.IsActive("advert"));
  // 10 for the choice and 5 for the one advert.
  EXPECT_EQ(Coins(), "15");
}

// Beside the gifts two other games: the newest, and another one each day.
TEST_F(DailyGift, ShowsOtherGames) {
  Begin(0, 0);
  const std::string others = "daily-gift/frame/others/promotion/";
  // What stands beside the newest game in the first, second and third pass. Nothing is taken and
  // the page is not closed, so reopening brings the offer back each time.
  const std::pair<const char*, const char*> days[] = {{"Latest game", "ClockmakersCat"},
                                                      {"Our recommendation", "PaperLanterns"},
                                                      {"Popular right now", "DesertObservatory"}};
  for (const auto& [word, name] : days) {
    game.WaitFor("daily-gift/frame/toLeft");
    game.Wait(1);
    game.Click("daily-gift/frame/toLeft");
    // The cover stands in until the picture of the newest game has arrived, so a click before that
    // could come too early.
    game.WaitUntil([&] { return game.Read(others + "newest: Picture.picture") != "art/menu/cover.png"; });
    EXPECT_EQ(game.Read(others + "otherWord: Text.text"), word);
    game.Click(others + "other");
    EXPECT_EQ(game.OpenedAddress(), std::string("https://example.org/store/promoted/") + name);
    EXPECT_EQ(game.Read(others + "newestWord: Text.text"), "New release");
    game.Reopen();
  }
}

// Who takes coins and keys before the first have flown finds the steps open.
TEST(GiftTracks, OpenStepByStepForAdverts) {
  Player game("gift-tracks");
  ChangePlayer(game, [](GameData& player) { player.GoldCoinCount = player.KeyCount = 0; });
  const std::string frame = "daily-gift/frame/";
  // Goes through one advert for a step: waits for the lock to go, collects, and gives the gift
  // time to fly before the next step is touched.
  const auto watch = [&](const std::string& step) {
    game.WaitUntil([&] { return !game.IsActive(frame + step + "/locked"); });
    game.Click(frame + step + "/get");
    game.WaitFor("advert/collect");
    game.Click("advert/collect");
    game.Wait(2.5f);
  };
  game.WaitFor(frame + "gold/take");
  game.Wait(1);
  game.Click(frame + "gold/take");
  game.Click(frame + "keys/take");
  for (const char* track : {"gold", "keys"})
    for (int step = 0; step < 4; ++step) {
      const std::string path = std::string(track) + "/step[" + engine::ToText(step) + "]";
      watch(path);
      // The last gold step alone takes three adverts. After the first it shows 1/3, and the two
      // calls below complete it.
      if (path != "gold/step[3]") continue;
      EXPECT_EQ(game.Read(frame + path + "/watched: Text.text"), "1/3");
      game.Picture("steps");
      watch(path);
      watch(path);
    }
  game.Click(frame + "toRight");
  game.Click(frame + "time/take");
  watch("time/step[0]");
  game.Click(frame + "lives/take");
  watch("lives/step[0]");
  watch("lives/step[0]");
  game.Picture("time and lives");
  game.Click(frame + "toRight");
  EXPECT_TRUE(game.IsActive(frame + "others"));
  game.Click(frame + "toRight");
  EXPECT_TRUE(game.IsActive(frame + "keys"));
  game.Click(frame + "toLeft");
  EXPECT_TRUE(game.IsActive(frame + "others"));
  game.Quit();
  const auto player = Saved<GameData>(game, "GameData.json");
  // The choice and the first three gold steps are fixed at 40 coins. What remains came from the
  // last step, whose amount varies from 5 to 9.
  const int last = player.GoldCoinCount - (10 + 5 + 10 + 15);
  EXPECT_TRUE(last >= 5 && last <= 9) << last;
  EXPECT_EQ(player.KeyCount, 3 + 1 + 1 + 2 + 1);
  constexpr int eachDay = 45;  // minutes that come without a gift
  // 45 + 45 + 15 = 105 minutes, stored as 6300 seconds.
  EXPECT_EQ(player.easyMemoryGameTimeData.timeDuration, (eachDay + 45 + 15) * 60);
  EXPECT_EQ(player.lifeLeftBallShooterGame.lifeleft, 5 + 5 + 1);
  EXPECT_TRUE(player.DailyGiftOffer.completed);
}
