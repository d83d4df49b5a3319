/*
 * Holds the functions that calculate with angles in degrees against the turning of a real object
 * and against worked values. Since different triples of angles can mean one rotation, some checks
 * compare the rotation and not the numbers.
 */
#include "engine/Rotation.h"

#include <gtest/gtest.h>

#include "engine/Object.h"

using engine::Vector3;

TEST(Rotation, IsThatOfObjects) {
  // Three sticks along the axes show the same as an object does that is turned like this.
  Object& object = Object::Make("object");
  for (const Vector3 angles : {Vector3(0, 0, 30), {40, 0, 0}, {0, 200, 0}, {20, 40, 60}, {300, 100, 250}}) {
    object.SetLocalAngles(angles);
    EXPECT_LT((engine::UpOf(angles) - object.ToWorld().Turn({0, 1, 0})).Length(), 0.0001f);
    const Vector3 same = engine::TurnedBy(angles, {});
    EXPECT_TRUE(engine::IsSameRotation(same, angles)) << same.x << " " << same.y << " " << same.z;
  }
}

TEST(Rotation, BlendsTheShortestWayAndEndsExactly) {
  // From 350 to 10 is 20 degrees through 360, so a quarter gives 355; from 0 to 270 is 90
  // backwards, so half gives 315. At part 1 the target comes back as written.
  const struct {
    Vector3 from, to;
    float part;
    Vector3 blended;
  } cases[] = {{{0, 0, 350}, {0, 0, 10}, 0.25f, {0, 0, 355}},
               {{0, 0, 0}, {0, 270, 0}, 0.5f, {0, 315, 0}},
               {{0, 0, 90}, {0, 0, 90}, 0.5f, {0, 0, 90}},
               {{0, 0, 0}, {10, 20, 270}, 1, {10, 20, 270}}};
  for (const auto& [from, to, part, expected] : cases) {
    const Vector3 blended = engine::BlendRotations(from, to, part);
    EXPECT_LT((blended - expected).Length(), 0.001f) << blended.x << " " << blended.y << " " << blended.z;
  }
}

TEST(Rotation, TellsWhetherTwoAreTheSame) {
  // Half a turn about x equals half turns about both y and z, though no angle agrees.
  EXPECT_TRUE(engine::IsSameRotation({180, 0, 0}, {0, 180, 180}));
  EXPECT_TRUE(engine::IsSameRotation({0, 0, 0}, {0, 0, 360}));
  EXPECT_FALSE(engine::IsSameRotation({0, 0, 0}, {0, 0, 1}));
}

TEST(Rotation, TurnsAboutOwnAxesAndPointsUp) {
  const Vector3 turned = engine::TurnedBy({0, 180, 0}, {0, 0, 90});
  EXPECT_LT((turned - Vector3(0, 180, 90)).Length(), 0.001f);
  EXPECT_LT((engine::UpOf(engine::WithUp({1, 1})) - Vector3(0.70711f, 0.70711f)).Length(), 0.001f);
  EXPECT_EQ(engine::WithUp({0, 1}), Vector3());
}
