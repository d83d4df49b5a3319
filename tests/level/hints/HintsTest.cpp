/*
 * Plays the hint button in a running level. Hall opens a scene, and Ask presses the button and
 * returns the pointer's place as text, which Where::OnScreen turns into a point to click. The
 * tests either follow these places to the end or compare them with known ones. Coins are read from
 * the screen, to tell free hints from paid ones.
 */
#include "tests/Player.h"
#include "tests/level/Where.h"

// The hint button leads through a hall with a drawer, a key in it, a chest and a poster.

namespace {

class Hall : public Player {
 public:
  explicit Hall(std::string scene, Here here = Here::current()) : Player(std::move(scene), here) { Wait(1); }
  // Where the pointer is; nowhere when none is shown.
  std::string Ask() {
    // The button can be away for a while, so the click has to wait for it.
    WaitFor("hintButton/press");
    Click("hintButton/press");
    return IsActive("pointers/ring") ? Read("pointers/ring: Where.at") : "";
  }
  std::string Coins() { return Read("rooms/hall/coins: Text.text"); }
};

}  // namespace

TEST(Hints, WhoDoesWhatTheyShowReachesTheEnd) {
  for (const bool reopens : {false, true}) {
    Hall game("hall");
    int asked = 0;
    // Ends when no pointer is shown. The limit of 12 stops a hint that leads nowhere from
    // repeating forever.
    for (std::string place; !(place = game.Ask()).empty() && asked < 12; ++asked) {
      if (game.IsActive("pointers/hand")) {
        // With a hand, the hint is to drag an item to the chest; the pointer must be gone after
        // 2.2 seconds.
        game.Wait(2.2f);
        EXPECT_FALSE(game.IsActive("pointers/ring"));
        game.Drag(Where::OnScreen(place), "chest");
      } else {
        game.Click(Where::OnScreen(place));
      }
      game.Wait(2.5f);
      if (!reopens || game.IsActive("closeUps/hall/drawer/key")) continue;  // an open view is never kept
      game.Reopen();
      game.Wait(1);
    }
    // The drawer, the key, its closing button unless the level was opened anew, the chest, the poster
    EXPECT_EQ(asked, reopens ? 4 : 5);
    EXPECT_EQ(game.Coins(), "50") << "they are free";
    game.Quit();
  }
}

TEST(Hints, WhoAsksAgainIsShownTheWayOnceMore) {
  Hall game("hall");
  game.Click("drawer");
  game.Wait(1);
  game.Click("closeUps/hall/drawer/key");
  game.Wait(2.5f);
  game.Click("frame/border/close");
  game.Wait(1);
  game.Ask();
  game.Wait(1.5f);
  // The pointer is back at the item, where the way begins, and not where the first showing had got
  // to.
  const std::string item = game.Ask();
  game.Wait(1);
  EXPECT_TRUE(game.IsActive("pointers/hand"));
  EXPECT_EQ(game.Read("pointers/ring: Where.at"), item);
  EXPECT_TRUE(game.IsActive("pointers/ring"));
  // Elsewhere, while the hand still glides
  game.Click("drawer");
  game.Wait(0.6f);
  // This hint needs no hand, so the one still gliding must vanish while the ring stays.
  game.Ask();
  game.Wait(1.5f);
  EXPECT_FALSE(game.IsActive("pointers/hand"));
  EXPECT_TRUE(game.IsActive("pointers/ring"));
}

TEST(Hints, ACloseUpInWhichAllIsDoneShowsTheWayOut) {
  Hall game("hall");
  game.Click("drawer");
  game.Wait(1);
  game.Click("closeUps/hall/drawer/key");
  game.Wait(2.5f);
  for (const bool reopens : {false, true}) {
    if (reopens) {
      game.Reopen();
      game.Wait(1);
      // The Reopen closed the drawer, so it is opened again, now without its key.
      game.Click("rooms/hall/drawer");
      game.Wait(1);
    }
    EXPECT_EQ(Where::OnScreen(game.Ask()), game.Where("frame/border/close"));
  }
}

TEST(Hints, AGuideCostsTwiceAndThenNothing) {
  Hall game("guided-hall");
  // A question comes up first, so there is no pointer yet. Each yes costs 5: 50, 45, 40.
  EXPECT_EQ(game.Ask(), "");
  game.Click("questions/hint/yes");
  game.Wait(1);
  EXPECT_EQ(game.Read("guide/page/text: Text.text"), "Look at the poster");
  EXPECT_EQ(game.Coins(), "45");
  game.Click("guide/page/close");
  game.Wait(0.6f);
  EXPECT_FALSE(game.IsActive("guide"));
  game.Reopen();
  game.Wait(1);
  EXPECT_EQ(game.Ask(), "");
  game.Click("questions/hint/yes");
  game.Wait(1.1f);
  EXPECT_EQ(game.Read("pointers/ring: Where.at"), "0, 100");
  EXPECT_EQ(game.Coins(), "40");
  // What was paid for is shown again at once, without a question or a price.
  EXPECT_EQ(game.Ask(), "0, 100");
  EXPECT_EQ(game.Coins(), "40");
}

TEST(Hints, WhoDeclinesAGuideGetsOrdinaryHintsElsewhere) {
  Hall game("guided-hall");
  game.Ask();
  game.Click("questions/hint/no");
  game.Click("drawer");
  game.Wait(1);
  EXPECT_EQ(game.Ask(), "0, -50");
  EXPECT_FALSE(game.IsActive("guide"));
  EXPECT_EQ(game.Coins(), "50");
}
