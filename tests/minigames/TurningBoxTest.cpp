/*
 * Plays the box that is turned left, right or over until its stones have fallen out, game 2, and
 * checks moves, stars and levels. Turns translates the letters of a solution into clicks on the
 * three buttons, and one test does the same with drags and taps on the box. The rest looks at the
 * edges of a win: running out of moves, beginning anew, skipping, leaving or being killed before
 * the stars are collected. A full win pays three stars that count four times, so the totals rise
 * by up to 12.
 */
#include "tests/minigames/MiniGame.h"
#include "tests/state/Saved.h"

namespace {

// A letter for each turn, as in the solutions
MiniGame::Moves Turns(const std::string& letters) {
  MiniGame::Moves moves;
  // "RL" becomes a click on right and one on left. Any letter but L and R turns the box over, so a
  // typing error in a solution isn't noticed here.
  for (const char turn : letters)
    moves.push_back({turn == 'L' ? "turns/left" : turn == 'R' ? "turns/right" : "turns/over"});
  return moves;
}

std::string MovesLeft(MiniGame& game) { return game.Read("moves/plate/number: Text.text"); }
std::string Stars(MiniGame& game) { return game.Read("stars/number: Text.text"); }

}  // namespace

TEST(TurningBox, CanBeWonOnEveryLevel) {
  MiniGame game(2);
  game.WinAll("board", Turns);
  EXPECT_EQ(game.Level(), 1);
  EXPECT_EQ(Stars(game), "360");  // thirty times three, each four times
}

TEST(TurningBox, FollowsTheFinger) {
  MiniGame game(2);
  // The drags slant a little, by 60 pixels up or down over 240 across, and still count as turns to
  // the side. The table lies outside the box, so a click there must not use up a move.
  const MiniGame::Spot middle(engine::Vector2{640, 360}), left(engine::Vector2{520, 330}),
      right(engine::Vector2{760, 390}), table(engine::Vector2{640, 120});
  game.Click(table);
  EXPECT_EQ(MovesLeft(game), "10");
  game.Win("board", {{right, left}, {left, right}});            // RL
  game.Win("board", {{middle}, {left, right}});                 // OL: seen from behind, it still follows
  game.Win("board", {{middle}, {right, left}, {right, left}});  // ORR
  game.Click(middle);
  game.Click(middle);  // it is still turning
  EXPECT_EQ(MovesLeft(game), "10");
}

TEST(TurningBox, GoesOnWithMoreMovesAfterTheLast) {
  MiniGame game(2);
  // Ten times over uses up all ten moves without a win. The solution RL still works afterwards and
  // needs two of the three moves that the advert brings.
  game.Play("board", Turns("OOOOOOOOOO"));
  EXPECT_EQ(MovesLeft(game), "0");
  game.WaitFor("noMoves/paper/more");
  game.Picture("no-moves");
  game.Click("noMoves/paper/more");
  game.Picture("store");
  game.Click("store/moves/watch");
  game.WaitFor("advert/collect");
  game.Click("advert/collect");
  game.WaitFor("turns/right");
  EXPECT_EQ(MovesLeft(game), "3");
  game.Play("board", Turns("RL"));
  game.WaitFor("won/paper/collect");
  game.Picture("won");
}

TEST(TurningBox, PaysLessForEachNewBeginning) {
  MiniGame game(2);
  game.Play("board", Turns("R"));
  game.Click("frame/right/again");
  game.Win("board", Turns("RL"));
  // Three stars less one for the new beginning, each counting four times: 8.
  EXPECT_EQ(Stars(game), "8");
  game.Play("board", Turns("OOOOOOOOOO"));
  game.WaitFor("noMoves/paper/again");
  game.Click("noMoves/paper/again");
  // With the one from the panel these make three new beginnings. The win still pays one star, so
  // the total goes from 8 to 12 and not lower pay than that.
  for (int i = 0; i < 2; ++i) game.Click("frame/right/again");
  game.Win("board", Turns("OL"));
  EXPECT_EQ(Stars(game), "12");
  game.Click("frame/right/skip");
  // Level 3 is skipped and pays nothing.
  EXPECT_EQ(game.Level(), 4);
  EXPECT_EQ(Stars(game), "12");
  game.Reopen();
  game.WaitFor("turns/left");
  EXPECT_EQ(game.Level(), 4);
  game.Play("board", Turns("ORL"));
  game.WaitFor("won/paper/collect");
  game.Kill();
  game.WaitFor("turns/left");
  EXPECT_EQ(game.Level(), 5);
  // Level 4 was won at the first attempt, so the kill before collecting leaves 12 + 12 stars.
  EXPECT_EQ(Stars(game), "24");
}

// The panel follows a second after the last stone. Whoever is faster has won all the same, unless they begin anew.
TEST(TurningBox, IsWonWithItsLastStone) {
  MiniGame game(2);
  const auto leave = [&] {
    game.Click("frame/home");
    game.Quit();
    game.WaitFor("turns/left");
  };
  game.Play("board", Turns("RL"));
  // Beginning anew before the panel comes gives the win away: after leaving, the level is still 1.
  // The same turns without it lead to level 2 and pay in full.
  game.Click("frame/right/again");
  leave();
  EXPECT_EQ(game.Level(), 1);
  game.Play("board", Turns("RL"));
  leave();
  EXPECT_EQ(game.Level(), 2);
  EXPECT_EQ(Stars(game), "12");
  game.Play("board", Turns("OL"));
  game.Click("frame/right/skip");  // as a way to the next level
  game.WaitFor("won/paper/collect");
  game.Click("won/paper/collect");
  game.WaitUntil([&] { return game.Level() == 3; });
  EXPECT_EQ(Stars(game), "24");
  // The solution of the third level is ORR. Its last turn is clicked separately, so that the test
  // can go home half a second later, before the panel.
  game.Play("board", Turns("OR"));
  game.Click("turns/right");
  game.Wait(0.5f);  // the last stones still fall
  game.Click("frame/home");
  game.WaitFor("Home/play");
  game.Quit();
  game.WaitFor("turns/left");
  EXPECT_EQ(game.Level(), 4);
  EXPECT_EQ(Stars(game), "36");
}

TEST(TurningBox, SellsAWalkthroughOnce) {
  MiniGame game(2);
  GiveFilms(game);
  game.GoTo(30);  // there are thirty, from 0 on
  game.WaitFor("frame/left/walkthrough");
  EXPECT_EQ(game.Level(), 1);
  game.Click("frame/left/walkthrough");
  EXPECT_EQ(game.OpenedAddress(), "");
  // Without coins the click has opened nothing. Now 7 coins become 2, so two clicks have taken the
  // price of 5 only once.
  ChangePlayer(game, [](ZARN_QOX::GameData& player) { player.GoldCoinCount = 7; });
  game.WaitFor("frame/left/walkthrough");
  for (int i = 0; i < 2; ++i) game.Click("frame/left/walkthrough");
  EXPECT_EQ(game.OpenedAddress(), "https://example.org/films/2/1");
  EXPECT_EQ(game.Read("frame/gold/number: Text.text"), "2");
}
