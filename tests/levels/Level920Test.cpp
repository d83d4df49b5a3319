#include "tests/levels/LevelPlayer.h"

// What is special in the chapter's last level: EveryLevel plays it to its end.

namespace {

class Level920 : public testing::Test {
 protected:
  Player game{"QM_920"};
  LevelPlayer player{game};
};

}  // namespace

TEST_F(Level920, WhatIsSaidAtTheGateEndsThere) {
  const auto isTelling = [this] { return game.IsActive("dialogue/strip"); };
  game.WaitUntil([this] { return game.IsActive("cutscenes/skip"); });
  game.Click("cutscenes/skip");
  game.WaitFor("room0/T1");
  game.Click("room0/T1");
  game.WaitUntil(isTelling);
  game.Wait(0.5f);
  game.Click("frame/border/close");
  EXPECT_FALSE(isTelling());
  game.Wait(1);
  game.Reopen();
  game.WaitFor("room0/T1");
  EXPECT_FALSE(isTelling()) << "it has been said";
}
