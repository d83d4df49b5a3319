/*
 * Runs coroutine tasks frame by frame and checks where a result or an exception ends up: in the
 * awaiting task, in a routine, in the log or in Get. Add is the common piece: it waits first and
 * then throws or returns the sum, so the wait handed to it decides when that happens.
 */
#include "engine/Task.h"

#include <gtest/gtest.h>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Object.h"
#include "engine/Time.h"
#include "tests/Errors.h"
#include "tests/engine/Frames.h"

namespace {

engine::Task<int> Add(int a, int b, engine::Wait wait) {
  co_await wait;
  if (b < 0) throw std::runtime_error("negative");
  co_return a + b;
}

// Its first call is done at once, its second fails at once, its third fails later.
engine::Task<> Sum(std::string& done) {
  // The condition holds already, so awaiting it costs no frame: "3negative" is there before the
  // test runs one.
  const auto now = engine::Until([] { return true; });
  done += engine::ToText(co_await Add(1, 2, now));
  for (const engine::Wait& wait : {now, engine::NextFrame()}) {
    try {
      co_await Add(1, -2, wait);
    } catch (const std::exception& error) {
      done += error.what();
    }
  }
}

class Asker : public engine::Component {
 public:
  std::string done;
  engine::Routine Ask() {
    done += engine::ToText(co_await Add(1, 2, engine::NextFrame()));
    co_await Add(1, -2, engine::NextFrame());
    done += "never";
  }
};

}  // namespace

COMPONENT(Asker)

TEST(Task, GivesItsResultOrItsErrorToTheTaskThatAwaitsIt) {
  std::string done;
  const engine::Task<> sum = Sum(done);
  EXPECT_EQ(done, "3negative");
  Frames(5);
  EXPECT_EQ(done, "3negativenegative");
  EXPECT_TRUE(sum.IsDone());
}

TEST(Task, GivesItsResultOrItsErrorToARoutine) {
  Asker& asker = Object::Make("a").Add<Asker>();
  const engine::RoutineHandle handle = asker.Start(asker.Ask());
  ExpectError("Asker, routine at a: negative");
  Frames(5);
  EXPECT_EQ(asker.done, "3");
  EXPECT_TRUE(handle.IsDone());
}

TEST(Task, ErrorThatNobodyAsksForReachesTheLog) {
  ExpectError("task: negative");
  // The task is dropped at once and still runs on to its error.
  Add(1, -1, engine::NextFrame());
  Frames(2);
}

TEST(Task, FailsWithTheConditionThatItWaitsFor) {
  const Ref<Asker> empty;
  // The first two checks stop at the counter; the third gets past it and uses the empty reference,
  // which throws inside the condition.
  const engine::Task<int> task =
      Add(1, 1, engine::Until([empty, frames = 0]() mutable { return ++frames > 2 && empty->IsOn(); }));
  Frames(3);
  ASSERT_TRUE(task.IsDone());
  EXPECT_THROW(task.Get(), engine::EmptyReference);
}

TEST(Task, WaitsInGameTimeAndOutlivesTheProgramsEnd) {
  const engine::Task<int> game = Add(1, 1, engine::Seconds(0.1f)), real = Add(1, 1, engine::RealSeconds(0.1f));
  // With the scale at 0 only the wait in real time can end.
  engine::Time::SetScale(0);
  Frames(2);
  EXPECT_TRUE(real.IsDone());
  EXPECT_FALSE(game.IsDone()) << "and is freed with the program, or the leak checker tells";
}
