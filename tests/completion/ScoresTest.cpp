/*
 * Sends times to the score service and reads them back, with answers replaced to make single steps
 * fail. A report needs a player who is known to the service, so the first test goes through the
 * failing and the working sign-in before it reports. Calls answer later, which is why the helpers
 * wait a second before they look.
 */
#include "platform/GameAccount.h"
#include "platform/Outside.h"
#include "platform/ScoreService.h"
#include "state/ScoresResponse.h"
#include "state/UtilityData.h"
#include "tests/state/PlayerState.h"

// What the boards of levels take and tell.

namespace {

using engine::Json;

class Scores : public PlayerState {
 protected:
  Scores() {
    platform::ScoreService::Start();
    Wait(1);
  }
  // The replaced answers are kept outside the fixture and would spoil the next test.
  ~Scores() override { platform::SetAnswers({}); }

  // Whether the report came to its end.
  bool Reports(int score) {
    bool isDone = false;
    manager.AddScore(score, "board", &manager, [&] { isDone = true; });
    Wait(1);
    return isDone;
  }
  template <class Task>
  static auto Result(Task task) {
    Wait(1);
    return task.Get();
  }
};

}  // namespace

TEST_F(Scores, AreTakenAboveAMinuteOnceThePlayerIsKnown) {
  // 70000 is high enough, so what stops it is the missing sign-in.
  EXPECT_FALSE(Reports(70000));
  int known = 0, unknown = 0;
  const auto answer = [&](bool is) { ++(is ? known : unknown); };
  platform::SetAnswers(Json::Parse(R"({"ScoreService.SignIn": "no answer"})"));
  manager.ServerCodeCallBack(&manager, answer);
  Wait(1);
  EXPECT_EQ(unknown, 1);
  // This time the failure comes at the access code, and the token from before must stay as it was.
  platform::SetAnswers(Json::Parse(R"({"GameAccount.AccessCode": "no answer"})"));
  const std::string code = UTF::UtilityData::Token;
  manager.ServerCodeCallBack(&manager, answer);
  Wait(1);
  EXPECT_EQ(unknown, 2);
  EXPECT_EQ(UTF::UtilityData::Token, code);
  platform::SetAnswers({});
  manager.ServerCodeCallBack(&manager, answer);
  Wait(1);
  EXPECT_EQ(known, 1);

  // Scores are milliseconds and have to exceed 60000. The empty list shows that neither refused
  // score was stored.
  EXPECT_FALSE(Reports(60000));
  EXPECT_EQ(Result(manager.GetScoresPlayers("board"))->Results.Count(), 0);
  EXPECT_TRUE(Reports(60001));
  const auto own = Result(manager.GetPlayerScore("board"));
  EXPECT_EQ(own->PlayerName, platform::GameAccount::Name());
  EXPECT_EQ(own->Score, 60001);
  // A report also sets the player's name; when that gets no answer, the end is not reached.
  platform::SetAnswers(Json::Parse(R"({"ScoreService.Rename": "no answer"})"));
  EXPECT_FALSE(Reports(60001));
}

TEST_F(Scores, AreShownToWhoHasNoName) {
  platform::SetAnswers(Json::Parse(R"({"ScoreService.SignInWithoutName": "no answer"})"));
  EXPECT_FALSE(Result(manager.AnonymousSignInGetScore("board")));
  // It starts as the opposite of what is expected, so an answer that never came would fail the
  // test.
  bool isIn = true;
  manager.AuthenticateWithIosSocialAsync(&manager, [&](bool is) { isIn = is; });
  Wait(1);
  EXPECT_FALSE(isIn);
  platform::SetAnswers({});
  EXPECT_TRUE(Result(manager.AnonymousSignInGetScore("board")));
  manager.AuthenticateWithIosSocialAsync(&manager, [&](bool is) { isIn = is; });
  Wait(1);
  EXPECT_TRUE(isIn);
}

TEST_F(Scores, HaveBoardsInChaptersThatExist) {
  EXPECT_EQ(manager.GetLeaderboardID(), "level_times_qm46_");
  // One number below the first chapter and one past the last give an empty name instead of a
  // made-up board.
  for (const int chapter : {-1, 51}) {
    player.CurrentLevelCategory = static_cast<ZARN_QOX::EnumLevelCategory>(chapter);
    EXPECT_EQ(manager.GetLeaderboardID(), "");
  }
}
