/*
 * Fills two boards by dragging pieces onto cells through the Packing helpers, which grip a piece
 * by its first cell and compare positions by that cell too. Wrong drops and closing come first;
 * the Solve lists then lay each piece once, so they need a board from which the earlier pieces are
 * gone.
 */
#include "tests/levels/boards/Packing.h"

#include "tests/levels/BoardPlayer.h"

// Boards that are filled with pieces of several cells.

TEST(Jetty, IsWholeWhenEachBeamHasFoundItsPlace) {
  BoardPlayer game("jetty");
  const Packing::Board board = Packing::Jetty(game);
  game.Picture("begin");
  EXPECT_TRUE(game.IsActive("buttons/plan")) << "the plan hangs elsewhere, and whoever goes there begins anew";
  game.LookAt("host/buttons/how", "solvingHints/close");
  // The place in the tray where beam 0 begins; a beam that finds no room, or whose board is
  // closed, has to come back here.
  const engine::Vector2 tray = game.Where(board.Grip(0));
  board.Lay(0, "10");
  EXPECT_TRUE(board.LiesOn(0, "10"));
  board.Lay(1, "20");
  game.Picture("taken");
  board.Lay(0, "01");  // onto cells of its own, among others
  EXPECT_TRUE(board.LiesOn(0, "01"));
  board.Lay(0, "40");  // over the edge
  EXPECT_EQ(game.Where(board.Grip(0)), tray);
  board.Lay(0, "00");
  game.Press(board.Grip(3));
  game.Move(game.Where("cells/22"));
  game.Wait(0.1f);
  game.Picture("held");
  game.Press("away", 1);  // with a beam in the hand
  game.Release(1);
  game.Release();
  game.Wait(0.6f);
  game.Open();
  EXPECT_EQ(game.Where(board.Grip(0)), tray);
  game.Picture("opened-again");
  EXPECT_EQ(game.Story(), "");
  Packing::SolveJetty(game);
  game.Picture("solved");
  EXPECT_EQ(game.Story(), "BG4_SolvingCompleted; ");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "BG4_SolvingCompleted; solved; ");
  EXPECT_EQ(StoryOfSkipping("jetty", "host/buttons/skip"), "BG4_SolvingCompleted; solved; ");
}

TEST(StarPlates, CoverTheWholeLamp) {
  BoardPlayer game("plates");
  const Packing::Board board = Packing::Plates(game);
  game.Picture("begin");
  game.LookAt("plates/canvas/how", "hints/close");
  game.LookAt("plates/canvas/help", "hints/close");
  const engine::Vector2 place = game.Where(board.Grip(1)), other = game.Where(board.Grip(2));
  board.Lay(0, "00");
  board.Lay(0, "11");
  EXPECT_TRUE(board.LiesOn(0, "00")) << "it can't be lifted again";
  // Plate 0 covers this cell, so plate 1 is refused and has to glide back to where it began.
  board.Lay(1, "00");
  game.Wait(0.3f);
  game.Picture("gliding");
  board.Lay(2, "30");  // while the other one glides back
  EXPECT_NE(game.Where(board.Grip(2)), other);
  game.Wait(1);
  EXPECT_EQ(game.Where(board.Grip(1)), place);
  board.Lay(1, "00");
  game.Wait(0.3f);
  game.Click("plates/canvas/close");
  game.Wait(1.2f);
  game.Open();
  EXPECT_EQ(game.Where(board.Grip(1)), place);
  // A laid plate can't be lifted by hand, so beginning again has to clear cell 00 for the first
  // step of SolvePlates.
  board.Lay(0, "00");
  game.Click("plates/canvas/again");
  game.Wait(2);
  EXPECT_EQ(game.Story(), "");
  Packing::SolvePlates(game);
  game.Picture("solved");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "PuzzleCompleted; solved; ");
  EXPECT_EQ(StoryOfSkipping("plates", "plates/canvas/skip"), "PuzzleCompleted; solved; ");
}
