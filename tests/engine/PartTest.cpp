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
  List<std::string> coins, drawers = List<std::string>::Sized(4, "empty");
  SceneEvent opened;
  FIELDS(handle, wheels, coins, drawers, opened)
};

constexpr const char* part = R"json({ "name": "safe", "text": { "text": "full", "size": 20 }, "components": { "Safe": {
  "handle": { "right": 1, "color": "red" }, "wheels": [{ "color": "green" }, { "color": "blue" }],
  "opened": "SetTag('open')" } } })json";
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
  EXPECT_EQ(safe.opened.calls.size(), 2u);
  const auto& sign = *bank->roots[0]->Get<engine::Text>();
  EXPECT_EQ(sign.Shown(), "empty");
  EXPECT_EQ(sign.FontSize(), 20);
}

TEST(Part, ListsAreFilledByPlacesAndGrowAtTheirEnd) {
  WriteFile("parts/safe.json", R"json({ "name": "safe", "components": { "Safe": {
    "wheels": [{ "color": "green" }], "coins": { "2": "ducat", "0": "penny" }, "drawers": { "1": "letter" } } } })json");
  WriteFile("scenes/bank.json", R"json({ "objects": [ { "part": "safe", "with": { "Safe": {
    "wheels[1]": { "right": 7 }, "wheels[2]": { "right": 8 }, "coins[1]": "guinea", "coins[3]": "crown" } } } ] })json");
  const auto bank = engine::SceneBuilder::ReadScene("bank");
  const Safe& safe = *bank->roots[0]->Get<Safe>();
  EXPECT_EQ(engine::ToText(safe),
            R"({"handle":{"right":0,"color":""},"wheels":[{"right":0,"color":"green"},)"
            R"({"right":7,"color":""},{"right":8,"color":""}],)"
            R"("coins":["penny","guinea","ducat","crown"],"drawers":["empty","letter","empty","empty"]})");

  WriteFile("scenes/bank.json", R"json({ "objects": [ { "part": "safe", "with": { "Safe": {
    "wheels[2]": { "right": 7 }, "coins": { "last": "crown" } } } } ] })json");
  ExpectError("Safe.wheels[2]: the list ends before it");
  ExpectError("Safe.coins: {\"last\":\"crown\"} does not fit");
  engine::SceneBuilder::ReadScene("bank");
}
