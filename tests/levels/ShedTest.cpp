/*
 * Plays the puzzles of the shed by clicks, drags and waits on objects named by their paths, and
 * checks the outcome in texts, in coins and in what is active. The fixture is built anew for each
 * test, so none starts from what another has done. Where it matters that something was saved, a
 * test calls Reopen and looks again.
 */
#include "engine/Numbers.h"
#include "tests/Player.h"

// What a level can host, played in the shed of the workshop. It runs alone, with 50 coins.

namespace {

class Shed : public testing::Test {
 protected:
  Player game{"shed"};

  void Open(const std::string& thing) {
    game.WaitFor("things/" + thing);
    game.Click("things/" + thing);
    game.Wait(1);
  }
  // std::stoi throws if the text does not start with a number, which fails the test.
  int Coins() { return std::stoi(game.Read("tiles/canvas/store/coins/number: Text.text")); }
  std::string Story() { return game.Read("Diary.text"); }
  // Each click costs one move, and the fifth brings up the noMoves page.
  void UseMoves(int count) {
    for (int i = 0; i < count; ++i) game.Click("pieces/blind");
  }
  void SolveTiles() {
    for (const char* tile : {"pieces/sun", "pieces/leaf", "pieces/drop"}) game.Click(tile);
  }
  // Of a bag's thing
  static std::string Held(const std::string& thing, int place) {
    // Place 0 has no index: the hammer there is panel/place/hammer, the trowel at place 1 is
    // panel/place[1]/trowel.
    return "panel/place" + (place ? "[" + engine::ToText(place) + "]" : "") + "/" + thing;
  }
  void Find(std::initializer_list<const char*> things) {
    for (const char* thing : things) game.Click(std::string("ground/") + thing);
    game.Wait(1.2f);
  }
};

}  // namespace

TEST_F(Shed, MovesAreBoughtWhileTheMoneyLasts) {
  const std::string missing = "questions/coins/text: Text.text";
  game.WaitFor("hud/settings");
  game.Click("hud/settings");
  game.Click("pages/settings/skip");
  game.Click("questions/levelSkip/yes");
  EXPECT_EQ(game.Read(missing), "You need more skips.");
  game.Picture("no-skips");
  game.Click("questions/coins/no");
  game.Click("pages/settings/close");
  Open("cupboard");
  game.Click("offer/no");
  game.Wait(1);
  // Five more moves cost 5 coins: from 50 this goes to 45, 40 and so on down to 0, ten purchases
  // in all. The eleventh, below, has to be refused.
  for (int coins = 45; coins >= 0; coins -= 5) {
    UseMoves(5);
    game.Click("tiles/pages/noMoves/more");
    game.Wait(1);
    EXPECT_EQ(Coins(), coins);
  }
  UseMoves(5);
  game.Click("tiles/pages/noMoves/more");
  game.Wait(1);
  EXPECT_EQ(game.Read(missing), "You don't have enough coins.");
  game.Picture("no-coins");
  game.Click("questions/coins/no");
  game.Click("tiles/pages/noMoves/skip");
  game.Wait(1);
  // A skipped puzzle enters the story as a solved one does, but the solved page must stay away.
  EXPECT_EQ(Story(), "cupboard; ");
  EXPECT_FALSE(game.IsActive("tiles/pages/solved"));
  Open("cups");
  EXPECT_TRUE(game.IsActive("cups/game"));
}

TEST_F(Shed, ARaceIsWonInItsLastSecond) {
  Open("cupboard");
  game.Click("offer/yes");
  game.Wait(1);
  // Taking the offer costs 5 coins. The win brings them back late: the test still expects 45 three
  // seconds after the last piece and 50 after six.
  EXPECT_EQ(Coins(), 45);
  game.Picture("race");
  game.Click("pieces/sun");
  // With the second waited above, this makes 59.5 seconds since the offer was taken, not counting
  // what the clicks need.
  game.Wait(58.5f);
  game.Click("pieces/leaf");
  game.Click("pieces/drop");
  game.Wait(3);
  game.Picture("solved");
  EXPECT_EQ(Coins(), 45);
  game.Wait(3);
  EXPECT_EQ(Coins(), 50);
  EXPECT_EQ(Story(), "cupboard; ");
}

TEST_F(Shed, APuzzleSolvedWithItsLastMoveIsSolved) {
  Open("cupboard");
  game.Click("offer/no");
  game.Wait(1);
  // Two blind moves and three tiles make five, the number that used up the moves in the first
  // test. Here the fifth also solves the puzzle, and that has to count for more.
  UseMoves(2);
  SolveTiles();
  EXPECT_FALSE(game.IsActive("tiles/pages/noMoves"));
  game.Wait(5);
  EXPECT_EQ(Story(), "cupboard; ");
}

TEST_F(Shed, CupsAreLostTriedAgainAndWon) {
  Open("cups");
  game.Picture("cups");
  // Loses on purpose, to get to the page with `again`; `middle` wins further down.
  game.Click("cups/game/pieces/left");
  game.Picture("lost");
  game.Click("cups/pages/noMoves/again");
  game.Wait(2);
  game.Click("cups/canvas/help");
  game.Picture("help");
  game.Click("cups/pages/hints/close");
  game.Click("cups/game/pieces/middle");
  game.Wait(0.5f);
  game.Picture("won");
  game.Wait(2);
  EXPECT_EQ(Story(), "cups; ");
}

TEST_F(Shed, TheValveIsTurnedOrSkipped) {
  Player another("shed");
  // Each player has a game of its own, so both find the valve undone. Turning the wheel and
  // skipping must lead to the same story and the same saved state.
  for (Player* player : {&game, &another}) {
    player->WaitFor("things/valve");
    player->Click("things/valve");
    player->Wait(1);
    player->Picture("valve");
    player->Click(player == &game ? "closeUps/shed/valve/wheel" : "valve/host/buttons/skip");
    player->Wait(6);
    EXPECT_EQ(player->Read("Diary.text"), "valve; ");
    EXPECT_FALSE(player->IsActive("frame/border"));
    player->Reopen();
    player->WaitFor("things/cups");
    EXPECT_FALSE(player->IsActive("things/valve"));
  }
}

TEST_F(Shed, WhatTheCrateHeldGoesOntoTheRack) {
  Open("crate");
  game.Picture("crate");
  Find({"hammer", "trowel"});
  // Leaves the hunt halfway: what was found before must not lie on the ground again.
  game.Reopen();
  Open("crate");
  EXPECT_FALSE(game.IsActive("ground/hammer"));
  Find({"horseshoe"});
  game.Picture("second-batch");
  Find({"duck"});
  game.Click("ground/teapot");
  game.Reopen();  // before the find was counted
  Open("crate");
  game.Picture("found");
  game.Click("complete/collect");
  game.Wait(2);
  game.Picture("bag");

  // The wrong order on purpose: the refused trowel has to stay at its place in the bag.
  game.Drag(Held("trowel", 1), "things/rack");
  game.Wait(1);
  EXPECT_TRUE(game.IsActive(Held("trowel", 1))) << "the hammer comes first";
  game.Drag(Held("hammer", 0), "things/rack");
  game.Wait(1);
  game.Reopen();
  game.WaitFor("things/cups");
  game.Wait(1);
  game.Picture("hammer-on-rack");
  EXPECT_TRUE(game.IsActive("rack/hammer"));
  EXPECT_FALSE(game.IsActive("crate/heap"));
  // Still place 1, although the hammer has left place 0: the things in the bag do not move up.
  game.Drag(Held("trowel", 1), "things/rack");
  game.Wait(2);
  EXPECT_TRUE(game.IsActive("rack/trowel"));
  game.Reopen();
  game.WaitFor("things/cups");
  game.Wait(1);
  EXPECT_TRUE(game.IsActive("rack/trowel"));
  game.Click("bag/canvas/button");
  game.Wait(0.7f);
  game.Picture("bag-not-needed");
  EXPECT_EQ(game.Read("caption/strip/text: Text.text"), "I don't need the bag right now.");
}

TEST_F(Shed, TheLastFindIsSeenInItsPlace) {
  Open("crate");
  Find({"hammer", "trowel", "horseshoe"});
  game.Click("ground/duck");
  game.Wait(0.5f);
  game.Click("ground/teapot");
  // The mark of the last find has to come up before the button that ends the hunt is waited for.
  game.WaitUntil([&] { return game.IsActive("strip/teapot/found"); }, 2);
  game.WaitFor("complete/collect", 1);
}

TEST_F(Shed, BlindClicksStopAHuntForAWhile) {
  Open("crate");
  // Five quick clicks, at x 640, 680 and so on to 800, are enough to bring the stop.
  for (int i = 0; i < 5; ++i) {
    game.Click(engine::Vector2(640 + 40.0f * static_cast<float>(i), 600));
    game.Wait(0.1f);
  }
  game.Picture("stop");
  EXPECT_TRUE(game.IsActive("hunt/canvas/stop"));
  game.Click("hunt/canvas/close");
  // Closing and opening the hunt must not lift the stop; the wait of 5.2 seconds does.
  Open("crate");
  EXPECT_TRUE(game.IsActive("hunt/canvas/stop"));
  game.Wait(5.2f);
  Find({"hammer"});
  EXPECT_TRUE(game.IsActive("strip/hammer/found"));
  game.Click("hunt/canvas/help");
  game.Wait(0.5f);
  game.Picture("hint");
}

TEST_F(Shed, TheBulbGoesIntoTheLamp) {
  game.WaitFor("things/cups");
  // The wrong place first: the bulb has to survive it, or the next drag would have nothing to
  // take.
  game.Drag("things/bulb", "things/rack");
  game.Wait(1);
  game.Drag("things/bulb", "things/lamp");
  game.Wait(1);
  game.Reopen();
  game.WaitFor("things/cups");
  EXPECT_FALSE(game.IsActive("things/bulb"));
  game.Picture("light");
}

TEST_F(Shed, DifferencesAreFoundOnce) {
  const auto open = [this] {
    game.WaitFor("buttons/phoneUp");
    game.Click("buttons/phoneUp");
    game.Wait(1);
    game.Click("task/toSpot");
    game.Picture("phone");
    game.Click("spot/open");
    game.Wait(1);
  };
  open();
  game.Picture("spot");
  game.Click("spot/canvas/back");
  open();
  // Long enough to lose the round, so that `retry` can be clicked.
  game.Wait(21);
  game.Picture("late");
  game.Click("lost/retry");
  game.Wait(1.5f);
  for (const char* thing : {"apple", "butterfly", "heart", "mouse", "mug", "snail", "spider"})
    game.Click(std::string("right/") + thing);
  game.Picture("same");
  game.Wait(1.5f);
  open();
  // Once solved, the game must not come up again, not even after the restart further down.
  EXPECT_FALSE(game.IsActive("spot/game"));
  game.Click("phone/case/down");
  game.WaitFor("hud/settings");
  game.Click("hud/settings");
  game.Click("settings/again");
  game.Click("settings/restart/question/yes");
  game.Wait(2);
  open();
  EXPECT_FALSE(game.IsActive("spot/game"));
}
