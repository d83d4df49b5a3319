/*
 * Plays one level by following hints up to a certain point, then goes on by hand to try what a
 * player might do there. Each test gets a fresh fixture, whose LevelPlayer drives the same game
 * that the test clicks in directly. Results are read from which objects are active, from what lies
 * in the bar and from the key of the caption shown. Reopen() in the middle of a test checks that a
 * state outlives the level being opened again.
 */
#include "tests/levels/LevelPlayer.h"

// What is special in the missing lighthouse: EveryLevel plays it to its end.

namespace {

class Level919 : public testing::Test {
 protected:
  Player game{"QM_919"};
  LevelPlayer player{game};
};

}  // namespace

// The map is expected to open at sheet 1: the right button leads to 2, the double click back to 1,
// one more click to 0. Leaving it unfinished brings back 1.
TEST_F(Level919, TheMapTurnsBackUntilItIsSetRight) {
  const auto look = [this] {
    game.Click("rooms/room1/T7");
    game.WaitUntil([this] { return game.IsActive("closeUps/room1/Z7"); });
    game.Wait(1);
  };
  const auto leave = [this] {
    game.Click("frame/border/close");
    game.WaitUntil([this] { return !game.IsActive("closeUps/room1/Z7"); });
    game.Wait(1);
  };
  while (!game.IsActive("closeUps/room1/Z7")) player.FollowHint();
  game.Wait(1);
  game.Click("Z7/RightButton");
  game.Wait(1);
  // The place is taken once, so both clicks fall on one point with no wait between them. If both
  // counted, sheet 0 would show, not 1.
  const engine::Vector2 left = game.Where("Z7/LeftButton");
  for (int click = 0; click < 2; ++click) game.Click(left);
  EXPECT_TRUE(game.IsActive("sheets/1")) << "a double click turns one sheet";
  game.Wait(1);
  game.Click("Z7/LeftButton");
  EXPECT_TRUE(game.IsActive("sheets/0"));
  leave();
  look();
  EXPECT_TRUE(game.IsActive("sheets/1")) << "it was left before it was set right";
  // Sheet 1 answers with a caption and the item stays in the bar; the same drag succeeds further
  // down, once sheet 0 is open.
  game.Drag(player.SlotOf("key head"), "Z7/aim32");
  EXPECT_EQ(game.Read("caption/strip/text: LocalizeText.localizationKey"), "QM_L919_Look_Sheet");
  game.Wait(1);
  EXPECT_FALSE(player.SlotOf("key head").empty()) << "this sheet has no hollow";
  game.Click("Z7/LeftButton");
  game.Drag(player.SlotOf("key head"), "Z7/aim32");
  game.WaitFor("Z7/i6");
  leave();
  look();
  EXPECT_TRUE(game.IsActive("Z7/i6"));
  EXPECT_FALSE(game.IsActive("Z7/RightButton")) << "another sheet would hide the book";
  game.Reopen();
  look();
  EXPECT_TRUE(game.IsActive("Z7/i6"));
  EXPECT_FALSE(game.IsActive("Z7/sheets"));
  // The detour by hand must leave the hints able to lead to the end.
  player.FollowHints();
}

TEST_F(Level919, NoTileReachesTheStoveThroughItsClosedFlap) {
  while (player.SlotOf("white tile").empty()) player.FollowHint();
  game.Reopen();
  game.WaitFor("rooms/room0/T5");
  game.Click("rooms/room0/T5");
  game.WaitFor("Z5/flap");
  game.Drag(player.SlotOf("white tile"), "Z5/flap");
  game.Wait(1);
  EXPECT_FALSE(player.SlotOf("white tile").empty());
  EXPECT_EQ(game.Read("caption/strip/text: LocalizeText.localizationKey"), "QM_L919_Early_Tiles");
  game.Click("Z5/flap");
  game.Wait(1);
  // The screwdriver is the wrong item here. That the stove behind answers it, and no longer the
  // flap, shows that the flap is out of the way.
  game.Drag(player.SlotOf("screwdriver"), "g17/aim14");
  EXPECT_EQ(game.Read("caption/strip/text: LocalizeText.localizationKey"), "QM_L919_Say_17_0") << "the flap is gone";
  game.Reopen();
  game.Click("rooms/room0/T5");
  game.WaitUntil([this] { return game.IsActive("closeUps/room0/Z5"); });
  game.Wait(1);
  // The flap isn't clicked again after reopening, so this drop also checks that it stayed open.
  game.Drag(player.SlotOf("white tile"), "g17/aim14");
  game.Wait(1);
  EXPECT_TRUE(player.SlotOf("white tile").empty());
}

TEST_F(Level919, WhatHangsBesideTheKeyIsNotTheKey) {
  while (!game.IsActive("closeUps/room1/Z6")) player.FollowHint();
  game.Wait(1);
  game.Drag(player.SlotOf("screwdriver"), "Z6/aim25");
  game.Wait(4);
  game.Picture("hung");
  // Fixed points on the screen, beside the key; the picture taken before shows what lies there.
  for (const engine::Vector2 at : {engine::Vector2{540, 455}, engine::Vector2{764, 400}}) {
    game.Click(at);
    EXPECT_EQ(game.Read("caption/strip/text: LocalizeText.localizationKey"), "QM_L919_Look_Tools");
    game.Wait(1);
  }
  EXPECT_TRUE(player.SlotOf("key").empty());
  game.Click("Z6/i4");
  game.WaitUntil([this] { return !player.SlotOf("key").empty(); });
  game.Wait(1);
  game.Click("frame/border/close");
  game.Wait(1);
  game.Picture("room");
  game.Drag(player.SlotOf("key"), "rooms/room1/archiveDoor");
  EXPECT_EQ(game.Read("caption/strip/text: LocalizeText.localizationKey"), "QM_Drop_Held")
      << "it has a head to take off";
}

TEST_F(Level919, TheCasketKeepsItsBoughtNumber) {
  player.skips = true;
  while (!game.IsActive("closeUps/room2/Z16")) player.FollowHint();
  game.WaitUntil([this] { return !game.IsActive("screenBlocker"); });
  game.Wait(1);
  // Closing the page of hints leaves the number on the lock, and it must still be there after
  // reopening.
  game.Click("hintButton/press");
  game.WaitFor("solvingHints/close");
  game.Click("solvingHints/close");
  EXPECT_TRUE(game.IsActive("baseNumberSolving/hint"));
  game.Reopen();
  game.WaitFor("rooms/room2/T16");
  game.Click("rooms/room2/T16");
  game.Wait(1);
  EXPECT_TRUE(game.IsActive("baseNumberSolving/hint"));
  game.Picture("number");
}

TEST_F(Level919, ItsScrewdriverComesOutOfTheOpenDrawer) {
  while (!game.IsActive("closeUps/room0/Z0")) player.FollowHint();
  game.WaitFor("Z0/drawer");
  game.Click("Z0/drawer");
  // Short enough that the screwdriver isn't collected yet, as the next line makes sure. Reopening
  // now interrupts the step, and the item must reach the bar all the same.
  game.Wait(0.3f);
  EXPECT_EQ(game.Read("InventoryObjectManager.InventoryObject[0].Collectables[0].IsCollected"), "false");
  game.Reopen();
  game.WaitUntil([this] { return !player.SlotOf("screwdriver").empty(); });
}
