/*
 * Checks how other games are picked, fetched and kept, in the scene recommended, whose page counts
 * its answers in shown and failed. Press clicks a button and waits for the expected count; Publish
 * fills the test's own promotion servers with one game. The counters begin at 0 when the game
 * starts anew, so after Quit or Reopen the tests expect 1 again, while without a restart they go
 * on counting.
 */
#include <filesystem>

#include "engine/Numbers.h"
#include "engine/Resources.h"
#include "engine/Xml.h"
#include "tests/ContentServers.h"
#include "tests/Errors.h"
#include "tests/Player.h"

// Other games that are recommended out of lists and pictures of the promotion servers.

namespace {

// Presses the button and waits for its answer: "shown 1".
void Press(Player& game, const std::string& button, const std::string& field, int count) {
  game.Click("page/" + button);
  game.WaitUntil([&] { return game.Read("RecommendingPage." + field) == engine::ToText(count); });
}

constexpr const char* stored = "AdvancedCustomSprites";

// Puts a single game on the promotion servers, under a number that announces it.
void Publish(ContentServers& servers, int number, const std::string& name) {
  // The empty app and the one with the word many give no usable number; the game has to get past
  // them to the third.
  servers.Write("promotion/promotion_data.xml",
                "<apps><app/><app><promotiongameid>many</promotiongameid></app><app><promotiongameid>" +
                    engine::ToText(number) + "</promotiongameid></app></apps>");
  servers.Write("promotion/game_lists.xml",
                "<GameLists><LatestGames/><TrendingGames><Game><Name>" + name +
                    "</Name><Link>https://example.org</Link></Game></TrendingGames></GameLists>");
  // The picture is copied from the game's own resources, so the name must be one that has a
  // picture there.
  const std::string picture = "art/promotion/" + name + ".png";
  servers.Write(picture, engine::Resources::Read(picture).value());
  servers.Pack();
}

}  // namespace

TEST(PromotedGames, ComeInTurnFromAllListsAndNeverThisOne) {
  Player game("recommended");
  std::string names;
  for (int i = 1; i <= 7; ++i) {
    Press(game, "next", "shown", i);
    names += game.Read("RecommendingPage.name") + " ";
  }
  EXPECT_EQ(names,
            "ClockmakersCat LighthouseClock PaperLanterns DesertObservatory BottleGarden SnowedInHotel TheTeaTrain ");
  EXPECT_EQ(game.Read("RecommendingPage.link"), "https://example.org/store/promoted/TheTeaTrain");
  EXPECT_TRUE(exists(game.DataFolder() / stored / "fullpromotionImages"));
  game.Picture("three games");
}

TEST(PromotedGames, OfTheDailyGiftsAreNewOnesBesideTheOthers) {
  Player game("recommended");
  game.Wait(4);
  std::string links;
  for (int i = 1; i <= 4; ++i) {
    Press(game, "gifts", "shown", i);
    for (const char* link : {"otherLink", "newLink"}) {
      const std::string whole = game.Read(std::string("RecommendingPage.") + link);
      // Only the part after the last slash is kept; in a link without a slash npos + 1 is 0 and
      // the whole link stays.
      links += whole.substr(whole.rfind('/') + 1) + " ";
    }
  }
  // Each press adds one of the other games and then a new one. The new ones alternate between
  // LighthouseClock and SnowedInHotel, and the others pass over these two.
  EXPECT_EQ(links,
            "ClockmakersCat LighthouseClock PaperLanterns SnowedInHotel DesertObservatory LighthouseClock "
            "BottleGarden SnowedInHotel ");
}

TEST(PromotedGames, CostOneFailureWhenWhatIsStoredIsDamaged) {
  Player game("recommended");
  game.Wait(1);
  game.SetOnline(false);
  Press(game, "next", "failed", 1);
  game.SetOnline(true);
  Press(game, "next", "shown", 1);
  for (const auto& [file, error] : {std::pair("game_lists.xml", "Failed to parse XML"),
                                    std::pair("fullpromotionImages", "fullpromotionImages is ")}) {
    game.Quit();
    // The file is cut to 200 bytes while the game is closed, so the next start meets it broken.
    // The first press fails, and the second must succeed without any help.
    std::filesystem::resize_file(game.DataFolder() / stored / file, 200);
    ExpectError(error);
    Press(game, "next", "failed", 1);
    Press(game, "next", "shown", 1);
  }
}

TEST(PromotedGames, AreFetchedAnewWhenNewOnesAreAnnounced) {
  Player game("recommended");
  ContentServers servers(game);
  Publish(servers, 4, "TheTeaTrain");
  game.Wait(4);
  Press(game, "next", "shown", 1);
  EXPECT_EQ(game.Read("RecommendingPage.name"), "TheTeaTrain");

  Publish(servers, 7, "OwlAndAttic");
  servers.Trouble("newpromo", "game_lists", "page");  // the second server has it
  ExpectError("there is no element GameLists");
  game.Reopen();
  game.Wait(5);
  Press(game, "next", "shown", 1);
  EXPECT_EQ(game.Read("RecommendingPage.name"), "OwlAndAttic");
}

TEST(PromotedGames, WaitForTheirPicturesWhileOlderOnesAreOpen) {
  Player game("recommended");
  ContentServers servers(game);
  Publish(servers, 4, "TheTeaTrain");
  Press(game, "next", "shown", 1);
  Publish(servers, 7, "OwlAndAttic");
  game.Wait(5);
  game.SetOnline(false);
  // There is no Reopen here: number 7 was announced while the game was running. Offline it must
  // fail rather than show TheTeaTrain again, and shown then goes on from 1 to 2.
  Press(game, "next", "failed", 1);
  game.SetOnline(true);
  Press(game, "next", "shown", 2);
  EXPECT_EQ(game.Read("RecommendingPage.name"), "OwlAndAttic");
}

// Needs no running game, as it reads the lists and the pictures straight from the resources.
TEST(PromotedGames, HavePictures) {
  const std::string lists = engine::Resources::Read("promotion/game_lists.xml").value();
  const std::vector<engine::Xml> games = engine::Xml::Parse(lists).All("Game");
  EXPECT_EQ(games.size(), 12u);
  for (const engine::Xml& game : games) {
    const std::string name = game.First("Name").Text();
    EXPECT_TRUE(engine::Resources::Read("art/promotion/" + name + ".png")) << name << " has none";
  }
}
