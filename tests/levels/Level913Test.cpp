#include "engine/Numbers.h"
#include "tests/levels/LevelPlayer.h"

// What is special in the ghost train: EveryLevel plays it to its end.

namespace {

class Level913 : public testing::Test {
 protected:
  Player game{"QM_913"};
  LevelPlayer player{game};
};

}  // namespace

// The plan mends itself in five steps, one behind the other, and whoever looks again sees the next one.
TEST_F(Level913, ThePlanIsMendedForWhoeverLeavesInEachOfItsSteps) {
  const auto hasBegun = [&](int step) {
    return game.Read("AnimationManager.Animations[8].AnimationTypes[" + engine::ToText(step) + "].IsDone") == "true";
  };
  while (!hasBegun(7)) player.FollowHint();  // the roller
  for (int step = 2; step <= 6; ++step) {
    SCOPED_TRACE("step " + engine::ToText(step));
    game.WaitUntil([&] { return hasBegun(step); });
    game.Wait(0.3f);
    EXPECT_TRUE(step == 6 || !hasBegun(step + 1)) << "it has ended before the player could leave";
    game.Reopen();
    game.WaitFor("rooms/room0/T4");
    game.Click("rooms/room0/T4");
  }
  game.WaitFor("closeUps/room0/Z4/i3");
  player.FollowHints();
}

TEST_F(Level913, ItsCameraIsCoveredOnlyWhenItStandsStill) {
  while (player.SlotOf("cloth").empty()) player.FollowHint();
  game.Wait(1);  // it flies into the bar
  if (game.IsActive("frame/border/close")) game.Click("frame/border/close");
  game.WaitFor("rooms/room0/T5");
  game.Click("rooms/room0/T5");
  game.Wait(1);
  game.Drag(player.SlotOf("cloth"), "aim16");
  game.Wait(0.5f);
  game.Picture("watches");
  EXPECT_EQ(game.Read("AnimationManager.Animations[7].AnimationTypes[0].IsDone"), "false");
  game.Reopen();
  player.FollowHints();
}

// Its two folds are smoothed in either order. From the room, the board looks like in its close-up.
TEST_F(Level913, ItsPlanIsGluedOnlyWhenTheStripLiesFlat) {
  while (player.SlotOf("paper strip").empty()) player.FollowHint();
  game.Wait(1);  // it flies into the bar
  if (game.IsActive("frame/border/close")) game.Click("frame/border/close");
  game.WaitFor("rooms/room0/T4");
  EXPECT_FALSE(game.IsActive("T4/strip"));
  game.Click("rooms/room0/T4");
  game.Wait(1);
  game.Drag(player.SlotOf("paper strip"), "aim6");
  game.Wait(1.5f);
  for (const char* const fold : {"crease", "corner"}) {
    SCOPED_TRACE(fold);
    game.Drag(player.SlotOf("glue"), "aim8");
    game.Wait(0.5f);
    EXPECT_EQ(game.Read("caption/strip/text: LocalizeText.localizationKey"), "QM_L913_Early_Glue");
    EXPECT_EQ(game.Read("AnimationManager.Animations[10].AnimationTypes[1].IsDone"), "false");
    game.Click(fold);
    game.Wait(1);
  }
  game.Reopen();
  game.WaitFor("rooms/room0/T4");
  game.Picture("flat");
  EXPECT_TRUE(game.IsActive("T4/strip"));
  EXPECT_FALSE(game.IsActive("T4/strip/folded"));
  EXPECT_FALSE(game.IsActive("T4/strip/creased"));
  player.FollowHints();
}

TEST_F(Level913, ItsMendedPlanHangsOnTheBoardUntilItIsTaken) {
  while (game.Read("AnimationManager.Animations[8].AnimationTypes[7].IsDone") != "true") player.FollowHint();
  game.WaitFor("closeUps/room0/Z4/i3");
  game.Reopen();
  game.WaitFor("rooms/room0/T4");
  EXPECT_TRUE(game.IsActive("torn-plan-done/mended"));
  while (player.SlotOf("plan").empty()) player.FollowHint();
  game.Reopen();
  game.WaitFor("rooms/room0/T0");
  EXPECT_FALSE(game.IsActive("torn-plan-done/mended"));
  player.FollowHints();
}

TEST_F(Level913, ItsRegisterTurnsAsSoonAsThePlanIsWhole) {
  const auto isKnown = [this] { return game.Read("baseNumberSolving: BaseNumberSolving.IsAllCluesViewed"); };
  while (game.Read("AnimationManager.Animations[8].AnimationTypes[7].IsDone") != "true") player.FollowHint();
  EXPECT_EQ(isKnown(), "false");
  game.WaitFor("closeUps/room0/Z4/i3");
  EXPECT_EQ(isKnown(), "true");
  game.Reopen();
  EXPECT_EQ(isKnown(), "true");
}

// Behind the full-screen game, its close-up is still to be seen for a moment.
TEST_F(Level913, ItsMonstersStayInOrderWhenTheirGameIsOver) {
  while (!game.IsActive("monsters/canvas")) player.FollowHint();
  player.FollowHint();
  game.WaitUntil([&] { return !game.IsActive("monsters/canvas"); });
  game.Picture("in order");
  EXPECT_EQ(game.Read("Z9/open-monsters: Picture.picture"), "art/913/monsters-solved.png");
}
