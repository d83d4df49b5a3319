/*
 * Plays the scene "large-room" with fingers, wheel and clicks and checks where a mark in the room
 * ends up on the screen. Ruler puts the place and scale of its object into fields, and Seen gives
 * the room time to settle and reads them back as one text such as "320 90 x1.5". The gestures that
 * enlarge are made right on the mark, so it has to stay put while the room grows around it.
 */
#include "engine/Class.h"
#include "engine/Pointer.h"
#include "tests/Player.h"

// Rooms that the player enlarges and moves about.

namespace {

// Where its object is on the screen, from the middle, and how large everything is shown.
class Ruler : public engine::Component {
 public:
  float x = 0, y = 0, scale = 0;
  void OnLateFrame() override {
    x = std::round(Owner().Position().x * 64);
    y = std::round(Owner().Position().y * 64);
    // One unit is 64 pixels, so a world scale of 1/64 reads as 1; two decimals keep float noise
    // out of the text.
    scale = std::round(Owner().WorldScale().x * 64 * 100) / 100;
  }
  FIELDS(x, y, scale)
};

std::string Seen(Player& game) {
  game.Wait(1.5f);
  return game.Read("Ruler.x") + " " + game.Read("Ruler.y") + " x" + game.Read("Ruler.scale");
}

const engine::Vector2 middle{640, 360}, mark = middle + engine::Vector2{320, 90};

}  // namespace

COMPONENT(Ruler)

TEST(LargeRoom, GrowsBetweenTwoFingersAndIsPulledByOne) {
  Player game("large-room");
  game.SetMouse(false);
  game.Pinch(mark, 100, 150);
  EXPECT_EQ(Seen(game), "320 90 x1.5");
  // Fingers going from 100 to 400 apart ask for 4 times 1.5, which is 6; the scale stops at 2.
  game.Pinch(mark, 100, 400);
  EXPECT_EQ(Seen(game), "320 90 x2") << "and no larger";
  // The drag asks for 600, the mark moves by 320. A room of 1280 by 720 can shift by 640 to either
  // side at scale 2, and growing around the mark has used 320 of that.
  game.Drag(middle, middle + engine::Vector2{-600, 0});
  EXPECT_EQ(Seen(game), "0 90 x2") << "up to its edge";
  game.Drag(middle - engine::Vector2{0, 300}, middle + engine::Vector2{0, 300});
  EXPECT_EQ(Seen(game), "0 540 x2");
  game.Click("leave");
  EXPECT_EQ(Seen(game), "320 90 x1");
}

TEST(LargeRoom, IsNotPulledByAFingerThatStaysAfterAPinch) {
  Player game("large-room");
  game.SetMouse(false);
  game.Pinch(mark, 100, 200);
  EXPECT_EQ(Seen(game), "320 90 x2");
  game.Press(mark, 0);
  game.Press(mark + engine::Vector2{100, 0}, 1);
  game.Release(1);
  for (int i = 1; i < 20; ++i) game.Move(mark - engine::Vector2{5.0f * i, 0}, 0);
  game.Release(0);
  EXPECT_EQ(Seen(game), "320 90 x2");
}

TEST(LargeRoom, IgnoresTwoFingersOnOneSpot) {
  Player game("large-room");
  game.SetMouse(false);
  // A distance of 0 at the start gives no ratio to grow by.
  game.Pinch(mark, 0, 300);
  EXPECT_EQ(Seen(game), "320 90 x1");
  game.Pinch(mark, 100, 200);
  EXPECT_EQ(Seen(game), "320 90 x2");
}

TEST(LargeRoom, FollowsWheelAndDoubleTap) {
  Player game("large-room");
  game.TurnWheel(mark, 5);
  EXPECT_EQ(Seen(game), "320 90 x1.5");
  game.TurnWheel(mark, -20);
  EXPECT_EQ(Seen(game), "320 90 x1");
  for (const bool hasMouse : {true, false}) {
    game.SetMouse(hasMouse);
    game.Click(mark);
    game.Wait(0.6f);
    game.Click(mark);
    EXPECT_EQ(Seen(game), "320 90 x1") << "too slow";
    // Seen has waited 1.5 s, so this click can't form a pair with the one before.
    game.Click(mark);
    game.Click(mark);
    EXPECT_EQ(Seen(game), "320 90 x2");
    game.Click(mark);
    game.Click(mark);
    EXPECT_EQ(Seen(game), "320 90 x1");
  }
}
