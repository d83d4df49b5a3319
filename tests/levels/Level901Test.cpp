#include <functional>
#include <vector>

#include "state/GameData.h"
#include "tests/levels/Save901.h"
#include "tests/state/Saved.h"

// From the program's start through level 901 to its end. Every action finds its own way, so that each also works after
// a restart.

namespace {

const std::string table = "drone/game/table/";

class Level901 : public testing::Test {
 protected:
  Player game;

  struct Action {
    const char* name;
    std::function<void()> play;
  };
  const std::vector<Action> actions = {
      {"intro", [] {}},  // comes before any action while it runs
      {"drawer", [this] { Press("hall/sideboard", "hall/sideboard", "drawer"); }},
      {"key", [this] { Press("hall/sideboard", "hall/sideboard", "key"); }},
      {"cabinet", [this] { Use("small key", "hall/cabinet", "hall/cabinet", "doors"); }},
      {"card", [this] { Open("hall/cabinet", "hall/cabinet"); }},  // who has seen the code may dial it
      {"suitcase lock", [this] { OpenSuitcase(); }},
      {"handle", [this] { Press("hall/suitcase", "hall/suitcase", "handle"); }},
      {"door", [this] { Use("door handle", "hall/plate", "hall/door", "plate"); }},
      {"screwdriver", [this] { Press("lobby/trolley", "lobby/trolley", "screwdriver"); }},
      {"leaves", [this] { Press("lobby/planter", "lobby/planter", "leaves"); }},
      {"fuse", [this] { Press("lobby/planter", "lobby/planter", "fuse"); }},
      {"fuse box", [this] { Use("screwdriver", "lobby/fuseBox", "lobby/fuseBox", "box"); }},
      {"power", [this] { Use("fuse", "lobby/fuseBox", "lobby/fuseBox", "box"); }},
      {"arrows", [this] { PressArrows(); }},
      {"lift lock", [this] { CallLift(); }},
      {"bag", [this] { Find("bag"); }},
      {"camera", [this] { Find("photoCamera"); }},
      {"cupboard", [this] { Find("cupboard"); }},
      {"binoculars", [this] { Find("binoculars"); }},
      {"cloth", [this] { Find("cloth"); }},
      {"guitar", [this] { Find("guitar"); }},
      {"tote", [this] { Find("tote"); }},
      {"leaf pot", [this] { Find("leafPot"); }},
      {"chest", [this] { Find("drawer"); }},
      {"teddy bear", [this] { Find("teddyBear"); }},
      {"collect", [this] { Collect(); }},
      {"battery",
       [this] {
         OpenKit();
         game.Drag(Slot("battery"), "panels/kit/bay", 0.5f);
       }},
      {"drone", [this] { BuildDrone(); }},
      {"window", [this] { Use("drone", "lobby/window", "lobby/window", "window"); }},
  };

  // Plays all, with something after each; then the ending.
  void PlayAll(const std::function<void(const Action&)>& after) {
    for (const Action& action : actions) {
      SCOPED_TRACE(action.name);
      Enter();
      action.play();
      after(action);
    }
    Enter();
    game.WaitUntil([this] { return game.IsActive("cutscenes/ending") || game.IsActive("menu/play"); });
    if (game.IsActive("cutscenes/ending")) {
      ReadDialogue();
      ReadDialogue();
    }
    game.WaitUntil([this] { return game.IsActive("menu/play"); });
  }

  void Enter() {
    if (game.IsActive("start/play")) {
      game.Wait(0.1f);
      game.Click("start/play");
      game.WaitUntil([this] { return !game.IsActive("start"); });
      game.Wait(0.1f);
    }
    if (!game.IsActive("cutscenes/intro")) return;
    ReadDialogue();
    ReadDialogue();
    game.WaitUntil([this] { return !game.IsActive("cutscenes/intro"); });
    game.Wait(4);
  }
  void ReadDialogue() {
    game.WaitUntil([this] { return game.IsActive("dialogue/strip"); });
    while (game.IsActive("dialogue/strip")) {
      game.Click(game.IsActive("dialogue/strip/next") ? "dialogue/strip/next" : "dialogue/strip/close");
      game.Wait(0.1f);
    }
  }

  void CloseViews() {
    for (const char* button : {"hunt/canvas/close", "drone/canvas/close", "panelFrame/border/close"})
      if (game.IsActive(button)) ClickWhenThere(button);
    while (game.IsActive("frame/border")) ClickWhenThere("frame/border/close");
  }
  void ClickWhenThere(const std::string& object) {
    game.WaitFor(object);
    game.Click(object);
    game.Wait(0.7f);
  }
  void GoTo(const std::string& room) {
    if (game.IsActive("rooms/" + room)) return;
    CloseViews();
    if (room == "hall") return ClickWhenThere("rooms/lobby/toHall");
    if (!game.IsActive("rooms/hall/toLobby")) {
      // The door stands ajar: it opens in its close-up.
      ClickWhenThere("rooms/hall/doorAjar");
      game.WaitFor("rooms/hall/toLobby");
    }
    ClickWhenThere("rooms/hall/toLobby");
  }
  void Open(const std::string& closeUp, const std::string& trigger) {
    if (game.IsActive("closeUps/" + closeUp)) return;
    GoTo(trigger.substr(0, trigger.find('/')));
    CloseViews();
    ClickWhenThere("rooms/" + trigger);
  }
  void Press(const std::string& closeUp, const std::string& trigger, const std::string& thing) {
    Open(closeUp, trigger);
    game.WaitFor("closeUps/" + closeUp + "/" + thing);
    game.Click("closeUps/" + closeUp + "/" + thing);
  }
  std::string FindSlot(const std::string& item) {
    for (int place = 0; place < 8; ++place) {
      const std::string path =
          "bar/panel/window/places/place" + (place ? "[" + std::to_string(place) + "]" : std::string()) + "/" + item;
      if (game.IsActive(path)) return path;
    }
    return {};
  }
  std::string Slot(const std::string& item) {
    game.WaitUntil([&] { return !FindSlot(item).empty(); });
    game.WaitFor(FindSlot(item));
    return FindSlot(item);
  }
  void Use(const std::string& item, const std::string& closeUp, const std::string& trigger, const std::string& on) {
    Open(closeUp, trigger);
    game.Drag(Slot(item), "closeUps/" + closeUp + "/" + on, 0.5f);
  }

  void Turn(const std::string& wheel, int times) {
    for (int i = 0; i < times; ++i) {
      game.Click(wheel + "/up");
      game.Wait(0.2f);
    }
  }
  void OpenSuitcase() {
    if (!game.IsActive("closeUps/hall/lock")) {
      Open("hall/suitcase", "hall/suitcase");
      ClickWhenThere("closeUps/hall/suitcase/lock");
    }
    TurnSuitcaseWheels();
    game.Click("closeUps/hall/lock/lock/open");
  }
  void TurnSuitcaseWheels() {
    const std::string lock = "closeUps/hall/lock/lock/";
    Turn(lock + "left", 7);
    Turn(lock + "second", 3);
    Turn(lock + "third", 1);
    Turn(lock + "right", 5);
  }
  void PressArrows() {
    Open("lobby/panel", "lobby/panel");
    if (!game.IsActive("closeUps/lobby/panel/arrows")) ClickWhenThere("closeUps/lobby/panel/clue");
    for (const char* arrow : {"down", "up", "down", "down", "up"}) {
      game.Click(std::string("closeUps/lobby/panel/arrows/") + arrow);
      game.Wait(0.3f);
    }
  }
  void CallLift() {
    Open("lobby/panel", "lobby/panel");
    TurnLiftWheels();
    game.Click("closeUps/lobby/panel/service/lock/open");
  }
  void TurnLiftWheels() {
    Turn("closeUps/lobby/panel/service/lock/left", 4);
    Turn("closeUps/lobby/panel/service/lock/right", 9);
  }

  void OpenHunt() {
    if (game.IsActive("hunt/canvas")) return;
    Open("lobby/lift", "lobby/lift");
    ClickWhenThere("closeUps/lobby/lift/heap");
  }
  void Find(const std::string& thing) {
    OpenHunt();
    game.WaitFor("hunt/things/" + thing);
    game.Click("hunt/things/" + thing);
  }
  void Collect() {
    // Who leaves while the collect panel is up finds the battery in the bar.
    if (!FindSlot("battery").empty()) return;
    if (!game.IsActive("hunt/canvas/complete")) OpenHunt();
    game.WaitFor("hunt/canvas/complete/collect");
    game.Click("hunt/canvas/complete/collect");
  }

  void OpenKit() {
    if (game.IsActive("panels/kit")) return;
    CloseViews();
    game.Click(Slot("drone kit"));
    game.Wait(0.7f);
  }
  void PlacePieces() {
    if (game.IsActive(table + "stage1"))
      for (const char* number : {"1", "2", "3", "4"})
        game.Drag(table + "stage1/parts/wing" + number, table + "stage1/parts/place" + number);
    game.WaitFor(table + "stage2/parts/plug");
    game.Drag(table + "stage2/parts/plug", table + "stage2/parts/place");
    game.WaitFor(table + "stage3/drive1");
    for (const char* number : {"1", "2"}) game.Drag(table + "stage3/drive" + number, table + "stage3/place" + number);
  }
  // Does what the hint button shows, once.
  void FollowHint() {
    Enter();
    if (game.IsActive("hunt/canvas/complete")) return ClickWhenThere("hunt/canvas/complete/collect");
    if (game.IsActive("hunt/canvas")) {
      game.Click("hunt/canvas/help");
      game.Wait(0.2f);
      return game.Click(game.Where("hunt/pointers/ring/picture"));
    }
    if (game.IsActive("drone/canvas")) {
      PlacePieces();
      return game.WaitUntil([this] { return !game.IsActive("drone/canvas"); });
    }
    // Steps play for a while; the last one leads into the ending.
    while (game.IsActive("stepBlocker")) game.Wait(0.1f);
    if (game.IsActive("cutscenes/ending")) return;
    game.WaitFor("hintButton/press");
    game.Click("hintButton/press");
    game.Wait(0.1f);
    if (game.IsActive("solvingHints")) {
      const bool isSuitcase = game.IsActive("solvingHints/pages/suitcase"),
                 isLift = game.IsActive("solvingHints/pages/service");
      ClickWhenThere("solvingHints/close");
      if (isSuitcase) return TurnSuitcaseWheels();
      if (isLift) return TurnLiftWheels();
      return PressArrows();
    }
    if (!game.IsActive("pointers/hand")) {
      ASSERT_TRUE(game.IsActive("pointers/ring")) << "the hint shows nothing";
      return game.Click(game.Where("pointers/ring/picture"));
    }
    // The hand glides from an item to where it belongs.
    const engine::Vector2 from = game.Where("pointers/ring/picture");
    engine::Vector2 to = from;
    while (game.IsActive("pointers/hand")) {
      const engine::Vector2 now = game.Where("pointers/hand/picture") + engine::Vector2(0, 66);  // its fingertip
      if ((now - from).Length() > (to - from).Length()) to = now;
      game.Wait(0.05f);
    }
    game.Drag(from, to, 0.5f);
  }
  void BuildDrone() {
    OpenPuzzle();
    PlacePieces();
  }
  void OpenPuzzle() {
    OpenKit();
    ClickWhenThere("panels/kit/assemble");
  }

  // The intro and these steps are done.
  void GoOnIn(int room, std::initializer_list<QM_Common::JSONIntKeyListValue> steps, const std::string& markers = "") {
    game.Wait(0.1f);
    game.Quit();
    Save901(game.DataFolder(), room, steps, "FirstCutsceneplayed," + markers);
    game.Wait(0.1f);
    Enter();
    game.Wait(1);
  }
};

}  // namespace

TEST_F(Level901, CanBePlayedToItsEnd) {
  PlayAll([this](const Action& action) {
    game.Wait(5);
    game.Picture(action.name);
  });
}

TEST_F(Level901, GoesOnWhereThePlayerLeft) {
  PlayAll([this](const Action& action) {
    game.Wait(7);
    if (action.name != std::string("window")) game.Reopen();
  });
}

TEST_F(Level901, LosesNothingWhenItIsLeftAtOnce) {
  PlayAll([this](const Action&) { game.Reopen(); });
}

TEST_F(Level901, GoesOnAfterItsHomeButton) {
  PlayAll([this](const Action& action) {
    if (action.name == std::string("window")) return;
    game.Click("hud/settings");
    game.Wait(0.1f);
    game.Click("settings/home");
    game.WaitFor("start/play");
  });
}

TEST_F(Level901, IsFinishedByWhoeverFollowsTheHints) {
  for (int press = 0; press < 80 && !game.IsActive("cutscenes/ending"); ++press) {
    SCOPED_TRACE(press);
    FollowHint();
    game.Wait(1.5f);
    game.Picture("hint-" + std::to_string(press));
  }
  EXPECT_TRUE(game.IsActive("cutscenes/ending"));
}

// The pages of the level

TEST_F(Level901, BeginsAgainFromItsSettings) {
  GoOnIn(1, {});
  ClickWhenThere("hud/settings");
  game.Click("settings/again");
  game.Click("settings/restart/question/yes");
  game.WaitUntil([this] { return game.IsActive("cutscenes/intro"); });
}

TEST_F(Level901, ItsStoreAndItsSkipUseThePlayersOwnPurse) {
  game.Wait(0.1f);
  game.Quit();
  auto player = Saved<ZARN_QOX::GameData>(game, "GameData.json");
  const int coins = player.GoldCoinCount;
  player.SkipCount = 7;
  Save(game, "GameData.json", player);
  GoOnIn(1, {});
  ClickWhenThere("hud/settings");
  ClickWhenThere("settings/store");
  game.Click("store/few");
  ClickWhenThere("store/close");
  ClickWhenThere("hud/settings");
  game.Click("settings/skip");
  game.Click("questions/levelSkip/yes");
  game.WaitFor("menu/play");
  game.Quit();
  player = Saved<ZARN_QOX::GameData>(game, "GameData.json");
  EXPECT_EQ(player.SkipCount, 7 - 5);
  EXPECT_EQ(player.GoldCoinCount, coins + 10);
}

// The arrows of the lift

TEST_F(Level901, AWrongArrowPutsOutAllLights) {
  GoOnIn(1, {{4, {0, 1}}}, "LiftClueViewed");
  Open("lobby/panel", "lobby/panel");
  const std::string arrows = "closeUps/lobby/panel/arrows/";
  const auto press = [&](const char* arrow) {
    game.WaitFor(arrows + arrow);
    game.Click(arrows + arrow);
    game.Wait(0.3f);
  };
  press("down");
  press("up");
  EXPECT_TRUE(game.IsActive(arrows + "glow[1]"));
  press("up");
  EXPECT_FALSE(game.IsActive(arrows + "glow"));
  press("down");
  game.Click(arrows + "host/buttons/again");
  EXPECT_FALSE(game.IsActive(arrows + "glow"));
  for (const char* arrow : {"down", "up", "down", "down"}) press(arrow);
  EXPECT_FALSE(game.IsActive("closeUps/lobby/panel/service"));
  press("up");
  EXPECT_TRUE(game.IsActive("closeUps/lobby/panel/service"));
}

TEST_F(Level901, SkippedRiddlesLeadOnToo) {
  GoOnIn(1, {{4, {0, 1}}}, "LiftClueViewed");
  Open("lobby/panel", "lobby/panel");
  game.Click("closeUps/lobby/panel/arrows/host/buttons/skip");
  game.WaitFor("closeUps/lobby/panel/service/lock/host/buttons/skip");
  game.Click("closeUps/lobby/panel/service/lock/host/buttons/skip");
  game.WaitFor("closeUps/lobby/lift/heap");
  EXPECT_TRUE(game.IsActive("rooms/lobby/liftOpen/heap"));
}

// The drone kit

TEST_F(Level901, APieceGlidesBackFromAWrongPlace) {
  GoOnIn(1, {{8, {0}}});
  OpenPuzzle();
  const std::string parts = table + "stage1/parts/";
  const engine::Vector2 home = game.Where(parts + "wing1"), other = game.Where(parts + "wing2");
  game.Drag(parts + "wing1", parts + "place2");
  game.Wait(0.5f);
  game.Drag(parts + "wing2", parts + "place2");
  EXPECT_EQ(game.Where(parts + "wing2"), other) << "one at a time";
  game.Wait(0.7f);
  EXPECT_EQ(game.Where(parts + "wing1"), home);
  PlacePieces();
}

TEST_F(Level901, TheDroneBeginsAnewWhenItIsLeftOrReset) {
  GoOnIn(1, {{8, {0}}});
  OpenPuzzle();
  const std::string parts = table + "stage1/parts/";
  for (const char* leave : {"drone/canvas/again", "drone/canvas/close"}) {
    const engine::Vector2 home = game.Where(parts + "wing1");
    for (const char* number : {"1", "2", "3", "4"}) game.Drag(parts + "wing" + number, parts + "place" + number);
    game.WaitFor(table + "stage2/parts/plug");
    game.Drag(table + "stage2/parts/plug", table + "stage2/parts/place");
    game.Wait(0.5f);
    game.Click(leave);  // while it folds
    game.Wait(2);
    if (!game.IsActive("drone/canvas")) OpenPuzzle();
    EXPECT_EQ(game.Where(parts + "wing1"), home);
    EXPECT_FALSE(game.IsActive(table + "stage3"));
  }
  PlacePieces();
  game.Wait(0.5f);
  game.Click("drone/canvas/close");  // it is won already
  game.WaitUntil([this] { return !FindSlot("drone").empty(); });
  EXPECT_TRUE(FindSlot("drone kit").empty());
}

TEST_F(Level901, ASkipOfTheWonDroneGivesNoSecond) {
  GoOnIn(1, {{8, {0}}});
  BuildDrone();
  game.Click("drone/canvas/skip");
  game.Wait(8);
  EXPECT_FALSE(FindSlot("drone").empty());
  EXPECT_TRUE(FindSlot("drone kit").empty());
  EXPECT_FALSE(game.IsActive("drone/canvas"));
}
