/*
 * Checks how a scene changes a part that it includes. Each test writes a part and a scene as JSON
 * files, lets SceneBuilder::ReadScene put them together, and looks at the objects that result.
 * Safe offers a field of each shape that "with" can reach: a record, lists of records and texts,
 * and an event. Errors are announced with ExpectError before the scene is read, since it is the
 * reading that reports them.
 */
#include <gtest/gtest.h>

#include "engine/Class.h"
#include "engine/Record.h"
#include "engine/SceneBuilder.h"
#include "engine/Text.h"
#include "tests/Errors.h"
#include "tests/OwnFolder.h"

namespace {

struct Wheel {
  int right = 0;
  std::string color;
  FIELDS(right, color)
};

class Safe : public engine::Component {
 public:
  Wheel handle;
  List<Wheel> wheels;
  // coins starts empty and has to grow, while drawers already has four places that can only be
  // replaced one by one.
  List<std::string> coins, drawers = List<std::string>::Sized(4, "empty");
  SceneEvent opened;
  FIELDS(handle, wheels, coins, drawers, opened)
};

constexpr const char* part = R"json({ "name": "safe", "text": { "text": "full", "size": 20 }, "components": { "Safe": {
  "handle": { "right": 1, "color": "red" }, "wheels": [{ "color": "green" }, { "color": "blue" }],
  "opened": "SetTag('open')" } } })json";
// "wheels[1]" reaches one place of a list and leaves the others alone. For Text the bare string
// stands for the shown text, so the size from the part stays.
constexpr const char* scene = R"json({ "objects": [ { "part": "safe", "with": { "Safe": {
  "handle": { "right": 2 }, "wheels[1]": { "right": 7 }, "opened": "SetName('empty')" }, "Text": "empty" } } ] })json";

}  // namespace

COMPONENT(Safe)

// Who includes a part names only what is different there.
TEST(Part, KeepsWhatASceneDoesNotChange) {
  WriteFile("parts/safe.json", part);
  WriteFile("scenes/bank.json", scene);
  const auto bank = engine::SceneBuilder::ReadScene("bank");

  const Safe& safe = *bank->roots[0]->Get<Safe>();
  EXPECT_EQ(safe.handle.right, 2);
  EXPECT_EQ(safe.handle.color, "red");
  ASSERT_EQ(safe.wheels.Count(), 2);
  EXPECT_EQ(safe.wheels[0].color, "green");
  EXPECT_EQ(safe.wheels[1].right, 7);
  EXPECT_EQ(safe.wheels[1].color, "blue");
  // Calls are added, not replaced: the part's SetTag stays beside the scene's SetName.
  EXPECT_EQ(safe.opened.calls.size(), 2u);
  const auto& sign = *bank->roots[0]->Get<engine::Text>();
  EXPECT_EQ(sign.Shown(), "empty");
  EXPECT_EQ(sign.FontSize(), 20);
}

TEST(Part, ListsAreFilledByPlacesAndGrowAtTheirEnd) {
  // An object with places as keys fills a list in any order. Place 1 of the coins is left open
  // here, and the scene below puts the guinea into it.
  WriteFile("parts/safe.json", R"json({ "name": "safe", "components": { "Safe": {
    "wheels": [{ "color": "green" }], "coins": { "2": "ducat", "0": "penny" }, "drawers": { "1": "letter" } } } })json");
  WriteFile("scenes/bank.json", R"json({ "objects": [ { "part": "safe", "with": { "Safe": {
    "wheels[1]": { "right": 7 }, "wheels[2]": { "right": 8 }, "coins[1]": "guinea", "coins[3]": "crown" } } } ] })json");
  const auto bank = engine::SceneBuilder::ReadScene("bank");
  const Safe& safe = *bank->roots[0]->Get<Safe>();
  // The wheels grew one at a time from one to three, the coins from three to four. In drawers only
  // place 1 changed, the other defaults are still there.
  EXPECT_EQ(engine::ToText(safe),
            R"({"handle":{"right":0,"color":""},"wheels":[{"right":0,"color":"green"},)"
            R"({"right":7,"color":""},{"right":8,"color":""}],)"
            R"("coins":["penny","guinea","ducat","crown"],"drawers":["empty","letter","empty","empty"]})");

  // The part has one wheel, so place 2 would leave a gap at 1. For coins "last" is no place at
  // all.
  WriteFile("scenes/bank.json", R"json({ "objects": [ { "part": "safe", "with": { "Safe": {
    "wheels[2]": { "right": 7 }, "coins": { "last": "crown" } } } } ] })json");
  ExpectError("Safe.wheels[2]: the list ends before it");
  ExpectError("Safe.coins: {\"last\":\"crown\"} does not fit");
  engine::SceneBuilder::ReadScene("bank");
}

// An open drawer that a scene adds lies behind the letter that the part lets one take out of it.
TEST(Part, KeepsInFrontWhatIsMarkedSo) {
  WriteFile("parts/desk.json", R"json({ "name": "desk", "children": [
    { "name": "top" }, { "name": "letter", "front": true }, { "name": "seal", "front": true } ] })json");
  // The key "desk:" with its colon means the object itself rather than a component, so its
  // children can be added to.
  WriteFile("scenes/study.json", R"json({ "objects": [ { "part": "desk", "with": { "desk:": { "children": [
    { "name": "drawer" }, { "name": "hand", "front": true }, { "name": "lining" } ] } } } ] })json");
  const auto study = engine::SceneBuilder::ReadScene("study");
  std::string order;
  for (int i = 0; i < study->roots[0]->ChildCount(); ++i) order += study->roots[0]->Child(i).Name() + " ";
  // Unmarked newcomers go in before the first child marked "front": top, then drawer and lining,
  // then the part's letter and seal. The marked hand goes to the very end.
  EXPECT_EQ(order, "top drawer lining letter seal hand ");
}

TEST(Part, ChangesNothingWhereANameMeansSeveralObjects) {
  // Two knobs lie equally deep, of the three locks one lies directly below the desk, and there is
  // a single key.
  WriteFile("parts/desk.json", R"json({ "name": "desk", "children": [
    { "name": "left", "children": [ { "name": "knob" }, { "name": "lock" }, { "name": "key" } ] },
    { "name": "right", "children": [ { "name": "knob" }, { "name": "lock" } ] }, { "name": "lock" } ] })json");
  WriteFile("scenes/study.json", R"json({ "objects": [ { "part": "desk", "with": {
    "knob:": { "tag": "any" }, "right/knob:": { "tag": "right" }, "lock:": { "tag": "desk's" }, "key:": { "tag": "only" }
  } } ] })json");
  // Neither knob is nearer to the top, so "knob:" changes none of them. "right/knob:" names one
  // clearly and still takes effect, as do the others.
  ExpectError("knob:: the part has several of them: write more of the path");
  const auto study = engine::SceneBuilder::ReadScene("study");
  const auto tag = [&study](const char* path) { return study->roots[0]->FindChild(path)->Tag(); };
  EXPECT_EQ(tag("left/knob"), "");
  EXPECT_EQ(tag("right/knob"), "right");
  EXPECT_EQ(tag("lock"), "desk's") << "the nearest to the top is meant";
  EXPECT_EQ(tag("left/lock"), "");
  // A name that occurs once is found at any depth without its path.
  EXPECT_EQ(tag("left/key"), "only");
}
