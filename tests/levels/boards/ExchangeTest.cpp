/*
 * Solves three boards on which two pieces, clicked one after the other, change places. Before
 * that, each test lays a picked piece down again and closes or begins again while pieces are
 * picked or moving. The solutions in the Exchanges helpers are fixed lists of clicks counted from
 * the beginning, so they lead to the end only if each of these breaks has put the pieces back.
 */
#include "tests/levels/BoardPlayer.h"
#include "tests/levels/boards/Exchanges.h"

// Boards whose pieces change their places.

using Exchanges::Exchange;

TEST(StoveTiles, JoinToOnePicture) {
  BoardPlayer game("tiles919");
  game.Picture("begin");
  game.LookAt("tiles/canvas/how", "hints/close");
  game.LookAt("tiles/canvas/help", "hints/close");
  // The first number is the place and the second the piece in it. That this path is still found
  // after closing or beginning again shows piece 2 back in place 1; its position shows that the
  // slide has ended there.
  const engine::Vector2 place = game.Where("places/1/2");
  game.Click("places/0", 2);
  EXPECT_FALSE(game.IsActive("places/0/1/glow")) << "laid down again";
  game.Click("places/0");
  game.Click("places/5");
  EXPECT_TRUE(game.IsActive("places/5/4/glow") && !game.IsActive("places/0/1/glow")) << "too far away: picked instead";
  game.Picture("picked");
  game.Click("places/5");
  game.Click("places/1");
  game.Click("places/2");
  game.Wait(0.2f);
  game.Picture("sliding");
  game.Click("tiles/canvas/close");  // in the middle of it
  game.Wait(1);
  game.Open();
  EXPECT_EQ(game.Where("places/1/2"), place);
  game.Click("places/1");
  game.Click("places/2");
  game.Click("tiles/canvas/again");
  game.Wait(2);
  EXPECT_EQ(game.Where("places/1/2"), place);
  EXPECT_EQ(game.Story(), "");
  Exchanges::SolveTiles(game);
  game.Picture("solved");
  EXPECT_EQ(game.Story(), "PuzzleComplete; ");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "PuzzleComplete; solved; ");
  EXPECT_EQ(StoryOfSkipping("tiles919", "tiles/canvas/skip"), "PuzzleComplete; solved; ");
}

TEST(Moon, IsWholeWhenEachPieceIsUprightInItsPlace) {
  BoardPlayer game("moon");
  game.Picture("begin");
  game.LookAt("moon/canvas/how", "hints/close");
  game.LookAt("moon/canvas/help", "hints/close");
  Exchange(game, "places", {{1, 3}});
  EXPECT_TRUE(game.IsActive("places/3/2/glow")) << "no arrow leads from one to the other";
  game.Picture("picked");
  game.Click("places/3");
  // Only 0.2 of the usual 0.6 seconds, so the click on place 3 falls into the exchange and has to
  // be kept until it is over.
  Exchange(game, "places", {{0, 1}}, 0.2f);
  game.Click("places/3");
  EXPECT_FALSE(game.IsActive("places/3/2/glow"));
  game.Wait(1);
  EXPECT_TRUE(game.IsActive("places/3/2/glow")) << "what was pressed too early is picked when the others lie";
  game.Click("places/3");
  Exchange(game, "places", {{0, 1}}, 0.2f);
  game.Picture("turning");
  game.Click("moon/canvas/close");
  game.Wait(1);
  game.Open();
  EXPECT_TRUE(game.IsActive("places/0/3"));
  game.Picture("opened-again");
  // All in their places, and two of them not upright
  Exchange(game, "places", {{0, 1}, {1, 2}, {2, 3}});
  // The pieces begin as 3, 0, 1, 2; the three exchanges give 0, 3, 1, 2, then 0, 1, 3, 2, then 0,
  // 1, 2, 3. That is the right order, but a move also turns the pieces, so the longer way of
  // SolveMoon is needed.
  EXPECT_TRUE(game.IsActive("places/0/0") && game.IsActive("places/3/3"));
  game.Picture("tilted");
  EXPECT_EQ(game.Story(), "");
  game.Click("moon/canvas/again");
  game.Wait(2);
  Exchanges::SolveMoon(game);
  game.Picture("solved");
  EXPECT_EQ(game.Story(), "afterPuzzle; ");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "afterPuzzle; solved; ");
  EXPECT_EQ(StoryOfSkipping("moon", "moon/canvas/skip"), "afterPuzzle; solved; ");
}

TEST(PicturesInTheBook, TellHowTheLighthouseWasBuilt) {
  BoardPlayer game("pictures");
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  const engine::Vector2 place = game.Where("cards/2"), second = game.Where("cards/0");
  game.Click("cards/2", 2);
  EXPECT_FALSE(game.IsActive("cards/2/glow")) << "laid down again";
  game.Click("cards/2");
  game.Picture("picked");
  game.Click("cards/0");
  game.Wait(0.3f);
  game.Picture("sliding");
  game.Click("away");  // in the middle of it
  game.Wait(1.2f);
  game.Open();
  EXPECT_EQ(game.Where("cards/2"), place);
  // A card keeps its number when it moves, so its position is what tells the places apart.
  Exchange(game, "cards", {{2, 0}}, 1.1f);
  EXPECT_EQ(game.Where("cards/2"), second);
  game.Click("cards/2");
  game.Click("host/buttons/again");
  game.Wait(2);
  EXPECT_EQ(game.Where("cards/2"), place);
  EXPECT_FALSE(game.IsActive("cards/2/glow"));
  EXPECT_EQ(game.Story(), "");
  Exchanges::SolvePictures(game);
  game.Picture("solved");
  EXPECT_EQ(game.Story(), "BG2SolvingComplete; ");
  game.Wait(0.8f);
  game.Picture("sign");
  game.Wait(4);
  EXPECT_EQ(game.Story(), "BG2SolvingComplete; solved; ");
  EXPECT_EQ(StoryOfSkipping("pictures", "host/buttons/skip"), "BG2SolvingComplete; solved; ");
}
