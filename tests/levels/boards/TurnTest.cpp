/*
 * Breaks into the moves of four boards, by closing, beginning again or pressing something else
 * while a piece still turns, slides or walks, and checks that the board is as it was. Then it runs
 * the shared solutions, fixed lists of presses that count from the beginning: a single press kept
 * from before would lead them astray.
 */
#include "tests/levels/BoardPlayer.h"
#include "tests/levels/boards/TurnBoards.h"

// A reset or closing ends what moves: were it not so, the way to the solution would no longer lead there.

TEST(Pipes, CarryTheAirWhenEachPieceStandsUpright) {
  BoardPlayer game("pipes");
  game.Picture("begin");
  game.LookAt("pipes/canvas/how", "hints/close");
  game.LookAt("pipes/canvas/help", "hints/close");
  // SolvePipes presses this piece once, so a press that outlived closing or beginning again would
  // leave it turned one step too far.
  game.Click("pieces/left");
  game.Click("pipes/canvas/close");
  game.Open();
  game.Click("pieces/left");
  game.Click("pieces/right");  // while another one turns
  game.Click("pipes/canvas/again");
  game.Wait(2);
  SolvePipes(game);
  game.Picture("solved");
  EXPECT_EQ(game.Story(), "puzzlecompleted; ");
  game.Wait(6);
  EXPECT_EQ(game.Story(), "puzzlecompleted; solved; ");
  EXPECT_EQ(StoryOfSkipping("pipes", "pipes/canvas/skip"), "puzzlecompleted; solved; ");
}

TEST(RingChest, OpensWhenEachGlassHasItsColourTwice) {
  BoardPlayer game("ringsOfGems");
  game.Picture("begin");
  game.LookAt("rings/canvas/how", "hints/close");
  game.LookAt("rings/canvas/help", "hints/close");
  const auto press = [&](const std::string& knob, float wait) {
    game.Click("lid/" + knob);
    game.Wait(wait);
  };
  // Two marks are kept: turning a ring is told by the gem's position, a swap by its picture.
  const engine::Vector2 place = game.Where("inner/gem");
  const std::string colour = game.Read("inner/gem: Sprite.picture");
  press("turnInner", 0.5f);
  game.Click("rings/canvas/close");
  game.Open();
  EXPECT_EQ(game.Where("inner/gem"), place);
  press("swap0", 0);  // closed before the knob has sprung back
  game.Click("rings/canvas/close");
  game.Open();
  EXPECT_EQ(game.Read("inner/gem: Sprite.picture"), colour);
  press("swap0", 0.3f);
  press("turnInner", 0.5f);
  press("swap2", 0.3f);  // while a ring turns
  game.Picture("turning");
  game.Click("rings/canvas/again");
  game.Wait(2);
  SolveRings(game);
  game.Picture("solved");
  game.Wait(6);
  EXPECT_EQ(game.Story(), "PuzzleCompleted_1; solved; ");
  EXPECT_EQ(StoryOfSkipping("ringsOfGems", "rings/canvas/skip"), "PuzzleCompleted_1; solved; ");
}

TEST(GhostTrain, HasEachKindOfMonsterInItsRow) {
  BoardPlayer game("monsters");
  game.Picture("begin");
  game.LookAt("monsters/canvas/how", "hints/close");
  game.LookAt("monsters/canvas/help", "hints/close");
  // Where the monsters of five cells stand now. The vectors are compared as a whole, so a single
  // monster out of place is enough to fail.
  const auto windows = [&] {
    std::vector<engine::Vector2> places;
    for (const char* cell : {"cell", "cell[1]", "cell[2]", "cell[3]", "cell[6]"})
      places.push_back(game.Where(std::string("windows/") + cell + "/monster"));
    return places;
  };
  const std::vector<engine::Vector2> begin = windows();
  game.Click("windows/right0");
  game.Wait(0.1f);
  game.Picture("pushed");
  game.Click("windows/down0");  // while a row is pushed
  game.Click("monsters/canvas/close");
  game.Open();
  EXPECT_EQ(windows(), begin);
  // The same break once more, 0.1 seconds into a push, but ended by beginning again instead of
  // closing.
  game.Click("windows/up0");
  game.Wait(0.1f);
  game.Click("monsters/canvas/again");
  game.Wait(2);
  EXPECT_EQ(windows(), begin);
  SolveMonsters(game);
  game.Picture("solved");
  EXPECT_EQ(game.Story(), "PuzzleComplete; ");
  game.Wait(6);
  EXPECT_EQ(game.Story(), "PuzzleComplete; solved; ");
  EXPECT_EQ(StoryOfSkipping("monsters", "monsters/canvas/skip"), "PuzzleComplete; solved; ");
}

TEST(WeatherHouse, IsLeftByBothWhoGetWhatTheyLike) {
  BoardPlayer game("figures");
  game.Picture("begin");
  game.LookAt("figures/canvas/how", "hints/close");
  game.LookAt("figures/canvas/help", "hints/close");
  const engine::Vector2 home = game.Where("woman/body");
  const auto take = [&](const std::string& thing) {
    game.Click("meadow/" + thing);
    game.Wait(0.3f);
  };
  TakeAll(game, 1);
  game.Wait(0.5f);
  // The three things of kind 1 bring her to the left of her home; one wrong thing below is enough
  // to send her all the way back.
  EXPECT_LT(game.Where("woman/body").x, home.x);
  EXPECT_TRUE(game.IsActive("woman/wants/butterfly"));
  take("5");
  game.Picture("half");
  take("2");  // wanted, too, but not for him
  EXPECT_EQ(game.Where("woman/body"), home);
  take("2");  // not yet
  EXPECT_FALSE(game.IsActive("meadow/glow"));
  // Remembered as a position, so that the second click falls on the same spot even if the first
  // has taken the snail away.
  const engine::Vector2 snail = game.Where("meadow/5");
  for (int click = 0; click < 2; ++click) {
    game.Player::Click(snail);
    game.Wait(0.25f);
  }
  EXPECT_FALSE(game.IsActive("meadow/glow[1]")) << "a double click takes one thing";
  for (const char* thing : {"5", "5"}) take(thing);
  game.Click("figures/canvas/close");  // while he walks
  game.Open();
  EXPECT_TRUE(game.IsActive("man/wants/snail"));

  for (int kind = 1; kind <= 8; ++kind) TakeAll(game, kind);
  game.Picture("found");
  // Right after the last thing is taken, before the latch has appeared: beginning again must also
  // call off the latch that was on its way.
  game.Click("figures/canvas/again");
  game.Wait(3);
  EXPECT_FALSE(game.IsActive("meadow/latch")) << "for what has begun again";
  for (int kind = 1; kind <= 8; ++kind) TakeAll(game, kind);
  // After the same 24 things, three each of eight kinds, the latch does come, and the board is won
  // by pressing it.
  game.WaitFor("meadow/latch");
  game.LookAt("figures/canvas/help", "hints/close");
  take("5");  // nobody wants anything any more
  game.Click("meadow/latch");
  game.Picture("solved");
  game.Wait(7);
  EXPECT_EQ(game.Story(), "PuzzleCompleted; solved; ");
  EXPECT_EQ(StoryOfSkipping("figures", "figures/canvas/skip"), "PuzzleCompleted; solved; ");
}
