/*
 * Checks how boards rank their players and how the score service ties a game account to one
 * player. The boards are called directly, whereas the service returns tasks that need running
 * frames to finish.
 */
#include "platform/Boards.h"

#include <gtest/gtest.h>

#include "engine/Preferences.h"
#include "platform/GameAccount.h"
#include "platform/ScoreService.h"
#include "tests/engine/Frames.h"

namespace {

const platform::Boards boards("test_boards");

template <class Result>
Result Get(engine::Task<Result> task) {
  // Gives up after 50 frames. A task that has failed throws from Get(), which the EXPECT_THROW
  // lines rely on.
  for (int i = 0; i < 50 && !task.IsDone(); ++i) Frames(1);
  return task.Get();
}

}  // namespace

TEST(BoardTable, KeepsEachPlayersBestAndTheEarlierOneOfEqualsFirst) {
  const struct {
    const char *board, *wanted;
  } cases[] = {{"level_time_1", "cdab"}, {"levels_completed", "abcd"}};  // the latter has the highest first
  for (const auto& some : cases) {
    const auto add = [&](const char* player, double score) { boards.Add({some.board, player, score}); };
    add("a", 9);
    add("b", 8);
    add("c", 5);
    add("d", 5);
    // Where the lowest wins, a and b now reach 5 too, but behind c and d, whose repeated 5 does
    // not move them: cdab. Where the highest wins, 9 and 8 stay, and the 7 that follows lifts c
    // and then d: abcd.
    for (const char* player : {"a", "b", "c", "d"}) add(player, 5);
    for (const char* player : {"a", "b", "c", "d"}) add(player, 7);
    std::string order;
    for (const auto& entry : boards.Ranked(some.board)) order += entry.player;
    EXPECT_EQ(order, some.wanted) << some.board;
  }
}

TEST(ScoreService, LinksAnAccountWithOnePlayer) {
  using namespace platform;
  // Fails because the service has not been started.
  EXPECT_THROW(Get(ScoreService::SignInWithoutName()), std::runtime_error);
  Get(ScoreService::Start());
  EXPECT_FALSE(ScoreService::IsSignedIn());
  EXPECT_THROW(Get(ScoreService::Page("a")), std::runtime_error);
  Get(ScoreService::SignInWithoutName());
  const std::string code = Get(GameAccount::AccessCode());
  Get(ScoreService::Link(code));
  const std::string id = Get(ScoreService::Add("a", 5)).playerId;
  EXPECT_THROW(Get(ScoreService::SignIn(code)), std::runtime_error);  // a code works once
  Get(ScoreService::SignIn(Get(GameAccount::AccessCode())));
  EXPECT_EQ(Get(ScoreService::Own("a")).playerId, id);
  EXPECT_THROW(Get(ScoreService::Own("b")), std::runtime_error);

  engine::Preferences::Delete("scorePlayer");  // another device, where nobody has signed in yet
  Get(ScoreService::SignInWithoutName());
  EXPECT_THROW(Get(ScoreService::Link(Get(GameAccount::AccessCode()))), ScoreService::AlreadyLinked);
}
