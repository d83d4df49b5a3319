#include "state/DataManager.h"
#include "tests/PlayedGame.h"
#include "tests/levels/LevelPlayer.h"

// The store, as players use it in a level and after it.

namespace {

const Surrounding language("language", [](const engine::Json& code) {
  if (ZARN_QOX::DataManager::Instance) ZARN_QOX::DataManager::Instance->LoadLocalizationFromResources(code.Text());
});

int Count(Player& game, const std::string& text) { return std::stoi(game.Read(text + ": Text.text")); }

// Presses again and again, as people do when nothing seems to happen, and watches what comes.
void Watch(Player& game, const std::string& button) {
  game.WaitFor(button);
  const engine::Vector2 place = game.Where(button);
  for (int press = 0; press < 3; ++press) game.Click(place);
  game.WaitFor("advert/collect");
  game.Click("advert/collect");
  game.Wait(3);
  EXPECT_FALSE(game.IsActive("advert")) << button;
}

}  // namespace

TEST(Store, GivesHelpForAdverts) {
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
    for (const std::string help : {"skips", "hints"}) {
      const std::string counter = place.store + "/purse/" + help + "/number";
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
    for (const auto& [name, code] : {std::pair("english", "1"), {"arabic", "2"}, {"german", "4"}, {"thai", "24"}}) {
      Player game("CongratulationPage");
      game.Wait(0.1f);
      game.Set("language", code);
      game.WaitFor("page/purse/gold");
      game.Click("page/purse/gold");
      game.WaitFor("pages/store/coins/" + offer.coins + "/get");
      const engine::Vector2 place = game.Where("pages/store/coins/" + offer.coins + "/get");
      game.WaitUntil([&] {  // a press while the network loads its first advert is lost
        if (!game.IsActive("advert")) game.Click(place);
        return game.IsActive("advert");
      });
      game.WaitFor("advert/collect");
      game.Click("advert/collect");
      const std::string panel = "pages/store/" + offer.coins + "Reward";
      game.WaitFor(panel + "/content/collect");
      game.Wait(0.2f);
      game.Picture(offer.coins + "-" + name);
      const std::string counter = "page/purse/" + offer.counter + "/number";
      const int before = Count(game, counter);
      game.Click(panel + "/content/collect");
      game.Wait(1.2f);
      game.Picture(offer.coins + "-" + name + "-fly");
      game.Kill();
      game.WaitFor("page/purse/gold");
      EXPECT_EQ(Count(game, counter), before + offer.gift);
    }
  }
}
