#include "tests/levels/BoardPlayer.h"
#include "tests/levels/boards/TurnBoards.h"

// A reset or closing ends what moves: were it not so, the way to the solution would no longer lead there.

TEST(Pipes, CarryTheAirWhenEachPieceStandsUpright) {
  BoardPlayer game("pipes");
  game.Picture("begin");
  game.LookAt("pipes/canvas/how", "hints/close");
  game.LookAt("pipes/canvas/help", "hints/close");
  game.Click("pieces/left");
  game.Click("pieces/right");  // while another one turns
  game.Click("pipes/canvas/again");
  game.Wait(2);
  game.Click("pieces/left");
  game.Click("pipes/canvas/close");
  game.Open();
  SolvePipes(game);
  game.Picture("solved");
  EXPECT_EQ(game.Story(), "puzzlecompleted; ");
  game.Wait(6);
  EXPECT_EQ(game.Story(), "puzzlecompleted; solved; ");
  EXPECT_EQ(StoryOfSkipping("pipes", "pipes/canvas/skip"), "puzzlecompleted; solved; ");
}
