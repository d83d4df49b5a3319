/*
 * Plays the scene "views" and checks which close-up or panel is open after clicks that come in
 * order, too early or at random. The diary collects what the level tells, such as "bench; no
 * bench; ", so one comparison covers both the events and their order. Since views fly in and out,
 * most checks come after a wait of one flight, and those without a wait are about what must happen
 * at once.
 */
#include <random>

#include "engine/Numbers.h"
#include "tests/Player.h"

// Close-ups and inner panels: whatever the player and the level do at the same time, one is open, or none.

namespace {

// Time enough for one view to open or close. A closing that leads to another opening needs it
// twice.
constexpr float flight = 0.45f;

// Gives the text "true" or "false" and not a bool, so compare it with strings.
std::string Clickable(Player& game, int zoomShot) {
  return game.Read("NewZoomShotManager.ZoomShots[" + engine::ToText(zoomShot) + "].CanClick");
}

}  // namespace

TEST(Views, CloseUpsLieInCloseUps) {
  Player game("views");
  game.Click("room/bench");
  game.Wait(flight);
  game.Click("bench/vice");
  // No wait before this check: the bench makes way as soon as the vice is clicked.
  EXPECT_FALSE(game.IsActive("closeUps/bench"));
  game.Wait(flight);
  game.Click("close");
  // Closing the vice brings the bench back at once and tells it again, without a "no bench" in
  // between, since the bench was only covered.
  EXPECT_EQ(game.Read("Diary.text"), "bench; vice; no vice; bench; ");
  EXPECT_TRUE(game.IsActive("closeUps/bench"));
  game.Click("close");
  game.Wait(flight);
  EXPECT_EQ(game.Read("Diary.text"), "bench; vice; no vice; bench; no bench; ");
  game.Click("room/shelf");
}

TEST(Views, WhatFollowsAClosingComesRightAfterIt) {
  Player game("views");
  game.Click("room/bench");
  game.Wait(flight);
  game.Click("swap");  // closes it and opens the shelf in one step
  // The shelf is missing here although its opening has begun: an opening is told when the flight
  // is over, a closing earlier.
  EXPECT_EQ(game.Read("Diary.text"), "bench; no bench; ");
  game.Wait(flight);
  EXPECT_TRUE(game.IsActive("closeUps/shelf"));
  game.Click("close");  // the shelf's end opens the bench
  game.Wait(2 * flight);
  EXPECT_EQ(game.Read("Diary.text"), "bench; no bench; shelf; no shelf; bench; ");
  game.Click("close");
  game.Wait(flight);
  EXPECT_FALSE(game.IsActive("border/close"));
  game.Click("letterbox");
}

TEST(Views, ANoteOpensOutOfItsSlotAndItsClueIsKept) {
  Player game("views");
  EXPECT_EQ(Clickable(game, 3), "false");
  game.Click("place/note");
  EXPECT_EQ(game.Read("Diary.text"), "");
  game.Wait(flight / 2);
  const engine::Vector2 onItsWay = game.Where("border/shut");
  game.Wait(flight / 2);
  EXPECT_NE(game.Where("border/shut"), onItsWay) << "it flies in its frame";
  EXPECT_EQ(game.Read("Diary.text"), "note; ");
  EXPECT_FALSE(game.IsActive("ivy"));
  // Two rounds, so the state after the first Reopen is saved and loaded once more: the clue has to
  // stay taken, the ivy gone and the note closed.
  for (int start = 0; start < 2; ++start) {
    EXPECT_EQ(Clickable(game, 3), "true");
    EXPECT_EQ(game.Read("NewInnerPanelManager.InnerPanels[0].IsHaveClue"), "false");
    game.Reopen();
    EXPECT_FALSE(game.IsActive("ivy"));
    EXPECT_FALSE(game.IsActive("panels/note"));
  }
  game.Click("room/gate");
  game.Wait(flight);
  EXPECT_TRUE(game.IsActive("closeUps/gate"));
}

TEST(Views, AThingThatMustBeOpenedFirstSaysSoWhereItIsUsed) {
  Player game("views");
  game.Click("room/bench");
  game.Wait(flight);
  const auto said = [&] { return game.Read("words: LocalizeText.localizationKey"); };
  // Dropped beside the lamp the note brings up no words; on the lamp it does.
  game.Drag("place/note", engine::Vector2(900, 100));
  EXPECT_EQ(said(), "") << "the bench itself";
  game.Drag("place/note", "bench/lamp");
  EXPECT_EQ(said(), "QM_Drop_Held");
}

TEST(Views, ACloseUpThatOpensWhileThePlayerLeavesItsRoomStaysThere) {
  Player game("views");
  game.Click("leave");
  game.Wait(1);
  EXPECT_EQ(game.Read("Diary.text"), "bench; no bench; ");
  EXPECT_FALSE(game.IsActive("border/close"));
  // Coming back must not bring the bench up again, since it was closed with the change of rooms.
  game.Click("yard/back");
  game.Wait(1);
  EXPECT_FALSE(game.IsActive("closeUps/bench"));
  game.Click("room/bench");
}

TEST(Views, ARoomIsAsLargeAsBeforeWhenItsExitHasLedIntoACloseUp) {
  Player game("views");
  game.Click("toYard");
  game.WaitFor("yard/toBench");
  // The place of a thing stands in for the size of its room: if the yard came back at another
  // scale, the thing would lie elsewhere.
  const engine::Vector2 before = game.Where("yard/back");
  game.Click("yard/toBench");
  game.Wait(1);
  EXPECT_TRUE(game.IsActive("closeUps/bench"));
  game.Click("close");
  game.Wait(flight);
  game.Click("toYard");
  game.WaitFor("yard/back");
  EXPECT_EQ(game.Where("yard/back"), before);
}

TEST(Views, APanelReplacesACloseUp) {
  Player game("views");
  game.Click("room/bench");
  game.Wait(flight);
  game.Click("place/note");
  game.Wait(0.1f);
  EXPECT_TRUE(game.IsActive("blocker"));  // a hint would point into the flight
  game.Wait(flight);
  EXPECT_FALSE(game.IsActive("blocker"));
  EXPECT_EQ(game.Read("Diary.text"), "bench; no bench; note; ");
  // This button belongs to close-ups; the panel that is open now is closed with "shut".
  EXPECT_FALSE(game.IsActive("border/close"));
  game.Click("shut");
  game.Wait(flight);
  EXPECT_FALSE(game.IsActive("panels/note"));
  game.Click("letterbox");
}

TEST(Views, AreSwitchedForGoodAndCompletedByTheirLastPiece) {
  Player game("views");
  game.Click("unlock");
  game.Reopen();
  // Both were switched before Reopen, one on and one off, and both have to outlast it.
  EXPECT_EQ(Clickable(game, 3), "true");
  EXPECT_EQ(Clickable(game, 2), "false");
  game.Click("pick");
  EXPECT_TRUE(game.IsActive("glint"));
  game.Click("pick");
  EXPECT_FALSE(game.IsActive("glint"));
  game.Wait(0.6f + flight);
  EXPECT_EQ(game.Read("Diary.text"), "bench; ");
}

TEST(Views, OneThatCannotOpenLeavesNothingBlocked) {
  Player game("views");
  game.Click("rattle");
  game.Wait(0.3f);
  EXPECT_FALSE(game.IsActive("closeUps/gate"));
  game.Click("room/bench");
}

TEST(Views, WildClickingLeavesNothingBlocked) {
  Player game("views");
  // The standard fixes the numbers of mt19937 for a given seed, and a plain remainder keeps
  // library differences out, so the same clicks come everywhere.
  std::mt19937 chance(7);
  const std::vector<engine::Vector2> places = {{-300, -170}, {-300, 150}, {400, 0},   {100, 150},
                                               {100, -50},   {100, -150}, {300, 100}, {0, 100},
                                               {460, 300},   {460, -300}, {-580, 300}};
  for (int round = 0; round < 40; ++round) {
    for (int click = 0; click < 25; ++click) {
      game.Click(places[chance() % places.size()] + engine::Vector2{640, 360});
      // At most 7/60 s, about 0.12 s, between clicks is far less than a flight, so many of them
      // fall into one.
      game.Wait(static_cast<float>(chance() % 8) / 60);
    }
    game.Wait(2);
    // Every open view has a button that closes it; the shelf's end opens the bench.
    for (int open = 0; open < 30 && game.IsActive("border/close"); ++open) {
      // The limit of 30 keeps a view that won't close from holding the test here for good; the
      // check below then reports it.
      game.Click("border/close");
      game.Wait(2 * flight);
    }
    if (game.IsActive("shut")) game.Click("shut");
    game.Wait(flight);
    for (const char* view : {"closeUps/bench", "closeUps/vice", "closeUps/shelf", "closeUps/gate", "panels/note",
                             "panels/letterbox", "blur/shade", "border/close", "border/shut"})
      ASSERT_FALSE(game.IsActive(view)) << view << " after round " << round;
    // A panel must still open and close in the usual way before the next round begins.
    game.Click("room/letterbox");
    game.Wait(flight);
    game.Click("shut");
    game.Wait(flight);
  }
}
