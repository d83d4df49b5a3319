/*
 * Plays four boards by hand through the helpers of Ways: blocks of track, cables between lamps, an
 * engine on a plan and gems on nodes. The longer tests first try moves that must be refused, then
 * close the board in the middle of a move and expect the beginning after Open. From there they
 * play up to the last move, with the story still empty, and make that move. Story keeps its events
 * in order, so the comparisons also catch one told twice or too soon.
 */
#include "tests/levels/BoardPlayer.h"
#include "tests/levels/boards/Ways.h"

// Boards on which a way is looked for.

using engine::Vector2;

TEST(Track, LeadsTheMarbleToTheEnd) {
  BoardPlayer game("track");
  const Ways::Track track{game};
  game.Picture("begin");
  game.LookAt("track/canvas/how", "hints/close");
  game.LookAt("track/canvas/help", "hints/close");
  const Vector2 tray = game.Where("box"), start = game.Where("start");
  track.Lay(0, 1, 1);
  EXPECT_EQ(game.Where("box"), track.Place(1, 1));
  track.Lay(1, 1, 1);
  EXPECT_NE(game.Where("box[1]"), track.Place(1, 1)) << "two blocks on one place";
  game.Drag("start", track.Place(0, 0));
  EXPECT_EQ(game.Where("start"), start) << "it is screwed down";
  game.Drag("box[1]", start);
  EXPECT_NE(game.Where("box[1]"), start);
  game.Click("box");
  EXPECT_EQ(game.Where("box"), tray) << "a press takes it back";

  track.LayAllButOne();
  game.Picture("half");
  game.Press("box[1]");
  game.Move(game.Where("box[1]") + Vector2{30, -90});
  game.Wait(0.1f);
  // Pointer 1 closes the board while the first press still holds box[1]; both are released before
  // Open, so no press is left over for the new round.
  game.Press("track/canvas/close", 1);  // while a block is in the hand
  game.Release(1);
  game.Release();
  game.Open();
  EXPECT_EQ(game.Where("box"), tray);
  game.Picture("opened-again");
  EXPECT_EQ(game.Story(), "");
  track.Solve();
  EXPECT_EQ(game.Story(), "puzzleCompleted; ");
  game.Wait(1.2f);
  game.Picture("rolling");
  game.Click("track/canvas/again");  // too late: the way is found
  game.Wait(1.4f);
  EXPECT_EQ(game.Where("ball"), game.Where("end"));
  game.Picture("solved");
  game.Wait(6);
  EXPECT_EQ(game.Story(), "puzzleCompleted; solved; ");
  EXPECT_EQ(StoryOfSkipping("track", "track/canvas/skip"), "puzzleCompleted; solved; ");
}

// Blocks side by side, but closed to each other.
TEST(Track, NeedsOpenSides) {
  BoardPlayer game("track");
  const Ways::Track track{game};
  // Blocks 2 and 3 have changed places: Solve has 2 at (3, 1) and 3 at (2, 1). The six places are
  // the same, so only the shapes of the blocks can keep the way closed.
  for (const auto& [block, column, row] : {std::tuple(1, 1, 2), {4, 2, 2}, {5, 3, 2}, {3, 3, 1}, {2, 2, 1}, {0, 2, 0}})
    track.Lay(block, column, row);
  game.Wait(5);
  EXPECT_EQ(game.Story(), "");
  // An occupied place takes no second block, so 2 is parked at (0, 0) first; then 3 can go to (2,
  // 1), which frees (3, 1) for 2.
  track.Lay(2, 0, 0);
  track.Lay(3, 2, 1);
  track.Lay(2, 3, 1);
  EXPECT_EQ(game.Story(), "puzzleCompleted; ");
}

TEST(Cables, JoinTheLampsAsOftenAsTheirNumbersSay) {
  BoardPlayer game("cables");
  const Ways::Cables cables(game);
  const auto needs = [&](char lamp) { return game.Read(cables.Lamp(lamp) + ": BoxTile.LineCount"); };
  game.Picture("begin");
  game.LookAt("cables/canvas/how", "hints/close");
  game.LookAt("cables/canvas/help", "hints/close");
  cables.Join({"AE", "AC", "AA"});
  game.Drag(cables.lamps.at('A'), Vector2{640, 60});
  EXPECT_EQ(needs('A'), "3") << "no neighbour";
  cables.Join({"EF", "FE", "EF"});
  // Read gives text, so + sets the two figures side by side: E has 5 - 3 = 2 left and F has 4 - 3
  // = 1, hence "21". The 5 and the 4 are the numbers of pairs in Solve that contain E and F.
  EXPECT_EQ(needs('E') + needs('F'), "21");
  game.Press(cables.lamps.at('A'));
  game.Move(cables.lamps.at('B') + Vector2{-70, -40});
  game.Wait(0.1f);
  game.Picture("pulling");
  game.Press("cables/canvas/close", 1);  // with a cable in the hand
  game.Release(1);
  game.Release();
  game.Open();
  game.Picture("opened-again");
  cables.JoinAllButOne();
  game.Picture("half");
  EXPECT_FALSE(game.IsActive(cables.Lamp('D')));
  EXPECT_EQ(game.Story(), "");
  cables.Join({"EF"});
  EXPECT_EQ(game.Story(), "afterPuzzle; ");
  game.Picture("solved");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "afterPuzzle; solved; ");
}

TEST(Cables, CanBeSkippedOrBegunAgain) {
  BoardPlayer game("cables");
  game.Drag("A/lamp", "B/lamp");
  game.Click("cables/canvas/again");
  game.Wait(2);
  // The cable to B had used one of the three; again has given it back.
  EXPECT_EQ(game.Read("A/lamp: BoxTile.LineCount"), "3");
  game.Click("cables/canvas/skip");
  game.Picture("skipped");
  game.Wait(2);
  EXPECT_EQ(game.Story(), "afterPuzzle; solved; ");
}

TEST(Rails, LeadTheEngineOverEachFieldOnce) {
  BoardPlayer game("rails");
  const Ways::Rails rails{game};
  const auto isPassed = [&](int field) {
    return game.Read(Ways::Nth("field", field) + ": Tile_MP_11.isFilled") == "true";
  };
  game.Picture("begin");
  game.LookAt("rails/canvas/how", "hints/close");
  game.LookAt("rails/canvas/help", "hints/close");
  const Vector2 start = game.Where("engine");
  // A drag of 90 is too short for a step, while the oblique one below, about 127 long, is enough.
  // The fields lie 115.2 apart.
  game.Drag(start, start + Vector2{90, 0});
  game.Wait(0.4f);
  rails.Send("UL");
  EXPECT_EQ(game.Where("engine"), start) << "too short a way, and twice over the edge";
  game.Drag(start, start + Vector2{90, -90});  // oblique: down
  game.Wait(0.4f);
  // Fields count from 0 at the upper left, four to a row: down from 0 is 4, then right is 5 and
  // down is 9.
  EXPECT_TRUE(isPassed(4) && !isPassed(5));
  rails.Send("U");
  EXPECT_EQ(game.Where("engine"), start + Vector2(0, -115.2f)) << "it has been there";
  // Both drags take 0.05 seconds with no wait between them, so the second must be kept until the
  // engine has reached field 5.
  for (const Vector2 way : {Vector2{115, 0}, Vector2{0, -115}})  // the second one while it moves
    game.Drag("engine", game.Where("engine") + way, 0.05f);
  game.Wait(1);
  EXPECT_TRUE(isPassed(5) && isPassed(9));
  game.Drag("engine", game.Where("engine") + Vector2{115, 0}, 0.05f);
  game.Click("rails/canvas/close");  // while it moves
  game.Wait(1);
  game.Open();
  EXPECT_EQ(game.Where("engine"), start);
  EXPECT_FALSE(isPassed(4) || isPassed(5));
  rails.SendToLastButOne();
  game.Picture("half");
  EXPECT_EQ(game.Story(), "");
  rails.Send("U");
  EXPECT_EQ(game.Story(), "AfterPuzzle; ");
  game.Picture("solved");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "AfterPuzzle; solved; ");
  EXPECT_EQ(StoryOfSkipping("rails", "rails/canvas/skip"), "AfterPuzzle; solved; ");
}

TEST(StarGate, OpensWhenEachGemLiesInItsSetting) {
  BoardPlayer game("star-gate");
  const Ways::StarGate gate{game};
  const auto isOn = [&](const std::string& gem, int node) {
    return (game.Where(gem) - Ways::StarGate::Node(node)).Length() < 1;
  };
  game.Picture("begin");
  game.LookAt("gems/canvas/how", "hints/close");
  game.LookAt("gems/canvas/help", "hints/close");
  gate.Move("star", 4);
  gate.Move("star", 1);
  gate.Move("tail", 4);
  EXPECT_TRUE(isOn("star", 2) && isOn("tail", 1)) << "too far, taken, drawn only";
  // Dragged without the 1.2 seconds that Move waits, so that the moon is pulled while the star is
  // still on its way.
  game.Drag("star", gate.Node(5));
  game.Wait(0.3f);
  game.Picture("moving");
  game.Drag("moon", gate.Node(3));
  game.Wait(2);
  EXPECT_TRUE(isOn("moon", 3)) << "it has waited for the star";
  game.Drag("moon", gate.Node(6));
  game.Click("gems/canvas/close");
  game.Wait(1.5f);
  game.Open();
  EXPECT_TRUE(isOn("star", 2) && isOn("tail", 1) && isOn("tail[1]", 0) && isOn("moon", 6));
  gate.MoveAllButOne();
  game.Picture("half");
  EXPECT_EQ(game.Story(), "");
  // Move would wait 1.2 seconds; 0.8 is early enough to hear "Puzzz; " alone, before "solved; "
  // follows.
  game.Drag("sun", gate.Node(2));
  game.Wait(0.8f);
  EXPECT_EQ(game.Story(), "Puzzz; ");
  game.Picture("solved");
  game.Wait(6);
  EXPECT_EQ(game.Story(), "Puzzz; solved; ");
  EXPECT_EQ(StoryOfSkipping("star-gate", "gems/canvas/skip"), "Puzzz; solved; ");
}
