/*
 * Compares what the cards of the mini-games show with what lies on the disk while games are
 * deleted and fetched. SetUp plants three stores: one for each of the cards bubbles and tiles, and
 * a third that no deletion here may touch. The last test uses the same scene for its scrolling
 * list.
 */
#include <filesystem>
#include <fstream>

#include "platform/ContentCatalogue.h"
#include "tests/ContentServers.h"
#include "tests/Player.h"

// Mini-games are stored on the device and removed again, once the player has said yes.

namespace {

namespace fs = std::filesystem;

class StoredGames : public testing::Test {
 protected:
  void SetUp() override {
    game.Wait(0.1f);  // the first start clears what an older game left
    game.Quit();
    // The path of bubbles is itself a file, while tiles and other are folders with a file inside;
    // creating the parent folder serves both.
    for (const fs::path& file : {bubbles, tiles / "data", other / "data"}) {
      fs::create_directories(file.parent_path());
      std::ofstream(file) << "content";
    }
  }
  // The order of these members matters: the paths are built from the game's data folder, and tiles
  // and other from cache.
  Player game{"game-cards"};
  const fs::path cache = game.DataFolder() / platform::ContentCatalogue::cacheFolder;
  const fs::path bubbles = game.DataFolder() / "CustomGames/bubbles", tiles = cache / "earnedcoins_p4",
                 other = cache / "QM902";
};

}  // namespace

TEST_F(StoredGames, GoWhenThePlayerAgrees) {
  game.WaitFor("bubbles/remove");
  EXPECT_TRUE(game.IsActive("bubbles/stored"));
  game.Click("bubbles/remove");
  game.Wait(0.1f);
  game.Picture("delete");
  EXPECT_EQ(game.Read("storage/question/text: Text.text"), "Delete this game?");
  game.Click("storage/question/no");
  EXPECT_TRUE(fs::exists(bubbles));
  game.Click("bubbles/remove");
  game.Click("storage/question/dontAsk");
  game.Click("storage/question/remove");
  EXPECT_FALSE(fs::exists(bubbles));
  EXPECT_FALSE(game.IsActive("bubbles/stored"));
  EXPECT_TRUE(game.IsActive("bubbles/fetch"));
  game.Click("tiles/remove");  // not asked again
  EXPECT_FALSE(fs::exists(tiles));
  // It shares the cache folder with tiles, so deleting a game must take its own folder and not the
  // cache.
  EXPECT_TRUE(fs::exists(other));
}

TEST_F(StoredGames, AreOnlyFetchedWithANetwork) {
  game.WaitFor("bubbles/remove");
  game.Click("bubbles/remove");
  game.Click("storage/question/remove");
  game.SetOnline(false);
  game.Click("bubbles/fetch");
  // Without a network the notice comes in place of the question, not after it.
  EXPECT_FALSE(game.IsActive("storage"));
  game.Click("notice/paper/ok");
  game.SetOnline(true);
  game.Click("bubbles/fetch");
  game.Wait(0.1f);
  game.Picture("download");
  EXPECT_EQ(game.Read("storage/question/text: Text.text"), "Download this game?");
}

// Its answer changes all cards while the other game is half here.
TEST_F(StoredGames, AreDeletedOnlyOnceTheyAreWhole) {
  ContentServers servers(game);
  // The scene has to be written before Pack, which makes the content that the servers hand out.
  ContentServers::Write("scenes/QM_EarnedCoins_P4.json", R"({ "objects": [ { "name": "tiles" } ] })");
  ContentServers::Pack();
  servers.Trouble("content", "qmearnedcoinsp4", "slow");
  servers.Trouble("content2", "qmearnedcoinsp4", "slow");
  // Tiles is deleted and fetched again slowly, then bubbles is deleted while that download still
  // runs. The std::string makes the comparison one of text, not of pointers.
  for (const char* button : {"tiles/remove", "tiles/fetch", "bubbles/remove"}) {
    game.WaitFor(button);
    game.Click(button);
    game.Click(button == std::string("tiles/fetch") ? "storage/question/yes" : "storage/question/remove");
    game.Wait(0.5f);
  }
  // The folder is already there, but the card may not offer to remove it until the download is
  // whole.
  EXPECT_TRUE(fs::exists(tiles));
  EXPECT_FALSE(game.IsActive("tiles/remove"));
  game.WaitFor("tiles/remove");
}

TEST(ListOfGames, GoesBackToItsTopWithinHalfASecond) {
  Player game("game-cards");
  game.WaitFor("toTop");
  const auto height = [&] { return game.Where("list/all/star").y; };
  const float top = height();
  game.Drag(engine::Vector2{1140, 250}, engine::Vector2{1140, 350}, 0.5f);
  game.Wait(1);  // it glides to a stop
  const float way = height() - top;
  EXPECT_GT(way, 50);
  game.Click("toTop");
  game.Wait(0.2f);
  // After 0.2 the list must be between the two ends: for a way of 100, between 20 and 80 are left.
  // A jump would fail the first check, a list that stands still the second.
  EXPECT_GT(height() - top, way * 0.2f);
  EXPECT_LT(height() - top, way * 0.8f);
  game.Wait(0.4f);
  EXPECT_NEAR(height(), top, 1);
}
