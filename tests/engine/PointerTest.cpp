/*
 * Plays presses, moves and releases of fingers against widgets and colliders, and checks what each
 * object hears and in which order. Listener components and button callbacks append words to one
 * shared string. The fixture's Press, Move and Release each pass an action on and then hand out
 * and empty that string, so an expectation covers what was heard since the last taking. Other
 * tests ask Pointer directly, for what is pressed, what a finger is over or what covers an object.
 * Time matters: frames must pass between clicks that are not meant as one double click, and Look
 * lets them pass.
 */
#include "engine/Pointer.h"

#include <gtest/gtest.h>

#include "engine/Class.h"
#include "engine/Clipping.h"
#include "engine/Collider.h"
#include "engine/Numbers.h"
#include "engine/OnePress.h"
#include "engine/Sprite.h"
#include "engine/WayBack.h"
#include "engine/Widgets.h"
#include "tests/engine/Finger.h"

// Who hears what of a finger. Places are canvas units from the middle of the picture.

using engine::Picture;
using engine::Pointer;
using engine::PointerEvent;
using engine::Vector2;
using finger::Place;

namespace {

// Shared by all listeners and callbacks, so that the order between different objects can be
// checked too. What is not taken stays and turns up in the next expectation.
std::string calls;
// Each word ends with a space, so the words of several events join into one text, such as
// "chest.press chest.release ".
void Note(const engine::Component& component, const std::string& what) {
  calls += component.Owner().Name() + "." + what + " ";
}

// Leaves clicks alone: on an object that has this but no Clicked, a click goes on to the nearest
// parent that hears clicks.
class Pressed : public engine::Component {
 public:
  void OnPressed(const PointerEvent&) override { Note(*this, "press"); }
  void OnReleased(const PointerEvent&) override { Note(*this, "release"); }
};
class Held : public engine::Component {
 public:
  // The cast drops fractions, and only the sideways part is noted: a finger that goes from 0 to
  // 500 gives "held500", one that rests gives "held0".
  void OnHeld(const PointerEvent& event) override { Note(*this, "held" + engine::ToText(int(event.moved.x))); }
};
class Clicked : public engine::Component {
 public:
  void OnClick(const PointerEvent&) override { Note(*this, "click"); }
};
class Dragged : public engine::Component {
 public:
  bool steps = false;  // notes each movement
  void OnDragBegin(const PointerEvent&) override { Note(*this, "begin"); }
  void OnDragged(const PointerEvent& event) override {
    if (steps) Note(*this, "by" + engine::ToText(int(event.moved.x)));
  }
  void OnDragEnd(const PointerEvent&) override { Note(*this, "end"); }
};
class Target : public engine::Component {
 public:
  // The owner is the one that receives, event.dragged the one that is dropped: "box.gets-key" is
  // the key let go over the box.
  void OnDrop(const PointerEvent& event) override { Note(*this, "gets-" + event.dragged->Name()); }
};
class Entered : public engine::Component {
 public:
  void OnPointerIn(const PointerEvent&) override { Note(*this, "in"); }
  void OnPointerOut(const PointerEvent&) override { Note(*this, "out"); }
};

// The using line makes content public here, so that a test can say what is scrolled.
class Scrolled : public engine::ScrollView {
 public:
  using ScrollView::content;
};

// Scrolls the bar that it lies in until the finger has moved to the right: then it leaves the bar and follows.
class Slot : public engine::Component {
 public:
  // The place must be remembered before anything moves, since OnDragEnd puts the slot back there.
  void OnDragBegin(const PointerEvent& event) override {
    home = Owner().AnchoredPosition();
    Bar().OnDragBegin(event);
  }
  void OnDragged(const PointerEvent& event) override {
    // Measured from the place of the press, not from the last movement. A finger that goes
    // straight down has a difference of 0 and scrolls the bar; one that goes from -500 to 200 is
    // 700 further right and takes the slot along.
    if (event.at.x - event.pressedAt.x < 128) return Bar().OnDragged(event);
    // The release looks for what lies under the finger. With its touch left on, the slot itself
    // would be found there and no target would get the drop.
    Owner().Get<Picture>()->SetTouch(false);
    Owner().SetPosition(engine::Camera::Main()->ScreenToWorld(event.at));
  }
  // Comes after the drop has been told, so the slot may go home and take touches again. It also
  // runs when the slot has not left the bar; then both settings change nothing.
  void OnDragEnd(const PointerEvent& event) override {
    Bar().OnDragEnd(event);
    Owner().Get<Picture>()->SetTouch(true);
    Owner().SetAnchoredPosition(home);
  }

 private:
  // A Slot must lie somewhere below a Scrolled, since the result is used without a check.
  Scrolled& Bar() const { return *Owner().GetInParents<Scrolled>(); }
  Vector2 home;
};

class PointerTest : public testing::Test {
 protected:
  PointerTest() {
    Object::Make("camera").Add<engine::Camera>();
    // The member canvas has been made by its initialiser before this body runs.
    canvas.Add<engine::Canvas>();
    Look();  // another test may have pressed just now
  }

  // Makes a widget with a picture and then the listed components, in their order, so that these
  // find the picture already there. Without a parent it goes on the canvas, above what was added
  // earlier; many tests rely on that order.
  template <class... Components>
  Object& Add(std::string name, Vector2 at, Vector2 size, Object* parent = nullptr, bool touch = false) {
    Object& object = Object::Make(std::move(name), parent ? parent : &canvas);
    object.SetSize(size);
    object.SetAnchoredPosition(at);
    object.Add<Picture>();
    // False is no mere default: SetTouch(false) lets the pointer through even where a button sits
    // on the picture. So it is called for true alone.
    if (touch) object.Get<Picture>()->SetTouch(true);
    (object.Add<Components>(), ...);
    return object;
  }
  // As large as the picture and without a listener: it takes what lands on it and nobody hears of
  // it.
  Object& AddBlocker() { return Add("blocker", {}, {1280, 720}, nullptr, true); }

  // Hands the text out and empties it in one step.
  static std::string Taken() { return std::exchange(calls, ""); }
  static void Frame() { engine::Loop::Frame(0.02); }
  // 21 frames of 0.02 seconds make 0.42 seconds. The span for a double click must be over by then,
  // and a finger held that long must count as held on purpose.
  static void Look() {  // until what is pressed next is no part of a double click
    for (int i = 0; i < 21; ++i) Frame();
  }
  static std::string Press(Vector2 at, int number = 0) {
    finger::Press(at, number);
    return Taken();
  }
  static std::string Move(Vector2 at, int number = 0) {
    finger::Move(at, number);
    return Taken();
  }
  static std::string Release(Vector2 at, int number = 0) {
    finger::Release(at, number);
    return Taken();
  }
  static std::string Click(Vector2 at) { return Press(at) + Release(at); }
  // The way is covered in a single movement. Its length decides what becomes of it: five units
  // still make a click, ten make a drag.
  static std::string Drag(Vector2 from, Vector2 to) { return Press(from) + Move(to) + Release(to); }

  Object& canvas = Object::Make("canvas");
};

}  // namespace

COMPONENT(Pressed)
COMPONENT(Held)
COMPONENT(Clicked)
COMPONENT(Dragged)
COMPONENT(Target)
COMPONENT(Entered)
COMPONENT(Scrolled)
COMPONENT(Slot)

TEST_F(PointerTest, TouchesNothingBeyondAClippingWidget) {
  // The view reaches from -100 to 100, the drawer from 0 to 200. So 150 lies on the drawer but
  // outside the view, and 50 lies on both.
  Object& view = Add<engine::Clipping>("view", {}, {200, 200});
  Add<Clicked>("drawer", {100, 0}, {200, 50}, &view);
  EXPECT_EQ(Click({150, 0}), "");
  EXPECT_EQ(Click({50, 0}), "drawer.click ");
}

TEST_F(PointerTest, ReachesTheNearestParentOfTheTopmostThing) {
  // The objects differ in what they hear, because each kind of event looks for its own receiver,
  // from the topmost object upwards through its parents. The lamp has no Pressed, so its press
  // goes to the room while the click stays with the lamp.
  Object& room = Add<Pressed, Clicked, Dragged, Target>("room", {}, {1000, 600});
  Object& chest = Add<Pressed, Clicked>("chest", {-200, 0}, {200, 200}, &room);
  Add("lid", {0, 50}, {200, 100}, &chest);
  Add("lock", {0, -50}, {50, 50}, &chest, true);
  Add<Clicked>("lamp", {200, 0}, {100, 100}, &room);
  Add<Pressed, Dragged>("key", {0, -200}, {100, 100}, &room);
  Add<Target>("box", {0, 200}, {100, 100}, &room);

  // Rows with equal places are clicks. From -200 to -205 is still a click for the chest. From 400
  // to 450 the room is pressed, dragged, clicked and released upon, all in one: it hears a click
  // and no drop. The key has no Clicked, so at its release the box below gets it, or, over the
  // chest, which is no Target, the room as the chest's parent. At 600 nothing lies, as the room
  // ends at 500, and the drag just ends.
  const struct {
    Vector2 from, to;
    const char* heard;
  } cases[] = {
      {{400, 0}, {400, 0}, "room.press room.release room.click "},
      {{-200, 50}, {-200, 50}, "chest.press chest.release chest.click "},
      {{-200, -50}, {-205, -50}, "chest.press chest.release chest.click "},
      {{200, 0}, {200, 0}, "room.press room.release lamp.click "},
      {{600, 0}, {600, 0}, ""},
      // Moved by ten: the drag goes to the room, and what was pressed is let go.
      {{-200, 50}, {-190, 50}, "chest.press room.begin chest.release room.gets-room room.end "},
      {{200, 0}, {220, 0}, "room.press room.begin room.release room.gets-room room.end "},
      {{400, 0}, {450, 0}, "room.press room.begin room.release room.click room.end "},
      {{0, -200}, {0, 200}, "key.press key.begin key.release box.gets-key key.end "},
      {{0, -200}, {-200, 50}, "key.press key.begin key.release room.gets-key key.end "},
      {{0, -200}, {600, 0}, "key.press key.begin key.release key.end "},
  };
  for (const auto& some : cases)
    EXPECT_EQ(Drag(some.from, some.to), some.heard) << some.from.x << ", " << some.from.y << " to " << some.to.x;
}

TEST_F(PointerTest, StopsAtWhatTakesTouchesHoweverItLooks) {
  Add<Clicked>("room", {}, {1000, 600});
  Object& above = Add("above", {}, {100, 100});
  Picture& picture = *above.Get<Picture>();
  EXPECT_EQ(Click({}), "room.click ") << "a mere picture";
  picture.SetTouch(true);
  // Being invisible does not matter: a picture that takes touches does so at alpha 0 as well.
  picture.SetAlpha(0);
  EXPECT_EQ(Click({}), "");
  EXPECT_EQ(Click({60, 0}), "room.click ");
  // A negative margin reaches beyond the edge, a positive one draws it in. The half size is 50,
  // yet 60 is now hit sideways and 45 is missed upwards.
  picture.SetTouchMargin({-20, 10});
  EXPECT_EQ(Click({60, 0}), "");
  EXPECT_EQ(Click({0, 45}), "room.click ");
  picture.SetTouchMargin({});
  // Turned by 45 degrees, the corner lies on the axis at about 70.7, so 60 is inside. The point
  // 45, 45 is about 63.6 from the middle, where the side is at 50, so it is outside.
  above.SetLocalAngles({0, 0, 45});
  EXPECT_EQ(Click({60, 0}), "") << "a corner";
  EXPECT_EQ(Click({45, 45}), "room.click ");
  above.SetLocalAngles({0, 90, 0});
  EXPECT_EQ(Click({}), "room.click ") << "edge-on";
  above.SetLocalAngles({});
  picture.Switch(false);
  EXPECT_EQ(Click({}), "room.click ");
  picture.Switch(true);

  engine::Button& button = above.Add<engine::Button>();
  button.click.Add(&button, [] { calls += "button "; });
  picture.SetTouch(false);
  EXPECT_EQ(Click({}), "room.click ") << "code lets the pointer through";
  picture.SetTouch(true);
  EXPECT_EQ(Click({}), "button ");
  // A button that cannot be clicked still takes the touch, so the room below hears nothing.
  button.SetClickable(false);
  EXPECT_EQ(Click({}), "");
  button.Switch(false);
  EXPECT_EQ(Click({}), "");
  // The reference picture must not be used from here on, as its component is gone.
  above.Remove(picture);
  EXPECT_EQ(Click({}), "room.click ") << "nothing to be seen, and switched off";
  // The button stops the pointer again by itself, without any picture.
  button.Switch(true);
  EXPECT_EQ(Click({}), "");
  above.Activate(false);
  EXPECT_EQ(Click({}), "room.click ");
}

TEST_F(PointerTest, SmallButtonsTakeTouchesAsLargeAsAFinger) {
  Add<Clicked, Dragged>("room", {}, {1280, 720});
  const auto addButton = [&](const std::string& name, Vector2 at, Vector2 size) -> Object& {
    Object& object = Add<engine::Button>(name, at, size);
    // The callback keeps its own copy of the name, since it runs long after addButton has
    // returned.
    object.Get<engine::Button>()->click.Add(&object, [name] { calls += name + " "; });
    return object;
  };
  Object& hint = addButton("hint", {0, 0}, {50, 50});
  addButton("skip", {60, 0}, {50, 50});
  addButton("wide", {0, -60}, {200, 50});
  Add<Dragged>("key", {0, 62}, {40, 60});
  // Small buttons reach beyond their edges. The hint ends at 25, yet 37 is hit and 39 is not.
  // Between two buttons the nearer one wins: 28 is 3 from the hint and 7 from the skip button, 32
  // the other way round; likewise -29 and -32 between the hint's edge at -25 and the wide one's at
  // -35. The wide button is large enough sideways, so 102 misses its edge at 100, while 90, -90 is
  // caught 5 below it. A direct hit on the key, which starts at 32, beats the hint's reach.
  const struct {
    Vector2 at;
    const char* heard;
  } cases[] = {
      {{-37, 37}, "hint "}, {{-39, 0}, "room.click "}, {{-30, 39}, "room.click "},
      {{28, 0}, "hint "},   {{32, 0}, "skip "},        {{0, -29}, "hint "},
      {{0, -32}, "wide "},  {{90, -90}, "wide "},      {{102, -60}, "room.click "},
      {{0, 35}, ""},  // on the key, which is there to be dragged
  };
  for (const auto& some : cases) EXPECT_EQ(Click(some.at), some.heard) << some.at.x << ", " << some.at.y;

  // Half as large, the hint ends at 12.5, and still 30 is hit: the reach is measured after
  // scaling.
  hint.SetLocalScale(0.5f);
  EXPECT_EQ(Click({-30, 0}), "hint ") << "as large on the screen";
  hint.SetLocalScale(1);
  // The lid ends at 26, so the click at -30 misses it. But the hint's own area is wholly covered,
  // and then the part beyond its edge does not count either.
  Object& lid = Add("lid", {}, {52, 52}, nullptr, true);
  Look();
  EXPECT_EQ(Click({-30, 0}), "room.click ") << "something lies on it";
  lid.Destroy();
  hint.Get<Picture>()->SetTouch(false);
  EXPECT_EQ(Click({-30, 0}), "room.click ") << "it lets touches through";
  hint.Get<Picture>()->SetTouch(true);
  Object& page = AddBlocker();
  EXPECT_EQ(Click({-30, 0}), "");
  // Ends at -315, so -330 is 15 beside it, directly on the page. The page lies below the button
  // and does not win over its reach as another button or the key would.
  Object& cross = addButton("cross", {-300, 0}, {30, 30});
  EXPECT_EQ(Click({-330, 0}), "cross ") << "a page is no neighbour";
  cross.Get<engine::Button>()->SetClickable(false);
  EXPECT_EQ(Click({-330, 0}), "");
  page.Destroy();
}

TEST_F(PointerTest, ADoubleClickMeansNothingToWhatCameMeanwhile) {
  Add<Pressed, Clicked>("wall", {}, {1280, 720});
  Object& coin = Add<engine::Button>("coin", {}, {100, 100});
  // The coin vanishes with its own click, so a second press at once meets the wall that was hidden
  // behind it.
  coin.Get<engine::Button>()->click.Add(&coin, [&coin] {
    calls += "coin ";
    coin.Activate(false);
  });
  const std::string wall = "wall.press wall.release wall.click ";
  // One round: waits until earlier clicks are forgotten, brings the coin back and clicks it away.
  const auto take = [&] {
    Look();
    coin.Activate(true);
    return Click({});
  };
  // The second click comes at once and at nearly the same place. It falls on the wall, which was
  // not to be seen there before, and is dropped whole: press, release and click.
  EXPECT_EQ(take() + Click({10, 0}), "coin ");
  EXPECT_EQ(Click({}), wall) << "who presses on means it";
  EXPECT_EQ(take() + Click({60, 0}), "coin " + wall) << "beside it, where the wall was seen";
  take();
  Look();
  EXPECT_EQ(Click({}), wall) << "later";
  // With the wall gone, too, no object takes the presses, which leaves them to code that asks
  // Pointer. The second press of the double click is hidden from it as well, the third is told.
  canvas.FindChild("wall")->Activate(false);
  take();
  Press({});
  EXPECT_FALSE(Pointer::WasPressed()) << "nor to code that asks";
  Release({});
  EXPECT_FALSE(Pointer::WasReleased());
  Press({});
  EXPECT_TRUE(Pointer::WasPressed());
  Release({});
}

TEST_F(PointerTest, WhoDragsOrHoldsOnRightAfterAClickMeansIt) {
  Object& lever = Add<Pressed, Clicked>("lever", {}, {100, 100});
  Object& page = Add<engine::Button>("page", {}, {1280, 720});
  page.Get<engine::Button>()->click.Add(&page, [&page] { page.Activate(false); });
  // Ends with the finger still down on the lever that the closing page has laid bare. The lever
  // has heard nothing yet; what the finger does next decides whether it will.
  const auto closeAndPress = [&] {
    Look();
    page.Activate(true);
    Click({});
    EXPECT_EQ(Press({}), "");
  };
  closeAndPress();
  EXPECT_EQ(Move({20, 0}) + Release({20, 0}), "") << "a hand strays a little";
  closeAndPress();
  // Forty units are too far for a double click, so the held back press is told after all. No click
  // follows, although 40 still lies on the lever, which ends at 50.
  EXPECT_EQ(Move({40, 0}) + Release({40, 0}), "lever.press lever.release ");
  closeAndPress();
  // The finger rests for 0.42 seconds, and the lever hears its press during these frames.
  Look();
  EXPECT_EQ(Taken() + Release({}), "lever.press lever.release ");

  lever.Activate(false);
  closeAndPress();
  EXPECT_FALSE(Pointer::IsHeld()) << "for code that asks, too";
  Look();
  EXPECT_TRUE(Pointer::IsHeld());
  Release({});
  EXPECT_TRUE(Pointer::WasReleased());
}

TEST_F(PointerTest, ADoubleClickIsTwoPressesButWhereItIsMarked) {
  Object& wheel = Add<Clicked>("wheel", {}, {100, 100});
  EXPECT_EQ(Click({}) + Click({}), "wheel.click wheel.click ");
  // From here on the second press of a double click on the same object is dropped. Without this
  // component both count, as the line before shows.
  canvas.Add<engine::OnePress>();
  Look();
  EXPECT_EQ(Click({}) + Click({}), "wheel.click ");
  // Follows the double click above without a pause: a dropped press does not start a new double
  // click, so both are heard.
  EXPECT_EQ(Click({}) + Click({}), "wheel.click wheel.click ") << "who presses on means it";
  // Reaches from 50 to 70, beside the wheel that ends at 50. The clicks at 45 and 55 are close in
  // time and place but meet different objects, so both count.
  Object& other = Add<Clicked>("other", {60, 0}, {20, 100});
  Look();
  EXPECT_EQ(Click({45, 0}) + Click({55, 0}), "wheel.click other.click ") << "another thing";
  wheel.Destroy();
  other.Destroy();
}

TEST_F(PointerTest, BlockersStopAllThatLiesBelowButNoRunningDrag) {
  Add<Clicked, Target>("box", {200, 0}, {100, 100});
  Object& blocker = AddBlocker();
  Object& key = Add<Clicked, Dragged>("key", {-200, 0}, {100, 100});
  EXPECT_EQ(Click({200, 0}), "");
  EXPECT_EQ(Click({-200, 0}), "key.click ");
  // The drag starts, as the key lies above the blocker, but the box lies below it and gets no
  // drop.
  EXPECT_EQ(Drag({-200, 0}, {200, 0}), "key.begin key.end ");
  blocker.Activate(false);
  EXPECT_EQ(Drag({-200, 0}, {200, 0}), "key.begin box.gets-key key.end ");
  // Puts the key below the blocker, which is still switched off, so that the drag can begin before
  // the blocker comes.
  key.MoveFirst();
  Press({-200, 0});
  EXPECT_EQ(Move({-100, 0}), "key.begin ");
  blocker.Activate(true);
  key.Get<Dragged>()->steps = true;
  // From -100 to 200 is 300: the running drag keeps its object, whatever now lies above it.
  EXPECT_EQ(Move({200, 0}), "key.by300 ") << "goes on under the blocker";
  EXPECT_EQ(Release({200, 0}), "key.end ");
}

TEST_F(PointerTest, DragsOutOfAScrolledBar) {
  Add<Pressed, Target>("box", {200, 0}, {100, 100});
  Add<Target>("shelf", {200, 200}, {100, 100});
  Object& blocker = Add("blocker", {200, 0}, {200, 200}, nullptr, true);
  Object& bar = Add<Scrolled>("bar", {-500, 0}, {100, 300});
  Object& slots = Add("slots", {}, {100, 900}, &bar);
  bar.Get<Scrolled>()->content = slots;
  Add<Slot>("key", {}, {80, 80}, &slots);
  Add<Slot>("fuse", {0, -250}, {80, 80}, &slots);
  // Zero is the lower end. The content is 900 high in a bar of 300, so it is shifted up by (900 -
  // 300) / 2 = 300. The key then lies at 300, above the bar's edge at 150, and the fuse at -250 +
  // 300 = 50, in view.
  bar.Get<Scrolled>()->SetVerticalPosition(0);
  EXPECT_EQ(Drag({-500, 0}, {200, 0}), "") << "the key is scrolled away, and nothing shows at its place";
  EXPECT_EQ(Drag({-500, 50}, {200, 0}), "") << "the box lies under the blocker";
  EXPECT_EQ(Drag({-500, 50}, {200, 200}), "shelf.gets-fuse ") << "this lies beside it";
  blocker.Activate(false);
  EXPECT_EQ(Drag({-500, 50}, {200, 0}), "box.gets-fuse ");
  EXPECT_EQ(slots.AnchoredPosition().y, 300) << "the bar stayed";
  Press({-500, 50});
  // These 20 units begin the drag, and scrolling counts from here: the next movement from 30 to
  // -70 moves the content by 100, from 300 to 200.
  Move({-500, 30});
  Move({-500, -70});
  EXPECT_EQ(slots.AnchoredPosition().y, 200) << "the bar is scrolled by its slots";
  Release({-500, -70});
}

TEST_F(PointerTest, LooksAnewAtTheRelease) {
  Add<Target>("box", {200, 0}, {100, 100});
  Object& key = Add<Dragged>("key", {-200, 0}, {100, 100}, nullptr, true);
  Press({-200, 0});
  Move({0, 0});
  // The finger is at the middle and the key is moved by hand to the place of the release, so that
  // it covers the box there.
  key.SetAnchoredPosition({200, 0});
  EXPECT_EQ(Release({200, 0}), "key.end ") << "the key itself lies in the way";
  key.SetAnchoredPosition({-200, 0});
  Press({-200, 0});
  Move({0, 0});
  key.SetAnchoredPosition({200, 0});
  // Same steps, but now the release sees through the key. Slot does this for the same reason.
  key.Get<Picture>()->SetTouch(false);
  EXPECT_EQ(Release({200, 0}), "box.gets-key key.end ");
}

TEST_F(PointerTest, WhatIsSwitchedOffWhileHeldHearsNoMore) {
  Object& board = Add<Target>("board", {}, {600, 600});
  Object& piece = Add<Pressed, Clicked, Dragged>("piece", {}, {100, 100}, &board);
  Press({});
  // Switching a parent off ends the press for good. Switching it on again before the release does
  // not bring it back.
  board.Activate(false);
  board.Activate(true);
  EXPECT_EQ(Release({}), "");
  Press({});
  Move({20, 0});
  // The same during a drag: neither does the piece hear an end, nor does the board get a drop,
  // though the finger is let go above it.
  piece.Activate(false);
  piece.Activate(true);
  EXPECT_EQ(Move({200, 0}) + Release({200, 0}), "");
  Press({});
  piece.Destroy();
  EXPECT_EQ(Release({}), "");
}

TEST_F(PointerTest, TellsEveryFrameThatSomethingIsHeld) {
  Add<Pressed, Held>("dial", {}, {100, 100});
  EXPECT_EQ(Press({}), "dial.press dial.held0 ");
  // Far outside the dial, which ends at 50: the pressed object keeps the finger wherever it goes.
  EXPECT_EQ(Move({500, 0}), "dial.held500 ");
  Frame();
  EXPECT_EQ(Taken(), "dial.held0 ");
  EXPECT_EQ(Release({510, 0}), "dial.held10 dial.release ") << "follows up to the place of the release";
  // Both go into Pointer before a single frame runs. Neither may be lost, and there is no frame
  // left to hold in.
  Pointer::Press(0, Place({}));
  Pointer::Release(0, Place({}));
  Frame();
  EXPECT_EQ(Taken(), "dial.press dial.release ") << "within one frame";
}

TEST_F(PointerTest, TellsWhatItIsOverWithAllThatHoldsIt) {
  Object& room = Add<Entered>("room", {}, {600, 600});
  Object& door = Add<Entered>("door", {}, {100, 100}, &room);
  // Takes touches and covers a part of the room. As its child it still counts as the room, so
  // moving there tells the door alone that the pointer has left.
  Add("window", {200, 0}, {100, 100}, &room, true);
  EXPECT_EQ(Move({}), "room.in door.in ");
  EXPECT_EQ(Move({200, 0}), "door.out ");
  EXPECT_EQ(Move({0, 10}), "door.in ");
  // An object that is switched off is not told that the pointer leaves it.
  door.Activate(false);
  EXPECT_EQ(Move({0, 20}), "");
  EXPECT_EQ(Move({500, 0}), "room.out ");
  // Without a mouse the pointer has a place only while a finger is down, so the press brings it in
  // and the release takes it out.
  Pointer::SetHasMouse(false);
  EXPECT_EQ(Press({}), "room.in ");
  EXPECT_EQ(Release({}), "room.out ") << "a finger that is gone is nowhere";
}

TEST_F(PointerTest, AnswersCodeThatAsks) {
  Object& button = Add<engine::Button>("button", {}, {100, 100});
  // Puts all answers of one frame into a text, such as "pressed held 1", where the number counts
  // the fingers.
  const auto now = [] {
    return std::string(Pointer::WasPressed() ? "pressed " : "") + (Pointer::IsHeld() ? "held " : "") +
           (Pointer::WasReleased() ? "released " : "") + engine::ToText(Pointer::FingerCount());
  };
  Press({200, 0});
  EXPECT_EQ(now(), "pressed held 1");
  Move({}, 0);
  EXPECT_EQ(now(), "held 1");
  Press({300, 0}, 1);
  EXPECT_EQ(now(), "held 2") << "the first finger leads";
  EXPECT_EQ(Pointer::FingerAt(1), Place({300, 0}));
  EXPECT_EQ(Pointer::At(), Place({}));
  Release({300, 0}, 1);
  EXPECT_EQ(now(), "held 1");
  Release({}, 0);
  EXPECT_EQ(now(), "released 0") << "the button did not take the press";
  // This press lands on the button, which takes it. Code that asks sees the finger counted, but
  // neither a press nor that it is held.
  Press({});
  EXPECT_EQ(now(), "1");
  EXPECT_TRUE(button.Get<engine::Button>()->IsPressed());
  Release({200, 0});
  EXPECT_EQ(now(), "0");
  EXPECT_FALSE(button.Get<engine::Button>()->IsPressed());

  // Turns within one frame add up, 1 + 2 = 3, and are forgotten in the next.
  Pointer::TurnWheel(1);
  Pointer::TurnWheel(2);
  Pointer::PressBack();
  Frame();
  EXPECT_EQ(Pointer::Wheel(), 3);
  EXPECT_TRUE(Pointer::WasBackPressed());
  Frame();
  EXPECT_EQ(Pointer::Wheel(), 0);
  EXPECT_FALSE(Pointer::WasBackPressed());
  Pointer::PressBack();
  Frame();
  // Whoever takes the press hides it at once from all that ask later in the same frame.
  EXPECT_TRUE(Pointer::TakeBackPress());
  EXPECT_FALSE(Pointer::TakeBackPress() || Pointer::WasBackPressed()) << "taken";
}

TEST_F(PointerTest, TheBackKeyPressesTheWayOutOfWhatLiesOnTop) {
  // WasBackPressed still answers true when no marked way out took the key, and then others may use
  // it.
  const auto back = [] {
    Pointer::PressBack();
    Frame();
    return Taken() + (Pointer::WasBackPressed() ? "left to others" : "");
  };
  // The cross must be added first, since the test finds it as Child(0). At 900 it lies far above
  // the picture's edge at 360: the key has to press it without going by its place.
  const auto makePage = [this](const std::string& name) {
    Object& page = Add(name, {}, {1280, 720}, nullptr, true);
    Add<engine::Button, Clicked>(name + "Cross", {0, 900}, {60, 60}, &page);  // still on its way into the picture
    Add<Clicked>("paper", {}, {600, 400}, &page);
    return Ref<Object>(page);
  };
  const Ref<Object> lower = makePage("lower");
  EXPECT_EQ(back(), "left to others") << "no way out is marked";
  lower->Child(0).Add<engine::WayBack>();
  EXPECT_EQ(back(), "lowerCross.click ");
  const Ref<Object> upper = makePage("upper");
  EXPECT_EQ(back(), "left to others") << "what lies below is out of reach";
  upper->Child(0).Add<engine::WayBack>();
  EXPECT_EQ(back(), "upperCross.click ");
  upper->Activate(false);
  EXPECT_EQ(back(), "lowerCross.click ");
  Object& board = Object::Make("board");
  engine::Camera& camera = Object::Make("its camera").Add<engine::Camera>();
  board.Add<engine::Canvas>().SetCamera(camera);
  // Marked as the way out but not a button, so nothing can be clicked. The key is still used up,
  // and the page below is not closed in its stead.
  Add("blocker", {}, {1280, 720}, &board, true).Add<engine::WayBack>();
  EXPECT_EQ(back(), "") << "there is no way out for the moment";
  // A canvas whose camera is switched off is not shown and no longer keeps the key to itself.
  camera.Owner().Activate(false);
  lower->Activate(false);
  EXPECT_EQ(back(), "left to others") << "the board is closed";
}

TEST_F(PointerTest, FindsPlacesThroughTheCameraThatShowsThem) {
  engine::Camera& camera = Object::Make("page camera").Add<engine::Camera>();
  camera.SetOrder(1);
  camera.Owner().SetPosition({100, 0, 0});
  Object& page = Object::Make("page");
  page.Add<engine::Canvas>().SetCamera(camera);
  Object& sheet = Add<Clicked>("sheet", {100, 0}, {100, 100}, &page);
  Add<Clicked>("room", {}, {1280, 720});
  EXPECT_EQ(Click({100, 0}), "sheet.click ");
  EXPECT_EQ(Click({0, 0}), "room.click ");
  sheet.SetLocalScale(2);
  // The sheet's middle is at 100 and its scale is 2, so 180 becomes (180 - 100) / 2 = 40 and 20
  // becomes 10.
  EXPECT_EQ(Pointer::ToLocal(sheet, Place({180, 20})), (Vector2{40, 10}));
  EXPECT_TRUE(Pointer::IsOver(sheet, Place({190, 0})));
  // The camera now shows half as much, and its canvas shrinks along with it. The sheet still ends
  // at 100 + 50 * 2 = 200, so 210 stays outside.
  camera.SetHalfHeight(camera.HalfHeight() / 2);  // the canvas stays as large as the picture
  EXPECT_FALSE(Pointer::IsOver(sheet, Place({210, 0})));
  camera.Owner().Activate(false);
  EXPECT_EQ(Click({100, 0}), "room.click ");
}

TEST_F(PointerTest, FindsCollidersOfBoardsAmongWidgets) {
  Add<Clicked>("room", {}, {1280, 720});
  Object& board = Object::Make("board");
  board.Add<Pressed>();
  // Pieces of one world unit, 64 canvas units wide.
  const auto addPiece = [&](const std::string& name, Vector2 at, int order) -> Object& {
    Object& piece = Object::Make(name, &board);
    piece.SetPosition(at);
    piece.Add<engine::Sprite>().SetOrder(order);
    piece.Add<engine::Collider>();
    return piece;
  };
  // In canvas units this piece reaches from 32 to 96 and the lower one from 64 to 128. Both lie at
  // 80, where the higher order wins; at 120 there is just the lower one.
  Object& upper = addPiece("upper", {1, 0}, 2);
  upper.Add<Pressed>();
  Object& lower = addPiece("lower", {1.5f, 0}, 1);
  lower.Add<Held>();
  EXPECT_EQ(Press({80, 0}) + Move({600, 300}) + Release({600, 300}), "upper.press upper.release ")
      << "wherever it ends";
  // Held is enough to take the press: the board, which has Pressed, hears nothing of it.
  EXPECT_EQ(Press({120, 0}) + Release({120, 0}), "lower.held0 ");
  upper.SetPosition({4, 0});
  EXPECT_EQ(Press({80, 0}) + Release({80, 0}), "lower.held0 ");
  addPiece("hole", {-2, 0}, 0);
  EXPECT_EQ(Click({-128, 0}), "board.press board.release ") << "the board hears of what lies in it";
}

TEST_F(PointerTest, TellsWhatKeepsItFromAnObject) {
  Object& room = Add<Clicked>("room", {}, {1280, 720});
  Object& list = Add<Scrolled>("list", {400, 0}, {200, 200}, &room);
  Object& content = Add("content", {}, {200, 1000}, &list);
  list.Get<Scrolled>()->content = content;
  Object& half = Add<engine::Button>("half", {0, 100}, {100, 100}, &content);
  Object& gone = Add<engine::Button>("gone", {0, 200}, {100, 100}, &content);
  Object& button = Add<engine::Button>("button", {}, {100, 100}, &room);
  Object& label = Add("label", {0, 20}, {50, 20}, &button);
  Object& poster = Add("poster", {-300, 0}, {100, 100});
  // Filled by WhatCovers with a place where the object can be touched.
  Vector2 place;
  EXPECT_EQ(Pointer::WhatCovers(button, place), "");
  EXPECT_EQ(place, Place({}));
  EXPECT_EQ(Pointer::WhatCovers(label, place), "") << "a part of the button";
  // The list shows heights from -100 to 100 and this button spans 50 to 150. What remains visible
  // is 50 to 100, with its middle at 75.
  EXPECT_EQ(Pointer::WhatCovers(half, place), "");
  EXPECT_EQ(place, Place({400, 75})) << "the middle of its visible part";
  EXPECT_EQ(Pointer::WhatCovers(gone, place),
            "canvas/room/list/content/gone lies outside the picture or its scroll view");
  EXPECT_EQ(Pointer::WhatCovers(poster, place), "canvas/poster takes no touches");
  Object& blocker = AddBlocker();
  EXPECT_EQ(Pointer::WhatCovers(button, place), "canvas/blocker lies on top of canvas/room/button");
  blocker.Activate(false);
  EXPECT_EQ(Pointer::WhatCovers(blocker, place), "canvas/blocker is inactive");
}
