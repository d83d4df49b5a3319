#include <gtest/gtest.h>

#include <functional>
#include <string>
#include <vector>

#include "tests/Player.h"

// The workshop, which uses everything that a level can. Every action finds its own way, so that each also works after a
// restart.

namespace {

class Workshop : public testing::Test {
 protected:
  Player game{"workshop"};

  struct Action {
    std::string name;
    std::function<void()> act;
    int progress;  // percent afterwards: what happens twice or not at all shows here
  };

  void CloseViews() {
    game.WaitUntil([this] { return !game.IsActive("screenBlocker"); });  // what closes by itself is left alone
    for (const std::string frame : {"frame", "frame", "panelFrame"})
      if (game.IsActive(frame + "/border")) {
        game.WaitFor(frame + "/border/close");
        game.Click(frame + "/border/close");
        game.Wait(0.6f);
      }
  }
  void Open(const std::string& view, const std::string& trigger) {
    if (game.IsActive(view)) return;
    CloseViews();
    game.WaitFor(trigger);
    game.Click(trigger);
    game.Wait(0.6f);
  }
  void Bench() { Open("closeUps/inside/bench", "rooms/inside/things/bench"); }
  void Vice() {
    if (game.IsActive("closeUps/inside/vice")) return;
    Bench();
    Click("closeUps/inside/bench/vice");
    game.Wait(0.6f);
  }
  void Garden() {
    if (game.IsActive("rooms/garden")) return;
    const std::string way = "rooms/inside/things/toGarden";
    if (!game.IsActive(way)) {
      Open("closeUps/inside/door", "rooms/inside/things/door");
      game.WaitUntil([&] { return game.IsActive(way); });
    }
    game.WaitFor(way);
    game.Click(way);
    game.WaitUntil([this] { return game.IsActive("rooms/garden"); });
  }
  void Gate() {
    Garden();
    Open("closeUps/garden/gate", "rooms/garden/things/gate");
  }
  void Well() {
    Garden();
    Open("closeUps/garden/well", "rooms/garden/things/well");
  }
  void Click(const std::string& object) {
    game.WaitFor(object);
    game.Click(object);
  }
  std::string Slot(const std::string& item) {
    std::string path;
    game.WaitUntil([&] {
      for (int place = 0; place < 8; ++place)
        if (game.IsActive(path = "places/place[" + std::to_string(place) + "]/" + item)) return true;
      return false;
    });
    return path;
  }
  void Use(const std::string& item, const std::string& on) {
    const std::string slot = Slot(item);
    game.WaitFor(on);
    game.Drag(slot, on);
  }

  const std::vector<Action> story = {
      {"intro",
       [this] {
         Click("dialogue/strip/close");
         game.WaitUntil([this] { return !game.IsActive("cutscenes/intro"); });
       },
       5},
      {"start", [this] { Click("textPanel/page/close"); }, 5},
      {"latch", [this] { Bench(), Click("box/latch"); }, 10},
      {"drawer", [this] { Bench(), Click("box/drawer"); }, 15},
      {"oil can", [this] { Bench(), Click("box/oil"); }, 25},
      {"first bolt", [this] { Bench(), Click("closeUps/inside/bench/bolt"); }, 30},
      {"second bolt", [this] { CloseViews(), Click("rooms/inside/things/bolt"); }, 35},
      {"card", [this] { Open("closeUps/inside/shelf", "rooms/inside/things/shelf"); }, 35},
      {"third bolt",
       [this] { Open("closeUps/inside/tin", "rooms/inside/things/tin"), Click("closeUps/inside/tin/bolt"); }, 40},
      {"note", [this] { Open("panels/letterbox", "rooms/inside/things/letterbox"), Click("panels/letterbox/note"); },
       45},
      {"reading",
       [this] {
         game.WaitUntil([this] { return !game.IsActive("panels/letterbox"); });
         game.Click(Slot("notes"));
         game.Wait(0.6f);
       },
       45},
      {"vice 1", [this] { Vice(), Use("bolts", "closeUps/inside/vice/vice"); }, 50},
      {"vice 2", [this] { Vice(), Use("bolts", "closeUps/inside/vice/vice"); }, 55},
      {"vice 3", [this] { Vice(), Use("bolts", "closeUps/inside/vice/vice"); }, 60},
      {"crank", [this] { Vice(), Click("closeUps/inside/vice/crank"); }, 65},
      {"lock",
       [this] {
         Open("closeUps/inside/door", "rooms/inside/things/door");
         for (int i = 0; i < 3; ++i) Click("lock/left/up");
         for (int i = 0; i < 2; ++i) Click("lock/right/down");
         Click("lock/open");
       },
       65},
      {"garden", [this] { Garden(); }, 70},
      {"upper hinge", [this] { Gate(), Use("oil", "closeUps/garden/gate/hinges"); }, 75},
      {"lower hinge", [this] { Gate(), Use("oil", "closeUps/garden/gate/hinges"); }, 80},
      {"bucket", [this] { Gate(), Click("closeUps/garden/gate/bucket"); }, 85},
      {"well 1", [this] { Well(), Use("buckets", "closeUps/garden/well/well"); }, 90},
      {"well 2", [this] { Well(), Use("cranks", "closeUps/garden/well/well"); }, 95},
      {"water", [this] { Well(), Click("closeUps/garden/well/well/handle"); }, 100}};

  std::string Progress() { return game.Read("status/progress/text: Text.text"); }
  void End() {
    game.WaitUntil([this] { return game.IsActive("cutscenes/ending"); });
    game.Wait(2);
    game.Picture("ending");
    game.WaitFor("menu/play");
  }
};

}  // namespace

TEST_F(Workshop, CanBePlayedToItsEnd) {
  for (const auto& [name, act, progress] : story) {
    act();
    EXPECT_EQ(Progress(), std::to_string(progress) + "%") << name;
    game.Wait(name == "reading" ? 6 : 0.7f);
    game.Picture(name);
  }
  End();
}

TEST_F(Workshop, GoesOnWhereThePlayerLeftAfterEveryAction) {
  for (const auto& [name, act, progress] : story) {
    act();
    game.Reopen();
    game.Wait(0.1f);
    EXPECT_EQ(Progress(), std::to_string(progress) + "%") << name;
  }
  End();
}
