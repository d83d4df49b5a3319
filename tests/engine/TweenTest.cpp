/*
 * Lets tweens and sequences run for a counted number of frames and compares positions, scales and
 * angles with what the elapsed time should give. A frame counts as a tenth of a second unless a
 * test passes another step, so durations translate directly into frame counts. Mover serves as the
 * owner or listener and collects words in done, which shows how often and in which order callbacks
 * came.
 */
#include <gtest/gtest.h>

#include "engine/Class.h"
#include "engine/Time.h"
#include "engine/Tween.h"
#include "tests/Errors.h"
#include "tests/engine/Frames.h"

using engine::Ease;
namespace Tweens = engine::Tweens;

namespace {

class Mover : public engine::Component {
 public:
  std::string done;
  void End() { done += "end "; }
};

}  // namespace

COMPONENT(Mover)

TEST(Tween, EndsExactlyOnItsTargetAndReadsItsStartWhenItBegins) {
  Mover& mover = Object::Make("m").Add<Mover>();
  Object& object = mover.Owner();
  // The delay takes two frames and the move five, seven in all. The position set after the first
  // frame becomes the start, because it is read only when the delay is over. The target is
  // compared exactly, so the last step can't leave a rounding error.
  Tweens::Move(object, {0.3f, 7.7f}, 0.5f).After(0.2f).Then(&mover, &Mover::End);
  Frames(1);
  object.SetPosition({5, 5});
  Frames(1);
  EXPECT_EQ(object.Position(), engine::Vector3(5, 5));
  EXPECT_EQ(mover.done, "");
  Frames(5);
  EXPECT_EQ(object.Position(), engine::Vector3(0.3f, 7.7f));
  EXPECT_EQ(mover.done, "end ");
}

TEST(Tween, OutlivesAHiddenObjectAndEndsSilentlyWithADestroyedOne) {
  Mover& mover = Object::Make("m").Add<Mover>();
  Object& object = mover.Owner();
  Mover& listener = Object::Make("l").Add<Mover>();
  // Kill must not call End: the single "end " found later comes from the second tween.
  engine::Tween killed = Tweens::Scale(object, 2, 0.3f).Then(&listener, &Mover::End);
  Frames(2);
  killed.Kill();
  const float left = object.LocalScale().x;
  Frames(5);
  EXPECT_EQ(object.LocalScale().x, left);
  Tweens::Scale(object, 3, 0.3f).Then(&listener, &Mover::End);
  object.Activate(false);
  Frames(5);
  EXPECT_EQ(object.LocalScale().x, 3) << "it goes on while its object is hidden";
  EXPECT_EQ(listener.done, "end ");
  Tweens::Scale(object, 4, 0.3f).Then(&listener, &Mover::End);
  object.Destroy();
  Frames(5);
  EXPECT_EQ(listener.done, "end ") << "and ends silently when it is destroyed";
}

TEST(Tween, TheLaterOneHasTheLastWordAndTimeCanStandStill) {
  Object& object = Object::Make("o");
  // Both tweens write the same position on each frame, and the one made later wins, so x ends at
  // 2.
  Tweens::MoveLocal(object, {1, 0}, 0.3f);
  Tweens::MoveLocal(object, {2, 0}, 0.3f);
  Frames(4);
  EXPECT_EQ(object.LocalPosition().x, 2);
  engine::Time::SetScale(0);
  Tweens::MoveLocal(object, {3, 0}, 0.3f);
  Tweens::Scale(object, 3, 0.3f).InRealTime();
  Frames(5);
  EXPECT_EQ(object.LocalPosition().x, 2);
  EXPECT_EQ(object.LocalScale().x, 3);
}

TEST(Tween, SwingsEndWhereTheyBegan) {
  Object& object = Object::Make("o");
  object.SetLocalAngles({0, 0, 33});
  object.SetLocalScale(1.1f);
  Tweens::ShakeTurn(object, 0.5f, {5, 5, 5});
  Tweens::PunchScale(object, {0.3f, 0.3f, 0}, 0.5f);
  // Three short frames make 0.15 of 0.5 seconds, the middle of the swing; the nine after them go
  // well past its end.
  Frames(3, 0.05);
  EXPECT_NE(object.LocalAngles().z, 33);
  EXPECT_NE(object.LocalScale().x, 1.1f);
  Frames(9);
  EXPECT_EQ(object.LocalAngles(), engine::Vector3(0, 0, 33));
  EXPECT_EQ(object.LocalScale().x, 1.1f);
}

TEST(Sequence, RunsOneAfterAnotherSideBySideAndAgain) {
  Mover& mover = Object::Make("m").Add<Mover>();
  Object& object = mover.Owner();
  // A round takes 0.6 seconds: 0.2 for the move with the scale beside it, 0.2 of pause, 0.2 for
  // the way back. Three frames end in the first pause, six end the first round, and thirteen are
  // past both rounds, when End is called once for the whole.
  engine::Sequence(mover)
      .Append(Tweens::MoveLocal(object, {1, 0}, 0.2f))
      .Join(Tweens::Scale(object, 2, 0.2f))
      .Pause(0.2f)
      .Call([&] { mover.done += "middle "; })
      .Append(Tweens::MoveLocal(object, {0, 0}, 0.2f))
      .Repeat(2)
      .Handle()
      .Then(&mover, &Mover::End);
  Frames(3);
  EXPECT_EQ(object.LocalPosition().x, 1);
  EXPECT_EQ(object.LocalScale().x, 2);
  EXPECT_EQ(mover.done, "");
  Frames(3);
  EXPECT_EQ(object.LocalPosition().x, 0);
  EXPECT_EQ(mover.done, "middle ");
  Frames(7);
  EXPECT_EQ(mover.done, "middle middle end ");
}

TEST(Sequence, BeginsEachRoundWhereTheFirstBegan) {
  Mover& mover = Object::Make("m").Add<Mover>();
  Object& object = mover.Owner();
  object.SetLocalPosition({1, 0});
  engine::Tween whole = engine::Sequence(mover)
                            .Pause(0.1f)
                            .Append(Tweens::MoveLocal(object, {2, 0}, 0.2f).With(Ease::Linear))
                            .Append(Tweens::MoveLocal(object, {4, 0}, 0.1f))
                            .Repeat(-1)
                            .Handle();
  // A round lasts four frames. On the fourth the move to 4 ends together with the round, so what
  // is seen is the next round's beginning at 1, never 4.
  for (int round = 0; round < 3; ++round)
    for (const float place : {1.0f, 1.5f, 2.0f, 1.0f}) {
      Frames(1);
      EXPECT_NEAR(object.LocalPosition().x, place, 1e-5f) << round;
    }
  // Repeat(-1) has no last round, so the sequence has to be killed.
  whole.Kill();
}

TEST(Sequence, HoldsOtherSequencesAndMayBeEmpty) {
  Mover& mover = Object::Make("m").Add<Mover>();
  // The text is captured by value, since the parameter is gone when the callback runs.
  const auto note = [&](std::string what) { return [&mover, what] { mover.done += what + " "; }; };
  engine::Sequence(mover).Handle().Then(&mover, note("empty"));
  // The inner sequence lasts 0.2 seconds, one pause and one call in each of its two rounds. The
  // outer one goes on to "out" and "end" in the same frame as the last "in".
  engine::Sequence(mover)
      .Append(engine::Sequence(mover).Pause(0.1f).Call(note("in")).Repeat(2).Handle())
      .Call(note("out"))
      .Handle()
      .Then(&mover, &Mover::End);
  Frames(1);
  EXPECT_EQ(mover.done, "empty in ");
  Frames(2);
  EXPECT_EQ(mover.done, "empty in in out end ");
}

TEST(Tween, KillingAllOfAnObjectAlsoEndsWhatMovesItInASequence) {
  Mover& mover = Object::Make("m").Add<Mover>();
  Object &one = Object::Make("one"), &two = Object::Make("two");
  engine::Sequence(mover)
      .Append(Tweens::MoveLocal(one, {2, 0}, 0.2f))
      .Join(Tweens::MoveLocal(two, {2, 0}, 0.2f))
      .Repeat(2);
  Frames(1);
  const float left = one.LocalPosition().x;
  // Only the move of the first object leaves the sequence; the other runs through both rounds and
  // ends at 2.
  Tweens::KillAll(one);
  Frames(4);
  EXPECT_EQ(one.LocalPosition().x, left);
  EXPECT_EQ(two.LocalPosition().x, 2);
}

TEST(Tween, CallsNothingOfAComponentThatWasTakenAway) {
  Object& object = Object::Make("m");
  Mover& mover = object.Add<Mover>();
  // The lambda holds a plain reference to the mover, so a call after Remove would touch freed
  // memory. It is used in three ways: by a value tween, in a sequence and as the listener of a
  // tween whose own object stays.
  const auto use = [&mover] { mover.done += "x"; };  // the sanitizer would tell
  Tweens::Value(mover, 0, 1, 0.3f, [use](float) { use(); });
  engine::Sequence(mover).Pause(0.3f).Call(use);
  Tweens::Scale(object, 2, 0.3f).Then(&mover, use);
  Frames(1);
  object.Remove(mover);
  Frames(4);
  EXPECT_EQ(object.LocalScale().x, 2);
}

TEST(Tween, StandsStillWithGameTime) {
  Mover& mover = Object::Make("m").Add<Mover>();
  Object& object = mover.Owner();
  Tweens::MoveLocal(object, {1, 0}, 0.3f);
  Frames(1);
  engine::Time::SetScale(0);
  // Even a tween without length needs game time to pass before it ends.
  Tweens::Scale(object, 2, 0).Then(&mover, &Mover::End);
  object.SetLocalPosition({7, 0});
  Frames(3);
  EXPECT_EQ(object.LocalPosition().x, 7) << "others may move it meanwhile";
  EXPECT_EQ(mover.done, "");
}

TEST(Tween, RepeatsFromItsBeginningOrThereAndBack) {
  Object& object = Object::Make("o");
  Tweens::MoveLocal(object, {1, 0}, 0.2f).With(Ease::Linear).Repeat(2);
  Tweens::Scale(object, 3, 0.2f).With(Ease::Linear).Repeat(2, true);
  // On the second frame the first round is over: the move already shows its start again, while the
  // scale is at its peak and turns back. The last round leaves the move at 1 and the scale where
  // it began.
  const float places[] = {0.5f, 0, 0.5f, 1, 1}, scales[] = {2, 3, 2, 1, 1};
  for (int i = 0; i < 5; ++i) {
    Frames(1);
    EXPECT_NEAR(object.LocalPosition().x, places[i], 1e-5f) << i;
    EXPECT_NEAR(object.LocalScale().x, scales[i], 1e-5f) << i;
  }
}
