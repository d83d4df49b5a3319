#include "tests/Player.h"

// Who can't pay for a level is told what is missing, and led to where it is to be had.

TEST(Refill, LeadsToTheStoreAndItsExchange) {
  const std::vector<std::string> fromHome = {"Home/path", "levels/path/way/level[1]"};
  const std::vector<std::string> fromLevel = {"claim/panel/collect", "page/next"};
  const struct {
    const char* page;
    std::vector<std::string> way;
    std::string hub, says, button, opens;
  } cases[] = {{"home", fromHome, "pop-up-hub", "You need more gold coins.", "store", "store/coins/tab"},
               {"home", fromHome, "pop-up-hub", "You need more gold coins.", "coins", "store/exchange"},
               {"end", fromLevel, "hub-level-end", "You need more keys.", "store", "store/keys/key"},
               {"end", fromLevel, "hub-level-end", "You need more keys.", "keys", "store/exchange"}};
  for (const auto& [page, way, hub, says, button, opens] : cases) {
    Player game("locked");
    game.Click(std::string("to/") + page);
    for (const std::string& step : way) {
      game.WaitFor(step);
      game.Click(step);
    }
    game.WaitFor(hub + "/unlock/yes");
    game.Click(hub + "/unlock/yes");
    game.WaitFor(hub + "/refill/" + button);
    EXPECT_EQ(game.Read(hub + "/refill/text: Text.text"), says);
    game.Picture(page);
    game.Click(hub + "/refill/" + button);
    game.Wait(0.1f);
    EXPECT_TRUE(game.IsActive(opens)) << page << button;
    EXPECT_FALSE(game.IsActive(hub));
    game.Picture(page + ("-" + button));
  }
}
