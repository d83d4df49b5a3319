#include "tests/levels/BoardPlayer.h"

// Boards that lie in close-ups: solved, skipped, begun again, closed half-done, and solved while the close-up has only
// just opened.

namespace {

// Its keys, as they are written beside its sign.
void Type(BoardPlayer& game, const std::string& digits) {
  for (const char digit : digits) game.Click("keypad/" + std::string(1, digit));
}
std::string Shown(BoardPlayer& game) { return game.Read("keypad/digits: Text.text"); }

// Without a moment of waiting: as soon as a click reaches it.
void OpenAtOnce(BoardPlayer& game, const std::string& piece) {
  game.Player::Click("room/open");
  game.WaitFor(piece);
}

void TryKeypad(const std::string& scene, const std::string& code, const std::string& marker) {
  BoardPlayer game(scene);
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  Type(game, "12345");
  EXPECT_EQ(Shown(game), "") << "the fifth one empties it";
  game.Click("keypad/back");
  Type(game, "98");
  game.Click("keypad/back");
  EXPECT_EQ(Shown(game), "9");
  game.Click("keypad/enter");
  EXPECT_EQ(Shown(game), "") << "a wrong number";
  game.Picture("wrong");
  Type(game, code.substr(0, 2));
  game.Click("host/buttons/again");
  EXPECT_EQ(Shown(game), "");
  game.Wait(2);
  Type(game, code.substr(0, 3));
  game.Picture("half");
  game.Click("frame/border/close");
  game.Wait(0.6f);
  OpenAtOnce(game, "keypad/enter");
  EXPECT_EQ(Shown(game), "");
  Type(game, code);
  EXPECT_EQ(game.Story(), "");
  game.Click("keypad/enter");
  game.Click("keypad/1");
  EXPECT_EQ(Shown(game), code);
  EXPECT_EQ(game.Story(), marker + "; ") << "whoever leaves now has won";
  game.Picture("solved");
  game.Wait(1);
  EXPECT_EQ(game.Story(), marker + "; solved; ");
  EXPECT_EQ(StoryOfSkipping(scene, "host/buttons/skip"), marker + "; solved; ");
}

// Presses each place until it shows the right picture.
void Turn(BoardPlayer& game, const std::string& place, std::initializer_list<int> presses) {
  int i = 0;
  for (const int times : presses) {
    game.Click(i ? place + "[" + std::to_string(i) + "]" : place, times);
    ++i;
  }
}

}  // namespace

TEST(TicketMachine, SellsWhatHasANumber) { TryKeypad("keypad911", "8276", "AfterCS2"); }
TEST(CalculatingMachine, WantsTheNumberBesideThePostHorn) { TryKeypad("keypad914", "5675", "afterS4"); }

TEST(GateControl, OpensWhenItsWindowsShowTheFourSigns) {
  BoardPlayer game("signs");
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  game.Click("signs/window", 4);
  EXPECT_TRUE(game.IsActive("signs/window/hammer")) << "the first comes after the last";
  Turn(game, "signs/window", {2, 0, 3});
  game.Click("host/buttons/again");
  EXPECT_TRUE(game.IsActive("signs/window[2]/hammer"));
  game.Wait(2);
  Turn(game, "signs/window", {2, 0, 3});
  game.Picture("half");
  game.Click("frame/border/close");
  game.Wait(0.6f);
  OpenAtOnce(game, "signs/window[3]");
  EXPECT_TRUE(game.IsActive("signs/window[2]/hammer"));
  Turn(game, "signs/window", {2, 0, 3});
  EXPECT_EQ(game.Story(), "");
  Turn(game, "signs/window", {0, 0, 0, 2});
  EXPECT_TRUE(game.IsActive("signs/window[3]/ladder")) << "it has come to rest";
  game.Wait(1.2f);
  game.Picture("solved");
  game.Wait(4);
  EXPECT_EQ(game.Story(), "solved; ");
  EXPECT_EQ(StoryOfSkipping("signs", "host/buttons/skip"), "solved; ");
}

TEST(Hoist, WantsItsFlagsInOrder) {
  BoardPlayer game("flags");
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  Turn(game, "flags/place", {1, 3});
  game.Picture("half");
  game.Click("frame/border/close");
  game.Wait(0.6f);
  OpenAtOnce(game, "flags/place[3]");
  Turn(game, "flags/place", {1, 3});
  EXPECT_EQ(game.Story(), "");
  Turn(game, "flags/place", {0, 0, 0, 2});
  EXPECT_EQ(game.Story(), "Solving_1Completed; ");
  game.Wait(1.2f);
  game.Picture("solved");
  game.Wait(4);
  EXPECT_EQ(game.Story(), "Solving_1Completed; solved; ");
  EXPECT_EQ(StoryOfSkipping("flags", "host/buttons/skip"), "Solving_1Completed; solved; ");
}
