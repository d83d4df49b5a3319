#include <gtest/gtest.h>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Object.h"
#include "tests/Player.h"

// The list as a finger moves it: it comes to rest with an item in the frame, and only that one is larger.

namespace {

constexpr float pitch = 90;

class Rack : public engine::Component {
 public:
  float index = 0;      // of the item in the frame
  std::string large;    // the items that have grown
  bool jumped = false;  // faster than a list can glide
  void OnFrame() override {
    const Object& content = *Owner().FindChild("snap-list/content");
    const float before = index;
    index = content.LocalPosition().y / pitch;
    jumped |= std::abs(index - before) > 1.5f;
    large.clear();
    for (int i = 0; i < content.ChildCount(); ++i)
      if (content.Child(i).LocalScale().x > 1.04f) large += engine::ToText(i);
  }
  FIELDS(index, large, jumped)
};

}  // namespace

COMPONENT(Rack)

TEST(SnapList, GlidesToAnItemAndRestsThere) {
  Player game("rack");
  const auto rested = [&](const char* why) {
    game.Wait(4);
    const int index = engine::RoundToInt(std::stof(game.Read("Rack.index")));
    EXPECT_EQ(game.Read("Rack.index"), engine::ToText(index)) << why;
    EXPECT_EQ(game.Read("Rack.large"), engine::ToText(index)) << why;
    return index;
  };
  const engine::Vector2 middle{640, 360};
  EXPECT_EQ(rested("at first"), 0);
  game.Drag(middle, middle + engine::Vector2{0, 120}, 1);
  EXPECT_EQ(rested("pulled slowly"), 1);
  game.Drag(middle, middle + engine::Vector2{0, 100}, 0.1f);
  const int far = rested("flung");
  EXPECT_GT(far, 2);
  game.Drag(middle, middle + engine::Vector2{0, 170}, 0.05f);
  EXPECT_EQ(rested("flung beyond its end"), 6);
  EXPECT_EQ(game.Read("Rack.jumped"), "false");
}
