/*
 * Writes small scene and part files, reads them and checks the objects, the calls bound to events
 * and the wording of mistakes. Tests of the file format go through Read, which hands the built
 * scene to the caller and gathers mistakes in a string. Tests of changing scenes use Scenes::Load
 * and its relatives, whose requests take effect in the next Loop::Frame. Components report to the
 * string told, which shows the order of creation, destruction and calls.
 */
#include "engine/Scenes.h"

#include <gtest/gtest.h>

#include "engine/Class.h"
#include "engine/Loop.h"
#include "engine/Moments.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "engine/SceneBuilder.h"
#include "tests/Errors.h"
#include "tests/OwnFolder.h"

// Scene files as their writers rely on them, and how one scene takes the place of another.

namespace cellar {
class Barrel : public engine::Component {
 public:
  // Gives up the short name, so that Barrel in a scene file means attic::Barrel. Cask inherits the
  // constant and can likewise be named only as cellar::Cask.
  static constexpr bool onlyFullName = true;
};
class Cask : public Barrel {};  // without another one of its name
}  // namespace cellar
namespace attic {
class Barrel : public engine::Component {};
}  // namespace attic

namespace {

std::string told;

class Tenant : public engine::Component {
 public:
  void OnCreated() override { told += "+" + Owner().Name() + " "; }
  void OnDestroyed() override { told += "-" + Owner().Name() + " "; }
};

// Plays on while scenes come and go.
class Radio : public engine::Component {
 public:
  static inline Ref<Radio> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;
  void Tune(int station) { Tune(station, 1); }
  // Records only the first character of the sum, so station 2 at loudness 1 tells 3.
  void Tune(int station, float loudness) { told += engine::ToText(station + loudness)[0]; }
  OPERATIONS(Tune)
};

class ScenesTest : public testing::Test {
 protected:
  static void Write(const std::string& name, const std::string& text) { WriteFile(name + ".json", text); }

  struct Mistakes : engine::Report {
    std::string all;
    void Add(const std::string& problem) override { all += problem + "\n"; }
  };
  Mistakes mistakes;
  // Wraps the given objects in a scene file, the same one each time, and drops the mistakes of the
  // reading before, so expected messages name read.json.
  std::unique_ptr<engine::Scene> Read(const std::string& objects) {
    Write("scenes/read", R"({ "objects": [)" + objects + "] }");
    mistakes.all.clear();
    return engine::SceneBuilder::ReadScene("read", &mistakes);
  }
};

}  // namespace

COMPONENT(Tenant)
COMPONENT(Radio)
COMPONENT(cellar::Barrel)
COMPONENT(cellar::Cask)
COMPONENT(attic::Barrel)

TEST_F(ScenesTest, NameEveryValueOfTheWrongKind) {
  // Of an object "a".
  const std::pair<const char*, const char*> cases[] = {
      {R"json("at": true)json", "read.json: a.at: true does not fit"},
      {R"json("at": "left")json", "read.json: a.at: there is no object left"},
      {R"json("at": [1, "b"])json", "a.at"},
      {R"json("active": "no")json", "a.active"},
      {R"json("tag": 5)json", "a.tag"},
      {R"json("anchors": [0, 1])json", "a.anchors"},
      {R"json("children": { "name": "b" })json", "a.children"},
      {R"json("sprite": { "color": [1, "x", 0] })json", "a: engine::Sprite.color"},
      {R"json("children": [{ "part": "endless" }])json", "parts/endless.json lies inside itself"},
      {R"json("at": [1, 2], "scale": 2, "turn": 90, "layer": 3, "tag": "5")json", ""}};
  Write("parts/endless", R"json({ "name": "room", "children": [{ "part": "endless" }] })json");
  for (const auto& [values, mistake] : cases) {
    Read("{ \"name\": \"a\", " + std::string(values) + "}");
    EXPECT_NE(mistakes.all.find(mistake), std::string::npos) << values << "\n" << mistakes.all;
    // Needed beside the search above: an empty text is found in anything, so only this line shows
    // that the valid case made no mistake.
    EXPECT_EQ(mistakes.all.empty(), !*mistake) << values << "\n" << mistakes.all;
  }
  mistakes.all.clear();
  Write("scenes/marks", R"json({ "cover": true, "alone": true, "objects": [] })json");
  engine::SceneBuilder::ReadScene("marks", &mistakes);
  EXPECT_EQ(mistakes.all, "scenes/marks.json: scene.cover: scenes have no such key, or not with true\n");
}

TEST_F(ScenesTest, PathsCountSiblingsOfOneName) {
  Write("parts/row",
        R"json({ "name": "row", "children": [{ "name": "tile" }, { "name": "tile" }, { "name": "tile" }] })json");
  // Counting starts at 0, so tile[2] is the third tile and a bare lamp is the first lamp. The
  // part's own tiles carry no tags; the last gets one through "with", the middle one through the
  // call in switch.
  const auto scene = Read(R"json({ "name": "lamp" }, { "name": "lamp" },
      { "part": "row", "with": { "tile[2]:": { "tag": "last" } } },
      { "name": "switch",
        "moments": { "created": ["lamp[1]: SetTag('on')", "/row/tile[1]: SetTag('middle')"] } })json");
  EXPECT_EQ(mistakes.all, "");
  scene->Find("switch")->Get<engine::Moments>()->created.Raise();
  std::string tags;
  for (const char* path : {"lamp", "lamp[1]", "row/tile", "row/tile[1]", "row/tile[2]"})
    tags += scene->Find(path)->Tag() + ",";
  EXPECT_EQ(tags, ",on,,middle,last,");
  EXPECT_EQ(scene->Find("row/tile[3]"), nullptr);
}

TEST_F(ScenesTest, WhatTakesAnothersPlaceGoesWithItUntilItHasItsOwn) {
  Write("parts/door", R"json({ "name": "frame", "children": [
      { "name": "shut", "at": [1, 2] }, { "name": "open", "at": "shut" }, { "name": "sign", "at": "../frame/open" },
      { "name": "switch", "moments": { "created": "..: SetTag('lit')" } } ] })json");
  // open names shut instead of a place. The part puts shut at (1, 2), the scene moves it to (3,
  // 4), and open must follow, so its place can only be settled after the changes. sign is given
  // numbers of its own and no longer follows.
  const auto scene =
      Read(R"json({ "part": "door", "with": { "shut:": { "at": [3, 4] }, "sign:": { "at": [5, 6] } } })json");
  EXPECT_EQ(mistakes.all, "");
  const Object& frame = *scene->Find("frame");
  EXPECT_EQ(frame.FindChild("open")->Position(), (engine::Vector3{3, 4, 0}));
  EXPECT_EQ(frame.FindChild("sign")->Position(), (engine::Vector3{5, 6, 0}));
  frame.FindChild("switch")->Get<engine::Moments>()->created.Raise();
  EXPECT_EQ(frame.Tag(), "lit") << "the object above, whatever its name";
}

TEST_F(ScenesTest, CallsSetColoursAndRaiseOtherEvents) {
  // Raising created passes '#ff0000' to later, whose $ stands for the value it was raised with, so
  // the picture turns red. enabled raises disabled, which sets white.
  const auto scene = Read(R"json({ "name": "lamp", "picture": {}, "moments": {
      "created": "Moments.later('#ff0000')", "later": "Picture.SetColor($)",
      "enabled": "Moments.disabled()", "disabled": "Picture.SetColor(white)" } })json");
  EXPECT_EQ(mistakes.all, "");
  const auto& moments = *scene->Find("lamp")->Get<engine::Moments>();
  const auto& picture = *scene->Find("lamp")->Get<engine::Picture>();
  moments.created.Raise();
  EXPECT_EQ(picture.GetColor(), (engine::Color{1, 0, 0, 1}));
  moments.enabled.Raise();
  EXPECT_GT(picture.GetColor().g, 0.9f);
  Read(R"json({ "name": "lamp", "picture": {}, "moments": { "created": "Picture.SetColor(reddish)" } })json");
  EXPECT_NE(mistakes.all.find("reddish does not fit as argument 1"), std::string::npos) << mistakes.all;
}

TEST_F(ScenesTest, CallsNameWhatFitsNoForm) {
  // 1.5 fails alone because the only form with one argument takes a whole number, but it fits as
  // the second argument, which is a float.
  for (const auto& [call, mistake] : {std::pair("Tune('news')", "'news' does not fit as argument 1"),
                                      {"Tune(2, loud)", "loud does not fit as argument 2"},
                                      {"Tune(1.5)", "1.5 does not fit as argument 1"},
                                      {"Tune()", "it takes 1 to 2 arguments"},
                                      {"Tune(2, 1.5)", ""}}) {
    Read(R"json({ "name": "set", "components": { "Radio": {} }, "moments": { "created": "Radio.)json" +
         std::string(call) + "\" } }");
    EXPECT_NE(mistakes.all.find(mistake), std::string::npos) << call << "\n" << mistakes.all;
    EXPECT_EQ(mistakes.all.empty(), !*mistake) << call << "\n" << mistakes.all;
  }
}

TEST_F(ScenesTest, CallsReachTheFirstInstanceOfAKeptClass) {
  // switch has no Radio, so Radio.Tune(2) has to find the kept one by its class, while the second
  // call names the object. Each adds loudness 1, which gives 3 and 5. On the second visit the
  // Radio of the first is still there when the file names another.
  Write("scenes/street", R"json({ "objects": [ { "name": "set", "components": { "Radio": {} } },
      { "name": "switch", "moments": { "created": ["Radio.Tune(2)", "set: Radio.Tune(4)"] } } ] })json");
  for (int i = 0; i < 2; ++i) {
    engine::Scenes::Load("street");
    engine::Loop::Frame(0.01);
    EXPECT_EQ(std::exchange(told, ""), "35") << "visit " << i;
  }
}

TEST_F(ScenesTest, AShortNameMeansTheClassThatHasNotGivenItUp) {
  const auto scene = Read(R"json({ "name": "a", "components": { "Barrel": {}, "cellar::Cask": {} } })json");
  EXPECT_EQ(mistakes.all, "");
  EXPECT_TRUE(scene->Find("a")->Get<attic::Barrel>());
  // The short name is refused both as a component and in a call, and either message gives the full
  // name to write.
  Read(R"json({ "name": "a", "components": { "Cask": {} }, "moments": { "created": "Cask.Switch(true)" } })json");
  EXPECT_EQ(mistakes.all,
            "scenes/read.json: a.Cask: there is no such component: write cellar::Cask\n"
            "scenes/read.json: a: engine::Moments.created: 'Cask.Switch(true)': "
            "there is no class Cask: write cellar::Cask\n");
}

TEST_F(ScenesTest, AnEventThatCallsItselfIsAMistakeAndNoCrash) {
  const auto scene = Read(R"json({ "name": "bell", "moments": { "created": "Moments.created()" } })json");
  ExpectError("Moments.created() at bell: the event calls itself without end");
  // The event's only call raises the event again. Both raises must return instead of recursing
  // until the stack is gone.
  for (int i = 0; i < 2; ++i) scene->Find("bell")->Get<engine::Moments>()->created.Raise();
}

// The old scene stays until the new one is read, and ends before it is called.
TEST_F(ScenesTest, ChangeWholeOrNotAtAll) {
  for (const std::string name : {"attic", "cellar", "garden"})
    Write("scenes/" + name, "{ \"objects\": [{ \"name\": \"" + name + "\", \"components\": { \"Tenant\": {} } }] }");
  Write("scenes/ruin", "{ \"objects\": [");
  using engine::Scenes;
  Object& waiting = Object::Make("waiting");
  Scenes::Load("attic");
  engine::Loop::Frame(0.01);
  EXPECT_EQ(std::exchange(told, ""), "+attic ");

  ExpectError("scene ruin: scenes/ruin.json: ");
  ExpectError("scene nowhere: scenes/nowhere.json is missing");
  for (const char* name : {"ruin", "nowhere"}) {
    const engine::SceneLoad failed = Scenes::Load(name);
    EXPECT_FALSE(failed.IsDone());
    engine::Loop::Frame(0.01);
    EXPECT_TRUE(failed.IsDone() && failed.HasFailed());
  }
  // attic's tenant has not been destroyed, so a failed load leaves the present scene alone.
  EXPECT_EQ(told, "");

  // Of two loads asked for in one frame the later wins: cellar is never built, and its handle is
  // done all the same, telling its listener false.
  engine::SceneLoad earlier = Scenes::Load("cellar"), later = Scenes::Load("garden");
  std::string ends;
  earlier.OnDone().Add(&waiting, [&](bool isThere) { ends += isThere ? "cellar " : "no cellar "; });
  later.OnDone().Add(&waiting, [&](bool isThere) { ends += isThere ? "garden " : "no garden "; });
  EXPECT_EQ(later.Progress(), 0);
  engine::Loop::Frame(0.01);
  EXPECT_EQ(std::exchange(told, ""), "-attic +garden ");
  EXPECT_EQ(later.Progress(), 1);
  EXPECT_TRUE(earlier.IsDone());
  EXPECT_EQ(ends, "no cellar garden ");
  Scenes::Add("cellar");
  engine::Loop::Frame(0.01);
  EXPECT_EQ(Scenes::Active().name, "garden");
  // Starts the active scene afresh and ends the added one too: the record opens with the +cellar
  // of the Add above, then garden and cellar go and only garden returns.
  Scenes::Reload();
  engine::Loop::Frame(0.01);
  EXPECT_EQ(std::exchange(told, ""), "+cellar -garden -cellar +garden ");
  Scenes::Unload("garden");
  engine::Loop::Frame(0.01);
  EXPECT_EQ(std::exchange(told, ""), "-garden ");
  const engine::SceneLoad unwanted = Scenes::Add("attic");
  // Unloading before the next frame withdraws the request, so the load counts as done and no
  // tenant comes or goes.
  Scenes::Unload("attic");
  for (int i = 0; i < 2; ++i) engine::Loop::Frame(0.01);
  EXPECT_TRUE(unwanted.IsDone());
  EXPECT_EQ(told, "");
}
