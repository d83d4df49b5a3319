#include "tests/levels/LevelPlayer.h"
#include "tests/levels/SavePoints.h"

// A level that is nothing but a table and a few lines of code can be played to its end.

namespace {

struct Visit {
  Player game{"new-level"};
  LevelPlayer player{game};
};

class NewLevel : public testing::Test, protected Visit {};

}  // namespace

TEST_F(NewLevel, IsFinishedByWhoeverFollowsTheHints) { player.FollowHints(); }

TEST_F(NewLevel, LosesNothingToWhoeverSkipsEachBoard) {
  player.skips = true;
  player.FollowHints();
}

// Of things that a view wants in any order, the one that its table names last may come first.
TEST_F(NewLevel, TakesWhatIsLetGoAnywhereInAView) {
  while (player.SlotOf("blue tile").empty()) player.FollowHint();
  game.WaitFor("cloth");
  game.Click("cloth");
  game.WaitUntil([this] { return !game.IsActive("cloth"); });
  for (const char* tile : {"blue tile", "white tile"}) {
    game.WaitFor("Z8");
    EXPECT_FALSE(game.IsActive("flap"));
    const engine::Vector2 nearACorner{1040, 160};
    game.Drag(player.SlotOf(tile), nearACorner);
    game.WaitUntil([&] { return player.SlotOf(tile).empty(); });
  }
  game.WaitFor("flap");
  player.FollowHints();
}

TEST_F(NewLevel, AsksForAClueOverTheBoardThatNeedsIt) {
  game.WaitFor("T4");
  game.Click("T4");
  game.WaitFor("tilesText");
  game.Click("tilesText");
  EXPECT_EQ(game.Read("caption/strip/text: LocalizeText.localizationKey"), "QM_L990_Say_tilesText");
}

TEST_F(NewLevel, ALetterIsToBeReadOnlyOnceWhereItIsNoUse) {
  while (player.SlotOf("letter").empty()) player.FollowHint();
  const auto dropped = [this] {
    game.Drag(player.SlotOf("letter"), "Z6");
    return game.Read("caption/strip/text: LocalizeText.localizationKey");
  };
  game.WaitFor("Z6");
  EXPECT_EQ(dropped(), "QM_Drop_Held");
  game.Click(player.SlotOf("letter"));
  game.Wait(1);  // it flies
  game.Click("panelFrame/border/close");
  game.WaitFor("T6");
  game.Click("T6");
  game.WaitFor("Z6");
  EXPECT_EQ(dropped(), "QM_Drop_Wrong");
}

TEST_F(NewLevel, GoesOnWhereThePlayerLeft) {
  player.FollowHints([this] { game.Reopen(); });
}

TEST_F(NewLevel, IsFinishedFromAnyState) {
  player.Wander(150);
  game.Reopen();
  player.Wander(150);
  player.FollowHints();
}

TEST_F(NewLevel, IsFinishedFromEachOfItsSaves) {
  const SavePoints saves(game);
  player.FollowHints();
  game.Quit();
  saves.EachLeadsToTheEnd<Visit>("990");
}
