/*
 * Plays a number lock that can't be opened before its clue is found, then by its wheels or by its
 * solve button. The diary must say "open; " once, after the opening has run, and a reopened scene
 * must show the lock as solved without telling it again.
 */
#include "tests/Player.h"

TEST(NumberLock, RefusesWithoutItsClueAndStaysOpen) {
  Player game("lock");
  game.Click("open");
  game.Click("up0");
  EXPECT_EQ(game.Read("words: Text.text"), "No clue");
  EXPECT_TRUE(game.IsActive("left0"));
  game.Click("up1");
  EXPECT_TRUE(game.IsActive("right1")) << "the scene lets it turn";
  EXPECT_FALSE(game.IsActive("lock"));
  // A clue found while the lock is open in front of the player counts from the next opening, hence
  // shut and open below.
  game.Click("clue");
  EXPECT_FALSE(game.IsActive("lock")) << "before the next opening";
  game.Click("shut");
  game.Click("open");
  game.Click("up1");
  game.Click("lock");
  EXPECT_EQ(game.Read("words: Text.text"), "Wrong");
  game.Click("down0");
  EXPECT_TRUE(game.IsActive("left2"));
  game.Click("lock");
  EXPECT_TRUE(game.IsActive("opened"));
  EXPECT_FALSE(game.IsActive("caption")) << "it isn't wrong any more";
  game.Wait(0.8f);
  EXPECT_TRUE(game.IsActive("blocker"));
  EXPECT_EQ(game.Read("Diary.text"), "");
  game.Wait(0.3f);
  EXPECT_FALSE(game.IsActive("blocker"));
  EXPECT_EQ(game.Read("Diary.text"), "open; ");
  game.Reopen();
  game.Click("open");
  // None of these clicks may bring back the lock's buttons, turn a wheel to left1 or add to the
  // diary.
  for (const char* again : {"clue", "help", "shut", "open", "up0"}) game.Click(again);
  for (const char* gone : {"lock", "solve", "solution", "left1"}) EXPECT_FALSE(game.IsActive(gone)) << gone;
  EXPECT_EQ(game.Read("Diary.text"), "");
  game.Reopen();
  for (const char* again : {"clue", "open", "up0"}) game.Click(again);
  EXPECT_TRUE(game.IsActive("left2")) << "an open lock shows what has opened it";
}

TEST(NumberLock, OpensByItselfEvenWhenItsCloseUpCloses) {
  Player game("lock");
  game.Click("clue");
  game.Click("help");
  game.Click("open");
  game.Click("solve");
  EXPECT_FALSE(game.IsActive("box"));
  EXPECT_TRUE(game.IsActive("blocker"));
  // The box is already closed here, yet the opening must run to its end and lift the blocker, or
  // the player would be stuck.
  game.Wait(1.1f);
  EXPECT_FALSE(game.IsActive("blocker"));
  EXPECT_EQ(game.Read("Diary.text"), "open; ");
}
