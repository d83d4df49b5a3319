/*
 * Drives coroutines, delayed calls and tweens through a test component and checks the order in
 * which they act. Their steps append marks to the string done; a test starts work, lets Frames
 * advance the engine and reads the marks through Done, which also empties the string for the next
 * expectation. The expected strings rest on frames of a tenth of a second, so a wait of 0.2 ends
 * in the second frame.
 */
#include <gtest/gtest.h>

#include "engine/Class.h"
#include "engine/Time.h"
#include "engine/Tween.h"
#include "tests/Errors.h"
#include "tests/engine/Frames.h"

// What goes on over several frames, in which order, and what is left of it when an object is hidden or destroyed.

namespace {

std::string done;  // outlives whoever wrote it

std::string Done() { return std::exchange(done, ""); }

class Worker : public engine::Component {
 public:
  // The first mark comes within Start, the next two after 0.1 s each and the "!" after a third
  // wait, so a count that was cut short lacks the "!".
  engine::Routine Count(std::string mark) {
    for (int i = 0; i < 3; ++i) {
      done += mark;
      co_await engine::Seconds(0.1f);
    }
    done += "!";
  }
  engine::Routine After(engine::Wait wait, std::string mark) {
    co_await wait;
    done += mark;
  }
  engine::Routine WaitFor(engine::RoutineHandle handle) {
    co_await handle;
    done += "after";
  }
  engine::Routine Await(Ref<Worker> other, Ref<Worker> third) {
    if (third)
      co_await other->Await(third, nullptr);
    else
      co_await other->Count("o");
    done += "after " + Owner().Name();
  }
  // The call through way ends this very routine while its code is running. "still " is recorded
  // nonetheless, since the body gives up control only at the next co_await, and is not resumed
  // from there.
  engine::Routine End(void (Worker::*way)()) {
    co_await engine::NextFrame();
    (this->*way)();
    done += "still ";
    co_await engine::NextFrame();
    done += "never";
  }
  void Hide() { Owner().Activate(false); }
  void Destroy() { Owner().Destroy(); }
  void StopAll() { StopRoutines(); }

  engine::Routine Fail(engine::Wait wait) {
    co_await wait;
    throw std::runtime_error("broken");
  }
  engine::Routine Try(engine::Wait wait) {
    try {
      co_await Fail(wait);
    } catch (const std::exception& error) {
      done += error.what();
    }
  }
  engine::Routine HideAndFail() {
    Hide();
    throw std::runtime_error("broken while hidden");
    // Never reached, but a function is a coroutine only if its body holds a co_ keyword. Without
    // it the error would leave the call to HideAndFail before there was a routine to start.
    co_return;
  }
  engine::Routine Nothing() { co_return; }
  // Each part ends without waiting, so all of them run within one call. Resuming the outer routine
  // by a nested call for each part would use up the stack.
  engine::Routine ManyParts() {
    for (int i = 0; i < 100000; ++i) co_await Nothing();
    done += "all";
  }
  engine::Routine EveryEndOfFrame() {
    for (;;) {
      co_await engine::EndOfFrame();
      done += "e";
    }
  }
  void OnLateFrame() override { done += late; }
  std::string late;

  void Add() { done += "+"; }
  void AddOnce() {
    Add();
    CancelCalls(&Worker::AddOnce);
  }
};

Worker& Make(const std::string& name = "w") { return Object::Make(name).Add<Worker>(); }

}  // namespace

COMPONENT(Worker)

TEST(Routine, RunsAtOnceAndEndsForGoodWhenItsObjectIsHidden) {
  Worker& worker = Make();
  worker.Start(worker.Count("r"));
  EXPECT_EQ(Done(), "r");
  Frames(1);
  EXPECT_EQ(Done(), "r");
  worker.Owner().Activate(false);
  worker.Owner().Activate(true);
  Frames(5);
  EXPECT_EQ(Done(), "");
}

TEST(Routine, EndsWithAHiddenObjectWhileCallsAndMovementsGoOn) {
  const struct {
    const char* name;
    bool hiddenBefore;
    void (Worker::*after)();
    const char* done;
  } cases[] = {
      {"hidden before", true, nullptr, "movement call "},
      {"hidden later", false, &Worker::Hide, "movement call "},
      {"destroyed", false, &Worker::Destroy, ""},
      {"left alone", false, nullptr, "movement routine call "},
  };
  // The tween reports to an object of its own that lives on, so in the destroyed case the silence
  // comes from the end of the scaled object.
  Worker& listener = Make("listener");
  ExpectError("a routine was not started: hidden before is inactive");
  for (const auto& some : cases) {
    Worker& worker = Make(some.name);
    worker.Owner().Activate(!some.hiddenBefore);
    const engine::RoutineHandle routine = worker.Start(worker.After(engine::Seconds(0.2f), "routine "));
    EXPECT_EQ(routine.IsRunning(), !some.hiddenBefore);
    worker.CallLater([] { done += "call "; }, 0.2f);
    const engine::Tween movement =
        engine::Tweens::Scale(worker.Owner(), 2, 0.2f).Then(&listener, [] { done += "movement "; });
    Frames(1);
    if (some.after) (worker.*some.after)();
    Frames(2);
    EXPECT_EQ(Done(), some.done) << some.name;
    EXPECT_TRUE(routine.IsDone());
    EXPECT_TRUE(movement.IsDone());
  }
}

TEST(Routine, MayEndItselfAndRunsOnToItsNextWait) {
  for (const auto way : {&Worker::Hide, &Worker::Destroy, &Worker::StopAll}) {
    Worker& worker = Make();
    worker.Start(worker.Count("c"));
    engine::RoutineHandle handle = worker.Start(worker.End(way));
    engine::RoutineHandle copy = handle;
    Frames(3);
    // Only one c, because the next-frame wait is over before Count's timed one, and each of the
    // three ways ends both routines.
    EXPECT_EQ(Done(), "cstill ");
    copy.Stop();
    handle.Stop();
    EXPECT_TRUE(handle.IsDone());
  }
}

TEST(Routine, GoesOnWhenTheOneItWaitsForHasEndedWhateverEndedIt) {
  Worker& worker = Make();
  for (const auto way : {&Worker::Hide, &Worker::Destroy, &Worker::StopAll}) {
    Worker& other = Make("other");
    worker.Start(worker.WaitFor(other.Start(other.Count("r"))));
    (other.*way)();
    Frames(1);
    EXPECT_EQ(Done(), "rafter");
  }
  engine::RoutineHandle ended = worker.Start(worker.Nothing());
  worker.Start(worker.WaitFor(ended));
  EXPECT_EQ(Done(), "after") << "within the call when there is nothing to wait for";
}

TEST(Routine, LeavesOutThePartsWhoseComponentHasGone) {
  // w awaits a routine of a, which awaits one of b.
  const struct {
    const char* destroyed;
    const char* done;
  } cases[] = {{"", "ooo!after aafter w"}, {"b", "oooafter aafter w"}, {"a", "ooo!after w"}, {"ab", "oooafter w"}};
  // After the first frame two marks are down. With b destroyed the third still comes, and only the
  // "!" is left out before the routine that awaited it goes on.
  for (const auto& some : cases) {
    Worker &worker = Make(), &a = Make("a"), &b = Make("b");
    const engine::RoutineHandle handle = worker.Start(worker.Await(a, b));
    Frames(1);
    const std::string_view destroyed = some.destroyed;
    if (destroyed.find('a') != destroyed.npos) a.Destroy();
    if (destroyed.find('b') != destroyed.npos) b.Destroy();
    Frames(4);
    EXPECT_EQ(Done(), some.done) << some.destroyed;
    EXPECT_TRUE(handle.IsDone());
  }
  // The one it was started on lives, its code has gone.
  Worker &worker = Make(), &a = Make("a");
  const engine::RoutineHandle handle = worker.Start(a.Await(worker, nullptr));
  a.Destroy();
  Frames(4);
  EXPECT_EQ(Done(), "ooo!");
  EXPECT_TRUE(handle.IsDone());
}

TEST(Routine, ErrorReachesWhoeverAwaitsItOtherwiseTheLog) {
  Worker& worker = Make();
  const Ref<Worker> empty;
  const auto useNothing = [empty] { return empty->IsOn(); };
  // A condition is first asked at the co_await itself, then once a frame. This one returns false
  // twice and reads the empty reference on the third asking, which falls in the second frame, when
  // the routine is already waiting.
  const auto failLater = [empty, frames = 0]() mutable { return ++frames > 2 && empty->IsOn(); };
  worker.Start(worker.Try(engine::NextFrame()));
  Frames(1);
  EXPECT_EQ(Done(), "broken");
  for (const engine::Wait& wait : {engine::Until(useNothing), engine::Until(failLater)}) {
    worker.Start(worker.Try(wait));
    Frames(3);
    EXPECT_EQ(Done().substr(0, 18), "empty reference to");
  }
  ExpectError("Worker, routine at w: broken");
  ExpectError("Worker, routine at w: empty reference to");
  ExpectError("Worker, routine at w: broken while hidden");
  worker.Start(worker.Fail(engine::NextFrame()));
  const engine::RoutineHandle handle = worker.Start(worker.Fail(engine::Until(failLater)));
  Frames(3);
  EXPECT_TRUE(handle.IsDone());
  worker.Start(worker.HideAndFail());
}

TEST(Routine, ConditionsMayStartAndEndRoutines) {
  Worker& worker = Make();
  // The second asking starts a hundred routines from within the condition. Their next-frame waits
  // end before the third asking lets this one go on, so the dots precede "came".
  worker.Start(worker.After(engine::Until([&worker, frames = 0]() mutable {
                              if (++frames == 2)
                                for (int i = 0; i < 100; ++i) worker.Start(worker.After(engine::NextFrame(), "."));
                              return frames == 3;
                            }),
                            "came"));
  Frames(2);
  EXPECT_EQ(Done(), std::string(100, '.') + "came");
  // Ends the very routine whose condition is being asked. The condition goes on to read mark, so
  // it must stay alive until it returns; its true then wakes nobody.
  worker.Start(worker.After(engine::Until([&worker, frames = 0, mark = std::string(100, 'm')]() mutable {
                              if (++frames == 2) worker.StopRoutines();
                              return mark.empty() || frames == 2;
                            }),
                            "never"));
  Frames(3);
  EXPECT_EQ(Done(), "");
}

TEST(Routine, MayHaveAnyNumberOfParts) {
  Worker& worker = Make();
  worker.Start(worker.ManyParts());
  EXPECT_EQ(Done(), "all");
}

TEST(Schedule, RunsByDueTimeThenByWhatBeganToWaitFirst) {
  Worker& worker = Make();
  const auto start = [&](engine::Wait wait, const char* mark) { worker.Start(worker.After(std::move(wait), mark)); };
  // a, b, c and d fall due at 0.3 s and come in the order they were started; f was started last
  // but is due at 0.25.
  start(engine::Seconds(0.3f), "a");
  Frames(1);
  start(engine::Seconds(0.2f), "b");
  Frames(1);
  start(engine::Seconds(0.1f), "c");
  worker.CallLater([] { done += "d"; }, 0.1f);
  start(engine::RealSeconds(0.1f), "e");
  start(engine::Seconds(0.05f), "f");
  Frames(1);
  EXPECT_EQ(Done(), "fabcde");
  engine::Time::SetScale(0.5f);
  Frames(1);
  engine::Time::SetScale(1);
  // Counted from the start of the test, game time is now at 0.35 and real time at 0.4. This a is
  // due at 0.5 real and b at 0.45 game, yet a comes first, so due times of the two clocks are not
  // compared as plain numbers.
  start(engine::RealSeconds(0.1f), "a");
  start(engine::Seconds(0.1f), "b");
  Frames(1);
  EXPECT_EQ(Done(), "ab") << "also when game time has fallen behind";
}

TEST(Schedule, StandsStillWithGameTimeOnly) {
  Worker& worker = Make();
  engine::Time::SetScale(0);
  int asked = 0;
  worker.Start(worker.After(engine::Seconds(0), "game "));
  worker.Start(worker.After(engine::RealSeconds(0.2f), "real "));
  worker.Start(worker.After(engine::NextFrame(), "frame "));
  worker.Start(worker.After(engine::EndOfFrame(), "end "));
  worker.Start(worker.After(engine::Until([&] { return ++asked == 4; }), "condition "));
  worker.CallLater([] { done += "call "; }, 0);
  Frames(3);
  EXPECT_EQ(Done(), "frame end real condition ");
  engine::Time::SetScale(1);
  Frames(1);
  EXPECT_EQ(Done(), "game call ");
}

TEST(Schedule, EndOfFrameComesOnceInEachAfterLateFrames) {
  Worker& worker = Make();
  worker.late = "l";
  worker.Start(worker.EveryEndOfFrame());
  Frames(3);
  EXPECT_EQ(Done(), "lelele");
}

TEST(DelayedCall, ComesAlsoWhileHiddenButNeverInTheSameFrame) {
  Worker& worker = Make();
  worker.CallLater(&Worker::Add, 0);
  // Comes at 0.2 s and then every 0.1 s: three times in four frames, which with the single call
  // above makes four.
  worker.CallLater(&Worker::Add, 0.2f, 0.1f);
  worker.Owner().Activate(false);
  EXPECT_EQ(Done(), "");
  Frames(4);
  EXPECT_EQ(Done(), "++++");
  worker.CancelCalls(&Worker::Add);
  Frames(2);
  EXPECT_EQ(Done(), "");
}

TEST(DelayedCall, CanBeCancelledByItselfAndByAnotherInTheSameFrame) {
  Worker& worker = Make();
  // The first AddOnce to run cancels its own kind by method, both the repetition and the other one
  // due in the same frame. Add is another method and still comes, which makes two.
  worker.CallLater(&Worker::AddOnce, 0.1f, 0.1f);
  worker.CallLater(&Worker::AddOnce, 0.1f);
  worker.CallLater(&Worker::Add, 0.1f);
  Frames(3);
  EXPECT_EQ(Done(), "++");
  EXPECT_FALSE(worker.IsCallWaiting(&Worker::AddOnce));
}
