/*
 * Asks colliders about points, boxes, rays and each other, and compares most answers as short
 * texts. In and Along list the names they find in the order the engine gives them, and Seen draws
 * a row of points as # and dots, so an expected string checks both what is found and in which
 * order. Most tests move, turn or switch objects and ask again without a frame in between: answers
 * must follow a change at once. Only the test with scenes runs frames, after adding each scene.
 */
#include "engine/Collider.h"

#include <gtest/gtest.h>

#include "engine/Class.h"
#include "engine/Loop.h"
#include "engine/Numbers.h"
#include "engine/Scenes.h"
#include "engine/Sprite.h"
#include "tests/OwnFolder.h"

// Whether a point of the world lies in a collider, which one lies on top there, and what a box or a ray meets.

using engine::Collider;
using engine::Vector2;

namespace {

// A collider that is given no shape is a square of side 1 around its object's place; many numbers
// below count on its sides lying 0.5 from there.
Collider& Make(std::string name, Vector2 at = {}) {
  Object& object = Object::Make(std::move(name));
  object.SetPosition(at);
  return object.Add<Collider>();
}

Collider& MakeDisc(std::string name, Vector2 at, float radius) {
  Collider& disc = Make(std::move(name), at);
  disc.SetRadius(radius);
  return disc;
}

std::string In(const engine::Box& box, unsigned layers = ~0u) {
  std::string names;
  for (const Ref<Collider>& collider : Collider::In(box, layers)) names += collider->Owner().Name() + " ";
  return names;
}

// "wall 2 (-1, 0) " for each hit: its distance, and the normal there.
template <class... Limits>
std::string Along(Vector2 from, Vector2 direction, Limits... limits) {
  std::string hits;
  for (const engine::RayHit& hit : Collider::Along(from, direction, limits...)) {
    char text[80];
    // Adding 0.0f turns a negative zero into a plain one, which would otherwise be printed as
    // "-0".
    snprintf(text, sizeof text, "%s %.3g (%.2g, %.2g) ", hit.collider->Owner().Name().c_str(), hit.distance,
             hit.normal.x + 0.0f, hit.normal.y + 0.0f);
    hits += text;
    // The distance is in units of the world, however long the given direction is: (3, 0) and (1,
    // 0) give the same numbers.
    EXPECT_NEAR((hit.point - from).Length(), hit.distance, 1e-5f);
  }
  return hits;
}

// Which of some points on a line to the right of the collider lie in it.
std::string Seen(const Collider& collider, float y = 0) {
  std::string seen;
  // The points lie at 0.25, 0.75 and so on up to 3.75, so no point falls on an edge at a whole or
  // half number.
  for (int i = 0; i < 8; ++i) seen += collider.Has({0.25f + 0.5f * static_cast<float>(i), y}) ? '#' : '.';
  return seen;
}

}  // namespace

TEST(Collider, HasWhatLiesInItHoweverItIsTurnedAndScaled) {
  Collider& box = Make("box");
  box.SetSize({4, 1});
  // Half the width is 2, which takes in the points from 0.25 to 1.75.
  EXPECT_EQ(Seen(box), "####....");
  EXPECT_EQ(Seen(box, 0.6f), "........");
  box.Owner().SetLocalAngles({0, 0, 90});
  EXPECT_EQ(Seen(box), "#.......");
  EXPECT_EQ(Seen(box, 1.9f), "#.......");
  box.Owner().SetLocalScale({1, 3, 1});
  // The scale works along the box's own axes. Turned by 90 degrees, its height of 1 · 3 lies
  // across the row and reaches to 1.5: three points.
  EXPECT_EQ(Seen(box), "###.....");
  EXPECT_EQ(box.WorldBox().size.y, 4);
  box.Owner().SetLocalAngles({0, 0, 0});
  box.Owner().SetPosition({1, 0, 0});
  EXPECT_EQ(Seen(box), "######..");
  box.Owner().SetLocalScale({0, 1, 1});
  EXPECT_EQ(Seen(box), "........") << "squeezed flat";

  Collider& disc = MakeDisc("disc", {}, 1);
  disc.Owner().SetLocalScale(2);
  EXPECT_EQ(Seen(disc), "####....");
  // The radius is 2 in the world. At a height of 1.6 the disc reaches √(4 - 2.56) = 1.2 to the
  // side, which takes in two points.
  EXPECT_EQ(Seen(disc, 1.6f), "##......");

  Collider& bay = Make("bay");
  // A block 3 wide with a notch from below between 1 and 2, up to a height of 0.5. The row at 0
  // crosses the notch and the one at 0.7 passes over it.
  bay.SetOutline({{0, -1}, {0, 1}, {3, 1}, {3, -1}, {2, -1}, {2, 0.5f}, {1, 0.5f}, {1, -1}});
  EXPECT_EQ(Seen(bay), "##..##..");
  EXPECT_EQ(Seen(bay, 0.7f), "######..");
}

TEST(Collider, FindsTheTopmostOnTheWantedLayers) {
  const auto make = [](const std::string& name, int order, int layer) -> Collider& {
    Collider& collider = Make(name);
    collider.Owner().Add<engine::Sprite>().SetOrder(order);
    collider.Owner().SetLayer(layer);
    return collider;
  };
  Collider& upper = make("upper", 2, 3);
  Collider& lower = make("lower", 1, 0);
  EXPECT_EQ(Collider::At({}), &upper);
  // The masks hold one bit for each layer: 1 is layer 0, where lower is, and 2 is layer 1, where
  // nothing is.
  EXPECT_EQ(Collider::At({}, 1), &lower);
  EXPECT_EQ(Collider::At({}, 2), nullptr);
  // Upper is on layer 3 and is found with both names but not with "Pieces" alone. A name that no
  // layer has throws, rather than giving an empty mask.
  EXPECT_EQ(Collider::At({}, engine::LayerMask{{"Pieces", "Places"}}.Bits()), &upper);
  EXPECT_EQ(Collider::At({}, engine::LayerMask{{"Pieces"}}.Bits()), nullptr);
  EXPECT_THROW(engine::LayerMask{{"Walls"}}.Bits(), std::runtime_error);
  upper.Owner().SetPosition({5, 0, 0});
  EXPECT_EQ(Collider::At({}), &lower);
  EXPECT_EQ(Collider::At({5, 0}), &upper);
  // A collider is out of play when it is switched off itself and also when its whole object is
  // inactive.
  upper.Switch(false);
  EXPECT_EQ(Collider::At({5, 0}), nullptr);
  lower.Owner().Activate(false);
  EXPECT_EQ(Collider::At({}), nullptr);
}

TEST(Collider, IsFoundByABoxThatTouchesIt) {
  Make("square", {2, 0});
  MakeDisc("disc", {0, 2}, 0.5f);
  Collider& beam = Make("beam", {-3, -3});
  beam.SetSize({4, 0.1f});
  beam.Owner().SetLocalAngles({0, 0, 45});
  // A box is given by its lower left corner and its size. This one ends at 1.5, exactly where the
  // square begins; with 0.99 it falls short.
  EXPECT_EQ(In({{0.5f, -0.5f}, {1, 1}}), "square ") << "edge to edge";
  EXPECT_EQ(In({{0.5f, -0.5f}, {0.99f, 1}}), "");
  EXPECT_EQ(In({{1.9f, -0.1f}, {0.2f, 0.2f}}), "square ") << "within it";
  EXPECT_EQ(In({{-9, -9}, {18, 18}}), "square disc beam ") << "around them";
  // The nearest corner is 0.4 · √2 = 0.57 from the disc's centre, more than the radius of 0.5.
  // With 0.3 it is 0.42.
  EXPECT_EQ(In({{0.4f, 2.4f}, {1, 1}}), "") << "beside the disc, within the square around it";
  EXPECT_EQ(In({{0.3f, 2.3f}, {1, 1}}), "disc ");
  EXPECT_EQ(In({{-4, -2.5f}, {0.5f, 0.5f}}), "") << "beside the beam, within the box around it";
  EXPECT_EQ(In({{-3.5f, -3.5f}, {1, 1}}), "beam ") << "with all corners of both outside the other";

  // No frame runs before the next question, so the new place and layer, and later the destruction,
  // must count immediately.
  beam.Owner().SetPosition({2, 0, 0});
  beam.Owner().SetLayer(3);
  EXPECT_EQ(In({{1.5f, -0.5f}, {1, 1}}), "square beam ") << "moved in the same call";
  EXPECT_EQ(In({{1.5f, -0.5f}, {1, 1}}, 1 << 3), "beam ");
  beam.Owner().Destroy();
  EXPECT_EQ(In({{1.5f, -0.5f}, {1, 1}}), "square ");
}

TEST(Collider, TouchesWhateverItsOutlineMeets) {
  Collider& square = Make("square");
  Collider& disc = MakeDisc("disc", {}, 0.5f);
  Collider& other = MakeDisc("other", {}, 0.5f);
  Collider& beam = Make("beam");
  beam.SetSize({4, 0.1f});
  beam.Owner().SetLocalAngles({0, 0, 45});
  Collider& hook = Make("hook");  // an L: nothing lies in its notch
  hook.SetOutline({{0, 0}, {4, 0}, {4, 1}, {1, 1}, {1, 4}, {0, 4}});
  const struct {
    Collider *a, *b;
    Vector2 way;  // from the one to the other
    bool touches;
  } cases[] = {
      {&disc, &other, {0.7f, 0.7f}, true},    {&disc, &other, {0.72f, 0.72f}, false}, {&square, &disc, {1, 0}, true},
      {&square, &disc, {0.9f, 0.9f}, false},  {&square, &disc, {0.1f, 0}, true},      {&square, &beam, {1, 1}, true},
      {&square, &beam, {-0.9f, 0.9f}, false}, {&square, &beam, {0.9f, 0.1f}, true},   {&hook, &disc, {2, 2}, false},
      {&hook, &disc, {1.4f, 2}, true},        {&hook, &square, {2.5f, 2.5f}, false},  {&hook, &square, {0.5f, 3}, true},
  };
  for (const auto& [a, b, way, touches] : cases) {
    // Away from the origin, so that an answer that left out the place of either collider would
    // show.
    a->Owner().SetPosition({7, -3, 0});
    b->Owner().SetPosition({7 + way.x, -3 + way.y, 0});
    const std::string pair = a->Owner().Name() + " and " + b->Owner().Name() + " at " + engine::ToText(way.x);
    EXPECT_EQ(a->Touches(*b), touches) << pair;
    EXPECT_EQ(b->Touches(*a), touches) << pair << ", asked the other way round";
  }
}

TEST(Collider, IsMetByRaysFromNearToFar) {
  Make("far", {6, 0});
  Collider& near = Make("near", {2, 0.25f});
  MakeDisc("disc", {4, 0.3f}, 0.5f);
  // Made in another order than they are met in. The ray passes 0.3 below the disc's centre, so it
  // enters √(0.25 - 0.09) = 0.4 before it, at 3.6, where the normal is (-0.4, -0.3) / 0.5.
  EXPECT_EQ(Along({}, {3, 0}), "near 1.5 (-1, 0) disc 3.6 (-0.8, -0.6) far 5.5 (-1, 0) ");
  EXPECT_EQ(Along({}, {3, 0}, 3.5f), "near 1.5 (-1, 0) ");
  EXPECT_EQ(Along({}, {-1, 0}), "");
  EXPECT_EQ(Along({8, 0}, {-1, 0}, 2.0f), "far 1.5 (1, 0) ");
  EXPECT_EQ(Along({2, 4}, {0, -1}), "near 3.25 (0, 1) ");
  near.Owner().SetLocalAngles({0, 0, 45});
  near.Owner().SetLayer(4);
  // The corners are now 0.71 from the centre. The ray runs 0.25 beside it and meets the slope at
  // 0.25 + 0.71 - 0.25 = 0.71, which is 2.29 below its start.
  EXPECT_EQ(Along({2.25f, 3}, {0, -1}), "near 2.29 (0.71, 0.71) ") << "turned in the same call";
  EXPECT_EQ(Along({}, {1, 0}, 9.0f, 1u << 4), "near 1.54 (-0.71, -0.71) ");
  near.SetOutline({{0, -1}, {0, 1}, {3, 1}, {3, -1}, {2, -1}, {2, 0.5f}, {1, 0.5f}, {1, -1}});
  near.Owner().SetLocalAngles({});
  // The ray crosses both legs of the shape, from 2 to 3 and from 4 to 5. The first entry is the
  // one that is told.
  EXPECT_EQ(Along({}, {1, 0}, 9.0f, 1u << 4), "near 2 (-1, 0) ") << "once, though it comes in twice";
}

// A beam that a mirror throws back starts on the mirror.
TEST(Collider, IsMetByARayThatStartsThereIfTheSceneSaysSo) {
  Collider& mirror = Make("mirror");
  mirror.Owner().SetLocalAngles({0, 0, 27});
  Make("wall", {0, 3});
  // Finds a point on the slanted edge by calculation, as a game would, so rounding decides on
  // which side of the edge it really lies.
  const auto hits = Collider::Along({-0.1f, 2}, {0, -1});
  ASSERT_EQ(hits.size(), 1);
  const Vector2 edge = hits[0].point;
  EXPECT_EQ(Along(edge, {0, 1}), "mirror 0 (0, -1) wall 1.99 (0, -1) ");
  // A ray that starts within a collider meets it at distance 0, and the normal points back against
  // the ray. Without a direction the normal is zero as well.
  EXPECT_EQ(Along({}, {0, 1}), "mirror 0 (0, -1) wall 2.5 (0, -1) ");
  EXPECT_EQ(Along({}, {}), "mirror 0 (0, 0) ") << "no direction";
  // The switch belongs to the scene, and it leaves out whatever holds the start, be it on the edge
  // or deep inside.
  mirror.Owner().GetScene().raysSeeTheirStart = false;
  EXPECT_EQ(Along(edge, {0, 1}), "wall 1.99 (0, -1) ");
  EXPECT_EQ(Along(edge, {0, -1}), "") << "not even when it runs through the mirror";
  EXPECT_EQ(Along({}, {0, 1}), "wall 2.5 (0, -1) ");
}

TEST(Collider, IsOutOfReachBelowASceneThatCoversIt) {
  const auto add = [](const std::string& name, const std::string& marks) {
    // The marks are set before "objects" as they are, so they have to end with a comma.
    WriteFile("scenes/" + name + ".json",
              "{" + marks + R"("objects": [{ "name": ")" + name + R"(", "collider": {} }] })");
    engine::Scenes::Add(name);
    engine::Loop::Frame(0.1);
  };
  add("room", "");
  add("page", "");
  Make("kept").Owner().KeepForever();
  EXPECT_EQ(In({{}, {1, 1}}), "room page kept ");
  add("puzzle", R"("covers": true, )");
  // The new scene takes everything in the scenes below it out of reach, but an object that is kept
  // forever belongs to none of them and stays.
  EXPECT_EQ(In({{}, {1, 1}}), "kept puzzle ");
  EXPECT_EQ(Along({-2, 0}, {1, 0}), "kept 1.5 (-1, 0) puzzle 1.5 (-1, 0) ");
}
