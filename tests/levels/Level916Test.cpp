#include "tests/levels/LevelPlayer.h"
#include "tests/levels/Solutions.h"

// What is special in the salt mine: EveryLevel plays it to its end.

namespace {

class Level916 : public testing::Test {
 protected:
  Player game{"QM_916"};
  LevelPlayer player{game};
};

}  // namespace

TEST_F(Level916, BeginsWithAnIntroAndThenItsTask) {
  game.WaitFor("cutscenes/intro/skip");
  game.Wait(1);
  game.Reopen();  // whoever leaves meanwhile sees it again
  game.WaitFor("cutscenes/intro/skip");
  EXPECT_FALSE(game.IsActive("phone"));
  game.Click("cutscenes/intro/skip");
  game.WaitUntil([this] { return game.IsActive("phone"); });
  game.Reopen();
  game.Wait(2);
  EXPECT_FALSE(game.IsActive("cutscenes/intro"));
  EXPECT_FALSE(game.IsActive("phone"));
}

TEST_F(Level916, TheTroughGivesItsStarToWhoeverLeavesAtTheLastFind) {
  player.skips = true;
  while (!game.IsActive("trough/canvas")) player.FollowHint();
  for (const char* thing : {"watch", "spectacles", "whistle", "pipe", "cup", "horseshoe"})
    game.Click(std::string("trough/things/") + thing);
  game.Reopen();  // while the last one flies
  game.WaitUntil([this] { return !player.SlotOf("star crystal").empty(); });
  EXPECT_FALSE(game.IsActive("HG_B"));
  EXPECT_FALSE(game.IsActive("trough/canvas"));
  player.FollowHints();
}

TEST_F(Level916, WhatAFilmShowsIsThereForWhoeverLeavesMeanwhile) {
  player.skips = true;
  constexpr const char* films[][3] = {{"panels/P1", "rooms/room0/T3", "Z3/i6"},
                                      {"panels/P5", "rooms/room1/T6", "Z6/i9.1"}};
  for (const auto& [film, opener, find] : films) {
    while (!game.IsActive(film)) player.FollowHint();
    game.Wait(1.2f);
    game.Reopen();
    EXPECT_FALSE(game.IsActive(film));
    game.Wait(4);  // it goes on where nobody sees it
    game.Click(opener);
    game.WaitFor(find);
  }
  player.FollowHints();
}

// The signs can be found by trying: then nobody needs the lamp any more that shows them.
TEST_F(Level916, SendsNobodyForTheCluesOfASolvedRiddle) {
  player.FollowHint();
  game.WaitFor("rooms/room0/T3");
  game.Click("rooms/room0/T3");
  game.WaitFor("signs/window");
  SolutionOf("916/signs")(game);
  player.skips = true;
  player.FollowHints([this] { EXPECT_EQ(player.SlotOf("hand wheel"), ""); });
}

TEST_F(Level916, ItsGateHasLostItsRingAlsoForWhoeverComesBack) {
  player.skips = true;
  while (!game.IsActive("Z8/open-gems")) player.FollowHint();
  game.Reopen();
  while (!game.IsActive("Z8/open-gems")) player.FollowHint();
  EXPECT_FALSE(game.IsActive("Z8/ring"));
}
