/*
 * Plays the game from its mini-games page against content servers of its own. The fixture
 * publishes a small upright scene as a single file, which the game fetches into its CustomGames
 * folder and opens from there. The tests then spoil the servers' answers or the stored file and
 * look at the overlay, the log and what the OtherPages component reports.
 */
#include "tests/Bundle.h"
#include "tests/ContentServers.h"
#include "tests/Errors.h"
#include "tests/OwnFolder.h"
#include "tests/Player.h"

// Mini-games that are one file each and stand upright, and those that are fetched ahead.

namespace {

// The canvas is 720 wide and 1280 high, hence upright. Its two buttons call OtherPages, which sits
// on the scene's own root object.
const std::string upright = R"json({ "objects": [
  { "name": "camera", "camera": { "halfHeight": 10 } },
  { "name": "game", "canvas": { "reference": [720, 1280] }, "picture": { "color": "sky" },
    "components": { "OtherPages": {} }, "children": [
    { "name": "title", "at": [0, 560], "text": "The screws" },
    { "name": "home", "at": [-300, -580], "picture": "art/ui/button-home.png",
      "button": { "click": "OtherPages.LeaveMiniGame()" } },
    { "name": "recommend", "at": [300, -580], "picture": "art/ui/button-store.png",
      "button": { "click": "OtherPages.Recommend()" } } ] } ] })json";

// The player is declared first because the servers and the path are both made from it.
class MiniGames : public testing::Test {
 protected:
  Player game{"mini-games"};
  ContentServers servers{game};
  const std::filesystem::path file = game.DataFolder() / "CustomGames" / "earnedcoins_p13";

  MiniGames() { Offer(upright); }
  static void Offer(const std::string& scene) {
    WriteFile("content/earnedcoins_p13", Packed({{"scenes/EarnedCoins_P13_Init.json", scene}}));
  }
  // The reports are strung together in the order they came, so comparing the whole text also shows
  // that nothing was reported twice.
  std::string Heard() { return game.Read("page: OtherPages.heard"); }
};

}  // namespace

TEST_F(MiniGames, OneStandsUprightAndLeadsHomeLying) {
  ExpectError("Download failed: CustomGames/earnedcoins_p13: HTTP/1.1 404");
  // With content2 answering 404, the file has to come from the other server.
  servers.Trouble("content2", "earnedcoins", "404");
  game.Click("page/open");
  game.WaitFor("game/home");
  EXPECT_FALSE(game.IsActive("miniGameComes"));
  game.Wait(0.1f);
  EXPECT_EQ(game.Read("game: OtherPages.stands"), "true");
  game.Picture("upright");
  game.Click("game/recommend");
  game.Picture("recommended");
  game.Click("atPause/close");
  game.Click("game/home");
  game.WaitFor("Home/play");
  game.Picture("home");
  EXPECT_TRUE(exists(file));

  game.Reopen();
  game.Wait(0.2f);
  game.SetOnline(false);  // it is here now
  game.Click("page/open");
  game.WaitFor("game/home");
}

TEST_F(MiniGames, ABrokenOneIsFetchedAnewAfterARetry) {
  servers.Trouble("content2", "earnedcoins", "slow");
  // The slow answer keeps the first fetch running while the second click comes. That click must
  // start no second download, so a single report is expected.
  game.Click("page/fetchUpright");
  game.Click("page/fetchUpright");
  game.WaitUntil([&] { return Heard() == "13 has come, "; });
  EXPECT_NE(game.Log().find("Download already in progress for earnedcoins_p13"), std::string::npos);

  ExpectError("earnedcoins_p13 is no bundle");
  ExpectError("Failed to load AssetBundle!");
  // The file is still there but too short to be opened, so its mere presence must not count as
  // having the game. The retry has to replace it.
  std::filesystem::resize_file(file, 100);
  game.Click("page/open");
  game.WaitFor("loading/retry");
  EXPECT_EQ(game.Read("page: OtherPages.stands"), "false");
  EXPECT_FALSE(game.IsActive("miniGameComes"));
  game.Click("loading/retry");
  game.WaitFor("game/home");
}

TEST_F(MiniGames, WithoutAGoodFileTheOverlayOffersARetry) {
  ExpectError("is damaged");
  ExpectError("is no bundle");
  for (const char* what : {"altered", "page"}) {
    servers.Trouble("content", "earnedcoins", what);
    servers.Trouble("content2", "earnedcoins", what);
    ExpectError("earnedcoins_p13: it is damaged");
    ExpectError("Failed to download AssetBundle.");
    ExpectError("AssetBundle file not found even after download.");
    game.Click("page/open");
    game.WaitFor("loading/retry");
    EXPECT_EQ(game.Read("page: OtherPages.stands"), "false");
    // Either the folder was never made or nothing was left in it. A damaged download must not
    // stay, or it would be found at the next opening.
    EXPECT_TRUE(!exists(file.parent_path()) || std::filesystem::is_empty(file.parent_path()));
    game.Reopen();
    game.Wait(0.2f);
  }
  game.SetOnline(false);
  game.Click("page/open");
  game.Wait(0.2f);
  EXPECT_TRUE(game.IsActive("loading/offline"));
}

TEST_F(MiniGames, AreFetchedAheadFromBothServers) {
  ContentServers::Write("scenes/QM_EarnedCoins_P1.json", upright);
  ContentServers::Pack();
  servers.Trouble("content2", "qmearnedcoinsp1_", "404");
  game.Click("page/fetch");
  game.Click("page/fetch");
  // Two clicks bring one failure, from content2, and one success. The third click is answered too,
  // although the game has already come.
  game.WaitUntil([&] { return Heard() == "1 has failed, 1 has come, "; });
  game.Click("page/fetch");
  game.WaitUntil([&] { return Heard() == "1 has failed, 1 has come, 1 has come, "; });
}
