/*
 * Plays the guided scene by doing what the hints ask. One call of Follow is one step: it answers
 * whatever stands open, or else presses the hint button and drags, clicks or enters the code
 * according to what then appears. Places are read from the pointers, not written down here. Two
 * tests repeat this for a limited number of rounds, so that a hint that leads nowhere fails
 * instead of running on for ever. The last one goes by hand to check what hints cost.
 */
#include <utility>

#include "tests/Player.h"
#include "tests/level/Where.h"

// Somebody plays the workshop who knows nothing but what the hints show.

namespace {

class WorkshopHints : public testing::Test {
 protected:
  Player game{"guided"};

  engine::Vector2 At(const char* pointer) {
    return Where::OnScreen(game.Read(std::string("pointers/") + pointer + ": Where.at"));
  }
  // What stands between the hints: talk, questions, pictures to be closed
  bool Answer() {
    // One button is dealt with per call, since closing one thing may bring up the next; the
    // callers simply ask again.
    for (const char* button :
         {"dialogue/strip/close", "textPanel/page/close", "questions/hint/yes", "guide/page/close"})
      if (game.IsActive(button)) {
        game.WaitFor(button);
        game.Click(button);
        game.Wait(1);
        return true;
      }
    return false;
  }
  void EnterCode() {
    if (game.IsActive("solvingHints/close")) game.Click("solvingHints/close");
    for (int i = 0; i < 3; ++i) game.Click("lock/left/up");
    for (int i = 0; i < 8; ++i) game.Click("lock/right/up");
  }
  void Follow() {
    if (Answer()) return;
    game.WaitFor("hintButton/press");
    game.Click("hintButton/press");
    game.Wait(0.2f);
    if (game.IsActive("pointers/hand")) {
      // Read while the hand still shows the way. The drag waits until the hand has gone, and its
      // goal is read after that.
      const engine::Vector2 item = At("ring");
      game.WaitUntil([this] { return !game.IsActive("pointers/hand"); });
      game.Drag(item, At("hand"));
    } else if (game.IsActive("pointers/ring")) {
      game.Click(At("ring"));
    } else if (game.IsActive("lock/hint")) {
      EnterCode();
    }
    game.Wait(0.7f);
  }
  std::string Progress() { return game.Read("status/progress/text: Text.text"); }
  int Coins() { return std::stoi(game.Read("tiles/canvas/store/coins/number: Text.text")); }
  bool HasEnded() { return game.IsActive("cutscenes/ending"); }
};

}  // namespace

TEST_F(WorkshopHints, LeadToTheEnd) {
  game.Wait(3);
  for (int i = 0; i < 100 && !HasEnded(); ++i) Follow();
  EXPECT_TRUE(HasEnded());
}

TEST_F(WorkshopHints, LeadToTheEndHoweverOftenThePlayerLeaves) {
  game.Wait(3);
  std::string before = Progress();
  for (int i = 0; i < 200 && !HasEnded(); ++i) {
    Follow();
    // The exchange stores the new progress and hands back the old. With 4% before and 8% now they
    // differ and the game is reopened; a round that brought no progress goes on without a restart.
    if (std::string now = Progress(); std::exchange(before, now) != now) game.Reopen();
  }
  EXPECT_TRUE(HasEnded());
}

TEST_F(WorkshopHints, AtTheLockedDoorAGuideIsPaidForTwice) {
  game.Wait(3);
  while (Answer()) continue;
  const auto press = [this] {
    game.WaitFor("hintButton/press");
    game.Click("hintButton/press");
    game.Wait(1);
  };
  press();
  game.Click("questions/hint/no");
  game.Click("inside/things/bench");
  game.Wait(1);
  press();
  EXPECT_TRUE(game.IsActive("pointers/ring")) << "on the latch";
  EXPECT_EQ(Coins(), 50);
  game.Click("frame/border/close");
  game.Wait(1);

  press();
  game.Click("questions/hint/yes");
  game.Wait(1.2f);
  EXPECT_TRUE(game.IsActive("guide"));
  EXPECT_EQ(Coins(), 45);
  game.Picture("guide");
  game.Click("guide/page/close");
  game.Wait(1);
  press();
  game.Click("questions/hint/yes");
  game.Wait(1.2f);
  EXPECT_EQ(Coins(), 40);
  const engine::Vector2 shelf = At("ring");
  // Both paid guides are behind us, 50 to 45 to 40. Another press must show the same place again
  // without a question and without a price.
  press();
  EXPECT_EQ(At("ring"), shelf);
  EXPECT_EQ(Coins(), 40);
  game.Click(shelf);
  game.Wait(1);
  game.Picture("card");
  EXPECT_TRUE(game.IsActive("closeUps/inside/shelf"));
}
