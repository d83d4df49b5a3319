/*
 * Tests what surrounds a mini-game: rules, panels for winning and losing, hints for adverts,
 * stars, saves and the way home. One tiny scene, won by a press on its star, serves for nearly all
 * of it. Hub opens it directly; ChosenGame puts renamed copies on the content servers and opens
 * them from a page; the tests of the remembered game begin at home. Where a save is read back, the
 * game is quit first.
 */
#include <filesystem>
#include <fstream>
#include <iterator>
#include <regex>

#include "level/SaveManager.h"
#include "tests/ContentServers.h"
#include "tests/Errors.h"
#include "tests/OwnFolder.h"
#include "tests/Tool.h"
#include "tests/state/Saved.h"

// What lies over every mini-game, around the smallest one: one-star.json.

namespace fs = std::filesystem;

namespace {

// GoogleTest makes a new fixture for each test, so the rules are still unread every time and must
// be closed, as Begin does, before the game can be played.
class Hub : public testing::Test {
 protected:
  void Begin() {
    game.WaitFor("rules/paper/ok");
    game.Click("rules/paper/ok");
    game.WaitFor("game/star");
  }
  Player game{"one-star"};
};

// The smallest game as so many mini-games, on the content servers.
void Offer(std::initializer_list<const char*> numbers) {
  // The path counts from the working folder, so the tests have to be started where "tests" lies.
  std::ifstream file("tests/minigames/scenes/one-star.json");
  const std::string scene{std::istreambuf_iterator<char>(file), {}};
  // The new name replaces OneStar throughout the scene, and gives each copy a save of its own,
  // such as Game4_Data.json.
  for (const std::string number : numbers)
    ContentServers::Write("scenes/QM_EarnedCoins_P" + number + ".json",
                          std::regex_replace(scene, std::regex("OneStar"), "Game" + number));
  ContentServers::Pack();
}

// They are chosen on a page.
class ChosenGame : public testing::Test {
 protected:
  // Runs after the members are made, so the servers exist before anything is offered. They in turn
  // take the game, which is why it is declared first.
  ChosenGame() { Offer({"1", "3", "4", "8"}); }
  void Open(const std::string& number, bool isFirst) {
    game.Wait(0.5f);  // the first day's play time has come
    game.WaitFor("game" + number);
    game.Click("game" + number);
    game.WaitFor(isFirst ? "rules/paper/ok" : "game/star");
    if (isFirst) game.Click("rules/paper/ok");
    game.WaitFor("game/star");
  }
  // Wins once more and goes home without collecting, so a test that uses it has to reckon with
  // those stars.
  void GoBack() {
    game.Click("game/star");
    game.Click("won/paper/home");
    game.WaitFor("reopen/again");
    game.Click("reopen/again");
  }
  fs::path SaveOf(const std::string& number) {
    return game.DataFolder() / "Earned Coins" / ("Game" + number + "_Data.json");
  }
  Player game{"choose"};
  ContentServers servers{game};
};

}  // namespace

TEST_F(Hub, ShowsTheRulesOnceAndPaysFourTimes) {
  game.WaitFor("rules/paper/ok");
  game.Picture("rules");
  game.Click("rules/paper/ok");
  game.Picture("frame");
  game.Click("game/three");
  game.Picture("won");
  game.Click("won/paper/collect");
  game.Wait(1.9f);
  game.Picture("collected");
  game.WaitFor("game/star");
  EXPECT_EQ(game.Read("stars/number: Text.text"), "12");
  EXPECT_TRUE(game.IsActive("heard/goOn"));
  game.Reopen();
  game.WaitFor("game/star");  // no rules this time
  game.Click("frame/left/how");
  game.PressBack();
  game.Click("game/star");
}

TEST_F(Hub, LetsWhoHasLostBeginAgain) {
  Begin();
  for (const auto& [press, panel] :
       {std::pair{"frame/right/again", "lost"}, {"game/noMoves", "noMoves"}, {"game/over", "over"}}) {
    game.Click(press);
    game.Picture(panel);
    game.Click("Hub Canvas/" + std::string(panel) + "/paper/again");
    EXPECT_FALSE(game.IsActive("Hub Canvas/" + std::string(panel)));
    EXPECT_TRUE(game.IsActive("heard/reset"));
  }
}

TEST_F(Hub, GivesMovesAndHintsForAnAdvert) {
  Begin();
  game.Click("game/noMoves");
  game.Click("noMoves/paper/more");
  game.Picture("moves");
  game.Click("store/moves/watch");
  game.WaitFor("advert/collect");
  // Having seen the advert isn't enough: the hint comes with collect.
  EXPECT_FALSE(game.IsActive("heard/hint"));
  game.Click("advert/collect");
  game.WaitUntil([this] { return game.IsActive("heard/hint"); });
  game.WaitFor("game/star");  // store and panel have closed

  game.Click("frame/left/hint");
  game.Picture("hints");
  game.PressBack();
  game.Click("game/star");
}

// Whoever has closed the store plays on: an advert would come from nowhere, and bring nothing.
TEST_F(Hub, ShowsALateAdvertOnlyToWhoStillWaits) {
  // Loading fails from the start, so there is no advert ready when the store opens later.
  game.Set("outside", engine::Json::Parse(R"({"Adverts.Load": "No fill"})"));
  Begin();
  game.Wait(30);
  game.Set("outside", engine::Json::Parse(R"({"Adverts.Load": 2})"));
  game.Click("frame/left/hint");
  game.Click("store/hints/watch");
  game.PressBack();
  // Looked at every second, because an advert that comes and goes would escape a single look at
  // the end.
  for (int second = 0; second < 12; ++second) {
    game.Wait(1);
    ASSERT_FALSE(game.IsActive("advert"));
  }
  game.Click("frame/left/hint");
  game.Click("store/hints/watch");
  game.WaitFor("advert/collect");
  game.Click("advert/collect");
  game.WaitUntil([this] { return game.IsActive("heard/hint"); });
}

TEST_F(ChosenGame, OpensTwiceInOneRunAndRemembersItsLevel) {
  Open("4", true);
  game.Click("game/star");
  EXPECT_EQ(game.Read("won/paper/old: Text.text") + " " + game.Read("won/paper/new: Text.text"), "5 20");
  game.Click("won/paper/collect");
  game.WaitFor("game/level4");
  game.Click("game/level4");
  GoBack();
  // The first win paid 5 * 4 = 20. The second was on the fifth level, worth 10, and left without
  // collecting: 10 * 4 = 40 more.
  EXPECT_EQ(game.Read("ownStars/number: Text.text"), "60");  // with those that nobody collected

  game.SetOnline(false);  // it is here now
  Open("4", false);
  game.Click("game/star");
  EXPECT_EQ(game.Read("won/paper/old: Text.text"), "10");  // of its fifth level
  game.Click("won/paper/collect");
  game.WaitFor("frame/home");
  game.Click("frame/home");
  game.WaitFor("Home/play");
}

// The first press comes before the hub, the second one before the menu.
TEST_F(ChosenGame, LetsWhoIsInAHurryGoHome) {
  Open("4", true);
  GoBack();
  // Without the pauses of Open, so that back is pressed while the game is still opening.
  game.Click("game4");
  game.WaitFor("frame/home");
  for (int press = 0; press < 2; ++press) game.PressBack();
  game.WaitFor("Home/play");
  game.Reopen();
  Open("4", false);
  game.Click("frame/home");
  game.Quit();  // on the way
}

// A save that can't be read is kept beside, and belongs to its own game only.
TEST_F(ChosenGame, WithADamagedSaveBeginsAnewAndLeavesOthersAlone) {
  Open("1", true);
  game.Click("game/level4");
  GoBack();
  // Game 3 hasn't been opened, so it has no save that would make the copy fail. Cut to 21 bytes,
  // the copy breaks off in the middle of its text.
  std::filesystem::copy_file(SaveOf("1"), SaveOf("3"));
  std::filesystem::resize_file(SaveOf("3"), 21);
  ExpectError("Failed To Load Earned Coins Puzzle Data");
  Open("3", true);
  GoBack();
  Open("1", false);
  game.Quit();
  const auto level = [this](const char* number) {
    return Saved<QM_Common::EarnedCoinsPuzzleManagerData>(game,
                                                          "Earned Coins/Game" + std::string(number) + "_Data.json")
        .currentPuzzleState;
  };
  // Counted from zero: 4 is the fifth level, and game 3 has begun at 0.
  EXPECT_EQ(level("1"), 4);
  EXPECT_EQ(level("3"), 0);
  EXPECT_TRUE(exists(fs::path(SaveOf("3").string() + ".unreadable")));
}

TEST_F(ChosenGame, PaysStarsOnTheWay) {
  Open("8", true);
  game.Click("game/onTheWay");
  game.Wait(0.9f);
  game.Picture("flight");
  game.WaitUntil([this] { return game.Read("stars/number: Text.text") == "1"; });
}

TEST_F(ChosenGame, IsGoneOnceWonAndNeedsALife) {
  game.Wait(0.5f);  // today's lives have come
  ChangePlayer(game, [](ZARN_QOX::GameData& player) {
    player.EarnCoinsP4OnceCompleted = true;
    player.lifeLeftBallShooterGame.lifeleft = 0;
  });
  // Once game 8 is on the page the list is there, and the absence of game 4 means something.
  game.WaitFor("game8");
  EXPECT_FALSE(game.IsActive("game4"));
  // Without lives the press opens nothing, which shows in game 8 still being there to press. That
  // one opens without a life.
  game.Click("game3");
  game.Wait(1);
  game.Click("game8");  // still here
  game.WaitFor("rules/paper/ok");
}

// Home goes on with the game that was chosen last, as with a level.
TEST(RememberedGame, OpensWithOnePressOnHome) {
  Player game("NewMainMenu");
  ContentServers servers(game);
  Offer({"5"});
  ChangePlayer(game, [](ZARN_QOX::GameData& player) {
    AnswerHome(player);
    player.MiniGameIndex = 4;  // its place in the list
  });
  // The first visit meets the rules, the second goes straight to the game.
  for (const char* first : {"rules/paper/ok", "game/star"}) {
    game.WaitFor("Home/play");
    EXPECT_TRUE(game.IsActive("Home/path")) << "the levels stay within reach";
    EXPECT_FALSE(game.IsActive("Home/progress"));
    game.Picture("home");
    game.Click("Home/game");
    game.WaitFor(first);
    if (first == std::string("rules/paper/ok")) game.Click(first);
    game.WaitFor("frame/home");
    game.Click("frame/home");
  }
  // Whoever opens a chapter goes on with that.
  game.WaitFor("Home/entrances/games");
  game.Click("Home/entrances/games");
  game.WaitFor("mystery/cards/canvora");
  game.Click("mystery/cards/canvora");
  game.WaitUntil([&] { return game.IsActive("Home/progress"); });
  EXPECT_FALSE(game.IsActive("Home/game"));
}

// What opened behind it would lie there in a heap.
TEST(RememberedGame, KeepsTheGiftOfHomeUntilItIsLeft) {
  Player game("NewMainMenu");
  ChangePlayer(game, [](ZARN_QOX::GameData& player) {
    AnswerHome(player);
    player.DailyGiftOffer.completed = false;
    player.MiniGameIndex = 1;
  });
  game.WaitFor("Home/game");
  game.Click("Home/game");
  game.WaitFor("rules/paper/ok");
  game.Click("rules/paper/ok");
  // Time enough for the gift, which is due, to appear if the mini-game didn't hold it back.
  game.Wait(6);
  EXPECT_FALSE(game.IsActive("daily-gift"));
  game.Click("frame/home");
  game.WaitFor("daily-gift/frame/close");
}

TEST(HubPages, HaveNoMistakes) {
  // The error output joins the rest, so that a failure shows what the tool complained about.
  const Told told = RunTool("check-scenes", "--assets=tests/minigames hub-pages 2>&1");
  EXPECT_EQ(told.exitCode, 0) << told.text;
}
