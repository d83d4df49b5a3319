/*
 * Checks the player's account, its access codes and names, and the saved games that go with it.
 * The calls are tasks, which Await runs for up to 100 frames before it takes their result or
 * error.
 */
#include "platform/GameAccount.h"

#include <gtest/gtest.h>

#include "engine/Log.h"
#include "engine/Web.h"
#include "platform/SavedGames.h"
#include "tests/engine/Frames.h"

namespace GameAccount = platform::GameAccount;

namespace {

template <class Result>
Result Await(const engine::Task<Result>& task) {
  for (int i = 0; i < 100 && !task.IsDone(); ++i) Frames(1);
  return task.Get();
}

}  // namespace

TEST(GameAccount, GivesCodesThatWorkOnceAndAreNotLogged) {
  const std::string code = Await(GameAccount::AccessCode());
  EXPECT_NE(Await(GameAccount::AccessCode()), code);
  // Taking a code tells whose it is and uses it up, so the same code gives nothing the second time
  // below.
  const auto owner = GameAccount::TakeAccessCode(code);
  ASSERT_TRUE(owner);
  EXPECT_EQ(owner->id, GameAccount::Id());
  EXPECT_EQ(owner->name, GameAccount::Name());
  EXPECT_FALSE(GameAccount::TakeAccessCode(code));
  EXPECT_FALSE(GameAccount::TakeAccessCode(""));
  // A code lets its holder act as the owner, so it must not appear in any line of the log.
  for (const auto& line : engine::Log::Lines()) EXPECT_EQ(line.text.find(code), std::string::npos);
  engine::Web::SetReachable(false);
  EXPECT_THROW(Await(GameAccount::AccessCode()), std::runtime_error);
}

TEST(GameAccount, NamesThosePeopleThatItKnows) {
  // Unknown ids are left out without an error. The last one would match everybody if it were
  // pasted into a query as text.
  const auto people = Await(GameAccount::People({"nobody", GameAccount::Id(), "' OR '1'='1"}));
  ASSERT_EQ(people.size(), 1u);
  EXPECT_EQ(people[0].name, GameAccount::Name());
}

TEST(SavedGames, ReadAsEmptyUntilTheyAreWrittenAndHaveNoBytesOnceTheyAreGone) {
  using namespace platform::SavedGames;
  const SavedGame game = Await(Open("diary"));
  EXPECT_EQ(Await(Read(game)), "");
  // The length is given because the zero byte would otherwise end the text after "a". The last
  // byte is not valid UTF-8, so the content must be kept as plain bytes.
  const std::string bytes("a\0b\xff", 4);
  Await(Commit(game, bytes, "Monday"));
  Await(Open("diary"));  // changes nothing
  EXPECT_EQ(Await(Read(game)), bytes);
  Await(Delete(game));
  // No value at all, unlike the empty text of a game that was opened but not yet written.
  EXPECT_EQ(Await(Read(game)), std::nullopt);
}
