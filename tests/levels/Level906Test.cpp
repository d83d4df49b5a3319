#include "tests/levels/LevelPlayer.h"
#include "tests/levels/SavePoints.h"

// What is special in the bee station: EveryLevel plays it to its end.

namespace {

struct Visit {
  Player game{"QM_906"};
  LevelPlayer player{game};
};

class Level906 : public testing::Test, protected Visit {};

}  // namespace

TEST_F(Level906, IsFinishedFromEachOfItsSaves) {
  const SavePoints saves(game);
  player.FollowHints();
  game.Quit();
  saves.EachLeadsToTheEnd<Visit>("906");
}

TEST_F(Level906, IsFinishedHoweverOftenTheGameIsKilled) { player.FollowHintsThroughKills(); }

// The screwdriver opens a crate and a flap, and is gone after the second.
TEST_F(Level906, ItsScrewdriverOpensTheFlapBeforeTheCrate) {
  player.skips = true;
  while (player.SlotOf("screwdriver").empty()) player.FollowHint();
  game.WaitUntil([this] { return !game.IsActive("frame/border"); });  // the workbench is empty
  game.WaitFor("T16");
  game.Click("T16");
  game.WaitFor("T12");
  game.Drag(player.SlotOf("screwdriver"), "T12");
  EXPECT_EQ(game.Read("caption/strip/text: LocalizeText.localizationKey"), "QM_Drop_Closer");
  game.WaitFor("T12");
  game.Click("T12");
  game.WaitFor("frame/border/close");
  game.Wait(0.5f);  // the flap's view has taken the press's place
  game.Drag(player.SlotOf("screwdriver"), "aim53");
  game.WaitFor("i7");
  game.Picture("after");
  game.WaitUntil([this] { return !player.SlotOf("screwdriver").empty(); });
  player.FollowHints();
}
