#include <gtest/gtest.h>

#include "engine/Class.h"
#include "engine/Loop.h"
#include "engine/Task.h"
#include "engine/Time.h"
#include "engine/Tween.h"
#include "tests/Errors.h"

using engine::Ease;
namespace Tweens = engine::Tweens;

namespace {

class Mover : public engine::Component {
 public:
  std::string done;
  void End() { done += "end "; }
};

void Frames(int count, double seconds = 0.1) {
  for (int i = 0; i < count; ++i) engine::Loop::Frame(seconds);
}

}  // namespace

COMPONENT(Mover)

TEST(Tween, EndsExactlyOnItsTargetAndReadsItsStartWhenItBegins) {
  Mover& mover = Object::Make("m").Add<Mover>();
  Object& object = mover.Owner();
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

TEST(Tween, WhatHappensToItWithItsObject) {
  Mover& mover = Object::Make("m").Add<Mover>();
  Object& object = mover.Owner();
  Mover& listener = Object::Make("l").Add<Mover>();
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

namespace {
engine::Task<int> Add(int a, int b) {
  co_await engine::NextFrame();
  if (b < 0) throw std::runtime_error("negative");
  co_return a + b;
}
engine::Task<> Sum(int& result) {
  result = co_await Add(1, 2);
  try {
    co_await Add(1, -2);
  } catch (const std::exception& error) {
    result *= 10;
  }
}
}  // namespace

TEST(Task, GivesItsResultOrItsErrorInALaterFrame) {
  int result = 0;
  const engine::Task<> sum = Sum(result);
  EXPECT_EQ(result, 0);
  Frames(5);
  EXPECT_EQ(result, 30);
  EXPECT_TRUE(sum.IsDone());
  ExpectError("negative");
  Add(1, -1);
  Frames(3);
}
