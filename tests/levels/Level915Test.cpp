/*
 * Plays QM_915 and tries what its hints would not do by themselves: asking for help in other
 * rooms, using things too early, leaving out a step, and going on from a changed record.
 * CloseViews clears the way to the room, because the openers there are clicked only after panels
 * and close-ups are shut. Most tests let hints reach a certain stage, do the unusual thing by
 * hand, and then follow the hints again to show that the level can still be finished.
 */
#include "level/SaveManager.h"
#include "tests/levels/LevelPlayer.h"
#include "tests/state/Saved.h"

// What is special in the forest road: EveryLevel plays it to its end.

namespace {

class Level915 : public testing::Test {
 protected:
  Player game{"QM_915"};
  LevelPlayer player{game};

  void CloseViews() {
    // The panel goes first, then the close-up. Each cross is clicked until it is gone, and with no
    // view open nothing is clicked or waited for.
    for (const char* close : {"panelFrame/border/close", "frame/border/close"})
      while (game.IsActive(close)) {
        game.WaitFor(close);
        game.Click(close);
        game.Wait(1);
      }
  }
  // Needs no EXPECT: the wait for a ring or a hand is itself the check that help has come.
  void AskForHelp() {
    game.WaitFor("hintButton/press");
    game.Click("hintButton/press");
    game.WaitUntil([this] { return game.IsActive("pointers/ring") || game.IsActive("pointers/hand"); });
  }
};

}  // namespace

TEST_F(Level915, HelpsInEveryRoomAtEveryStage) {
  player.skips = true;
  player.FollowHints([this] {
    game.Wait(6);  // until all has come to its end
    // While one of these is up, the walk through the rooms is left out for this stage.
    for (const char* first : {"dialogue/strip", "figures/canvas", "phone", "cutscenes/ending"})
      if (game.IsActive(first)) return;
    // The room is asked anew at each turn, as the last hint may have ended in any of them. From
    // rooms/room0 the way is toClearing, then toPond, then back2.
    for (int i = 0; i < 3; ++i) {
      CloseViews();
      const bool isRoad = game.IsActive("rooms/room0"), isClearing = game.IsActive("rooms/room1");
      const std::string onwards = isRoad ? "toClearing" : isClearing ? "toPond" : "back2";
      game.WaitFor(onwards);
      game.Click(onwards);
      game.Wait(1.5f);
      AskForHelp();
    }
  });
}

TEST_F(Level915, RemindsOfTheRopeWhoeverHasUsedTheBraceAlready) {
  const auto click = [this](const char* thing) {
    game.WaitFor(thing);
    game.Click(thing);
  };
  player.Settle();
  click("room0/T0");
  click("Z0/i3");
  game.WaitUntil([this] { return !player.SlotOf("wheel brace").empty(); });
  CloseViews();
  click("room0/T1");
  game.Wait(1);
  game.Drag(player.SlotOf("wheel brace"), "closeUps/room0/Z1");
  // Six hints at most, so that help which leads elsewhere ends in the failed check below and not
  // in an endless loop.
  for (int i = 0; i < 6 && player.SlotOf("rope").empty(); ++i) {
    player.FollowHint();
    game.Wait(2);  // what was taken flies into the bar
  }
  EXPECT_FALSE(player.SlotOf("rope").empty());
}

// Whoever holds all of the axe may begin with any piece.
TEST_F(Level915, ThePegWaitsForTheHandle) {
  // The callback runs many times, but the pieces are to be tried once. The check at the end fails
  // if the moment with all three in the bar never came.
  bool tried = false;
  player.skips = true;
  player.FollowHints([&] {
    if (tried) return;
    game.Wait(2);  // what was taken flies into the bar
    for (const char* piece : {"axe head", "axe handle", "tent peg"})
      if (player.SlotOf(piece).empty()) return;
    tried = true;
    game.Click(player.SlotOf("axe head"));
    game.WaitFor("panels/P1");
    game.Wait(1);
    game.Drag(player.SlotOf("tent peg"), "panels/P1");
    game.Wait(1);
    EXPECT_FALSE(game.IsActive("panels/P1/i9"));
    EXPECT_TRUE(game.IsActive("caption/strip")) << "nobody says what it lacks";
  });
  EXPECT_TRUE(tried);
}

TEST_F(Level915, WedgesWaitUntilTheHolesAreSeen) {
  player.skips = true;
  while (!game.IsActive("rooms/room1") || player.SlotOf("iron wedge").empty()) player.FollowHint();
  game.Wait(1.5f);
  for (const char* const view : {"panelFrame/border/close", "frame/border/close"}) {
    if (!game.IsActive(view)) continue;
    game.Click(view);
    game.Wait(1);
  }
  // Without the lichen in place, a refused wedge would prove nothing, so the test stops here.
  ASSERT_TRUE(game.IsActive("lichen"));
  game.Drag(player.SlotOf("iron wedge"), "aim61");
  game.Wait(2);
  EXPECT_FALSE(player.SlotOf("iron wedge").empty());
  game.Click("lichen");
  game.Wait(1.5f);
  game.Reopen();
  player.FollowHints();
}

TEST_F(Level915, ItsCarStaysUntilTheNutsAreTight) {
  player.skips = true;
  while (game.Read("AnimationManager.Animations[3].AnimationTypes[0].IsDone") != "true") player.FollowHint();
  game.WaitFor("Z10/cap");  // the loosened wheel shows what comes next
  game.Drag(player.SlotOf("rope"), "Z10/aim96");
  game.Wait(1);
  // The rope is taken at once, though hints have not yet led to it.
  EXPECT_EQ(game.Read("AnimationManager.Animations[4].AnimationTypes[2].IsDone"), "true") << "it needs no jack";
  while (game.Read("AnimationManager.Animations[4].AnimationTypes[3].IsDone") != "true") player.FollowHint();
  const auto open = [this](const char* view) {
    game.Wait(3);
    CloseViews();
    game.WaitFor(view);
    game.Click(view);
    game.Wait(1);
  };
  open("rooms/room0/T13");
  game.Drag(player.SlotOf("petrol"), "aim71");
  open("rooms/room0/T14");
  game.Drag(player.SlotOf("rope"), "aim103");
  open("rooms/room0/T9");
  game.Drag(player.SlotOf("car fuse"), "aim37");
  // Petrol, rope and fuse have been brought, and start, brake and gear are pressed before the
  // pedal, so that the nuts are what the caption has to name.
  for (const char* const part : {"Z9/start", "Z9/brake", "Z9/gear"}) {
    game.WaitFor(part);
    game.Click(part);
    game.Wait(2);
  }
  // Clicks the spot where the pedal is, not the pedal by its name.
  game.Click(game.Where("CarropeButton/pedal"));
  game.Wait(0.5f);
  EXPECT_EQ(game.Read("caption/strip/text: LocalizeText.localizationKey"), "QM_L915_Look_Nuts");
  EXPECT_EQ(game.Read("AnimationManager.Animations[8].AnimationTypes[2].IsDone"), "false");
  player.FollowHints();
}

// So an older version leaves it, in which the rope was not the last thing that this view takes.
TEST_F(Level915, GoesOnFromARecordWithoutTheHintOfTheCarsSide) {
  player.skips = true;
  for (const char* const step : {"4", "2"})  // the new wheel, the rope
    while (game.Read("AnimationManager.Animations[4].AnimationTypes[" + std::string(step) + "].IsDone") != "true")
      player.FollowHint();
  // The record is read, changed and written back between two runs of the game.
  game.Quit();
  constexpr const char* file = "QM46/QM46_915_Data.json";
  auto record = Saved<QM_Common::LevelData>(game, file);
  // Remove tells whether 84 was there. If it was not, the record would be unchanged and the rest
  // would be a plain run.
  ASSERT_TRUE(record.completedHints.Remove(84));
  Save(game, file, record);
  player.FollowHints();
}
