/*
 * Pins down where cameras and canvases put things, and the order in which objects are drawn. The
 * helpers make cameras, sprites and widgets, and Order writes the names of what is drawn from the
 * bottom to the top, so one string holds a whole stack. Places are asked for right after a change,
 * without a frame, except where a camera is destroyed. The later tests add scenes, which do get a
 * frame each, and groups that fade.
 */
#include <gtest/gtest.h>

#include "engine/Canvas.h"
#include "engine/DrawOrder.h"
#include "engine/Group.h"
#include "engine/Loop.h"
#include "engine/Picture.h"
#include "engine/Scenes.h"
#include "engine/Sprite.h"
#include "tests/OwnFolder.h"

// Places on the screen and in the world, and what lies on top of what.

using engine::Camera;
using engine::Canvas;
using engine::Sprite;
using engine::Vector2;
using engine::Vector3;

namespace {

Camera& MakeCamera(std::string name, int order = 0) {
  Camera& camera = Object::Make(std::move(name)).Add<Camera>();
  camera.SetOrder(order);
  return camera;
}

Object& MakeSprite(std::string name, int order = 0, float z = 0, Object* parent = nullptr) {
  Object& object = Object::Make(std::move(name), parent);
  object.Add<Sprite>().SetOrder(order);
  object.SetLocalPosition({0, 0, z});
  return object;
}

Object& MakeWidget(std::string name, Object& parent) {
  Object& object = Object::Make(std::move(name), &parent);
  // A widget needs a size and a Picture to count as something drawn; an object with neither would
  // be missing from Order.
  object.SetSize({100, 100});
  object.Add<engine::Picture>();
  return object;
}

std::string Order() {
  std::string names;
  for (const engine::Drawn& drawn : engine::DrawnObjects())
    if (drawn.camera && drawn.looks) names += drawn.object->Name() + " ";
  return names;
}

}  // namespace

TEST(Camera, FindsPlacesWhereverItStandsAndHoweverMuchItSees) {
  Camera& camera = MakeCamera("camera");
  EXPECT_EQ(camera.ScreenToWorld({640, 360}), Vector3(0, 0, 0));
  // Half the height is 5.625 at first, so 720 points show 11.25 units and 1280 show 20. The middle
  // of the screen is the camera's place and (0, 0) its lower left corner.
  EXPECT_EQ(camera.ScreenToWorld({1280, 720}), Vector3(10, 5.625f));
  camera.Owner().SetPosition({100, 0, 0});
  EXPECT_EQ(camera.WorldToScreen({90, -5.625f}), Vector2());
  camera.SetHalfHeight(2.8125f);
  EXPECT_EQ(camera.ScreenToWorld({1280, 360}), Vector3(105, 0));
  EXPECT_EQ(camera.WorldToView({105, 0}), (Vector2{1, 0.5f}));
}

TEST(Canvas, FillsTheViewOfItsCameraAtOnce) {
  Camera& first = MakeCamera("main");
  Camera& second = MakeCamera("second", 1);
  second.Owner().SetPosition({50, 0, 0});
  Canvas& canvas = Object::Make("canvas").Add<Canvas>();
  Object& corner = MakeWidget("corner", canvas.Owner());
  // Pivot and anchors are all at the upper right, so the widget's place is that very corner of the
  // camera's view: (10, 5.625).
  corner.SetRect({.size = {10, 10}, .pivot = {1, 1}, .anchorLow = {1, 1}, .anchorHigh = {1, 1}});
  EXPECT_EQ(corner.Position(), Vector3(10, 5.625f));

  Object& stand = Object::Make("stand");
  first.Owner().SetParent(&stand);
  stand.SetPosition({-20, 1, 0});
  // The camera moves along with its parent: -20 + 10 and 1 + 5.625. Doubling the half height then
  // doubles the width too: -20 + 20 and 1 + 11.25.
  EXPECT_EQ(corner.Position(), Vector3(-10, 6.625f));
  first.SetHalfHeight(11.25f);
  EXPECT_EQ(corner.Position(), Vector3(0, 12.25f));
  canvas.SetCamera(second);
  EXPECT_EQ(corner.Position(), Vector3(60, 5.625f));
  second.Owner().Destroy();
  engine::Loop::Frame(0.1);
  EXPECT_EQ(corner.Position(), Vector3(0, 12.25f)) << "back to the main camera";
}

TEST(DrawOrder, CountsCameraThenNumberThenDepthThenTree) {
  Camera& pages = MakeCamera("pages", 1);
  MakeCamera("main");
  Object& page = Object::Make("page");
  page.Add<Canvas>().SetCamera(pages);
  MakeWidget("button", page);
  Object& room = Object::Make("room");
  room.Add<Canvas>().SetOrder(2);
  Object& wall = MakeWidget("wall", room);
  MakeWidget("door", wall);
  Object& banner = MakeWidget("banner", room);
  banner.Add<Canvas>().SetOrder(5);
  MakeWidget("window", room);
  MakeSprite("far", 0, 1);
  MakeSprite("near", 0, -1);
  MakeSprite("middle");
  MakeSprite("top", 3);
  // Farther sprites come first within one number. The room's widgets have the 2 of their canvas
  // and lie between the sprites with 0 and 3; the banner has a canvas of its own and leaves them
  // for 5. The button comes last, since its camera has the higher number.
  EXPECT_EQ(Order(), "far middle near wall door window top banner button ");
  banner.Get<Canvas>()->SetOrder(-1);
  // The wall moves behind its sibling, the window, and takes its child along: the door still
  // follows it.
  wall.MoveLast();
  EXPECT_EQ(Order(), "banner far middle near window wall door top button ");
  pages.Owner().Activate(false);
  EXPECT_EQ(Order(), "banner far middle near window wall door top ") << "seen through its own camera only";
}

TEST(DrawOrder, NewerScenesLieAboveOlderOnesAndKeptObjectsAboveAll) {
  const auto load = [](const std::string& name, const std::string& marks) {
    WriteFile("scenes/" + name + ".json", "{" + marks +
                                              R"("objects": [{ "name": "camera", "camera": true }, { "name": ")" +
                                              name + R"(", "sprite": { "order": 9 } }] })");
    engine::Scenes::Add(name);
    engine::Loop::Frame(0.1);
  };
  load("room", "");
  MakeSprite("kept").KeepForever();
  load("question", "");
  MakeSprite("flower");
  // The flower was made last but lies lowest, so it did not go into the scene added last. The kept
  // sprite has number 0 and still lies above those with 9: where an object belongs counts before
  // its number.
  EXPECT_EQ(Order(), "flower room question kept ");
  load("page", "\"covers\": true,");
  EXPECT_EQ(Order(), "page kept ");
}

TEST(DrawOrder, TellsWhatGroupsFade) {
  MakeCamera("main");
  Object& outer = Object::Make("outer");
  outer.Add<engine::Group>().SetAlpha(0.5f);
  MakeSprite("sprite", 0, 0, &outer).Add<engine::Group>().SetAlpha(0.5f);
  // The alphas of nested groups multiply: 0.5 · 0.5 = 0.25. A group also fades the sprite on its
  // own object.
  EXPECT_EQ(engine::DrawnObjects().back().alpha, 0.25f);
}
