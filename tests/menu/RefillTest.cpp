/*
 * Tries to open a locked level without enough money, from the path at home and from the page after
 * a level, and follows the refill question into the store. The rows of the table differ in the
 * amount of silver: with 10 the question also offers an exchange, with 9 the store alone.
 */
#include "tests/Player.h"
#include "tests/state/Saved.h"

// Who can't pay for a level is told what is missing, and led to where it is to be had.

TEST(Refill, LeadsToTheStoreAndItsExchange) {
  const std::vector<std::string> fromHome = {"Home/path", "levels/path/way/level[1]"};
  const std::vector<std::string> fromLevel = {"claim/panel/collect", "page/next"};
  const struct {
    const char* page;
    std::vector<std::string> way;
    std::string hub, says;
    int silver;
    std::string button, opens;
  } cases[] = {{"home", fromHome, "pop-up-hub", "You need more gold coins.", 9, "store", "store/coins/tab"},
               {"home", fromHome, "pop-up-hub", "You need more gold coins.", 10, "coins", "store/exchange"},
               {"end", fromLevel, "hub-level-end", "You need more keys.", 9, "store", "store/keys/key"},
               {"end", fromLevel, "hub-level-end", "You need more keys.", 10, "keys", "store/exchange"}};
  for (const auto& [page, way, hub, says, silver, button, opens] : cases) {
    Player game("locked");
    ChangePlayer(game, [silver = silver](ZARN_QOX::GameData& player) {
      // Answers home's questions first and then sets the amounts, so that these are what counts.
      AnswerHome(player);
      player.SilverCoinCount = player.SilverKeyCount = silver;
    });
    game.Click(std::string("to/") + page);
    for (const std::string& step : way) {
      game.WaitFor(step);
      game.Click(step);
    }
    game.WaitFor(hub + "/unlock/yes");
    game.Click(hub + "/unlock/yes");
    game.WaitFor(hub + "/refill/store");
    EXPECT_EQ(game.Read(hub + "/refill/text: Text.text"), says);
    // Which of the two buttons exists depends on the currency that is missing, so either one will
    // do.
    EXPECT_EQ(game.IsActive(hub + "/refill/coins") || game.IsActive(hub + "/refill/keys"), silver >= 10);
    // The brackets join "-" with the std::string first; the pointer in front is then added to a
    // text: "home-coins".
    game.Picture(page + ("-" + button));
    game.Click(hub + "/refill/" + button);
    game.Wait(0.1f);
    EXPECT_TRUE(game.IsActive(opens)) << page << button;
    EXPECT_FALSE(game.IsActive(hub));
  }
}
