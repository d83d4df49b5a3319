/*
 * Loads one scene and works its widgets with a pretended finger or by direct calls, then compares
 * positions, sizes, captions and the calls they make. The fixture writes and loads the scene anew
 * for each test and runs two frames, so the layout is settled before anything is touched. Changes
 * reach the Ear component, which appends a word for each to the shared text heard; Heard hands
 * that text over and empties it, so an expectation sees only what came since the last one.
 */
#include "engine/Widgets.h"

#include <gtest/gtest.h>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Scenes.h"
#include "engine/Time.h"
#include "tests/OwnFolder.h"
#include "tests/engine/Finger.h"
#include "tests/engine/Frames.h"

// Sliders, switches, drop-downs, columns, rows and scroll views as the player and the game's code move them.

using engine::ScrollWay;
using engine::Vector2;
using namespace finger;

namespace {

// Finger positions in the tests follow from the places and sizes here, measured from the canvas's
// middle. The volume slider, for example, is 200 wide around 0 and reaches from -100 to 100.
// Whoever moves or resizes something must work out the numbers in the tests again.
constexpr const char* scene = R"json({ "objects": [
  { "name": "camera", "camera": true },
  { "name": "canvas", "canvas": {}, "components": { "Ear": {} }, "children": [
    { "name": "volume", "at": [0, 200], "size": [200, 40],
      "slider": { "low": -20, "high": 20, "whole": true, "knob": "knob", "filling": "filling",
                  "change": "Ear.HearNumber($)" },
      "children": [{ "name": "filling", "picture": {} }, { "name": "knob", "size": [20, 20], "at": [0, 5] }] },
    { "name": "music", "at": [300, 200], "size": [40, 40],
      "toggle": { "mark": "mark", "change": "Ear.HearFlag($)" }, "children": [{ "name": "mark" }] },
    { "name": "list", "size": [100, 300],
      "components": { "Shelf": { "content": "rows", "change": "Ear.HearPlace($)" } }, "children": [
      { "name": "rows", "size": [100, 10], "pivot": [0.5, 1], "anchors": [0.5, 1, 0.5, 1],
        "column": { "spacing": 10, "padding": 5 }, "children": [
          { "name": "a", "size": [100, 90], "button": {} },
          { "name": "b", "size": [100, 190] },
          { "name": "hidden", "size": [100, 490], "active": false },
          { "name": "c", "size": [100, 300], "pivot": [0, 0] }] }] },
    { "name": "purse", "at": [-300, 0], "pivot": [0, 0.5], "size": [10, 40], "row": { "spacing": 6, "padding": 2 }, "children": [
      { "name": "gold", "size": [80, 40] },
      { "name": "silver", "active": false, "size": [100, 40] },
      { "name": "keys", "size": [60, 40], "pivot": [1, 0], "at": [0, 3] }] },
    { "name": "order", "at": [-300, -200], "size": [240, 48], "components": { "Namer": {} },
      "dropDown": { "caption": "caption", "row": "row", "options": ["old", "new"], "change": "Ear.HearNumber($)" },
      "children": [
        { "name": "caption", "text": {} },
        { "name": "names", "active": false, "at": [0, 30], "pivot": [0.5, 0], "size": [240, 0], "column": {}, "children": [
          { "name": "row", "size": [240, 50], "button": {}, "children": [{ "name": "name", "text": {} }] }] }] },
    { "name": "upper", "canvas": { "order": 7 }, "children": [
      { "name": "help", "at": [-300, -145], "size": [240, 50], "button": { "click": "Ear.HearFlag(true)" } }] }] }] })json";

std::string heard;

class Ear : public engine::Component {
 public:
  void HearNumber(float number) { heard += engine::ToText(static_cast<int>(number)) + " "; }
  void HearFlag(bool flag) { heard += flag ? "on " : "off "; }
  // The share of the way is rounded to whole percent: 1 is the top, 0 the bottom.
  void HearPlace(Vector2 place) { heard += engine::ToText(std::lround(place.y * 100)) + "% "; }
  OPERATIONS(HearNumber, HearFlag, HearPlace)
};

// Translates the options when the list is about to open, as the game does.
class Namer : public engine::Component {
 public:
  void OnClick(const engine::PointerEvent&) override {
    Owner().Get<engine::DropDown>()->options = {"oldest first", "newest first"};
  }
};

// Can hold its content still, as a room does that is being enlarged.
class Shelf : public engine::ScrollView {
 public:
  using ScrollView::inertia;
  using ScrollView::way;
  bool still = false;
  void SetContentPosition(Vector2 anchored) override {
    if (!still) ScrollView::SetContentPosition(anchored);
  }
};

class WidgetsTest : public testing::Test {
 protected:
  WidgetsTest() {
    // Loading needs the file, so it is written first.
    WriteFile("scenes/widgets.json", scene);
    engine::Scenes::Load("widgets");
    Frames(2);
  }

  // Hides the global function of that name to fix the step at 0.02 seconds.
  static void Frames(int count) { ::Frames(count, 0.02); }
  static Object& Find(const std::string& path) { return *engine::Scenes::FindPath("canvas/" + path); }
  static std::string Heard() { return std::exchange(heard, ""); }
};

}  // namespace

COMPONENT(Ear)
COMPONENT(Namer)
COMPONENT(Shelf)

TEST_F(WidgetsTest, SliderFollowsFingerAndCode) {
  auto& slider = *Find("volume").Get<engine::Slider>();
  const Object& knob = Find("volume/knob");
  EXPECT_EQ(knob.LocalPosition(), engine::Vector3(0, 5));
  // The finger is at 151 of 200, or 0.755 of the way: -20 + 0.755 * 40 = 10.2, rounded to 10. The
  // knob then stands at the place of the rounded value, 30 of 40 steps or 0.75, which is x = 50,
  // and not under the finger.
  Press({51, 200});
  EXPECT_EQ(Heard(), "10 ");
  EXPECT_EQ(knob.LocalPosition(), engine::Vector3(50, 5));
  EXPECT_EQ(Find("volume/filling").Get<engine::Picture>()->Filled(), 0.75f);
  // This would be 10.3, still 10 after rounding, so nothing is told.
  Move({51.5f, 300});
  Move({500, 0});
  Release({500, 0});
  EXPECT_EQ(Heard(), "20 ") << "held within its limits, told once";
  // -3.4 becomes -3, the second value is the same and stays silent, and -99 is held at -20.
  for (const float value : {-3.4f, -3.0f, -99.0f}) slider.Set(value);
  EXPECT_EQ(Heard(), "-3 -20 ");
}

TEST_F(WidgetsTest, ToggleTurnsByFingerAndCode) {
  auto& toggle = *Find("music").Get<engine::Toggle>();
  EXPECT_FALSE(Find("music/mark").IsActive());
  const auto click = [] {
    Press({300, 200});
    Release({300, 200});
  };
  click();
  EXPECT_EQ(Heard(), "on ");
  EXPECT_TRUE(Find("music/mark").IsActive());
  // It is on already, so this call tells nothing.
  toggle.Turn(true);
  toggle.Turn(false);
  EXPECT_EQ(Heard(), "off ");
  toggle.SetClickable(false);
  click();
  EXPECT_EQ(Heard(), "");
}

TEST_F(WidgetsTest, ColumnHoldsItsActiveRowsInOrder) {
  const auto tops = [] {
    std::string all;
    for (const char* row : {"a", "b", "hidden", "c"}) {
      const Object& object = Find("list/rows/" + std::string(row));
      // Position plus the box's upper end gives the top edge whatever the pivot is; c has another
      // pivot than a and b.
      const float top = object.LocalPosition().y + object.LocalBox().End().y;
      if (object.IsActive()) all += object.Name() + engine::ToText(std::lround(top)) + " ";
    }
    return all + engine::ToText(std::lround(Find("list/rows").Size().y));
  };
  // Padding 5, then each height and a gap of 10: a takes 5 to 95, b 105 to 295, c 305 to 605, and
  // the lower padding makes 610. The hidden row takes no room.
  EXPECT_EQ(tops(), "a-5 b-105 c-305 610");
  Find("list/rows/hidden").Activate(true);
  Find("list/rows/a").MoveLast();
  Frames(1);
  // The children are now b, hidden, c, a, but the text lists them in its own fixed order. The 490
  // of the row that was hidden and another gap make 1110.
  EXPECT_EQ(tops(), "a-1015 b-5 hidden-205 c-705 1110");
  // Sets the member by its name through the class's description. The column then lays out its
  // children from the last to the first, which brings a to the top again.
  engine::Value(true).Into(
      engine::Class::Of<engine::Column>().FindMember("lastOnTop")->In(Find("list/rows").Get<engine::Column>()),
      engine::TypeOf<bool>());
  Frames(1);
  EXPECT_EQ(tops(), "a-5 b-915 hidden-415 c-105 1110");
}

TEST_F(WidgetsTest, RowHoldsItsActiveChildrenSideBySide) {
  const auto lefts = [] {
    std::string all;
    for (const Ref<Object>& child : Find("purse").Children())
      if (child->IsActive())
        all += child->Name() + engine::ToText(std::lround(child->LocalPosition().x + child->LocalBox().at.x)) + " ";
    return all + engine::ToText(std::lround(Find("purse").Size().x));
  };
  // Padding 2 and 80 of gold, a gap of 6, keys from 88 to 148, padding 2: 150.
  EXPECT_EQ(lefts(), "gold2 keys88 150");
  EXPECT_EQ(Find("purse/keys").LocalPosition().y, 3) << "moved sideways only";
  Find("purse/silver").Activate(true);
  // A child made by code takes its place in the row on the next frame, like those from the scene.
  Object::Make("hints", &Find("purse")).SetSize({20, 40});
  Frames(1);
  EXPECT_EQ(lefts(), "gold2 silver88 keys194 hints260 282");
}

TEST_F(WidgetsTest, DropDownOpensItsListAboveAllElse) {
  auto& order = *Find("order").Get<engine::DropDown>();
  const auto& caption = *Find("order/caption").Get<engine::Text>();
  const auto click = [](Vector2 at) {
    Press(at);
    Release(at);
  };
  // The list's lower edge is at -200 + 30 = -170 and its rows are 50 high, so their middles are at
  // -145 and -95. The help button, on a canvas of higher order, lies exactly where the second row
  // opens: "on " means that the click reached the button, "1 " that the list was above it.
  const Vector2 closed{-300, -200}, first{-300, -95}, second{-300, -145};
  EXPECT_EQ(caption.Shown(), "old");
  click(second);
  EXPECT_EQ(Heard(), "on ") << "there lies a button";
  click(closed);
  EXPECT_TRUE(order.IsOpen());
  EXPECT_EQ(Find("open-list/names/row[1]/name").Get<engine::Text>()->Shown(), "newest first") << "named in that click";
  click(second);
  EXPECT_EQ(Heard(), "1 ");
  EXPECT_FALSE(order.IsOpen());
  EXPECT_EQ(caption.Shown(), "newest first");

  click(closed);
  click(second);
  EXPECT_EQ(Heard(), "") << "chosen already";
  click(closed);
  // The music toggle lies here; the click closes the list and must not turn it.
  click({300, 200});
  EXPECT_FALSE(order.IsOpen());
  EXPECT_EQ(Heard(), "") << "a click beside it does nothing else";
  click(closed);
  engine::Pointer::PressBack();
  Frames(1);
  EXPECT_FALSE(order.IsOpen());
  EXPECT_FALSE(engine::Pointer::WasBackPressed()) << "nobody else sees it";
  click(closed);
  click(first);
  EXPECT_EQ(Heard(), "0 ");
}

TEST_F(WidgetsTest, DropDownFollowsCodeAndCanBeLocked) {
  auto& order = *Find("order").Get<engine::DropDown>();
  const auto& caption = *Find("order/caption").Get<engine::Text>();
  // 0 is chosen from the start and tells nothing; -1 chooses no option and empties the caption.
  for (const int place : {0, 1, -1}) order.Choose(place);
  Frames(1);
  EXPECT_EQ(Heard(), "1 -1 ");
  EXPECT_EQ(caption.Shown(), "");
  order.SetClickable(false);
  Press({-300, -200});
  Release({-300, -200});
  EXPECT_FALSE(order.IsOpen());
  order.SetClickable(true);
  Press({-300, -200});
  Release({-300, -200});
  // The open list hangs under the canvas and not under its drop-down, so hiding the drop-down
  // doesn't hide it by itself.
  Find("order").Activate(false);
  Frames(1);
  EXPECT_FALSE(engine::Scenes::FindPath("canvas/open-list")) << "its list goes with it";
}

TEST_F(WidgetsTest, ScrollViewFollowsTheFingerAndGlidesOn) {
  auto& shelf = *Find("list").Get<Shelf>();
  const Object& rows = Find("list/rows");
  EXPECT_EQ(shelf.NormalisedPosition().y, 1);
  // The list's upper edge is at 150, and the content hangs down from it by its 610.
  EXPECT_EQ(shelf.ContentBox().at.y, 150 - 610);
  Press({0, 100});  // on a button
  Move({0, 111});
  Move({30, 142});
  // The first 11 units only begin the drag; from there the content follows, 142 - 111 = 31. The
  // sideways part is ignored. The whole way is 610 - 300 = 310, so 31 is a tenth of it and 90%
  // remain.
  EXPECT_EQ(rows.AnchoredPosition(), (Vector2{0, 31}));
  EXPECT_EQ(Heard(), "90% ");
  Press({0, -100}, 1);
  Move({0, 0}, 1);
  EXPECT_EQ(rows.AnchoredPosition().y, 31) << "a second finger changes nothing";
  Release({0, 0}, 1);
  Move({0, 173});
  Release({0, 173});
  const float speed = shelf.Velocity().y;
  EXPECT_GT(speed, 200);
  Frames(10);
  // The drag ended at 62. Ten frames are 0.2 seconds, and the glide must cover more than 0.6 of
  // what the full speed would give while it slows down.
  EXPECT_GT(rows.AnchoredPosition().y, 62 + 0.2f * speed * 0.6f);
  EXPECT_LT(shelf.Velocity().y, speed);
  Press({0, 0});
  EXPECT_EQ(shelf.Velocity(), Vector2()) << "a touch stops it";
  Release({0, 0});

  // Throws away what the glide has told, so that only the jump is heard below.
  Heard();
  shelf.SetVerticalPosition(0);
  EXPECT_EQ(rows.AnchoredPosition().y, 310);
  Frames(2);
  EXPECT_EQ(Heard(), "0% ");
}

TEST_F(WidgetsTest, ScrollViewMovesOnlyToWhatIsOutOfSight) {
  auto& shelf = *Find("list").Get<Shelf>();
  const Object& rows = Find("list/rows");
  // The view is 300 high. Row b lies from 105 to 295 and is in sight at once; c needs 305 and
  // stays there when asked again. Going back up, b and a come to the view's upper edge.
  for (const auto& [row, place] : {std::pair("b", 0), {"c", 305}, {"c", 305}, {"b", 105}, {"a", 5}}) {
    shelf.Reveal(Find(std::string("list/rows/") + row));
    EXPECT_EQ(rows.AnchoredPosition(), (Vector2{0, static_cast<float>(place)})) << row;
  }
  // Now b is taller than the view and can't be shown whole.
  Find("list/rows/b").SetSize({100, 400});
  Frames(1);
  shelf.Reveal(Find("list/rows/b"));
  EXPECT_EQ(rows.AnchoredPosition().y, 105) << "its beginning";
}

TEST_F(WidgetsTest, ScrollViewKeepsToItsEnds) {
  auto& shelf = *Find("list").Get<Shelf>();
  const Object& rows = Find("list/rows");
  engine::Time::SetScale(0);  // lists move while the game stands still
  const struct {
    // Dragged down by 200 from the top, Held doesn't give way, Free follows all the way and stays
    // there, and Elastic gives way by about 80 and returns.
    ScrollWay way;
    float dragged, later;
  } cases[] = {{ScrollWay::Held, 0, 0}, {ScrollWay::Free, -200, -200}, {ScrollWay::Elastic, -80.5f, 0}};
  for (const auto& some : cases) {
    shelf.SetNormalisedPosition({0, 1});
    shelf.way = some.way;
    // Without inertia no glide mixes in: what moves after the release is the elastic return alone.
    shelf.inertia = false;
    // From outside, as the inventory bar hands on the drags of its slots.
    shelf.OnDragBegin({.at = Place({0, 0})});
    Frames(1);
    shelf.OnDragged({.at = Place({0, -200})});
    Frames(1);
    EXPECT_NEAR(rows.AnchoredPosition().y, some.dragged, 0.1f);
    shelf.OnDragEnd({});
    float before = rows.AnchoredPosition().y;
    for (int i = 0; i < 50; ++i) {
      Frames(1);
      // The place may only rise: going past the end and coming back would lower it in some frame.
      EXPECT_GE(rows.AnchoredPosition().y, before - 0.001f) << "does not swing";
      before = rows.AnchoredPosition().y;
    }
    EXPECT_NEAR(before, some.later, 0.001f);
  }
  // The drag goes through the overridden SetContentPosition, which now ignores it, so the content
  // stays where the elastic return left it.
  shelf.still = true;
  shelf.OnDragBegin({.at = Place({0, 0})});
  shelf.OnDragged({.at = Place({0, 200})});
  EXPECT_NEAR(rows.AnchoredPosition().y, 0, 0.001f);
}

TEST_F(WidgetsTest, GroupsFadeAllThatTheyHold) {
  Find("list").Add<engine::Group>().SetAlpha(0.5f);
  Find("list/rows").Add<engine::Group>().SetAlpha(0.5f);
  // The values of nested groups multiply, 0.5 * 0.5; a group that is switched off drops out and
  // leaves the other's 0.5.
  EXPECT_EQ(engine::Group::AlphaOf(Find("list/rows/a")), 0.25f);
  Find("list").Get<engine::Group>()->Switch(false);
  EXPECT_EQ(engine::Group::AlphaOf(Find("list/rows/a")), 0.5f);
}
