/*
 * Clicks the buttons of the scene reminders and reads in the log what became of them: requests for
 * a review, and notices for later. Count tells how often a text occurs in the log. What is set
 * under outside decides how the store answers, so failures can be brought about.
 */
#include "tests/Player.h"

namespace {

int Count(const std::string& log, const std::string& text) {
  int count = 0;
  for (size_t at = log.find(text); at != log.npos; at = log.find(text, at + 1)) ++count;
  return count;
}

}  // namespace

TEST(Review, IsAskedForAsOftenAsThePlayerWants) {
  Player game("reminders");
  game.Set("outside", engine::Json::Parse(R"({"AppStore": 0.5})"));
  game.Click("review");
  game.Click("review");  // the first one isn't through
  game.Wait(2);
  EXPECT_EQ(Count(game.Log(), "Review flow finished successfully."), 2);
}

TEST(Review, SaysWhatHasFailed) {
  const struct {
    const char *answers, *wanted;
  } cases[] = {{R"({"AppStore.AskForReview": "Busy"})", "Request Review Flow Error: Busy"},
               {R"({"AppStore.ShowReview": "Closed"})", "Launch Review Flow Error: Closed"}};
  Player game("reminders");
  for (const auto& some : cases) {
    game.Set("outside", engine::Json::Parse(some.answers));
    game.Click("review");
    game.Wait(0.2f);
    // Read once and kept: the second pass again expects a single error, so Log() has to give only
    // what is new since the last call.
    const std::string log = game.Log();
    EXPECT_EQ(Count(log, "Review Flow Error: "), 1);
    EXPECT_EQ(Count(log, some.wanted), 1);
    EXPECT_EQ(Count(log, "finished successfully"), 0);
  }
}

TEST(Reminders, AreSetForALaterTimeAndOnlyForgottenWhenTheGameKnowsThem) {
  Player game("reminders");
  game.SetClock(engine::DateTime(2026, 5, 1, 8, 0, 30));
  game.Click("remind");
  game.Click("forget");
  const std::string log = game.Log();
  // The notice is due an hour after the clock's 08:00:30. The last digit is left out, since the
  // clock may have gone on a little: 09:00:30 to 09:00:39 would pass.
  EXPECT_EQ(Count(log, "a notice for 05/01/2026 09:00:3"), 1) << log;
  EXPECT_EQ(Count(log, "No scheduled notification found to cancel."), 1);
}
