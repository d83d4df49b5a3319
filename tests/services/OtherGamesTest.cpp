/*
 * Drives the game through its buttons and checks the pages that advertise other games: three tabs
 * of them, their links to the store and an offer of the newest one. The first three tests run in
 * the scene other-games, where a click opens these pages directly. The last one goes through the
 * game's first starts, since there the number of starts decides whether the offer shows.
 */
#include "tests/Player.h"

// Pages that lead to other games of the same authors.

namespace {

// The first part is the button that switches the language, the second goes into the picture's
// name. Where the first is empty, the loops click nothing and stay in the language the game
// already has.
constexpr std::pair<const char*, const char*> languages[] = {
    {"", "English"}, {"page/german", "German"}, {"page/thai", "Thai"}, {"page/arabic", "Arabic"}};

}  // namespace

TEST(OtherGames, LieOnThreeTabs) {
  Player game("other-games");
  for (const auto& [button, name] : languages) {
    if (*button) game.Click(button);
    game.Click("page/games");
    game.Wait(1);                                           // it drops in from above
    if (!*button) EXPECT_TRUE(game.IsActive("frame/new"));  // the first thing that is seen
    game.Click("toRecommended");
    game.Picture(std::string("recommended ") + name);
    game.Click("toPopular");
    EXPECT_FALSE(game.IsActive("frame/recommended"));
    game.Picture(std::string("popular ") + name);
    game.Click("toNew");
    game.Picture(std::string("new ") + name);
    game.Click("more-games/frame/close");
    EXPECT_FALSE(game.IsActive("more-games"));
  }
}

TEST(OtherGames, LeadToTheirStorePages) {
  Player game("other-games");
  game.Click("page/games");
  game.Wait(1);
  game.Click("new/poster");
  EXPECT_EQ(game.OpenedAddress(), "https://example.org/store/promoted");
  // The part after the slash is also the end of the address: recommended/OwlAndAttic has its slash
  // at 11, so substr(12) gives OwlAndAttic.
  for (const auto& [tab, name] :
       {std::pair("toRecommended", "recommended/OwlAndAttic"), {"toPopular", "popular/MossAndRobots"}}) {
    game.Click(tab);
    game.Click(name);
    EXPECT_EQ(game.OpenedAddress(),
              "https://example.org/store/promoted/" + std::string(name).substr(std::string(name).find('/') + 1));
  }
}

TEST(OtherGames, AreOfferedUntilTheNewestIsInstalled) {
  Player game("other-games");
  for (const auto& [button, name] : languages) {
    if (*button) game.Click(button);
    game.Click("page/offer");
    game.Wait(1);
    EXPECT_TRUE(game.IsActive("new-release/paper/beta"));
    game.Picture(name);
    game.Click("new-release/paper/later");
    EXPECT_FALSE(game.IsActive("new-release"));
  }
  game.Click("page/offer");
  game.Wait(1);
  game.Click("install");
  EXPECT_EQ(game.OpenedAddress(), "https://example.org/store/promoted");
  EXPECT_FALSE(game.IsActive("new-release"));
}

TEST(OtherGames, TheNewestIsOfferedAtHomeAtTheThirdStart) {
  Player game;
  game.WaitFor("title/accept");
  game.Click("title/accept");
  game.WaitFor("pages/language/frame/continue");
  game.Click("pages/language/frame/continue");
  // Two starts pass without the offer, and each ends with Reopen, so the code after the loop sees
  // the third. Without the long wait an offer that came late would go unnoticed.
  for (int start = 1; start < 3; ++start) {
    game.WaitFor("Home/play");
    game.Wait(3);
    EXPECT_FALSE(game.IsActive("new-release")) << "start " << start;
    game.Reopen();
  }
  game.WaitFor("new-release/paper/install");
  game.Wait(0.1f);
  EXPECT_EQ(game.Read("new-release/paper/install/label: Text.text"), "Install now");
  game.Picture("offer");
  game.Click("new-release/paper/later");
  EXPECT_FALSE(game.IsActive("new-release"));
}
