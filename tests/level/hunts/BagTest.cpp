/*
 * Plays the "bag" scene by dragging things onto places and reading positions, captions and the
 * diary afterwards. The waits matter: they let a flight home or a step finish, or stop in the
 * middle of one to try what a player could do meanwhile.
 */
#include "tests/Player.h"

// Things out of the bag: each belongs somewhere, and comes home from everywhere else.

namespace {

std::string Caption(Player& game) { return game.Read("caption/strip/text: Text.text"); }

}  // namespace

TEST(Bag, RightThingsPlayTheirStepAndWrongOnesFlyHome) {
  Player game("bag");
  game.Wait(1);
  game.Click("bag/open");
  EXPECT_NE(Caption(game), "") << "it is needed later";
  EXPECT_FALSE(game.IsActive("hammer"));
  game.Click("crate");
  game.Wait(0.6f);
  // The position is read after the trowel has had time to settle, because the later check compares
  // it as text and has to match exactly.
  const std::string home = game.Read("trowel: Where.at");
  game.Drag("trowel", "rack");
  EXPECT_EQ(game.Read("Diary.text"), "wrong; ");
  EXPECT_EQ(Caption(game), "A trowel");
  game.Wait(0.3f);
  EXPECT_EQ(game.Read("trowel: Where.at"), home);
  game.Drag("hammer", "rack");
  EXPECT_FALSE(game.IsActive("hammer"));
  EXPECT_FALSE(game.IsActive("rack")) << "it goes on although its target is hidden";
  EXPECT_TRUE(game.IsActive("stepBlocker"));
  game.Wait(1.1f);
  EXPECT_FALSE(game.IsActive("stepBlocker"));

  // What was dropped and comes back can be dragged again.
  game.Click("refill");
  game.Drag("hammer", "rack");
  game.Wait(0.3f);
  EXPECT_EQ(game.Read("Diary.text"), "wrong; hammer; ");
  game.Drag("trowel", "rack");
  game.Wait(2.2f);
  EXPECT_EQ(game.Read("Diary.text"), "wrong; hammer; trowel; closed; ");
  EXPECT_FALSE(game.IsActive("trowel"));
  game.Click("bag/open");
  EXPECT_NE(Caption(game), "A trowel") << "the bag is no longer needed";
}

TEST(Bag, WhatFliesHomeCanBeCaught) {
  Player game("bag");
  game.Wait(1);
  game.Click("crate");
  game.Wait(0.6f);
  for (const std::string thing : {"trowel", "bulb"}) {
    game.Drag(thing, "crate");
    // The thing is pressed while it is still flying home from the crate. Half a second later it
    // must still be at the finger, so the flight no longer pulls at it.
    game.Press(thing);
    game.Move({640, 400});
    game.Wait(0.5f);
    EXPECT_EQ(game.Read(thing + ": Where.at"), "0, 140") << "above the finger";
    game.Release();
    game.Wait(0.3f);
  }
}

TEST(Bag, ALooseThingGoesToItsAreaOrHome) {
  Player game("bag");
  game.Wait(1);
  // The crate isn't the bulb's place, so it returns to 300, 100. The lamp is, so the bulb
  // disappears and the diary notes it.
  game.Drag("bulb", "crate");
  game.Wait(0.3f);
  EXPECT_EQ(game.Read("bulb: Where.at"), "300, 100");
  game.Drag("bulb", "lamp");
  game.Wait(0.6f);
  EXPECT_FALSE(game.IsActive("bulb"));
  EXPECT_EQ(game.Read("Diary.text"), "light; ");
}
