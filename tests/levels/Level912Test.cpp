/*
 * Plays QM_912 by clicks, drags and hints, and checks moments that depend on the order of steps or
 * on leaving halfway. A test first lets hints bring the game to the wanted point, then acts
 * through Press and Use, and at last reads which objects are active and what their texts and
 * pictures are. The player drives the same game that the tests click in, so hints go on from
 * whatever the clicks have left. Where a test ends with FollowHints, the rest of the level must
 * still be playable from there.
 */
#include "tests/levels/LevelPlayer.h"
#include "tests/levels/Solutions.h"

// What is special in Klara's last sky: EveryLevel plays it to its end.

namespace {

class Level912 : public testing::Test {
 protected:
  Player game{"QM_912"};
  // Holds on to game, so it has to be declared after it: members are initialised in the order of
  // their declaration.
  LevelPlayer player{game};

  void Press(const std::string& thing) {
    game.WaitFor(thing);
    game.Click(thing);
    game.Wait(1);
  }
  void CapProjectors() {
    for (const char* const side : {"north", "east", "south", "west"}) Press(side);
  }
  // The item must be in the bar already, since its slot is looked up at the moment of the drag.
  void Use(const std::string& item, const std::string& place) {
    game.Drag(player.SlotOf(item), place);
    game.Wait(1.2f);
  }
  void MendGear() {
    Press("T0");
    Use("cog", "aim5");
    Use("belt", "aim6");
    Press("bracket");
    Use("screw", "aim8");
    Use("screw", "aim9");
    Use("power cable", "aim10");
  }
  // Ends with the photograph in the bar and the close-up shut. Both tests that call it go on from
  // there with clicks in the room.
  void TakePhotograph() {
    while (player.SlotOf("negative").empty()) player.FollowHint();
    game.Wait(1);  // it flies into the bar
    while (game.IsActive("frame/border/close")) Press("frame/border/close");
    Press("toGallery");
    Press("T3");
    Use("negative", "aim45");
    game.WaitFor("i23");
    Press("i23");
    game.WaitUntil([this] { return !player.SlotOf("photograph").empty(); });
    Press("frame/border/close");
  }
};

}  // namespace

TEST_F(Level912, ItsSkyRisesWithWhicheverStepIsTheLast) {
  player.skips = true;
  while (player.SlotOf("star lamp").empty()) player.FollowHint();
  EXPECT_FALSE(game.IsActive("P1/bulb")) << "it is in the lamp";
  game.Wait(1);  // the lamp flies into the bar
  while (game.IsActive("frame/border/close")) Press("frame/border/close");
  Press("back3");
  CapProjectors();
  game.Reopen();
  Press("back1");
  MendGear();
  EXPECT_FALSE(game.IsActive("/sky"));  // its lamp still lacks the plates
  game.Reopen();
  // Reads twice: the inner Read tells which object the field refers to, the outer one gives the
  // text of that object, such as "100%".
  const auto shown = [this](const char* text) { return game.Read(game.Read(text) + ": Text.text"); };
  while (shown("ProgressManager.progressText") != "100%") player.FollowHint();
  game.WaitFor("dialogue/strip/close");
  // Taken only when the closing words are up. A clock that still ran would show another text two
  // seconds later.
  const std::string time = shown("TimerManager.TimerText");
  game.Wait(2);
  EXPECT_EQ(shown("TimerManager.TimerText"), time) << "nobody loses time by reading how it ends";
  player.FollowHints();
}

TEST_F(Level912, SaysWhatItsSkyIsWhenAllOfItCanBeSeen) {
  player.skips = true;
  while (!game.IsActive("Z0/lower")) player.FollowHint();
  player.Settle();
  // Here the cable is the last step; in the test above it goes in while the lamp is still
  // unfinished.
  game.Drag(player.SlotOf("power cable"), "aim10");
  game.WaitFor("dialogue/strip/close");
  EXPECT_TRUE(game.IsActive("sky/stars"));
  EXPECT_EQ(game.Read("sky/stars: Picture.color"), "[1,1,1,1]");
}

TEST_F(Level912, HelpsWithTheColourWheelWhicheverClueWasSeenLast) {
  TakePhotograph();
  Press("T3");
  EXPECT_FALSE(game.IsActive("Z3/print")) << "it was taken";
  Press("frame/border/close");
  // The photograph is looked at first and the ribbon second. The test with the half painted wheel
  // takes them the other way round.
  Press(player.SlotOf("photograph"));
  Press("panelFrame/border/close");
  Press("T2");
  Press("ribbon");
  Press("frame/border/close");
  Press("T4");
  EXPECT_TRUE(game.IsActive("colours/host/buttons"));
}

TEST_F(Level912, ItsWheelStandsOpenAndShowsWhatIsStillInIt) {
  player.skips = true;
  const auto shows = [&](const char* thing) { return game.IsActive(std::string("colour-wheel-done/") + thing); };
  while (!shows("cog")) {
    player.FollowHint();
    game.Wait(2);  // until it is open
  }
  // The first restart comes while both things are still in the wheel, the second when both are
  // taken, so each state has to come back from the record.
  game.Reopen();
  game.WaitFor("rooms/room2/T4");
  EXPECT_TRUE(shows("cog") && shows("fuse"));
  while (player.SlotOf("fuse").empty()) player.FollowHint();
  game.Reopen();
  game.WaitFor("rooms/room2/T4");
  EXPECT_FALSE(shows("cog") || shows("fuse"));
  player.FollowHints();
}

TEST_F(Level912, KeepsItsHalfPaintedWheelWhileThePlayerLooksAtThePhotograph) {
  TakePhotograph();
  Press("T2");
  Press("ribbon");
  Press("frame/border/close");
  Press("T4");
  Press("blue-123");
  Press(player.SlotOf("photograph"));
  Press("hintButton/press");
  // Help must point at the cross that closes the photograph; less than 5 away counts as on it.
  EXPECT_LT((game.Where("pointers/ring/picture") - game.Where("panelFrame/border/close")).Length(), 5);
  Press("panelFrame/border/close");
  EXPECT_EQ(game.Read("panes/1: Picture.picture"), "art/912/colours/blue.png");
  EXPECT_TRUE(game.IsActive("colours/host/buttons")) << "now both clues have been seen";
  SolutionOf("912/colours")(game);
  game.Click(player.SlotOf("photograph"));  // closes when the wheel opens
  game.WaitFor("i24");
}
