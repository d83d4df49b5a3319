/*
 * Plays QM_918 and checks steps taken in another order than the hints propose, and pictures or
 * things that must be right the moment a view closes. The first two tests walk by hand through
 * rooms and close-ups, waiting before each click until the thing can be reached. The others let
 * hints come to one riddle or item and look at what is left behind. Several end with FollowHints,
 * so the unusual way must still lead to the end.
 */
#include "tests/levels/LevelPlayer.h"

// What is special in the toymaker: EveryLevel plays it to its end.

namespace {

class Level918 : public testing::Test {
 protected:
  Player game{"QM_918"};
  LevelPlayer player{game};
};

}  // namespace

TEST_F(Level918, TheLoftLeadsBackToADancerWhoWaitsForHerTrain) {
  const auto holds = [this](const char* item) { return !player.SlotOf(item).empty(); };
  while (!holds("winding key")) player.FollowHint();
  game.Reopen();
  game.Click("rooms/room1/T12");
  game.WaitFor("closeUps/room1/Z12");
  game.Wait(1);
  game.Drag(player.SlotOf("winding key"), "Z12/aim30");
  game.WaitFor("rooms/room1/toLoft");
  // Both must be gone: the close-up covers the way to the loft, and a click under screenBlocker
  // would be lost.
  game.WaitUntil([this] { return !game.IsActive("closeUps/room1/Z12") && !game.IsActive("screenBlocker"); });
  game.Click("rooms/room1/toLoft");
  game.WaitFor("rooms/room2");
  for (const char* thing : {"room2/blanket", "rooms/room2/T4", "Z4/i8"}) {
    game.WaitUntil([&] { return game.IsActive(thing) && !game.IsActive("screenBlocker"); });
    game.Wait(1);
    game.Click(thing);
  }
  game.WaitUntil([&] { return holds("carousel"); });
  // The carousel is in the bar before the dancer, and the hints have to cope with that.
  EXPECT_FALSE(holds("dancer"));
  player.FollowHints();
}

TEST_F(Level918, TheChestSendsWhoeverHasNotReadItsNumberToTheCalendar) {
  const auto click = [this](const std::string& thing) {
    game.WaitFor(thing);
    game.Click(thing);
    game.Wait(1);
  };
  click("cutscenes/intro/skip");
  game.WaitUntil([this] { return game.IsActive("phone"); });
  // The phone is awaited first and its going second. This wait alone would be over at once, before
  // the phone had come.
  game.WaitUntil([this] { return !game.IsActive("phone"); });
  click("rooms/room0/i0");
  game.WaitUntil([this] { return !player.SlotOf("music box").empty(); });
  click(player.SlotOf("music box"));
  click("P0/crank");
  click("P0/i1");
  game.WaitUntil([this] { return !player.SlotOf("workshop key").empty(); });
  click("panelFrame/border/close");
  click("rooms/room0/T10");
  game.Drag(player.SlotOf("workshop key"), "Z10/aim11");
  click("rooms/room0/toWork");
  click("rooms/room1/T2");
  // Asked at the chest in rooms/room1, the hint must change the room, since the number is read in
  // rooms/room0.
  click("hintButton/press");
  EXPECT_TRUE(game.IsActive("rooms/room0"));
  click("rooms/room0/T0");
  player.FollowHints();
}

TEST_F(Level918, ItsToysLeaveTheBagWhenTheyHaveGivenAll) {
  player.skips = true;
  while (player.SlotOf("lens").empty()) player.FollowHint();
  game.Wait(2);
  for (const char* const toy : {"music box", "carousel"}) EXPECT_EQ(player.SlotOf(toy), "");
  // Looks once more after a restart, as an emptied toy could come back with the record.
  game.Reopen();
  for (const char* const toy : {"music box", "carousel"}) EXPECT_EQ(player.SlotOf(toy), "");
  player.FollowHints();
}

TEST_F(Level918, ItsMarbleRunStaysLaidWhenTheBoardHasClosed) {
  player.skips = true;
  while (!game.IsActive("track/canvas")) player.FollowHint();
  game.WaitFor("track/canvas/skip");
  game.Click("track/canvas/skip");
  game.WaitUntil([this] { return !game.IsActive("track/canvas"); });
  // Read as soon as the board is gone, so the finished track must be in the close-up by then.
  EXPECT_EQ(game.Read("Z6/open-track: Picture.picture"), "art/918/track-done.png");
}

TEST_F(Level918, ItsBellHangsInTheHarbourBeforeTheCloseUpShuts) {
  player.skips = true;
  while (!game.IsActive("jetty/host/buttons")) {
    player.FollowHint();
    player.Settle();
  }
  game.Click("jetty/host/buttons/skip");
  // Ends with whichever comes first, the bell or the closing of the view. The check below then
  // tells which it was: Z9 must still be open.
  game.WaitUntil([this] { return game.IsActive("Z9/i12") || !game.IsActive("Z9"); });
  EXPECT_TRUE(game.IsActive("Z9"));
  player.FollowHints();
}
