#include <functional>
#include <vector>

#include "tests/Player.h"

// Level 901 from its intro to its end. Every action finds its own way, so that each also works after a restart.

namespace {

class Level901 : public testing::Test {
 protected:
  Player game{"QM_901"};
  std::function<void(const char*)> look = [this](const char* name) { game.Picture(name); };

  void Settle(float seconds = 1) { game.Wait(seconds); }

  // Rooms and close-ups
  void GoTo(const char* room, const char* way) {
    if (game.IsActive(room)) return;
    CloseViews();
    game.Click(way);
    Settle();
  }
  void Hall() { GoTo("rooms/hall", "rooms/lobby/toHall"); }
  void Lobby() { GoTo("rooms/lobby", "rooms/hall/toLobby"); }
  void CloseViews() {
    while (game.IsActive("frame/border")) Close("frame/border/close");
    if (game.IsActive("panelFrame/border")) Close("panelFrame/border/close");
  }
  void Close(const char* button) {
    game.WaitFor(button);
    game.Click(button);
    Settle();
  }
  void Open(const std::string& closeUp, const std::string& trigger) {
    if (game.IsActive("closeUps/" + closeUp)) return;
    CloseViews();
    game.WaitFor("rooms/" + trigger);
    game.Click("rooms/" + trigger);
    game.WaitUntil([&] { return game.IsActive("closeUps/" + closeUp); });
    Settle();
  }
  void ClickWhenThere(const std::string& object) {
    game.WaitFor(object);
    game.Click(object);
    Settle();
  }
  std::string Slot(const std::string& item) {
    for (int place = 0; place < 8; ++place) {
      const std::string path =
          "bar/panel/window/places/place" + (place ? "[" + std::to_string(place) + "]" : std::string()) + "/" + item;
      if (game.IsActive(path)) return path;
    }
    ADD_FAILURE() << item << " is not in the bar";
    return {};
  }
  void Use(const std::string& item, const std::string& on) {
    game.WaitFor(on);
    game.Drag(Slot(item), on, 0.5f);
    Settle(1.5f);
  }
  void Turn(const std::string& wheel, int times) {
    for (int i = 0; i < times; ++i) {
      game.Click(wheel + "/up");
      game.Wait(0.2f);
    }
  }
  void FinishDialogue() {
    game.WaitUntil([this] { return game.IsActive("dialogue/strip"); });
    while (game.IsActive("dialogue/strip")) {
      game.Click(game.IsActive("dialogue/strip/next") ? "dialogue/strip/next" : "dialogue/strip/close");
      game.Wait(0.1f);
    }
  }
};

}  // namespace

TEST_F(Level901, CanBePlayedToItsEnd) {
  FinishDialogue();
  FinishDialogue();
  Settle(5);
  look("01-hall");

  Open("hall/sideboard", "hall/sideboard");
  ClickWhenThere("closeUps/hall/sideboard/drawer");
  ClickWhenThere("closeUps/hall/sideboard/key");
  Settle(2);

  Open("hall/cabinet", "hall/cabinet");
  look("02-cabinet");
  Use("small key", "closeUps/hall/cabinet/doors");
  look("03-cabinet-open");
  ClickWhenThere("closeUps/hall/cabinet/card");

  Open("hall/suitcase", "hall/suitcase");
  look("04-suitcase");
  ClickWhenThere("closeUps/hall/suitcase/lock");
  look("05-lock");
  const std::string lock = "closeUps/hall/lock/lock/";
  Turn(lock + "left", 7);
  Turn(lock + "second", 3);
  Turn(lock + "third", 1);
  Turn(lock + "right", 5);
  look("06-lock-right");
  ClickWhenThere(lock + "open");
  Settle(3);
  look("07-suitcase-open");
  ClickWhenThere("closeUps/hall/suitcase/handle");
  Settle(2);

  Open("hall/plate", "hall/door");
  look("08-plate");
  Use("door handle", "closeUps/hall/plate/plate");
  look("09-doorway");
  Settle(8);
  look("10-hall-open");

  Lobby();
  look("11-lobby");
  Open("lobby/trolley", "lobby/trolley");
  look("12-trolley");
  ClickWhenThere("closeUps/lobby/trolley/screwdriver");
  Settle(2);
  Open("lobby/planter", "lobby/planter");
  look("13-planter");
  ClickWhenThere("closeUps/lobby/planter/leaves");
  look("14-fuse");
  ClickWhenThere("closeUps/lobby/planter/fuse");
  Settle(2);
  Open("lobby/fuseBox", "lobby/fuseBox");
  look("15-fuse-box");
  Use("screwdriver", "closeUps/lobby/fuseBox/box");
  look("16-fuse-box-open");
  Use("fuse", "closeUps/lobby/fuseBox/box");
  look("17-fuse-box-done");

  Open("lobby/panel", "lobby/panel");
  look("18-panel");
  ClickWhenThere("closeUps/lobby/panel/clue");
  for (const char* arrow : {"down", "up", "down", "down", "up"}) {
    game.Click(std::string("closeUps/lobby/panel/arrows/") + arrow);
    game.Wait(0.4f);
    if (arrow == std::string("up")) look("19-arrows");
  }
  Settle();
  look("20-service");
  const std::string lift = "closeUps/lobby/panel/service/lock/";
  Turn(lift + "left", 4);
  Turn(lift + "right", 9);
  ClickWhenThere(lift + "open");
  Settle(3);
  look("21-lift");

  ClickWhenThere("closeUps/lobby/lift/heap");
  look("22-hunt");
  for (const auto& [cover, thing] : std::vector<std::pair<std::string, std::string>>{{"bag", "photoCamera"},
                                                                                     {"cupboard", "binoculars"},
                                                                                     {"cloth", "guitar"},
                                                                                     {"tote", "leafPot"},
                                                                                     {"drawer", "teddyBear"}}) {
    ClickWhenThere("hunt/things/" + cover);
    if (cover == "drawer") look("23-hunt-open");
    ClickWhenThere("hunt/things/" + thing);
  }
  Settle();
  look("24-hunt-complete");
  ClickWhenThere("hunt/canvas/complete/collect");
  Settle(2);
  look("25-battery");

  CloseViews();
  game.Click(Slot("drone kit"));
  Settle();
  look("26-kit");
  Use("battery", "panels/kit/bay");
  look("27-kit-charged");
  ClickWhenThere("panels/kit/assemble");
  look("28-drone-1");
  const std::string table = "drone/game/table/";
  for (const char* number : {"1", "2", "3", "4"})
    game.Drag(table + "stage1/parts/wing" + number, table + "stage1/parts/place" + number);
  Settle(2);
  look("29-drone-2");
  game.Drag(table + "stage2/parts/plug", table + "stage2/parts/place");
  Settle(2);
  look("30-drone-3");
  for (const char* number : {"1", "2"}) game.Drag(table + "stage3/drive" + number, table + "stage3/place" + number);
  Settle(3);
  look("31-drone-solved");
  Settle(5);

  Open("lobby/window", "lobby/window");
  look("32-window");
  Use("drone", "closeUps/lobby/window/window");
  look("33-flying");
  Settle(4);
  look("34-ending");
  FinishDialogue();
  FinishDialogue();
  look("35-together");
  game.WaitUntil([this] { return game.IsActive("menu/play"); });
  look("36-menu");
}
