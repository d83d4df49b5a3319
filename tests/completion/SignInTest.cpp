/*
 * Asks for a sign-in first without a network and then with one, and counts how often the pages are
 * told: not at all, then once, with a token set.
 */
#include "engine/Web.h"
#include "platform/ScoreService.h"
#include "state/UtilityData.h"
#include "tests/state/PlayerState.h"

namespace {

class SignInByButton : public PlayerState {
 protected:
  // How often the pages hear of a sign-in that was asked for.
  int Ask() {
    int heard = 0;
    // The handler of an earlier call refers to that call's own counter, which is gone by now.
    manager.SignInCompleted.RemoveAll();
    manager.SignInCompleted.Add(&manager, [&] { ++heard; });
    manager.StartSignIn();
    // 100 frames of 0.05 make five seconds for the answer.
    for (int i = 0; i < 100; ++i) engine::Loop::Frame(0.05);
    return heard;
  }
};

}  // namespace

TEST_F(SignInByButton, TellsThePagesOnceTheAccountIsKnownToTheBoards) {
  engine::Web::SetReachable(false);
  EXPECT_EQ(Ask(), 0);
  EXPECT_EQ(UTF::UtilityData::Token, "");
  engine::Web::SetReachable(true);
  platform::ScoreService::Start();
  for (int i = 0; i < 20; ++i) engine::Loop::Frame(0.05);
  EXPECT_EQ(Ask(), 1);
  EXPECT_NE(UTF::UtilityData::Token, "");
  EXPECT_TRUE(platform::ScoreService::IsSignedIn());
}
