#include "engine/Collider.h"

#include <gtest/gtest.h>

#include "engine/Class.h"
#include "engine/Sprite.h"

// Whether a point of the world lies in a collider, and which one lies on top there.

using engine::Collider;
using engine::Vector2;

namespace {

Collider& Make(std::string name, Vector2 at = {}) {
  Object& object = Object::Make(std::move(name));
  object.SetPosition(at);
  return object.Add<Collider>();
}

// Which of some points on a line to the right of the collider lie in it.
std::string Seen(const Collider& collider, float y = 0) {
  std::string seen;
  for (int i = 0; i < 8; ++i) seen += collider.Has({0.25f + 0.5f * static_cast<float>(i), y}) ? '#' : '.';
  return seen;
}

}  // namespace

TEST(Collider, HasWhatLiesInItHoweverItIsTurnedAndScaled) {
  Collider& box = Make("box");
  box.SetSize({4, 1});
  EXPECT_EQ(Seen(box), "####....");
  EXPECT_EQ(Seen(box, 0.6f), "........");
  box.Owner().SetLocalAngles({0, 0, 90});
  EXPECT_EQ(Seen(box), "#.......");
  EXPECT_EQ(Seen(box, 1.9f), "#.......");
  box.Owner().SetLocalScale({1, 3, 1});
  EXPECT_EQ(Seen(box), "###.....");
  EXPECT_EQ(box.WorldBox().size.y, 4);
  box.Owner().SetLocalAngles({0, 0, 0});
  box.Owner().SetPosition({1, 0, 0});
  EXPECT_EQ(Seen(box), "######..");
  box.Owner().SetLocalScale({0, 1, 1});
  EXPECT_EQ(Seen(box), "........") << "squeezed flat";

  Collider& disc = Make("disc");
  *static_cast<engine::Shape*>(disc.GetClass().FindMember("shape")->In(&disc)) = engine::Shape::Circle;
  disc.SetRadius(1);
  disc.Owner().SetLocalScale(2);
  EXPECT_EQ(Seen(disc), "####....");
  EXPECT_EQ(Seen(disc, 1.6f), "##......");

  Collider& bay = Make("bay");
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
  EXPECT_EQ(Collider::At({}, 1), &lower);
  EXPECT_EQ(Collider::At({}, 2), nullptr);
  EXPECT_EQ(Collider::At({}, engine::LayerMask{{"Pieces", "Places"}}.Bits()), &upper);
  EXPECT_EQ(Collider::At({}, engine::LayerMask{{"Pieces"}}.Bits()), nullptr);
  EXPECT_THROW(engine::LayerMask{{"Walls"}}.Bits(), std::runtime_error);
  upper.Owner().SetPosition({5, 0, 0});
  EXPECT_EQ(Collider::At({}), &lower);
  EXPECT_EQ(Collider::At({5, 0}), &upper);
  upper.Switch(false);
  EXPECT_EQ(Collider::At({5, 0}), nullptr);
  lower.Owner().Activate(false);
  EXPECT_EQ(Collider::At({}), nullptr);
}
