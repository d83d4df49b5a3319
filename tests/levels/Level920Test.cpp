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

// Whoever has key and oil before seeing the gate opens it while she still says that it sticks.
TEST_F(Level920, WhatIsSaidAtTheGateEndsWhenItOpens) {
  const auto click = [this](const char* thing) {
    game.WaitFor(thing);
    game.Click(thing);
  };
  const auto take = [&](const char* thing, const char* item) {
    click(thing);
    game.WaitUntil([&] { return !player.SlotOf(item).empty(); });
    click("frame/border/close");
  };
  click("cutscenes/skip");
  click("room0/T2");
  click("Z2/sheet");
  take("Z2/i0", "oil");
  click("room0/T3");
  take("Z3/i1", "padlock key");
  click("room0/T1");
  game.WaitFor("dialogue/strip/close");
  for (const char* item : {"padlock key", "oil"}) {
    game.Drag(player.SlotOf(item), "closeUps/room0/Z1");
    game.Wait(4);
  }
  click("room0/toHut");
  EXPECT_FALSE(game.IsActive("dialogue/strip"));
}

// Whoever left while she spoke at the door, and then again at the gate, is told both there.
TEST_F(Level920, WhatWasNotHeardBeforeLeavingIsSaidWhereItBelongs) {
  const auto look = [this](const char* opener) {
    game.WaitFor(opener);
    game.Click(opener);
    game.WaitFor("dialogue/strip/close");
  };
  game.WaitFor("cutscenes/skip");
  game.Click("cutscenes/skip");
  for (const char* opener : {"room0/T0", "room0/T1"}) {
    look(opener);
    game.Reopen();
  }
  for (const char* opener : {"room0/T0", "room0/T1"}) {
    look(opener);
    game.Click("frame/border/close");
  }
}
