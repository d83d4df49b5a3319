/*
 * Plays QM_917 and checks that finds, drops and hints hold up when the player takes another order,
 * walks off or leaves in the middle of a movement. Some tests click their whole way by hand,
 * others let hints reach the stage and then depart from them. A restart right after an action
 * shows whether its result was recorded before its animation ended. The tests about hints look at
 * the room or close-up in which the player stands after asking for help.
 */
#include "tests/levels/LevelPlayer.h"

// What is special in the frozen lake: EveryLevel plays it to its end.

namespace {

class Level917 : public testing::Test {
 protected:
  Player game{"QM_917"};
  LevelPlayer player{game};
};

}  // namespace

// Planks, fish and clues count the same in any order, and whenever the game was left in between.
TEST_F(Level917, PlanksFishAndCluesComeInAnyOrder) {
  player.skips = true;
  const auto click = [this](const char* thing) {
    game.WaitFor(thing);
    game.Click(thing);
    game.Wait(2);
  };
  // The view is opened anew for each thing, because the restart at the end of the last call has
  // closed it.
  const auto bring = [&](const char* view, const std::string& item, const std::string& place) {
    click(view);
    game.Drag(player.SlotOf(item), place);
    game.Wait(0.2f);
    game.Reopen();  // while it still falls
  };
  click("dialogue/strip/close");
  click("i1.0");
  click("i4.0");
  bring("TP0", "plank", "aim14");
  click("toHouse");
  bring("T6", "fish", "aim37");
  click("i1.1");
  click("T5");
  click("i7");
  game.PressBack();
  bring("T11", "pole", "aim48");
  click("toLoft");
  click("T10");  // the second clue first
  game.Reopen();
  click("i4.3");
  click("T7");
  game.PressBack();
  click("T16");
  click("hood");
  EXPECT_FALSE(game.IsActive("ClueImage_1"));
  game.PressBack();
  click("back2");
  bring("T6", "fish", "aim38");
  click("back1");
  bring("TP0", "plank", "aim15");
  // Two planks and two fish were dropped, each followed by a restart after 0.2 seconds. A drop
  // that was lost or counted twice would give another number than 2.
  EXPECT_EQ(game.Read("LevelManager_917.ForRodDrop"), "2");
  EXPECT_EQ(game.Read("LevelManager_917.ForFishDrop"), "2");
  player.FollowHints();
}

TEST_F(Level917, ItsIceGlintsOnlyForWhoeverWantsSparkles) {
  for (const char* thing : {"dialogue/strip/close", "hud/settings"}) {
    game.WaitFor(thing);
    game.Click(thing);
  }
  game.WaitFor("pause/frame/glitter");
  // The glints are there before anything is chosen, so they are on by default. The click must put
  // them out at once, with the pause menu still open.
  EXPECT_TRUE(game.IsActive("room0/glints"));
  game.Click("pause/frame/glitter");
  EXPECT_FALSE(game.IsActive("room0/glints"));
}

TEST_F(Level917, TheSledgeGivesItsNetToWhoeverLeavesAtTheLastFind) {
  player.skips = true;
  while (!game.IsActive("sledge/canvas")) player.FollowHint();
  // No wait between the clicks, so that the restart comes while the last find is on its way.
  for (const char* thing : {"skate", "flask", "compass", "mitten", "whistle"})
    game.Click(std::string("sledge/things/") + thing);
  game.Reopen();  // while the last one flies
  game.WaitUntil([this] { return !player.SlotOf("landing net").empty(); });
  EXPECT_FALSE(game.IsActive("open-sledge"));
  player.FollowHints();
}

TEST_F(Level917, SailsAwayForWhoeverLeavesWhileTheSailGoesUp) {
  player.skips = true;
  while (player.SlotOf("sail").empty()) player.FollowHint();
  while (!player.SlotOf("sail").empty()) player.FollowHint();
  // The sail has just left the bar, so the restart falls into its rising. The ending must be on at
  // once, with no further hint.
  game.Reopen();
  EXPECT_TRUE(game.IsActive("cutscenes/ending"));
  // The condition also acts: each time it is asked, it closes words that have come up, which would
  // otherwise wait for a click.
  game.WaitUntil([this] {
    if (game.IsActive("dialogue/strip/close")) game.Click("dialogue/strip/close");
    return player.HasEnded();
  });
}

// The clip that frees the glass shows it at its end, and the end is shown at each visit.
TEST_F(Level917, WhatWasTakenIsGoneForGood) {
  player.skips = true;
  while (player.SlotOf("blue glass").empty()) player.FollowHint();
  const auto look = [this] {
    game.WaitFor("T0");
    game.Click("T0");
    game.WaitFor("frame/border/close");
    EXPECT_FALSE(game.IsActive("Z0/ice"));
    EXPECT_FALSE(game.IsActive("Z0/i6"));
  };
  // T0 lies in the room, so the close-up has to be shut before look can open it again.
  game.WaitUntil([this] { return !game.IsActive("frame/border"); });
  look();
  // The first look sees what the running game holds, the second what comes back from the record.
  game.Reopen();
  look();
}

TEST_F(Level917, HintsLeadWhoeverGoesBackWithTheSailOntoTheIce) {
  player.skips = true;
  while (player.SlotOf("sail").empty()) player.FollowHint();
  player.Settle();
  for (const char* thing : {"back3", "toHouse"}) {
    game.WaitFor(thing);
    game.Click(thing);
    game.Wait(1);
  }
  // One hint only: it must lead back to the ice by itself, not by way of other errands.
  player.FollowHint();
  EXPECT_TRUE(game.IsActive("rooms/room0"));
}

TEST_F(Level917, HintsLeadWhoeverHasAllFishStraightToTheOtter) {
  player.skips = true;
  while (player.SlotOf("cupboard key").empty()) player.FollowHint();
  player.Settle();
  game.WaitFor("toHouse");
  game.Click("toHouse");
  // Again a single hint, which has to open the otter's close-up from the house.
  player.FollowHint();
  game.Wait(1);
  EXPECT_TRUE(game.IsActive("Z6"));
}

// Whoever has given the otter all fish that lie below asks there, and at the yacht.
TEST_F(Level917, HintsLeadNobodyIntoTheLoftBeforeItsLadderIsDown) {
  const auto click = [this](const std::string& thing) {
    player.Settle();
    game.WaitFor(thing);
    game.Click(thing);
    game.Wait(1);
  };
  for (const char* thing : {"i4.0", "toHouse", "i4.1", "T6"}) click(thing);
  for (const char* place : {"aim37", "aim38"}) {
    player.Settle();
    game.Drag(player.SlotOf("fish"), place);
  }
  // Presses the button itself, as FollowHint would also carry out what the hint points at.
  click("hintButton/press");
  EXPECT_TRUE(game.IsActive("rooms/room1"));
  for (const char* thing : {"back1", "T3", "hintButton/press"}) click(thing);
  EXPECT_FALSE(game.IsActive("rooms/room2"));
}

TEST_F(Level917, NothingIsPointedAtInARoomThatWasLeft) {
  player.skips = true;
  while (!game.IsActive("rooms/room2")) player.FollowHint();
  player.Settle();
  // The hint is asked for but not followed, so that its ring is still up when the player walks
  // out.
  game.Click("hintButton/press");
  EXPECT_TRUE(game.IsActive("pointers/ring"));
  game.Click("back2");
  // Once back1 is there, the other room is shown; only then does a missing ring mean anything.
  game.WaitFor("back1");
  EXPECT_FALSE(game.IsActive("pointers/ring"));
}
