/*
 * Plays the boards of the levels, each in its own scene, and judges them by their story: a marker
 * when the board is solved, then "solved; " from its host. BoardPlayer opens the board as soon as
 * it is made; Tower, Cinema and Steamer add the moves of single boards. A typical test makes some
 * moves, breaks off with close, away or again, checks what is left of them, and then solves the
 * board. StoryOfSkipping starts a new game, so its result doesn't depend on the moves before it.
 * Waits matter: many boards take no presses while something moves.
 */
#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/Numbers.h"
#include "levels/902/MP2PuzzleManager.h"
#include "tests/Errors.h"
#include "tests/levels/BoardPlayer.h"
#include "tests/levels/Cinema.h"
#include "tests/levels/Steamer.h"
#include "tests/levels/Tower.h"

// The boards of the levels, each alone in a room: solved, skipped, begun again, closed half-done and opened again.

// It says so in the log, and the level goes on.
TEST(Boards, CanBeSkippedWhenAPieceIsMissing) {
  // Both messages are announced before the scenes load, since the missing pieces may be reported
  // from then on.
  ExpectError("there is no object");
  ExpectError(" is empty (");
  for (const auto& [scene, skip] :
       {std::pair("lasers-faulty", "lasers/canvas/skip"), {"statues-faulty", "host/buttons/skip"}}) {
    SCOPED_TRACE(scene);
    BoardPlayer game(scene);
    game.Click(skip);
    game.WaitUntil([&] { return game.Story().find("solved; ") != std::string::npos; });
    game.Wait(6);
    // First and last occurrence are the same, so the end was told just once, even after 6 more
    // seconds.
    EXPECT_EQ(game.Story().find("solved; "), game.Story().rfind("solved; "));
    EXPECT_FALSE(game.IsActive("lasers/canvas"));
  }
}

TEST(Lasers, LeadTheBeamOverAllSeals) {
  BoardPlayer game("lasers");
  game.Picture("begin");
  game.LookAt("lasers/canvas/how", "hints/close");
  game.LookAt("lasers/canvas/help", "hints/close");
  game.Click("mirror", 6);
  game.Click("mirror[1]", 3);
  EXPECT_FALSE(game.IsActive("seal"));
  game.Picture("half");
  game.Click("lasers/canvas/close");
  game.Open();
  // The seal is back, so closing has undone the turns, and the six clicks on the first mirror have
  // to be made again.
  EXPECT_TRUE(game.IsActive("seal"));
  game.Click("mirror", 6);
  for (const char* mirror : {"mirror[1]", "mirror[2]", "mirror[3]"}) game.Click(mirror, 3);
  game.Wait(0.2f);
  game.Picture("solved");
  // The marker comes with the solution, the host's "solved; " a few seconds later.
  EXPECT_EQ(game.Story(), "AfterPuzzle; ");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "AfterPuzzle; solved; ");
  EXPECT_FALSE(game.IsActive("lasers/game"));
  EXPECT_EQ(StoryOfSkipping("lasers", "lasers/canvas/skip"), "AfterPuzzle; solved; ");
}

// A beam that was thrown back at 44 or 45 degrees goes on at 40.
TEST(Lasers, BeamsTakeTheNearestStep) {
  constexpr float radian = std::numbers::pi_v<float> / 180;
  // Turns an angle into a direction, lets it snap to steps of 10 degrees and turns it back.
  // Rounding to a whole number hides the float error of the way there and back.
  const auto snapped = [](float degrees) {
    const engine::Vector2 way = QM_Common::QM_Level_902::MP2PuzzleManager::SnapDirection(
        {std::cos(degrees * radian), std::sin(degrees * radian)}, 10);
    return std::lround(std::atan2(way.y, way.x) / radian);
  };
  EXPECT_EQ(snapped(44), 40);
  EXPECT_EQ(snapped(56), 60);
  EXPECT_EQ(snapped(-93), -90);
  // The nearest step is 360, which atan2 gives back as 0.
  EXPECT_EQ(snapped(359), 0);
}

TEST(Figures, StandAsInThePicture) {
  BoardPlayer game("statues1");
  Tower tower(game);
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  const engine::Vector2 place = game.Where("oldman"), middle = game.Where("child");
  game.Click("oldman");
  game.Wait(0.5f);
  game.Picture("picked");
  EXPECT_TRUE(game.IsActive("oldman/picked"));
  game.Click("oldman");  // put down again
  EXPECT_FALSE(game.IsActive("oldman/picked"));
  // The old man was put down again, so this exchange has to start with a fresh pick and leave him
  // where he is.
  tower.Exchange("child", "woman");
  EXPECT_EQ(game.Where("oldman"), place);
  EXPECT_EQ(game.Where("woman"), middle);
  game.Click("oldman");
  game.Click("woman");
  game.Wait(0.2f);
  // 0.2 s into the exchange the board is left. Reopened, it has the figures where they stood at
  // the beginning.
  game.Click("away");  // while they slide
  game.Wait(0.6f);
  game.Open();
  EXPECT_EQ(game.Where("oldman"), place);
  tower.Exchange("oldman", "child");
  // This also shows that the exchange of child and woman was undone. With places A, B, C for old
  // man, child and woman, the solution is child, woman, old man. Had the first exchange lasted,
  // this one would have reached it already.
  EXPECT_EQ(game.Story(), "");
  tower.Exchange("oldman", "woman");
  game.Picture("solved");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "statuesolv1; solved; ");
  EXPECT_EQ(StoryOfSkipping("statues1", "host/buttons/skip"), "statuesolv1; solved; ");
}

TEST(StageFigures, StandAsOnTheCurtain) {
  BoardPlayer game("statues2");
  Tower tower(game);
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  tower.Exchange("king", "jester");
  game.Click("host/buttons/again");
  game.Wait(2);
  // The same exchange as before the new beginning. If "again" had not undone the first, this one
  // would put the two back, and the last exchange would not solve the board.
  tower.Exchange("king", "jester");
  EXPECT_EQ(game.Story(), "");
  tower.Exchange("king", "knight");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "statuesolv2; solved; ");
  EXPECT_EQ(StoryOfSkipping("statues2", "host/buttons/skip"), "statuesolv2; solved; ");
}

TEST(Owl, IsWholeWhenEachPieceHasFoundItsPlace) {
  BoardPlayer game("slide");
  Tower tower(game);
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  const engine::Vector2 place = game.Where("tiles/2");
  tower.Slide(0);
  tower.Slide(2);
  EXPECT_NE(game.Where("tiles/2"), place);
  game.Click("tiles/1");
  game.Wait(0.1f);
  // The glow marks the tile that was pressed last, and the one before has lost it.
  EXPECT_TRUE(game.IsActive("tiles/1/glow") && !game.IsActive("tiles/2/glow"));
  game.Picture("sliding");
  game.Click("away");  // while it slides
  game.Wait(0.6f);
  game.Open();
  // Both the finished slides and the one that was broken off are undone.
  EXPECT_EQ(game.Where("tiles/2"), place);
  EXPECT_FALSE(game.IsActive("tiles/1/glow"));
  tower.SlideAll();
  game.Picture("solved");
  EXPECT_EQ(game.Story(), "slide; ");
  game.Wait(6);
  EXPECT_EQ(game.Story(), "slide; solved; ");
  EXPECT_EQ(StoryOfSkipping("slide", "host/buttons/skip"), "slide; solved; ");
}

TEST(Clockwork, TouchesAllTwelveNumbers) {
  BoardPlayer game("pins");
  Tower tower(game);
  game.Picture("begin");
  game.LookAt("pins/canvas/how", "hints/close");
  game.LookAt("pins/canvas/help", "hints/close");
  const engine::Vector2 place = game.Where("wheels/teal"), other = game.Where("wheels/red");
  // Let go away from the dial, the wheel has to fly home by itself.
  game.Drag(place, place + engine::Vector2{-80, 40});
  // The flight of one wheel must not keep another from being placed, nor carry it back as well.
  tower.PutOnDial("red");  // while the other one flies back
  game.Wait(1.2f);
  EXPECT_EQ(game.Where("wheels/teal"), place);
  EXPECT_NE(game.Where("wheels/red"), other);
  game.Click("pins/canvas/again");
  game.Wait(2);
  // The same four wheels as may be used for a solution, but put on in an order that doesn't give
  // one: a full dial alone is not enough.
  for (const char* wheel : {"red", "teal", "gold", "plum"}) tower.PutOnDial(wheel);
  game.Picture("wrong");
  EXPECT_EQ(game.Story(), "") << "some numbers are touched twice";
  game.Click("pins/canvas/again");
  game.Wait(2);
  EXPECT_EQ(game.Where("wheels/teal"), place);
  tower.PutAllOnDial();
  game.Picture("solved");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "afterpuzz; solved; ");
  EXPECT_EQ(StoryOfSkipping("pins", "pins/canvas/skip"), "afterpuzz; solved; ");
}

TEST(Hex, LampsSinkToTheirPlaces) {
  BoardPlayer game("hex");
  // By cell, since the tiles move.
  const auto click = [&](int column, int row) {
    const float x = -2.25f + 0.9f * static_cast<float>(column);
    const float y = 3.9f - 1.0392f * (static_cast<float>(row) + (column % 2 ? 0 : 0.5f));
    // BoardPlayer's own Click hides the one that takes a point, so it has to be called by its
    // class.
    game.Player::Click(engine::Vector2{640 + 64 * x, 360 + 64 * y});
    game.Wait(0.5f);
  };
  game.Picture("begin");
  game.LookAt("hex/canvas/how", "hints/close");
  game.LookAt("hex/canvas/help", "hints/close");
  game.Click("Tile_0_3");
  game.Click("Tile_1_6");
  // A tile that was sinking when the board closed must not be stuck halfway or refuse clicks after
  // the reopening.
  game.Click("hex/canvas/close");  // while tiles are sinking
  game.Open();
  game.Picture("opened-again");
  game.Click("Tile_0_3");
  game.Wait(0.5f);
  EXPECT_FALSE(game.IsActive("Tile_0_3"));
  game.Click("hex/canvas/again");
  // No wait before this check: the tiles are back at once, even though the board then needs time.
  EXPECT_TRUE(game.IsActive("Tile_0_3")) << "its buttons still work";
  game.Wait(2);
  // Lamps can't be taken away by a press; they move when the tiles below them go.
  click(0, 2);
  EXPECT_TRUE(game.IsActive("Tile_0_2")) << "a lamp";
  // Some cells come twice, such as column 1, row 6: once its tile is gone, another has sunk into
  // the place and is taken next. That is why cells and not names are used here.
  for (const auto& [column, row] : {std::pair(0, 3), {1, 6}, {0, 4}, {1, 6}, {2, 4}, {3, 6}, {5, 2}, {4, 6}, {5, 3}})
    click(column, row);
  EXPECT_EQ(game.Story(), "");
  // The tenth tile lets the last lamp arrive; after nine the story was still empty.
  click(4, 6);
  game.Picture("solved");
  EXPECT_EQ(game.Story(), "PuzzleCompleted; ");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "PuzzleCompleted; solved; ");
  EXPECT_EQ(StoryOfSkipping("hex", "hex/canvas/skip"), "PuzzleCompleted; solved; ");
}

TEST(Hex, LosesATileOnceHoweverOftenItIsPressed) {
  BoardPlayer game("hex");
  for (const char* tile : {"Tile_0_3", "Tile_1_6"}) game.Click(tile);  // others sink now
  game.Click("Tile_4_5");
  // The second press must not hit the tile that sinks in from row 4, or two tiles would go for
  // one.
  game.Click("Tile_5_5", 2);
  game.Wait(2);
  EXPECT_FALSE(game.IsActive("Tile_5_5"));
  EXPECT_TRUE(game.IsActive("Tile_5_4")) << "it has sunk into that place";
}

TEST(Tiles, LeaveInPairsUntilTheTableIsEmpty) {
  BoardPlayer game("tiles");
  game.Picture("begin");
  game.LookAt("tiles/canvas/how", "hints/close");
  game.LookAt("tiles/canvas/help", "hints/close");
  // The test's own record of the table. It has to be kept in step with the game by hand, since
  // isFree and takeAll look at nothing else.
  struct Tile {
    std::string path, picture;
    engine::Vector2 at;
    bool isUpper, isThere = true;
  };
  std::vector<Tile> tiles;
  for (int i = 0; i < 60; ++i) {
    // The first 40 tiles form the lower layer, 8 by 5, the other 20 the upper one, 5 by 4. For i =
    // 47 the place is 7, the path "table/1[7]" and the cell (2, 1), which the shift of the upper
    // layer turns into (3.5, 1.5).
    const int place = i < 40 ? i : i - 40, columns = i < 40 ? 8 : 5;
    std::string path = "table/" + std::string(i < 40 ? "0" : "1");
    // The first object of a name goes without a number.
    if (place) path += "[" + engine::ToText(place) + "]";
    const engine::Vector2 cell{static_cast<float>(place % columns), static_cast<float>(place / columns)};
    tiles.push_back({path, game.Read(path + ": Sprite.picture"),
                     cell + (i < 40 ? engine::Vector2{} : engine::Vector2{1.5f, 0.5f}), i >= 40});
  }
  // An upper tile is free while it is there. A lower one must not be under an upper one, which
  // lies half a cell off and so covers four: the one at (1.5, 0.5) covers (1, 0), (2, 0), (1, 1)
  // and (2, 1). A limit of 0.8 takes in the distance of 0.5 and leaves out 1.5.
  const auto isFree = [&](const Tile& tile) {
    return tile.isThere && (tile.isUpper || std::none_of(tiles.begin(), tiles.end(), [&](const Tile& other) {
                              return other.isUpper && other.isThere && std::abs(other.at.x - tile.at.x) < 0.8f &&
                                     std::abs(other.at.y - tile.at.y) < 0.8f;
                            }));
  };
  // Takes up to the given number of pairs, going over the table again as long as a pass finds one,
  // because a pair that goes may uncover others. It stops as well when nothing fits, so a table
  // that can't be emptied shows up in the story check.
  const auto takeAll = [&](int pairs) {
    for (bool isTaken = true; isTaken && pairs > 0;) {
      isTaken = false;
      for (Tile& a : tiles)
        for (Tile& b : tiles)
          if (&a != &b && pairs > 0 && isFree(a) && isFree(b) && a.picture == b.picture) {
            game.Click(a.path);
            game.Click(b.path);
            // Marked at once, so neither tile is offered again later in the same pass.
            a.isThere = b.isThere = false;
            isTaken = true;
            --pairs;
          }
    }
  };
  takeAll(4);
  EXPECT_FALSE(game.IsActive("table/1"));
  // Tile 10 lies at (2, 1), under the upper layer. The click goes to its left part, so it lands on
  // whatever covers that part.
  game.Player::Click(game.Where("table/0[10]") + engine::Vector2{-30, 0});
  EXPECT_FALSE(game.IsActive("game/glow")) << "an upper one lies on it";
  // Cell (0, 0) is free from the start, as the upper layer begins at 1.5.
  game.Click("table/0");
  game.Picture("picked");
  game.Click("table/0");
  EXPECT_FALSE(game.IsActive("game/glow"));
  game.Click("table/0");
  game.Click("table/0[1]");
  EXPECT_TRUE(game.IsActive("table/1")) << "a wrong pair brings all back";
  // The game has brought the pairs back that were taken before, so the record must do the same, or
  // takeAll would look for too few tiles.
  for (Tile& tile : tiles) tile.isThere = true;
  // 30 pairs are all 60 tiles.
  takeAll(30);
  game.Wait(0.6f);
  game.Picture("solved");
  EXPECT_EQ(game.Story(), "AfterPuzzle; ");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "AfterPuzzle; solved; ");
  EXPECT_EQ(StoryOfSkipping("tiles", "tiles/canvas/skip"), "AfterPuzzle; solved; ");
}

TEST(Pattern, OpensWhenTheLineRunsThroughAllDotsInOrder) {
  BoardPlayer game("pattern");
  // Presses on the first dot and moves on to the others without letting go. The caller has to
  // release, because the line is judged at that moment.
  const auto draw = [&](std::initializer_list<int> dots) {
    int drawn = 0;
    for (const int dot : dots) {
      const engine::Vector2 at = game.Where("dot" + (dot ? "[" + engine::ToText(dot) + "]" : ""));
      if (drawn++)
        game.Move(at);
      else
        game.Press(at);
      game.Wait(0.05f);
    }
  };
  EXPECT_FALSE(game.IsActive("view/parent")) << "before the clue was seen";
  game.Click("view/basket");
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  // The full line would go on to dot 8.
  draw({0, 3, 4, 1, 2, 5});
  EXPECT_TRUE(game.IsActive("dot[5]/light"));
  game.Release();
  EXPECT_FALSE(game.IsActive("dot[5]/light")) << "one is missing";
  // The right line drawn backwards must not open the lock.
  draw({8, 5, 2, 1, 4, 3, 0});
  game.Release();
  EXPECT_FALSE(game.IsActive("pattern/open")) << "the other way round";
  draw({0, 3});
  game.Picture("half");
  game.Release();
  game.Click("frame/border/close");
  game.Wait(0.6f);
  game.Open();
  // The half line drawn before the closing has left no light behind.
  EXPECT_FALSE(game.IsActive("dot/light"));
  draw({0, 3, 4, 1, 2, 5, 8});
  game.Picture("drawn");
  game.Release();
  game.Wait(0.1f);
  game.Picture("solved");
  EXPECT_EQ(game.Story(), "Pattersolvingclueviewwd; PatternSolvingCompleted; ");
  game.Wait(5.2f);
  EXPECT_EQ(game.Story(), "Pattersolvingclueviewwd; PatternSolvingCompleted; solved; ");
}

TEST(Wheels, OpenWhenEachShowsItsFlower) {
  BoardPlayer game("wheels");
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  // The wheel starts at the daisy, so one step down goes round to the other end.
  game.Click("wheel/down");
  EXPECT_TRUE(game.IsActive("wheel/lavender")) << "the last comes before the first";
  game.Click("wheel/up", 3);
  game.Click("wheel[1]/up", 2);
  // Takes back the turns of both wheels without a wait.
  game.Click("host/buttons/again");
  EXPECT_TRUE(game.IsActive("wheel/daisy"));
  game.Wait(2);
  game.Click("wheel/up", 2);
  game.Click("frame/border/close");
  game.Wait(0.6f);
  game.Open();
  // No click on the first wheel follows the reopening, so what it shows then has to do for the
  // solution.
  game.Click("wheel[1]/up", 2);
  EXPECT_EQ(game.Story(), "");
  game.Click("wheel[2]/down");
  // The step before has solved the lock. Were this one still counted, the sunflower would be gone.
  game.Click("wheel[2]/down");
  EXPECT_TRUE(game.IsActive("wheel[2]/sunflower")) << "an open lock turns no more";
  game.Picture("solved");
  game.Wait(5.2f);
  EXPECT_EQ(game.Story(), "NumberSolvingCompleted1; solved; ");
  EXPECT_EQ(StoryOfSkipping("wheels", "host/buttons/skip"), "NumberSolvingCompleted1; solved; ");
}

TEST(Leaves, LeaveTheRailInPairs) {
  BoardPlayer game("leaves");
  const auto leaf = [](int place) { return "leaf" + (place ? "[" + engine::ToText(place) + "]" : ""); };
  // Waits until the leaf has left the rail, so that the next pick isn't made while it moves.
  const auto pick = [&](int place) {
    game.Click(leaf(place));
    game.Wait(0.6f);
  };
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  pick(0);
  EXPECT_FALSE(game.IsActive(leaf(0)));
  game.Click(leaf(1));
  game.Wait(1.5f);
  // 1.5 s is time for the wrong pair to be shown and then hung up again.
  EXPECT_TRUE(game.IsActive(leaf(0))) << "it was no pair";
  pick(0);
  pick(8);
  // Leaves 0 and 8 are a pair and already gone, leaf 1 is a single pick that waits for its
  // partner. Reopening undoes both states.
  game.Click(leaf(1));
  game.Click("away");
  game.Wait(0.6f);
  game.Open();
  EXPECT_TRUE(game.IsActive(leaf(8)));
  // Leaf 2 was never touched, so its colour shows how an unpicked leaf looks.
  EXPECT_EQ(game.Read(leaf(1) + ": Picture.color"), game.Read(leaf(2) + ": Picture.color"));
  // Eight pairs use each of the leaves 0 to 15 once, and the story stays empty until the last pair
  // has gone.
  for (const auto& [one, other] : {std::pair(3, 1), {0, 8}, {2, 12}, {4, 14}, {5, 13}, {6, 10}, {7, 9}, {11, 15}}) {
    EXPECT_EQ(game.Story(), "");
    pick(one);
    pick(other);
  }
  game.Wait(4);
  EXPECT_EQ(game.Story(), "AfterSolving1; solved; ");
  EXPECT_EQ(StoryOfSkipping("leaves", "host/buttons/skip"), "AfterSolving1; solved; ");
}

TEST(Gems, LieAsOnTheScroll) {
  BoardPlayer game("gems");
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  const auto exchange = [&](int one, int other) {
    game.Click("stones/" + engine::ToText(one));
    game.Click("stones/" + engine::ToText(other));
  };
  const engine::Vector2 place = game.Where("stones/5");
  // The second press puts the stone back; otherwise the exchange that follows would start with the
  // wrong pick.
  game.Click("stones/5", 2);
  EXPECT_FALSE(game.IsActive("stones/5/glow"));
  exchange(5, 1);
  game.Wait(0.2f);
  game.Picture("gliding");
  game.Click("away");
  game.Wait(0.6f);
  game.Open();
  EXPECT_EQ(game.Where("stones/5"), place);
  // Each exchange brings its second stone to rest: 1 after the first, then 2, 3 and so on up to 8,
  // none of which is touched again. With stone 8 the last one, 9, is right too.
  for (const auto& [one, other] : {std::pair(5, 1), {5, 2}, {9, 3}, {5, 4}, {7, 5}, {9, 6}, {9, 7}, {9, 8}}) {
    EXPECT_EQ(game.Story(), "");
    exchange(one, other);
    // The stones have to finish gliding before the next pick.
    game.Wait(0.6f);
  }
  game.Picture("solved");
  game.Wait(4);
  EXPECT_EQ(game.Story(), "AfterSolving2; solved; ");
  EXPECT_EQ(StoryOfSkipping("gems", "host/buttons/skip"), "AfterSolving2; solved; ");
}

TEST(TicketClock, LetsItsHandLeaveEachPointAsOftenAsItSays) {
  BoardPlayer game("path");
  Cinema cinema(game);
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  const auto count = [&](int point) { return game.Read("numbers/" + engine::ToText(point) + ": Text.text"); };
  cinema.Push(4, "r");  // the hand is elsewhere
  cinema.Push(0, "l");  // nothing lies there
  EXPECT_EQ(count(0), "2");
  // Down, up and down again: point 0 would have gone from 2 to 0, so reading 2 shows that the
  // numbers were set back.
  cinema.Push(0, "dud");
  EXPECT_EQ(count(0), "2") << "the point below was used up: all begins anew";
  const engine::Vector2 at = game.Where("points/0");
  game.Drag(at, at + engine::Vector2{0, -80});
  game.Click("away");  // while the hand moves
  game.Wait(0.6f);
  game.Open();
  EXPECT_EQ(count(0), "2");
  EXPECT_EQ(game.Where("path/points/0/hand"), game.Where("points/0"));
  // Two drags, but the second comes while the hand is on its way and isn't counted: the number
  // falls from 2 to 1 and not to 0.
  game.Drag(at, at + engine::Vector2{0, -80});
  game.Drag(at, at + engine::Vector2{80, 0});  // while the hand moves
  EXPECT_EQ(count(0), "1");
  game.Click("host/buttons/again");
  game.Wait(2);
  // With three points in a row, numbered from 0, the hand goes 3, 0, 1, 2, 5, 4, 7, 6, 7. It
  // leaves point 0 twice, as its number asks, and stands on 7 for the last move to 8.
  cinema.Push(0, "durrdldlr");
  EXPECT_EQ(game.Story(), "");
  cinema.Push(7, "r");
  game.Picture("solved");
  game.Wait(5.2f);
  EXPECT_EQ(game.Story(), "sol1_Completed; solved; ");
  EXPECT_EQ(StoryOfSkipping("path", "host/buttons/skip"), "sol1_Completed; solved; ");
}

TEST(FloorPlanks, GiveWayWhenBothTheirStonesAreRight) {
  BoardPlayer game("planks");
  Cinema cinema(game);
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  const engine::Vector2 place = game.Where("ruby");
  game.Click("places/0");
  game.Picture("picked");
  game.Click("places/0");
  // The same with another place, so no pick is left over when the real exchange begins.
  game.Click("places/3");
  game.Click("places/3");
  EXPECT_EQ(game.Where("ruby"), place) << "whatever is picked twice stays";
  game.Click("places/0");
  game.Click("places/3");
  game.Wait(0.2f);
  game.Click("away");  // while two stones exchange their places
  game.Wait(0.6f);
  game.Open();
  EXPECT_EQ(game.Where("ruby"), place);
  game.Click("places/0");
  game.Click("places/3");
  game.Wait(0.2f);
  // "Again" has to win over the exchange that is under way, or the stones would still arrive at
  // their new places after the reset.
  game.Click("host/buttons/again");
  game.Wait(2);
  EXPECT_EQ(game.Where("ruby"), place) << "it begins anew while two stones exchange their places";
  // Places 0, 1 and 2 each change with the one three further on. The first plank goes after the
  // second exchange, and the last exchange completes the board.
  cinema.Exchange(0, 3);
  game.Picture("tilted");
  cinema.Exchange(1, 4);
  EXPECT_FALSE(game.IsActive("floor/0"));
  EXPECT_EQ(game.Story(), "");
  cinema.Exchange(2, 5);
  game.Picture("solved");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "Sol2_Comnplete; solved; ");
  EXPECT_EQ(StoryOfSkipping("planks", "host/buttons/skip"), "Sol2_Comnplete; solved; ");
}

TEST(FloorPlanks, PickAStoneThatIsPressedAgainBecauseTheyStillMove) {
  BoardPlayer game("planks");
  // The first two presses start an exchange; the two on place 1 come while it may still run. They
  // are too far apart for a double click and yet must end in one pick.
  for (const char* place : {"places/0", "places/3", "places/1", "places/1"}) {
    game.Click(place);
    game.Wait(0.5f);  // no double click
  }
  EXPECT_FALSE(game.IsActive("places/1/picked"));
  game.WaitUntil([&] { return game.IsActive("places/1/picked"); });
  // If the second press were still to come into effect, it would put the stone down in this time.
  game.Wait(0.5f);
  EXPECT_TRUE(game.IsActive("places/1/picked"));
}

TEST(Typewriter, WritesOneWord) {
  BoardPlayer game("letters");
  Cinema cinema(game);
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  const engine::Vector2 begin = game.Where("letters/paper");
  cinema.Type("BPM");
  game.Wait(1.1f);
  // The sheet moves to the left as letters are written, and a wrong letter takes it back to the
  // beginning.
  EXPECT_LT(game.Where("letters/paper").x, begin.x);
  // U is right after BPM, A is not. It is typed before the sheet has come to rest, so the way back
  // must replace the move that is still going on.
  cinema.Type("UA");
  game.Wait(1.1f);
  EXPECT_EQ(game.Where("letters/paper"), begin) << "a wrong letter, while the sheet still moved";
  // The right word without its first letter; the letters that follow must not count by themselves.
  cinema.Type("PMUKV");
  EXPECT_EQ(game.Story(), "") << "it begins with another letter";
  cinema.Type("BPMUKV");
  game.Wait(0.1f);
  // Here the host tells the end at once and not seconds after the marker.
  EXPECT_EQ(game.Story(), "Sol3_completed; solved; ");
  EXPECT_EQ(StoryOfSkipping("letters", "host/buttons/skip"), "Sol3_completed; solved; ");
}

TEST(TornPhoto, IsWholeWhenEachPieceLiesOnItsPlace) {
  BoardPlayer game("photo");
  Cinema cinema(game);
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  const engine::Vector2 place = game.Where("pieces/0");
  // Piece 4 refuses the pick, so the click on piece 0 becomes the first of a pair and not the
  // second.
  cinema.Swap(4, 0);
  EXPECT_TRUE(game.IsActive("pieces/0/glow")) << "the pinned one can't be picked";
  game.Click("pieces/4");
  // Piece 4 is passed over again, and piece 3 changes with piece 0, which is still picked from
  // before.
  game.Click("pieces/3");
  game.Wait(0.1f);
  game.Picture("gliding");
  game.Click("away");
  game.Wait(0.6f);
  game.Open();
  EXPECT_EQ(game.Where("pieces/0"), place);
  // Eight pieces can move, and seven exchanges are enough: the first of each pair isn't touched
  // again, and the last exchange settles two at once. Piece 4 is missing as it is pinned.
  for (const auto& [one, other] : {std::pair(0, 3), {1, 3}, {2, 3}, {3, 6}, {5, 6}, {6, 7}, {7, 8}}) {
    EXPECT_EQ(game.Story(), "");
    cinema.Swap(one, other);
  }
  game.Picture("solved");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "Sol4Completed; solved; ");
  EXPECT_EQ(StoryOfSkipping("photo", "host/buttons/skip"), "Sol4Completed; solved; ");
}

TEST(CinemaCurtain, ShowsTheSunriseWhenItsColumnsStandRight) {
  BoardPlayer game("columns");
  Cinema cinema(game);
  game.Picture("begin");
  game.LookAt("columns/canvas/how", "hints/close");
  game.LookAt("columns/canvas/help", "hints/close");
  // Reads how far a column is drawn, where 0.5 is the position at the beginning.
  const auto stand = [&](int column) {
    return std::stof(game.Read("column" + (column ? "[" + engine::ToText(column) + "]" : "") + ": Scroll._t"));
  };
  // Column 3 isn't touched itself. The tolerance allows for a drag that doesn't end exactly at
  // 0.4.
  cinema.Draw(2, 0.4f);
  EXPECT_NEAR(stand(3), 0.35f, 0.03f) << "it moves against the third";
  game.Click("columns/canvas/again");
  game.Wait(2);
  EXPECT_EQ(stand(3), 0.5f);
  // Asks for twice the full way; the column has to stop before 1.
  cinema.Draw(0, 2);
  EXPECT_LT(stand(0), 1) << "none reaches its end";
  game.Click("columns/canvas/close");
  game.Open();
  cinema.Draw(1, 0.75f);
  game.Picture("half");
  EXPECT_EQ(game.Story(), "");
  // With this second draw the whole board stands right, since drawing one column can move others
  // along.
  cinema.Draw(3, 0.25f);
  game.Picture("solved");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "puzzle; solved; ");
  EXPECT_EQ(StoryOfSkipping("columns", "columns/canvas/skip"), "puzzle; solved; ");
}

TEST(Telegraph, WantsThreeAnglesInTheirOrder) {
  BoardPlayer game("dial");
  Steamer steamer(game);
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  // The turns add up. From the beginning this is -30, the second angle, which doesn't count while
  // the first is open. The next turn leads to -125, and the other end of the pointer is then at
  // 55, near enough to the first angle of 60.
  steamer.TurnPointer(-30);  // the second comes before the first
  EXPECT_FALSE(game.IsActive("lamps/0/on"));
  steamer.TurnPointer(-95);  // the other end of the pointer
  EXPECT_TRUE(game.IsActive("lamps/0/on"));
  // From -125 to -55, which matches nothing; the following 25 lead to -30 and light the second
  // lamp.
  steamer.TurnPointer(70);
  EXPECT_FALSE(game.IsActive("lamps/1/on"));
  steamer.TurnPointer(25);
  EXPECT_TRUE(game.IsActive("lamps/1/on"));
  game.Picture("half");
  game.Click("host/buttons/again");
  EXPECT_FALSE(game.IsActive("lamps/0/on"));
  game.Wait(2);
  // Played straight through, the pointer stands at 60, then at -30, then at 90.
  for (const float turn : {60.0f, -90.0f, 120.0f}) {
    EXPECT_EQ(game.Story(), "");
    steamer.TurnPointer(turn);
  }
  steamer.TurnPointer(30);  // nothing is left to match
  game.Wait(5);
  EXPECT_EQ(game.Story(), "box1stinner; solved; ");
  EXPECT_EQ(StoryOfSkipping("dial", "host/buttons/skip"), "box1stinner; solved; ");
}

TEST(ShipsLamps, ShineOnTheCaptain) {
  BoardPlayer game("lamps");
  Steamer steamer(game);
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  steamer.TurnLamp(2, 1);
  game.Click("lamps/press");
  // Shorter than a turn, so leaving breaks it off; the board must still be playable and solvable
  // after the reopening.
  game.Wait(0.3f);
  game.Click("story/away");  // while a lamp turns
  game.Wait(1.2f);
  game.Open();
  steamer.TurnLamp(0, 2);
  steamer.TurnLamp(1, 3);
  EXPECT_EQ(game.Story(), "");
  // Lamp 2 isn't turned again after the reopening, so what it shows then has to be part of the
  // solution.
  steamer.TurnLamp(3, 2);
  game.Picture("solved");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "roundsolving; solved; ");
  EXPECT_EQ(StoryOfSkipping("lamps", "host/buttons/skip"), "roundsolving; solved; ");
}

TEST(Rings, CarryEachSignToItsPlace) {
  BoardPlayer game("symbols");
  Steamer steamer(game);
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  const engine::Vector2 place = game.Where("signs/7"), aside = game.Where("points/0");
  game.Click("signs/6");
  game.Wait(0.6f);
  EXPECT_EQ(game.Where("signs/6"), game.Where("points/4")) << "it doesn't lie beside the empty place";
  // Two presses 0.1 s apart on the fixed spot, as the sign itself has left it by the second one.
  // If both counted, the sign would not end at point 0.
  for (int press = 0; press < 2; ++press) {
    game.Player::Click(place);
    game.Wait(0.1f);
  }
  game.Wait(1);
  EXPECT_EQ(game.Where("signs/7"), aside) << "a double click is one";
  steamer.TurnRing("left");
  game.Picture("half");
  game.Click("host/buttons/again");
  // Back at once, without a wait.
  EXPECT_EQ(game.Where("signs/7"), place);
  game.Wait(2);
  steamer.TurnRing("left");
  // This turn is broken off by leaving. The finished work on the left ring isn't repeated
  // afterwards, so only the right one is left to do.
  game.Click("left/turn");
  game.Click("away");  // while it turns
  game.Wait(0.6f);
  game.Open();
  EXPECT_EQ(game.Story(), "");
  steamer.TurnRing("right");
  game.Picture("solved");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "aftersolv2; solved; ");
  EXPECT_EQ(StoryOfSkipping("symbols", "host/buttons/skip"), "aftersolv2; solved; ");
}

TEST(Chart, IsWholeWhenEachPieceShowsItsOwnPicture) {
  BoardPlayer game("map");
  Steamer steamer(game);
  game.Picture("begin");
  game.LookAt("map/canvas/how", "hints/close");
  game.LookAt("map/canvas/help", "hints/close");
  steamer.PutRight(1);
  game.Click("map/canvas/again");
  game.Wait(2);
  steamer.PutRight(0);
  game.Click("map/canvas/close");
  game.Open();
  // Nine pieces, and the story must stay empty until the last is right. Piece 0 is put right here
  // too, whatever was left of it from before the closing.
  for (int piece = 0; piece < 9; ++piece) {
    EXPECT_EQ(game.Story(), "");
    steamer.PutRight(piece);
  }
  game.Picture("solved");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "afterpuz; solved; ");
  EXPECT_EQ(StoryOfSkipping("map", "map/canvas/skip"), "afterpuz; solved; ");
}

TEST(Inlays, ChangePlacesWithThoseOfTheirShape) {
  BoardPlayer game("swap");
  const auto exchange = [&](const std::string& one, const std::string& other) {
    game.Click(one);
    game.Click(other);
  };
  game.Picture("begin");
  game.LookAt("swap/canvas/how", "hints/close");
  game.LookAt("swap/canvas/help", "hints/close");
  const engine::Vector2 place = game.Where("round");
  // The square doesn't fit, so the round one stays picked and the square isn't picked in its
  // place.
  exchange("round", "square");
  EXPECT_TRUE(game.IsActive("round/glow")) << "another shape";
  EXPECT_FALSE(game.IsActive("square/glow"));
  game.Picture("picked");
  game.Click("round");
  EXPECT_FALSE(game.IsActive("round/glow"));
  exchange("round", "round[1]");
  game.Wait(0.2f);
  game.Click("swap/canvas/close");  // while they glide
  game.Open();
  EXPECT_EQ(game.Where("round"), place);
  // Each shape has three pieces that go round in two exchanges: from X, X1, X2 the first makes X1,
  // X, X2 and the second X2, X, X1. All three shapes have to be done before the marker appears.
  for (const std::string shape : {"round", "square", "pointed"}) {
    EXPECT_EQ(game.Story(), "");
    exchange(shape, shape + "[1]");
    game.Wait(0.5f);
    exchange(shape + "[1]", shape + "[2]");
    game.Wait(0.5f);
  }
  game.Picture("solved");
  EXPECT_EQ(game.Story(), "PuzzleFinish; ");
  const engine::Vector2 right = game.Where("round");
  // Between the solution and the end of the scene there are seconds in which the player can still
  // click, and the board must no longer react.
  exchange("round", "round[1]");
  game.Wait(0.5f);
  EXPECT_EQ(game.Where("round"), right) << "it was solved";
  game.Wait(6);
  EXPECT_EQ(game.Story(), "PuzzleFinish; solved; ");
  EXPECT_EQ(StoryOfSkipping("swap", "swap/canvas/skip"), "PuzzleFinish; solved; ");
}

TEST(CryptFloor, BringsItsGoldIntoTheMiddle) {
  BoardPlayer game("rings");
  game.Picture("begin");
  game.LookAt("rings/canvas/how", "hints/close");
  game.LookAt("rings/canvas/help", "hints/close");
  const engine::Vector2 place = game.Where("tile");
  // Pressing one tile moves others, here the first one as well, so a single place is enough to see
  // whether a move was undone.
  game.Click("tile[4]");
  game.Wait(0.8f);
  EXPECT_NE(game.Where("tile"), place);
  game.Picture("half");
  game.Click("rings/canvas/close");
  game.Open();
  EXPECT_EQ(game.Where("tile"), place);
  game.Click("tile[4]");
  game.Wait(0.3f);
  game.Click("tile[3]");  // while others move
  game.Wait(0.1f);
  // 0.4 s after the first press its move may still go on; the tile has to be back at once all the
  // same, and the wait of 2 s follows before the next press.
  game.Click("rings/canvas/again");
  EXPECT_EQ(game.Where("tile"), place);
  game.Wait(2);
  // Four presses in this order solve it. Each waits 0.8 s so that the move before it is over.
  for (const char* tile : {"tile[4]", "tile[8]", "tile[11]", "tile[7]"}) {
    EXPECT_EQ(game.Story(), "");
    game.Click(tile);
    game.Wait(0.8f);
  }
  game.Picture("solved");
  game.Wait(6);
  EXPECT_EQ(game.Story(), "PuzzleCompleted; solved; ");
  EXPECT_EQ(StoryOfSkipping("rings", "rings/canvas/skip"), "PuzzleCompleted; solved; ");
}
