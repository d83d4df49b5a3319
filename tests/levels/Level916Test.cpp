#include "tests/levels/LevelPlayer.h"
#include "tests/levels/boards/Ways.h"

// The salt mine can be left by whoever follows the hints, whatever happened before.

namespace {

class Level916 : public testing::Test {
 protected:
  Player game{"QM_916"};
  LevelPlayer player{game};

  Level916() {
    player.solutions["signs"] = [this] {
      for (const auto& [window, turns] : {std::pair("signs/window", 2), {"signs/window[2]", 3}, {"signs/window[3]", 1}})
        for (int i = 0; i < turns; ++i) game.Click(window);
      game.WaitUntil([this] { return game.IsActive("signs/host/solved"); });
    };
    player.solutions["gems"] = [this] {
      Ways::StarGate{game}.Solve();
      game.WaitUntil([this] { return game.IsActive("gems/pages/solved"); });
    };
  }
};

}  // namespace

TEST_F(Level916, IsFinishedByWhoeverFollowsTheHints) { player.FollowHints(); }

TEST_F(Level916, LosesNothingToWhoeverSkipsEachBoard) {
  player.skips = true;
  player.FollowHints();
}

TEST_F(Level916, GoesOnWhereThePlayerLeft) {
  player.FollowHints([this] { game.Reopen(); });
}

TEST_F(Level916, IsFinishedFromAnyState) {
  player.Wander(150);
  game.Reopen();
  player.Wander(150);
  player.FollowHints();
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
  player.solutions["signs"]();
  player.skips = true;
  player.FollowHints([this] { EXPECT_EQ(player.SlotOf("hand wheel"), ""); });
}
