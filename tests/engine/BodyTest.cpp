/*
 * Checks the physics by running frames and comparing places, with room for rounding where forces
 * are at work. The fixture Physics hangs its objects below one yard, sets gravity anew for each
 * test, and builds balls, boxes and gates; Skin records touches as text. Tests that could depend
 * on the frame rate repeat the scene with several lengths of frame and destroy the bodies after
 * each pass. Where no length is given, a frame lasts a tenth of a second.
 */
#include "engine/Body.h"

#include <gtest/gtest.h>

#include "engine/Class.h"
#include "engine/Collider.h"
#include "engine/Scenes.h"
#include "tests/engine/Frames.h"

// What physics moves, what stops it, and who hears that two things touch.

using engine::Body;
using engine::Collider;
using engine::Motion;
using engine::Vector2;

namespace {

// Writes down what touches its object or one below it: "ball wall, ".
class Skin : public engine::Component {
 public:
  std::string heard;
  // Adds to the text rather than replacing it, so a touch told twice shows up twice.
  void OnTouched(Collider& own, Collider& other) override {
    heard += own.Owner().Name() + " " + other.Owner().Name() + ", ";
  }
};

// Writes a field through the class's description, by name. The cast checks nothing, so T must be
// the field's exact type (2.0f for a mass, not 2), and the name must exist.
template <class T>
void Set(engine::Component& component, std::string_view field, const T& value) {
  *static_cast<T*>(component.GetClass().FindMember(field)->In(&component)) = value;
}

class Physics : public testing::Test {
 protected:
  Physics() { engine::Scenes::Active().gravity = {0, -9.8f}; }
  ~Physics() override {
    yard.Destroy();
    // A frame of no length lets the loop deal with the destroyed yard before the next test builds
    // its own.
    engine::Loop::Frame(0);
  }

  Collider& Box(std::string name, Vector2 at, Vector2 size, Object* parent = nullptr) {
    // The place is relative to the parent, which is how Gate sets its plank beside the hub.
    Object& object = Object::Make(std::move(name), parent ? parent : &yard);
    object.SetLocalPosition(at);
    auto& box = object.Add<Collider>();
    box.SetSize(size);
    return box;
  }
  Collider& Disc(std::string name, Vector2 at, float radius = 0.25f) {
    // Begins as a box without size, which the radius then turns into a disc.
    Collider& disc = Box(std::move(name), at, {});
    disc.SetRadius(radius);
    return disc;
  }
  Body& Ball(Vector2 at) {
    Body& body = Disc("ball", at).Owner().Add<Body>();
    Set(body, "friction", 0.1f);
    return body;
  }
  Body& Moved(Collider& collider, Motion motion) {
    auto& body = collider.Owner().Add<Body>();
    body.SetMotion(motion);
    return body;
  }
  // A plank that leads up from its hub, this far turned, and is turned by code.
  Body& Gate(Vector2 hub, float angle) {
    Object& gate = Object::Make("gate", &yard);
    gate.SetLocalPosition(hub);
    gate.SetLocalAngles({0, 0, angle});
    // The plank's centre lies half its length from the hub, so it reaches from 0 to 1.1. The body
    // sits on the hub, and turning that swings the whole plank.
    Box("plank", {0.55f, 0}, {1.1f, 0.12f}, &gate);
    auto& body = gate.Add<Body>();
    body.SetMotion(Motion::Kinematic);
    Set(body, "friction", 0.1f);
    return body;
  }

  Object& yard = Object::Make("yard");
};

Vector2 At(const engine::Component& component) { return component.Owner().Position().Flat(); }

}  // namespace

COMPONENT(Skin)

TEST_F(Physics, AMarbleRestsOnAGateAndRollsOffWhenItOpens) {
  for (const double frame : {1.0 / 144, 1.0 / 60, 0.1, 0.3}) {
    // The gates form a V with its point at the origin, and the ball drops in slightly off the
    // middle.
    Body &left = Gate({}, 150), &right = Gate({}, 30), &ball = Ball({0.1f, 1.6f});
    const auto wait = [&](double seconds) { Frames(static_cast<int>(seconds / frame) + 1, frame); };
    wait(4);
    const Vector2 rest = At(ball);
    EXPECT_NEAR(rest.x, 0, 0.05f);
    // The ball's radius and half the plank's thickness make 0.25 + 0.06 = 0.31, measured square to
    // a plank at 30 degrees: 0.31 / cos 30° = 0.36 above the hub.
    EXPECT_NEAR(rest.y, 0.36f, 0.03f);
    wait(1);
    EXPECT_EQ(At(ball), rest) << "it has come to rest";
    // Setting an angle that is already set must not nudge a ball at rest, hence the exact
    // comparison below.
    for (int i = 0; i < 30; ++i) {  // put where it is
      right.Owner().SetLocalAngles({0, 0, 30});
      Frames(1, frame);
    }
    EXPECT_EQ(At(ball), rest);

    float highest = rest.y;
    for (float angle = 150; angle < 195;) {
      // Opens at 120 degrees a second. The minimum keeps long frames from overshooting: with 0.3 s
      // the steps are 150, 186 and 195. At 195 the plank slopes down to the left, where the ball
      // then rolls off.
      angle = std::min(195.0f, angle + 120 * static_cast<float>(frame));
      left.Owner().SetLocalAngles({0, 0, angle});
      Frames(1, frame);
      highest = std::max(highest, At(ball).y);
    }
    EXPECT_LT(highest, rest.y + 0.1f) << "it isn't thrown into the air";
    wait(1.3);
    EXPECT_LT(At(ball).x, -1) << "frames of " << frame;
    EXPECT_LT(At(ball).y, -1);
    for (Body* body : {&left, &right, &ball}) body->Owner().Destroy();
  }
}

TEST_F(Physics, ALiftThatCodeMovesCarriesWithoutShaking) {
  for (const double frame : {1.0 / 144, 1.0 / 60, 0.1}) {
    Collider& lift = Box("lift", {0, -1}, {4, 0.5f});
    Moved(lift, Motion::Kinematic);
    Body& ball = Ball({0, -0.5f});
    Frames(static_cast<int>(1 / frame), frame);
    float lowest = 9, highest = 0;
    for (int i = 0; i < 2 / frame; ++i) {
      lift.Owner().SetPosition(At(lift) + Vector2{0, 2 * static_cast<float>(frame)});
      Frames(1, frame);
      lowest = std::min(lowest, At(ball).y - At(lift).y);
      highest = std::max(highest, At(ball).y - At(lift).y);
    }
    // Half the lift's height and the ball's radius make 0.25 + 0.25 = 0.5, the distance between
    // the centres at contact. At a speed of 2, the 0.05 allowed below that is a lag of 0.025 s.
    EXPECT_LT(highest, 0.51f) << "frames of " << frame;
    EXPECT_GT(lowest, 0.45f) << "it lies on the lift, or one step behind";
    lift.Owner().Destroy();
    ball.Owner().Destroy();
  }
}

TEST_F(Physics, AGateThatJumpsShutThrowsNothing) {
  for (const double frame : {1.0 / 60, 0.05}) {
    Body &gate = Gate({-0.5f, 0}, -60), &ball = Ball({-0.2f, 0.15f});
    // Holds the ball in the air beside the open gate, which it clears by about 0.02. Turned to 30
    // degrees, the plank appears right across the ball's centre, the case in which pushing them
    // apart could fling it away.
    ball.HoldPlace(true);
    Frames(2, frame);
    ball.HoldPlace(false);
    gate.Owner().SetLocalAngles({0, 0, 30});
    float highest = 0;
    for (int i = 0; i < 60; ++i) {
      Frames(1, frame);
      highest = std::max(highest, At(ball).y);
    }
    EXPECT_LT(highest, 0.6f) << "frames of " << frame;
    gate.Owner().Destroy();
    ball.Owner().Destroy();
  }
}

TEST_F(Physics, WhatLiesOnSomethingFallsWhenThatIsGone) {
  for (const bool hasBody : {false, true}) {
    Collider& floor = Box("floor", {0, -1}, {4, 1});
    if (hasBody) Moved(floor, Motion::Static);
    Body& ball = Ball({0, 0});
    const auto falls = [&] {
      // Lets the ball settle first: put at 0, it drops 0.25 to the floor, and that must not count
      // as falling. A ball without support is so fast after 30 frames that three more take it far
      // beyond 0.5.
      Frames(30);
      const float before = At(ball).y;
      Frames(3);
      return At(ball).y < before - 0.5f;
    };
    const auto putBack = [&] {
      // Moving the ball leaves its speed alone, so the speed from the last fall has to be taken
      // away as well.
      ball.Stop();
      ball.Owner().SetPosition({0, 0, 0});
    };
    EXPECT_FALSE(falls());
    floor.SetTrigger(true);
    EXPECT_TRUE(falls());

    floor.SetTrigger(false);
    putBack();
    EXPECT_FALSE(falls());
    floor.Owner().SetPosition({9, -1, 0});
    EXPECT_TRUE(falls());

    floor.Owner().SetPosition({0, -1, 0});
    putBack();
    EXPECT_FALSE(falls());
    floor.Owner().Activate(false);
    EXPECT_TRUE(falls());
    ball.Owner().Destroy();
  }
}

TEST_F(Physics, HeldInPlaceABodyStandsUntilItIsLetGo) {
  Body& bird = Ball({});
  bird.HoldPlace(true);
  Frames(5);
  EXPECT_EQ(At(bird), Vector2());
  bird.HoldPlace(false);
  bird.SetVelocity({0, 6});
  Frames(2);
  // After 0.2 s: 6 · 0.2 - 9.8 · 0.2² / 2 = 1.0.
  EXPECT_GT(At(bird).y, 0.8f);
  Frames(20);
  EXPECT_LT(At(bird).y, -5);

  bird.Owner().Activate(false);
  bird.Owner().SetPosition({0, 0, 0});
  Frames(1);
  bird.Owner().Activate(true);
  Frames(1);
  // From rest a frame's fall stays below 0.1. The speed it had before, more than 15 downwards,
  // would have taken it about 1.5.
  EXPECT_GT(At(bird).y, -0.1f) << "it begins at rest";
}

TEST_F(Physics, AKinematicBodyMovesWithItsOwnSpeedAndPushes) {
  engine::Scenes::Active().gravity = {};
  Body& wall = Moved(Box("wall", {-2, 0}, {1, 1}), Motion::Kinematic);
  Body& ball = Ball({0, 0});
  wall.SetVelocity({2, 0});
  wall.SetSpin(0);
  Frames(5);
  EXPECT_NEAR(At(wall).x, -1, 1e-4f);
  // The wall's right side is at -0.5 and the ball's left at -0.25, so they haven't met yet. Ten
  // frames later that side is at 1.5, and the ball's centre has to be at least a radius further
  // on.
  EXPECT_EQ(At(ball), Vector2());
  Frames(10);
  EXPECT_NEAR(At(wall).x, 1, 1e-4f);
  EXPECT_GT(At(ball).x, 1.7f);
  wall.SetVelocity({});
  wall.SetSpin(90);
  Frames(10);
  EXPECT_NEAR(wall.Owner().LocalAngles().z, 90, 0.01f);
}

TEST_F(Physics, ImpulsesMoveAndTurnByMass) {
  engine::Scenes::Active().gravity = {};
  Body& tile = Moved(Box("tile", {}, {1.2f, 1.2f}), Motion::Dynamic);
  Set(tile, "mass", 2.0f);
  tile.Push({4, 8});
  tile.Twist(48);  // its moment of inertia is 2 · (1.2² + 1.2²) / 12
  Frames(10);
  // An impulse of (4, 8) on a mass of 2 gives a speed of (2, 4), held for one second. The twist
  // gives 48 / 0.48 = 100 degrees a second.
  EXPECT_NEAR(At(tile).x, 2, 0.01f);
  EXPECT_NEAR(At(tile).y, 4, 0.01f);
  EXPECT_NEAR(tile.Owner().LocalAngles().z, 100, 0.5f);
}

TEST_F(Physics, WhatTouchesIsToldOnceToTheNearestThatHears) {
  // The star has no Skin of its own, so its touches climb to the yard. The bird's own Skin hears
  // the bird's, and the yard isn't told of those.
  yard.Add<Skin>();
  Collider& bird = Box("bird", {}, {1, 1});
  auto& ear = bird.Owner().Add<Skin>();
  Collider& star = Disc("star", {3, 0});
  star.SetTrigger(true);
  Frames(3);
  EXPECT_EQ(ear.heard, "");
  // They touch when the star's centre is within 0.5 + 0.25 = 0.75 of the bird's. Three frames of
  // contact make one entry.
  star.Owner().SetPosition({0.6f, 0, 0});  // by code alone
  Frames(3);
  EXPECT_EQ(std::exchange(ear.heard, ""), "bird star, ");
  EXPECT_EQ(std::exchange(yard.Get<Skin>()->heard, ""), "star bird, ");
  star.Owner().SetPosition({3, 0, 0});
  // One frame apart ends the contact, so that the next one counts as new.
  Frames(1);
  star.Owner().SetPosition({0.6f, 0, 0});
  Frames(1);
  EXPECT_EQ(std::exchange(ear.heard, ""), "bird star, ");
  star.Owner().Activate(false);
  star.Owner().Activate(true);
  Frames(1);
  EXPECT_EQ(std::exchange(ear.heard, ""), "bird star, ") << "it came back";
}

TEST_F(Physics, WhatIsThrownBackTouchesEachTime) {
  Body& ball = Ball({0, 1.25f});
  auto& ear = ball.Owner().Add<Skin>();
  Set(ball, "bounce", 0.9f);
  Box("floor", {0, -0.5f}, {4, 1});
  Frames(15);
  // It falls 1 in 0.45 s and is in the air for another 0.81 s after the first bounce. The touches
  // come at about 0.45 and 1.27 s, and the third would come after the 1.5 s that are run.
  EXPECT_EQ(ear.heard, "ball floor, ball floor, ");
}
