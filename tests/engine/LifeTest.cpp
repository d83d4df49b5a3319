#include <gtest/gtest.h>

#include "engine/Class.h"
#include "engine/Loop.h"
#include "engine/Scenes.h"
#include "tests/Errors.h"

// What hundreds of places of the game rely on: the order of calls, and what goes on when an object is hidden or
// destroyed.

namespace {

std::string calls;

// Writes down what it is told.
class Witness : public engine::Component {
 public:
  std::string mark;
  Ref<Object> hides;
  void OnCreated() override {
    Note("c");
    if (hides) hides->Activate(false);
  }
  void OnEnabled() override { Note("e"); }
  void OnFirstFrame() override { Note("1"); }
  void OnFrame() override { Note("f"); }
  void OnLateFrame() override { Note("l"); }
  void OnDisabled() override { Note("d"); }
  void OnDestroyed() override { Note("x"); }
  void Note(const std::string& what) { calls += what + (mark.empty() ? Owner().Name() : mark) + " "; }
  FIELDS(mark, hides)
  OPTIONAL(hides)
  OPERATIONS(Note)
};

class EarlyWitness : public Witness {
 public:
  static constexpr int Order = -10;
};

class Keeper : public Witness {
 public:
  static inline Ref<Keeper> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;
};

std::string Taken() { return std::exchange(calls, ""); }

Witness& Make(std::string name, Object* parent = nullptr) {
  return Object::Make(std::move(name), parent).Add<Witness>();
}

}  // namespace

COMPONENT(Witness)
COMPONENT(EarlyWitness)
COMPONENT(Keeper)

TEST(Life, CreatesThenEnablesByOrderAndTree) {
  Object& root = Object::Make("a");
  root.Activate(false);
  root.Add<Witness>();
  Object& inner = Object::Make("b", &root);
  inner.Add<Witness>();
  Object::Make("c", &inner).Add<EarlyWitness>();
  EXPECT_EQ(Taken(), "");
  root.Activate(true);
  EXPECT_EQ(Taken(), "cc ca cb ec ea eb ");
  engine::Loop::Frame(0.1);
  EXPECT_EQ(Taken(), "1c 1a 1b fc fa fb lc la lb ");
  root.Activate(true);
  inner.Activate(false);
  EXPECT_EQ(Taken(), "dc db ");
  inner.Activate(true);
  engine::Loop::Frame(0.1);
  EXPECT_EQ(Taken(), "ec eb fc fa fb lc la lb ") << "created and first frame come once";
  inner.Destroy();
  EXPECT_EQ(root.ChildCount(), 0);
  EXPECT_EQ(Taken(), "");
  engine::Loop::Frame(0.1);
  EXPECT_EQ(Taken(), "fa la dc db xc xb ");
}

TEST(Life, SkipsWhatAnEarlierCallHasHidden) {
  Object& root = Object::Make("root");
  root.Activate(false);
  Witness& first = Make("a", &root);
  first.hides = Make("b", &root).Owner();
  root.Activate(true);
  EXPECT_EQ(Taken(), "ca ea ");
}

TEST(Life, CopyPointsIntoItselfAndIsCreatedAtOnce) {
  Object& original = Object::Make("o");
  original.Activate(false);
  Witness& witness = original.Add<Witness>();
  witness.mark = "m";
  witness.hides = Object::Make("inner", &original);
  Object& copy = Object::Copy(original);
  copy.Activate(true);
  EXPECT_EQ(Taken(), "cm em ");
  EXPECT_EQ(copy.Get<Witness>()->hides, copy.FirstChild());
  EXPECT_FALSE(copy.FirstChild()->IsSetActive());
  EXPECT_TRUE(original.FirstChild()->IsSetActive());
}

TEST(Life, SecondInstanceOfAKeptClassIsNeverCalled) {
  Object& first = Object::Make("first");
  first.Add<Keeper>();
  Object& second = Object::Make("second");
  second.Add<Keeper>();
  engine::Loop::Frame(0.1);
  EXPECT_EQ(Taken(), "cfirst efirst 1first ffirst lfirst ");
  EXPECT_EQ(&first.GetScene(), &engine::Scenes::Kept());
  EXPECT_EQ(Keeper::Instance, first.Get<Keeper>());
}

namespace {

class Worker : public engine::Component {
 public:
  std::string done;
  engine::Routine Count(std::string mark) {
    for (int i = 0; i < 3; ++i) {
      done += mark;
      co_await engine::Seconds(0.1f);
    }
    done += "!";
  }
  engine::Routine HideMyself() {
    Owner().Activate(false);
    done += "still ";
    co_await engine::NextFrame();
    done += "never";
  }
  engine::Routine Both(Ref<Worker> other) {
    co_await other->Count("o");
    done += "after";
  }
  engine::Routine WaitFor(engine::RoutineHandle handle) {
    co_await handle;
    done += "after";
  }
  engine::Routine Fail() {
    co_await engine::NextFrame();
    throw std::runtime_error("broken");
  }
  void Add() { done += "+"; }
};

void Frames(int count) {
  for (int i = 0; i < count; ++i) engine::Loop::Frame(0.1);
}

}  // namespace

COMPONENT(Worker)

TEST(Routine, RunsAtOnceAndEndsWhenItsObjectIsHidden) {
  Worker& worker = Object::Make("w").Add<Worker>();
  worker.Start(worker.Count("r"));
  EXPECT_EQ(worker.done, "r");
  Frames(1);
  EXPECT_EQ(worker.done, "rr");
  worker.Owner().Activate(false);
  worker.Owner().Activate(true);
  Frames(5);
  EXPECT_EQ(worker.done, "rr");
  worker.done.clear();
  worker.Start(worker.HideMyself());
  Frames(2);
  EXPECT_EQ(worker.done, "still ");
}

TEST(Routine, GoesOnWhenTheOneItWaitsForHasEndedWhateverEndedIt) {
  Worker& worker = Object::Make("w").Add<Worker>();
  Worker& other = Object::Make("o").Add<Worker>();
  worker.Start(worker.Both(other));
  Frames(1);
  other.Owner().Destroy();
  Frames(2);
  EXPECT_EQ(worker.done, "after");
  worker.done.clear();
  engine::RoutineHandle running = worker.Start(worker.Count("r"));
  worker.Start(worker.WaitFor(running));
  running.Stop();
  Frames(1);
  EXPECT_EQ(worker.done, "rafter");
}

TEST(Routine, ErrorIsLoggedWithItsPlace) {
  Worker& worker = Object::Make("w").Add<Worker>();
  worker.Start(worker.Fail());
  ExpectError("Worker, routine at w: broken");
  Frames(1);
}

TEST(DelayedCall, ComesAlsoWhileHiddenButNeverInTheSameFrame) {
  Worker& worker = Object::Make("w").Add<Worker>();
  worker.CallLater(&Worker::Add, 0);
  worker.CallLater(&Worker::Add, 0.2f, 0.1f);
  worker.Owner().Activate(false);
  EXPECT_EQ(worker.done, "");
  Frames(4);
  EXPECT_EQ(worker.done, "++++");
  worker.CancelCalls(&Worker::Add);
  Frames(2);
  EXPECT_EQ(worker.done, "++++");
}

namespace {
// A name with several forms, as levels have them.
class Opener : public engine::Component {
 public:
  std::string done;
  void Open(int id) { done += "i" + std::to_string(id); }
  void Open(int id, float) { done += "f" + std::to_string(id); }
  void Open(int id, bool) { done += "b" + std::to_string(id); }
  OPERATIONS(Open)
};
}  // namespace

COMPONENT(Opener)

TEST(Operation, KindsOfArgumentsChooseTheForm) {
  Opener& opener = Object::Make("o").Add<Opener>();
  const engine::Operation* open = engine::FindOperation(opener, "Open");
  open->call(opener, engine::Arguments{1});
  open->call(opener, engine::Arguments{2, 0.5f});
  open->call(opener, engine::Arguments{3, false});
  EXPECT_EQ(opener.done, "i1f2b3");
  EXPECT_THROW(open->call(opener, engine::Arguments{"x"}), std::invalid_argument);
}
