/*
 * Checks how long answers from outside take and how a test can set their delay or their error by
 * the name of the operation.
 */
#include "platform/Outside.h"

#include <gtest/gtest.h>

#include "tests/engine/Frames.h"

TEST(Outside, AnswersAFrameLaterOrAsATestWantsIt) {
  struct Case {
    const char* operation;
    int frames;
    const char* error;
  };
  platform::SetAnswers(engine::Json::Parse(R"({"Post": 0.5, "Post.Lose": "It is gone", "Bank": "Closed"})"));
  // Post.Send has no entry of its own and takes the delay of Post, while Post.Lose has one that
  // goes before it. Bakery.Open matches nothing and succeeds after a frame.
  for (const Case& wanted :
       {Case{"Post.Send", 5, ""}, {"Post.Lose", 1, "It is gone"}, {"Bank.Open", 1, "Closed"}, {"Bakery.Open", 1, ""}}) {
    const engine::Task<> answer = platform::Answer(wanted.operation);
    int frames = 0;
    for (; !answer.IsDone() && frames < 100; ++frames) Frames(1);
    EXPECT_NEAR(frames, wanted.frames, 1) << wanted.operation;
    std::string error;
    try {
      answer.Get();
    } catch (const std::exception& thrown) {
      error = thrown.what();
    }
    EXPECT_EQ(error, wanted.error);
  }
  // The answers hold for the whole process, so they are cleared for later tests.
  platform::SetAnswers({});
}
