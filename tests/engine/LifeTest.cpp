/*
 * Pins down when components are called. A Witness appends a letter for the call and the name of
 * its object to one shared string, and Taken returns that string and empties it, so each
 * expectation covers just the calls since the one before. The tests build small trees, hide, show,
 * copy or destroy parts of them, and run single frames. The last test is about operations that are
 * found by name and chosen by their arguments.
 */
#include <gtest/gtest.h>

#include "engine/Class.h"
#include "engine/Loop.h"
#include "engine/Moments.h"
#include "engine/Numbers.h"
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
    // Noted before hiding, so the mark of the one who hides comes first in the list.
    Note("c");
    if (hides) hides->Activate(false);
  }
  void OnEnabled() override { Note("e"); }
  void OnFirstFrame() override { Note("1"); }
  void OnFrame() override { Note("f"); }
  void OnLateFrame() override { Note("l"); }
  void OnDisabled() override { Note("d"); }
  void OnDestroyed() override { Note("x"); }
  // A mark replaces the name of the object, for example "cm " instead of "co ".
  void Note(const std::string& what) { calls += what + (mark.empty() ? Owner().Name() : mark) + " "; }
  FIELDS(mark, hides)
  OPTIONAL(hides)
  OPERATIONS(Note)
};

class EarlyWitness : public Witness {
 public:
  // Lower numbers are called earlier; Witness has no number of its own and comes after this one.
  static constexpr int Order = -10;
};

class Keeper : public Witness {
 public:
  static inline Ref<Keeper> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;
};

// Gives its object one more component while it is created.
class Grower : public Witness {
 public:
  void OnCreated() override {
    Witness::OnCreated();
    // The object is active at this moment, so the new component is created and enabled inside this
    // call, before "done" is noted.
    Owner().Add<EarlyWitness>();
    Note("done");
  }
};

// Writes its steps where it stands, not in a list.
struct Steps {
  std::string name;
  Ref<Object> target;
  FIELDS(name, target)
};
class Walker : public engine::Component {
 public:
  Shared<Steps> steps;
  FIELDS(steps)
};

// Reading empties the string, so two expectations in a row never see the same call.
std::string Taken() { return std::exchange(calls, ""); }

// Without the calls with which the objects of an earlier test ended.
class Life : public testing::Test {
 protected:
  // Objects of an earlier test may be destroyed only after it, and their last notes would turn up
  // in the next.
  Life() { calls.clear(); }
};
class Moments : public Life {};

Witness& Make(std::string name, Object* parent = nullptr) {
  return Object::Make(std::move(name), parent).Add<Witness>();
}

}  // namespace

COMPONENT(Witness)
COMPONENT(EarlyWitness)
COMPONENT(Keeper)
COMPONENT(Grower)
COMPONENT(Walker)

TEST_F(Life, CreatesThenEnablesByOrderAndTree) {
  Object& root = Object::Make("a");
  // While the root is hidden, building the tree calls nothing. Without this line each Add would be
  // served at once and there would be no order to see.
  root.Activate(false);
  root.Add<Witness>();
  Object& inner = Object::Make("b", &root);
  inner.Add<Witness>();
  Object::Make("c", &inner).Add<EarlyWitness>();
  EXPECT_EQ(Taken(), "");
  root.Activate(true);
  // All are created before the first is enabled. Within each step c leads by its Order, though it
  // is deepest in the tree, and then a comes before its child b.
  EXPECT_EQ(Taken(), "cc ca cb ec ea eb ");
  engine::Loop::Frame(0.1);
  // Frames go step by step as well: first frames of all, then frames of all, then late frames.
  EXPECT_EQ(Taken(), "1c 1a 1b fc fa fb lc la lb ");
  // It is active already, so this calls nothing; the next expectation has only the notes of hiding
  // b.
  root.Activate(true);
  inner.Activate(false);
  EXPECT_EQ(Taken(), "dc db ");
  inner.Activate(true);
  engine::Loop::Frame(0.1);
  EXPECT_EQ(Taken(), "ec eb fc fa fb lc la lb ") << "created and first frame come once";
  // The parent loses the child at once, but its calls wait for the end of the next frame. It gets
  // no more frames until then: only a has "f" and "l" before the others are disabled and
  // destroyed.
  inner.Destroy();
  EXPECT_EQ(root.ChildCount(), 0);
  EXPECT_EQ(Taken(), "");
  engine::Loop::Frame(0.1);
  EXPECT_EQ(Taken(), "fa la dc db xc xb ");
}

TEST_F(Life, SkipsWhatAnEarlierCallHasHidden) {
  Object& root = Object::Make("root");
  root.Activate(false);
  Witness& first = Make("a", &root);
  // The first is created before the second and hides it in that call. The second must then be
  // skipped, though it was active when the round began.
  first.hides = Make("b", &root).Owner();
  root.Activate(true);
  EXPECT_EQ(Taken(), "ca ea ");
}

TEST_F(Life, AddingAComponentServesNothingElse) {
  Object& root = Object::Make("a");
  root.Activate(false);
  root.Add<Grower>();
  Make("b", &root);
  root.Activate(true);
  // The second "ca ea" is the component added meanwhile, served at once. The b waits for its turn,
  // and the Grower is enabled only after b is created: the round that was interrupted goes on
  // where it was.
  EXPECT_EQ(Taken(), "ca ca ea donea cb ea eb ");
}

TEST_F(Life, CopyHasItsOwnRecords) {
  Object& original = Object::Make("o");
  auto& walker = original.Add<Walker>();
  walker.steps = Shared<Steps>::New();
  walker.steps->name = "first";
  walker.steps->target = original;
  Object& copy = Object::Copy(original);
  const auto& copied = copy.Get<Walker>()->steps;
  EXPECT_EQ(copied->name, "first");
  // A reference inside a record that points to the original is turned to the copy as well.
  EXPECT_EQ(copied->target, &copy);
  // Changing the copy must not reach the original, so Copy made a new record and didn't share the
  // old one.
  copied->name = "second";
  EXPECT_EQ(walker.steps->name, "first");
}

TEST_F(Life, CopyPointsIntoItselfAndIsCreatedAtOnce) {
  Object& original = Object::Make("o");
  original.Activate(false);
  Witness& witness = original.Add<Witness>();
  witness.mark = "m";
  // A reference to a child: the copy has to point to its own child, or it would hide that of the
  // original.
  witness.hides = Object::Make("inner", &original);
  Object& copy = Object::Copy(original);
  copy.Activate(true);
  // The copy is hidden like its original, so its calls begin with Activate and are complete when
  // that returns.
  EXPECT_EQ(Taken(), "cm em ");
  EXPECT_EQ(copy.Get<Witness>()->hides, copy.FirstChild());
  EXPECT_FALSE(copy.FirstChild()->IsSetActive());
  EXPECT_TRUE(original.FirstChild()->IsSetActive());
}

TEST_F(Life, SecondInstanceOfAKeptClassIsNeverCalled) {
  Object& first = Object::Make("first");
  first.Add<Keeper>();
  Object& second = Object::Make("second");
  second.Add<Keeper>();
  engine::Loop::Frame(0.1);
  // No note ends in "second", not even of a frame. The first one has moved, with its whole object,
  // to the scene of kept objects.
  EXPECT_EQ(Taken(), "cfirst efirst 1first ffirst lfirst ");
  EXPECT_EQ(&first.GetScene(), &engine::Scenes::Kept());
  EXPECT_EQ(Keeper::Instance, first.Get<Keeper>());
}

TEST_F(Moments, CallWhatTheSceneAsksForAtEachMoment) {
  Object& object = Object::Make("m");
  object.Activate(false);
  auto& moments = object.Add<engine::Moments>();
  const auto note = [&](engine::SceneEvent& event, const char* what) {
    event.Add(&moments, [what] { calls += what; });
  };
  note(moments.created, "created ");
  note(moments.enabled, "enabled ");
  note(moments.firstFrame, "first ");
  note(moments.later, "later ");
  note(moments.disabled, "disabled ");
  // Counted only while the object is active. The 0.1 seconds before hiding and the three hidden
  // frames must not add up with the frame after it, or "later " would come too early.
  moments.seconds = 0.2f;
  object.Activate(true);
  EXPECT_EQ(Taken(), "created enabled ");
  engine::Loop::Frame(0.1);
  object.Activate(false);
  EXPECT_EQ(Taken(), "first disabled ");
  for (int i = 0; i < 3; ++i) engine::Loop::Frame(0.1);
  object.Activate(true);
  engine::Loop::Frame(0.1);
  EXPECT_EQ(Taken(), "enabled ") << "the time is counted anew";
  for (int i = 0; i < 3; ++i) engine::Loop::Frame(0.1);
  // It comes once, though three further frames go beyond the 0.2 seconds.
  EXPECT_EQ(Taken(), "later ");
}

namespace {
// A name with several forms, as levels have them.
class Opener : public engine::Component {
 public:
  std::string done;
  // A letter for the form that was called, then the number.
  void Open(int id) { done += "i" + engine::ToText(id); }
  void Open(int id, float) { done += "f" + engine::ToText(id); }
  void Open(int id, bool) { done += "b" + engine::ToText(id); }
  OPERATIONS(Open)
};
}  // namespace

COMPONENT(Opener)

TEST(Operation, KindsOfArgumentsChooseTheForm) {
  Opener& opener = Object::Make("o").Add<Opener>();
  const engine::Operation* open = engine::FindOperation(opener, "Open");
  open->call(opener, engine::Arguments{1});
  // C++ would turn a float into a bool and back without a word, so the kind of the argument itself
  // has to decide.
  open->call(opener, engine::Arguments{2, 0.5f});
  open->call(opener, engine::Arguments{3, false});
  EXPECT_EQ(opener.done, "i1f2b3");
  // No form takes a text, and nothing is called.
  EXPECT_THROW(open->call(opener, engine::Arguments{"x"}), std::invalid_argument);
}
