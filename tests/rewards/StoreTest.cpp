/*
 * Plays the store from a level and from the page that follows it, with real presses on the screen.
 * Watch is the common way through an advert, and Count reads a balance from any label by its full
 * path. The tests compare balances before and after adverts, exchanges and restarts, and the last
 * one checks the notice that comes without a network, also from home.
 */
#include "state/DataManager.h"
#include "tests/PlayedGame.h"
#include "tests/levels/LevelPlayer.h"
#include "tests/state/Saved.h"

// The store, as players use it in a level and after it.

namespace {

// Tests reach this through game.Set("language", code). It does nothing while there is no
// DataManager, so the language has to be set after the game has made one.
const Surrounding language("language", [](const engine::Json& code) {
  if (ZARN_QOX::DataManager::Instance) ZARN_QOX::DataManager::Instance->LoadLocalizationFromResources(code.Text());
});

// The path must lead to a label that begins with a number, or std::stoi throws.
int Count(Player& game, const std::string& text) { return std::stoi(game.Read(text + ": Text.text")); }

// Presses again and again, as people do when nothing seems to happen, and watches what comes.
void Watch(Player& game, const std::string& button) {
  game.WaitFor(button);
  // Taken once, before the first press: the later presses go to the same spot, whatever lies there
  // by then.
  const engine::Vector2 place = game.Where(button);
  for (int press = 0; press < 3; ++press) game.Click(place);
  game.WaitFor("advert/collect");
  game.Click("advert/collect");
  game.Wait(3);
  // Three presses may bring one advert only, so none may follow the one just collected.
  EXPECT_FALSE(game.IsActive("advert")) << button;
}

}  // namespace

TEST(Store, GivesHelpForAdverts) {
  // The same store lies under different paths in the two scenes, and a different counter opens it
  // in each.
  const struct {
    std::string scene, counter, store;
  } places[] = {{"QM_901", "metaCounters/coins", "metaPages/shop"},
                {"CongratulationPage", "page/purse/hints", "pages/store"}};
  for (const auto& place : places) {
    Player game(place.scene);
    if (place.scene == "QM_901") LevelPlayer(game).FollowHint();  // when the story has begun
    game.WaitFor(place.counter);
    game.Click(place.counter);
    game.WaitFor(place.store + "/tabs/help");
    game.Click(place.store + "/tabs/help");
    game.Picture(place.scene);
    for (const std::string help : {"skips", "hints"}) {
      const std::string counter = place.store + "/purse/" + help + "/number";
      // Taken anew for each kind of help, so the check doesn't depend on what the player starts
      // with.
      const int before = Count(game, counter);
      Watch(game, place.store + "/cards/" + help + "/get");
      EXPECT_EQ(Count(game, counter), before + 2) << place.scene;
    }
  }
}

// Coins wait on a panel until they are collected.
TEST(Store, KeepsTheCoinsOfAnAdvertThoughTheGameIsKilledWhileTheyFly) {
  const struct {
    std::string coins, counter;
    int gift;
  } offers[] = {{"gold", "gold", 20}, {"silver", "silverCoins", 100}};
  for (const auto& offer : offers) {
    // The name goes into the pictures and the code to the language handler above. Each language
    // gets a game of its own.
    for (const auto& [name, code] : {std::pair("english", "1"), {"arabic", "2"}, {"german", "4"}, {"thai", "24"}}) {
      Player game("CongratulationPage");
      // Gives the game a moment to make the DataManager that the language handler needs.
      game.Wait(0.1f);
      game.Set("language", code);
      game.WaitFor("page/purse/gold");
      game.Click("page/purse/gold");
      game.WaitFor("pages/store/coins/" + offer.coins + "/get");
      game.Click("pages/store/coins/" + offer.coins + "/get");
      game.WaitFor("advert/collect");
      game.Click("advert/collect");
      const std::string panel = "pages/store/" + offer.coins + "Reward";
      game.WaitFor(panel + "/content/collect");
      game.Wait(0.2f);
      game.Picture(offer.coins + "-" + name);
      const std::string counter = "page/purse/" + offer.counter + "/number";
      // Read while the reward still waits on its panel, so the gift isn't part of it yet.
      const int before = Count(game, counter);
      game.Click(panel + "/content/collect");
      game.Wait(1.2f);
      game.Picture(offer.coins + "-" + name + "-fly");
      // The coins are still on their way here. After the restart the counter must hold the whole
      // gift, so it can't depend on their arrival.
      game.Kill();
      game.WaitFor("page/purse/gold");
      EXPECT_EQ(Count(game, counter), before + offer.gift);
    }
  }
}

TEST(Store, GivesTwoVideosForFourAdverts) {
  Player game("CongratulationPage");
  game.WaitFor("page/purse/videos");
  game.Click("page/purse/videos");
  const std::string counter = "pages/store/purse/videos/number", left = "pages/store/cards/videos/left";
  const int before = Count(game, counter);
  // What the label says after each advert. The fourth completes the round and the label starts
  // again at 4. Since the balance is checked at the start of each pass, a video paid after the
  // first, second or third advert would be noticed.
  for (const int still : {3, 2, 1, 4}) {
    EXPECT_EQ(Count(game, counter), before);
    Watch(game, "pages/store/cards/videos/get");
    EXPECT_EQ(Count(game, left), still);
  }
  EXPECT_EQ(Count(game, counter), before + 2);
}

TEST(Store, ExchangesOnlyWhatThePlayerHas) {
  Player game("CongratulationPage");
  ChangePlayer(game, [](ZARN_QOX::GameData& player) {
    // Enough for one exchange of 100 silver for 10 gold, not for two. The second press must change
    // nothing: 3 + 10 = 13 gold and 150 - 100 = 50 silver.
    player.SilverCoinCount = 150;
    player.GoldCoinCount = player.KeyCount = 3;
    // Three keys for 30 can be paid from 35, four for 40 can't.
    player.SilverKeyCount = 35;
    player.congratulationPageId = 1;  // skipped: it gives nothing of its own
  });
  game.WaitFor("page/purse/silverCoins");
  game.Click("page/purse/silverCoins");
  game.WaitFor("pages/store/exchange/silver/s1");
  game.Wait(0.2f);
  game.Picture("exchange");
  const engine::Vector2 place = game.Where("pages/store/exchange/silver/s1");
  for (int press = 0; press < 2; ++press) game.Click(place);
  game.Wait(4);
  EXPECT_EQ(Count(game, "pages/store/purse/gold/number"), 13);
  EXPECT_EQ(Count(game, "pages/store/purse/silverCoins/number"), 50);
  const std::string keys = "pages/store/exchange/toKeys/";
  // One press more than needed to show that the stepper ends at 30, the highest amount the player
  // can pay.
  for (int press = 0; press < 4; ++press) game.Click(game.Where(keys + "more"));
  EXPECT_EQ(Count(game, keys + "some/give"), 30);
  game.Picture("stepper");
  game.Click(keys + "some");
  game.Wait(4);
  EXPECT_EQ(Count(game, "pages/store/purse/keys/number"), 6);
  EXPECT_EQ(Count(game, "pages/store/purse/silverKeys/number"), 5);
  // The amount falls back to 10 after the exchange. That is more than the 5 silver keys left, so
  // the press below must buy nothing, and the 6 keys are still 6 after reopening.
  EXPECT_EQ(Count(game, keys + "some/give"), 10);
  game.Click(game.Where(keys + "some"));  // five are left
  game.Wait(1);
  game.Reopen();
  EXPECT_EQ(Count(game, "page/purse/gold/number"), 13);
  EXPECT_EQ(Count(game, "page/purse/keys/number"), 6);
}

// Whoever presses for an advert that can't come learns why, once.
TEST(Store, SaysWhenThereIsNoNetworkForAnAdvert) {
  const struct {
    std::string scene, counter, store;
  } places[] = {{"NewMainMenu", "Home/purse/gold", "store"}, {"CongratulationPage", "page/purse/gold", "pages/store"}};
  for (const auto& place : places) {
    Player game(place.scene);
    ChangePlayer(game, AnswerHome);
    game.Set("outside", engine::Json::Parse(R"({"Adverts.Load": "No fill"})"));  // or one would be there already
    game.WaitFor(place.counter);
    game.Wait(1);
    // Only now, after the scene has started with a network: what is tested is the press, not a
    // start without one.
    game.SetOnline(false);
    game.Click(place.counter);
    // Each scene has its own object for the same notice.
    const std::string notice = place.scene == "NewMainMenu" ? "noInternet" : "notices/none";
    for (const std::string offer : {"coins/gold", "coins/silver", "cards/hints"}) {
      // The hints card lies on another tab than the coins.
      if (offer == "cards/hints") game.Click(place.store + "/tabs/help");
      const std::string button = place.store + "/" + offer + "/get";
      game.WaitFor(button);
      game.Click(button);
      game.WaitFor(notice + "/paper/ok");
      game.Click(notice + "/paper/ok");
      game.WaitFor(button);  // nothing else lies on it
    }
  }
}
