/*
 * Checks which account the game plays under and when it asks for one. Options are set before a
 * game is first used or reopened, and an account of none stands for being signed out. The scene
 * progress shows the name in ProgressPage.player, which is empty while nobody is signed in.
 */
#include "tests/Player.h"

// Who plays: the account of this machine, one that the command line names, or one that is chosen in a form.

TEST(SignIn, IsNotAskedForAndTheSameOnEveryDevice) {
  Player first("progress"), second("progress"), other("progress");
  const std::string name = first.Read("ProgressPage.player");
  EXPECT_EQ(name.substr(0, 7), "Player ");
  EXPECT_EQ(second.Read("ProgressPage.player"), name);
  other.options["account"] = "Ada";
  EXPECT_EQ(other.Read("ProgressPage.player"), "Ada");
  first.Reopen();
  EXPECT_EQ(first.Read("ProgressPage.player"), name);
  first.Click("signIn");
  first.Wait(0.2f);
  EXPECT_FALSE(first.IsActive("sign-in"));
}

TEST(SignIn, IsChosenInAFormByWhoIsSignedOut) {
  // These names must come back unchanged, with other scripts, quote marks and great length. Ada,
  // who is named here, is later expected in the form's list.
  for (const std::string name :
       {"Ada", "عمر", "สมชาย", "O'Neil \"; --", "Bartholomew Featherstonehaugh-Cholmondeley the Third"}) {
    Player other("progress");
    other.options["account"] = name;
    EXPECT_EQ(other.Read("ProgressPage.player"), name);
  }
  Player game("progress");
  game.options["account"] = "none";
  EXPECT_EQ(game.Read("ProgressPage.player"), "");
  for (const std::string language : {"german", "thai", "arabic", "english"}) {
    game.Click(language);
    game.Click("signIn");
    game.WaitFor("sign-in/cancel");
    game.Wait(0.1f);
    game.Picture(language);
    game.PressBack();
    game.Wait(0.1f);
    EXPECT_FALSE(game.IsActive("sign-in"));
  }
  EXPECT_EQ(game.Read("ProgressPage.player"), "");

  game.Click("signIn");
  game.WaitFor("sign-in/cancel");
  game.Click("sign-in/window/list/account[1]");
  game.Wait(0.1f);
  EXPECT_EQ(game.Read("ProgressPage.player"), "Ada");
  // Without the option the name can only come from what the choice left behind.
  game.options.clear();
  game.Reopen();
  EXPECT_EQ(game.Read("ProgressPage.player"), "Ada");
}

TEST(SignIn, MakesANewPlayer) {
  Player game("progress"), other("progress");
  const std::string machine = other.Read("ProgressPage.player");
  game.options["account"] = "none";
  game.Click("signIn");
  game.WaitFor("sign-in/new");
  game.Click("sign-in/new");
  game.Wait(0.1f);
  const std::string name = game.Read("ProgressPage.player");
  EXPECT_EQ(name.substr(0, 7), "Player ");
  EXPECT_NE(name, machine);
}

TEST(SignIn, IsNotNeededToPlay) {
  Player game("progress");
  // No file can be made under /proc, so the shared accounts can't be reached. The coins must still
  // be there after the restart, kept by the device alone.
  game.options["shared"] = "/proc/nowhere/shared.sqlite";
  for (const char* step : {"earn", "push", "signIn", "look", "restore"}) {
    game.Click(step);
    game.Wait(0.3f);
  }
  EXPECT_FALSE(game.IsActive("sign-in"));
  EXPECT_EQ(game.Read("ProgressPage.player"), "");
  game.Reopen();
  EXPECT_EQ(game.Read("ProgressPage.coins"), "500");
}
