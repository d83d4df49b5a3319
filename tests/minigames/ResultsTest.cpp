#include "engine/Numbers.h"
#include "tests/minigames/MiniGame.h"
#include "tests/state/Saved.h"

// Who has won a level sees its time and stars: on the page of the levels, and on the way home.

namespace {

const MiniGame::Moves twoPairs{{"card1a"}, {"card1b"}, {"card2a"}, {"card2b"}};
const MiniGame::Moves threePairs{{"card1a"}, {"card1b"}, {"card2a"}, {"card2b"}, {"card3a"}, {"card3b"}};

std::string Window(int index) { return "levels/frame/list/all/row/window[" + engine::ToText(index) + "]"; }

}  // namespace

TEST(MiniGameResults, LightTheWindowsOfWonLevelsAndEndTheVisit) {
  MiniGame game(1);
  game.Win("boards", twoPairs);
  game.Wait(310);
  game.Win("boards", threePairs);
  game.Click("frame/left/levels");
  game.Wait(1);
  game.Picture("levels");
  for (const auto& [level, stars] : {std::pair{1, 3}, {2, 2}, {3, 0}}) {
    int shown = 0;
    for (int star = 0; star < 3; ++star)
      shown += game.IsActive(Window(level - 1) + "/stars/star[" + engine::ToText(star) + "]");
    EXPECT_EQ(shown, stars) << "level " << level;
  }
  EXPECT_TRUE(game.IsActive("levels/frame/list/all/row[9]/window[9]"));
  game.PressBack();
  game.Click("frame/home");
  game.WaitFor("page/home");
  game.Wait(2);
  game.Picture("result");
  EXPECT_EQ(game.Read("page/score: Text.text"), "5000");
  EXPECT_EQ(game.Read("page/time: Text.text").substr(0, 5), "00:05");
  game.Click("page/home");
  game.WaitUntil([&] { return game.IsActive("Home"); });
}

// Cards listen to touches, the box is turned or skipped by buttons.
TEST(MiniGameResults, AreNoLongerPraisedWhenTheNextLevelIsBegun) {
  const MiniGame::Moves turns{{"turns/right"}, {"turns/left"}};
  for (const char* const touched : {"pairs3/card1a", "turns/right", "frame/right/skip"}) {
    const bool isPairs = touched[0] == 'p';
    MiniGame game(isPairs ? 1 : 2);
    game.Win(isPairs ? "boards" : "board", isPairs ? twoPairs : turns);
    game.WaitFor(touched);
    game.Click(touched);
    game.Click("frame/home");
    game.WaitUntil([&] { return game.IsActive("Home"); });
  }
}

// The fresh clock of each level: neither the last one's time nor that of a lost try counts.
TEST(MiniGameResults, CountFromTheBeginningOfTheLastTry) {
  MiniGame game(2);
  game.Wait(320);
  game.Play("board", MiniGame::Moves(10, {"turns/over"}));
  game.WaitFor("noMoves/paper/again");
  game.Click("noMoves/paper/again");
  game.Win("board", {{"turns/right"}, {"turns/left"}});
  game.Quit();
  const auto player = Saved<ZARN_QOX::GameData>(game, "GameData.json");
  ASSERT_EQ(player.miniGames.Count(), 1);
  EXPECT_EQ(player.miniGames[0].LevelNumber, 1);
  EXPECT_LT(player.miniGames[0].Timing, 30);
}
