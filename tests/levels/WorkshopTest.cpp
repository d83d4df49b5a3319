/*
 * Plays the workshop scene by hand, naming objects by their paths. The core is the story, a list
 * of actions in playing order, each with the progress that must show after it. The actions reach
 * their places through helpers such as Open, Garden and Skip, which look at where the game stands
 * and walk from there. Tests run the whole story or a first part of it, often just its first two
 * actions to get past the introduction, and then try something of their own. Derived fixtures run
 * the same story in other scenes.
 */
#include <gtest/gtest.h>

#include <functional>
#include <random>
#include <string>
#include <vector>

#include "engine/Numbers.h"
#include "state/LevelData.h"
#include "tests/state/Saved.h"

// The workshop, which uses everything that a level can. Every action finds its own way, so that each also works after a
// restart.

namespace {

class Workshop : public testing::Test {
 protected:
  explicit Workshop(const char* scene = "workshop") : game(scene) {}
  Player game;

  // The steps are a running total, not the share of one action. The drawer brings it from 2 to 3,
  // the oil can brings two at once, to 5, and the card leaves it at 7.
  struct Action {
    std::string name;
    std::function<void()> act;
    int steps;  // done afterwards: what happens twice or not at all shows here
  };

  void CloseViews() {
    game.WaitUntil([this] { return !game.IsActive("screenBlocker"); });  // what closes by itself is left alone
    // The frame stands here twice because a view may be opened from another view, as the vice is
    // from the bench. The second pass closes a frame that is still there after the first.
    for (const std::string frame : {"frame", "frame", "panelFrame"})
      if (game.IsActive(frame + "/border")) {
        game.WaitFor(frame + "/border/close");
        game.Click(frame + "/border/close");
        game.Wait(0.6f);
      }
  }
  // Does nothing if the view is already open, so an action can follow another in the same view or
  // start after a restart. Otherwise other views are closed first, for they would lie over the
  // trigger in the room.
  void Open(const std::string& view, const std::string& trigger) {
    if (game.IsActive(view)) return;
    CloseViews();
    game.WaitFor(trigger);
    game.Click(trigger);
    game.Wait(0.6f);
  }
  void Bench() { Open("closeUps/inside/bench", "rooms/inside/things/bench"); }
  // The vice is opened from within the bench. Open would not do for it, because it closes the
  // views first and so would take away the very thing to be clicked.
  void Vice() {
    if (game.IsActive("closeUps/inside/vice")) return;
    Bench();
    Click("closeUps/inside/bench/vice");
    game.Wait(0.6f);
  }
  // Works from the garden itself, from the shed and from the room. The shed has its own way out;
  // whoever is in neither place is taken to be in the room.
  void Garden() {
    if (game.IsActive("rooms/garden")) return;
    if (game.IsActive("rooms/shed")) {
      CloseViews();
      Click("shed/things/toGarden");
      return game.WaitUntil([this] { return game.IsActive("rooms/garden"); });
    }
    const std::string way = "rooms/inside/things/toGarden";
    // The way out is not there until the door has been unlocked. Showing the door's view and
    // waiting lets it finish opening, so the lock action must have come before, or this waits in
    // vain.
    if (!game.IsActive(way)) {
      Open("closeUps/inside/door", "rooms/inside/things/door");
      game.WaitUntil([&] { return game.IsActive(way); });
    }
    game.WaitFor(way);
    game.Click(way);
    game.WaitUntil([this] { return game.IsActive("rooms/garden"); });
  }
  // Walks to the shed if need be, opens the thing's board and skips it. The thing's disappearance
  // from the shed is the sign that the skip has counted, so this suits just those things that go
  // away when they are done.
  void Skip(const std::string& thing, const std::string& button) {
    if (!game.IsActive("rooms/shed")) {
      Garden();
      Click("things/toShed");
      game.WaitUntil([this] { return game.IsActive("rooms/shed"); });
    }
    CloseViews();
    Click("shed/things/" + thing);
    game.Wait(1);
    // An offer may lie over the board by now. It is declined, since it would be in the way of the
    // skip button.
    if (game.IsActive("offer/no")) Click("offer/no");
    Click(button);
    game.WaitUntil([&] { return !game.IsActive("shed/things/" + thing); });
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
  // Finds the place in which an item lies, as this depends on what else has been gathered. The
  // assignment inside the condition leaves the path at the match: oil in the third place gives
  // "places/place[2]/oil". Waiting around the search allows for items that are still on their way.
  std::string Slot(const std::string& item) {
    std::string path;
    game.WaitUntil([&] {
      for (int place = 0; place < 8; ++place)
        if (game.IsActive(path = "places/place[" + engine::ToText(place) + "]/" + item)) return true;
      return false;
    });
    return path;
  }
  void Use(const std::string& item, const std::string& on) {
    const std::string slot = Slot(item);
    game.WaitFor(on);
    game.Drag(slot, on);
  }

  // The order matters, because later actions use what earlier ones brought: three bolts are
  // gathered before the vice takes them, and the oil before the hinges. Other tests pick actions
  // by their index, where 0 and 1 are the introduction and 16 is the garden, so a new entry in
  // between shifts their bounds.
  const std::vector<Action> story = {
      {"intro",
       [this] {
         Click("dialogue/strip/close");
         game.WaitUntil([this] { return !game.IsActive("cutscenes/intro"); });
       },
       1},
      {"start", [this] { Click("textPanel/page/close"); }, 1},
      {"latch", [this] { Bench(), Click("box/latch"); }, 2},
      {"drawer", [this] { Bench(), Click("box/drawer"); }, 3},
      {"oil can", [this] { Bench(), Click("box/oil"); }, 5},
      {"first bolt", [this] { Bench(), Click("closeUps/inside/bench/bolt"); }, 6},
      {"second bolt", [this] { CloseViews(), Click("rooms/inside/things/bolt"); }, 7},
      {"card", [this] { Open("closeUps/inside/shelf", "rooms/inside/things/shelf"); }, 7},
      {"third bolt",
       [this] { Open("closeUps/inside/tin", "rooms/inside/things/tin"), Click("closeUps/inside/tin/bolt"); }, 8},
      {"note", [this] { Open("panels/letterbox", "rooms/inside/things/letterbox"), Click("panels/letterbox/note"); },
       9},
      {"reading",
       [this] {
         // The letterbox closes by itself after the note is taken. A click before that could meet
         // the panel instead of the slot.
         game.WaitUntil([this] { return !game.IsActive("panels/letterbox"); });
         game.Click(Slot("notes"));
         game.Wait(0.6f);
       },
       9},
      {"vice 1", [this] { Vice(), Use("bolts", "closeUps/inside/vice/vice"); }, 10},
      {"vice 2", [this] { Vice(), Use("bolts", "closeUps/inside/vice/vice"); }, 11},
      {"vice 3", [this] { Vice(), Use("bolts", "closeUps/inside/vice/vice"); }, 12},
      {"crank", [this] { Vice(), Click("closeUps/inside/vice/crank"); }, 13},
      {"lock",
       [this] {
         Open("closeUps/inside/door", "rooms/inside/things/door");
         for (int i = 0; i < 3; ++i) Click("lock/left/up");
         for (int i = 0; i < 2; ++i) Click("lock/right/down");
         Click("lock/open");
       },
       13},
      {"garden", [this] { Garden(); }, 14},
      {"cupboard", [this] { Skip("cupboard", "tiles/canvas/skip"); }, 15},
      {"valve", [this] { Skip("valve", "valve/host/buttons/skip"); }, 16},
      {"cups", [this] { Skip("cups", "cups/canvas/skip"); }, 17},
      {"upper hinge", [this] { Gate(), Use("oil", "closeUps/garden/gate/hinges"); }, 18},
      {"lower hinge", [this] { Gate(), Use("oil", "closeUps/garden/gate/hinges"); }, 19},
      {"bucket", [this] { Gate(), Click("closeUps/garden/gate/bucket"); }, 20},
      {"well 1", [this] { Well(), Use("buckets", "closeUps/garden/well/well"); }, 21},
      {"well 2", [this] { Well(), Use("cranks", "closeUps/garden/well/well"); }, 22},
      {"water", [this] { Well(), Click("closeUps/garden/well/well/handle"); }, 23}};

  // Turns the percentage shown back into steps, on the understanding that it was rounded down. One
  // step of 23 is 4.3 and shows as 4; 4 * 23 = 92, and adding 99 before the division gives 1 where
  // plain division would give 0.
  int StepsDone() {  // of 23
    const int percent = std::stoi(game.Read("status/progress/text: Text.text"));
    return (percent * 23 + 99) / 100;
  }
  void End() {
    game.WaitUntil([this] { return game.IsActive("cutscenes/ending"); });
    game.Wait(2);
    game.Picture("ending");
    game.WaitFor("menu/play");
  }
};

class LargeWorkshop : public Workshop {
 protected:
  LargeWorkshop() : Workshop("large-workshop") {}
};

class GuidedWorkshop : public Workshop {
 protected:
  GuidedWorkshop() : Workshop("guided") {}
};

// Started from the menu, without the game around it
class WorkshopAlone : public Workshop {
 protected:
  WorkshopAlone() : Workshop("QM Main Menu") {}
  void Play() {
    game.WaitFor("menu/play");  // the program has read its settings
    // Set before the click, so that the menu already knows which scene comes next when play is
    // pressed.
    game.Set("second scene", "workshop-alone");
    Click("menu/play");
  }
  // The value is read from the slider in the open settings, and they are closed again so that play
  // can go on from where it was.
  std::string Music() {
    Click("hud/settings");
    game.Wait(0.5f);
    game.Picture("settings");
    const std::string value = game.Read("settings/music: Slider.value");
    Click("settings/close");
    return value;
  }
};

}  // namespace

TEST_F(Workshop, CanBePlayedToItsEnd) {
  for (const auto& [name, act, steps] : story) {
    act();
    // Checked before the pause, so the progress must be right as soon as the action is done and
    // not when its animation ends. The lock still shows 13 here, for its door is yet to open.
    EXPECT_EQ(StepsDone(), steps) << name;
    game.Wait(name == "reading" ? 6 : 0.7f);
    game.Picture(name);
  }
  End();
}

TEST_F(Workshop, GoesOnWhereThePlayerLeftAfterEveryAction) {
  for (const auto& [name, act, steps] : story) {
    act();
    // Reopened without a pause, so whatever was flying or closing is cut short. The next action
    // then has to find its way from the restored state.
    game.Reopen();
    game.Wait(0.1f);
    EXPECT_EQ(StepsDone(), name == "lock" ? steps + 1 : steps) << name;  // its door opens before the game closes
  }
  End();
}

// A child with the tablet: clicks everywhere, also while things fly and views open.
TEST_F(Workshop, IsNeverStuckAndCountsEverythingOnce) {
  // From the middle of the picture: what can be clicked in the room, in its views and above them.
  const engine::Vector2 middle(640, 360), closeButton(460, 300);
  const std::vector<engine::Vector2> spots = {
      {-300, -170}, {-290, 150},  {110, -230}, {150, 60},   {380, -10}, {-60, -90},  {-200, 60},
      {0, -80},     {-330, -190}, {260, 90},   {0, 0},      {0, -50},   {-60, 40},   {390, 330},
      {-100, 200},  {-570, 315},  {-570, 225}, {-100, 146}, {60, -140}, {390, -294}, {250, -250}};
  // A fixed seed gives the same clicks in each run, so a failure can be repeated.
  std::mt19937 random(1);
  const auto between = [&](float low, float high) { return std::uniform_real_distribution<float>(low, high)(random); };
  for (int i = 0; i < 2; ++i) story[i].act();
  for (int round = 0; round < 8; ++round) {
    for (int i = 0; i < 60; ++i) {
      // Two clicks of three go to one of the spots, the third to the corner where views are
      // closed; otherwise the first view to open would keep the room covered for long. Both are
      // offsets, so the close button lies at 1100, 660.
      game.Click(middle + (random() % 3 ? spots[random() % spots.size()] : closeButton));
      game.Wait(between(0, 0.3f));
    }
    // Talk waits for the player and does not end by itself, so it is clicked through before the
    // blockers are looked at.
    while (game.IsActive("dialogue/strip")) {
      Click(game.IsActive("dialogue/strip/next") ? "dialogue/strip/next" : "dialogue/strip/close");
      game.Wait(0.1f);
    }
    game.Wait(8);
    EXPECT_FALSE(game.IsActive("screenBlocker"));
    EXPECT_FALSE(game.IsActive("stepBlocker"));
    EXPECT_FALSE(game.IsActive("barBlocker"));
    game.Picture(engine::ToText(round));
    CloseViews();
    EXPECT_FALSE(game.IsActive("blur/shade"));
    int done = 0;
    // The numbers tell how many flags each entry holds, 13 for animations and 7 for things
    // collected. The progress shown must equal the number of flags that are set, so a step counted
    // twice or lost among the wild clicks comes to light.
    for (const auto& [list, steps] : std::vector<std::pair<std::string, std::vector<int>>>{
             {"AnimationManager.Animations[%].AnimationTypes[%].IsDone", {3, 3, 1, 2, 3, 1}},
             {"NewInventoryObjectManager.InventoryObject[%].Collectables[%].IsCollected", {3, 1, 1, 1, 1}}})
      for (size_t i = 0; i < steps.size(); ++i)
        for (int j = 0; j < steps[i]; ++j) {
          std::string field = list;
          // The first replacement uses up the first sign, so the same search then finds the
          // second. With i = 3 and j = 1 this reads Animations[3].AnimationTypes[1].
          field.replace(field.find('%'), 1, engine::ToText(i));
          field.replace(field.find('%'), 1, engine::ToText(j));
          done += game.Read(field) == "true";
        }
    EXPECT_EQ(StepsDone(), done);
  }
}

TEST_F(Workshop, ADoubleClickBringsOneLineOnly) {
  for (int i = 0; i < 2; ++i) story[i].act();
  game.Wait(6);
  Click("rooms/inside/things/radio");
  game.WaitFor("dialogue/strip/next");
  // The place is kept and clicked instead of the name, so that the quick clicks do not depend on
  // the button being there at that moment.
  const engine::Vector2 arrow = game.Where("dialogue/strip/next");
  const int first = std::stoi(game.Read("BaseCutsceneManager.CurrentCount"));
  const auto press = [&](int times) {
    for (int i = 0; i < times; ++i) {
      game.Click(arrow);
      game.Wait(0.15f);
    }
    game.Wait(0.3f);
    return std::stoi(game.Read("BaseCutsceneManager.CurrentCount")) - first;
  };
  EXPECT_EQ(press(2), 1);
  // Counted from the beginning and not from the call before: the 3 includes the line that the
  // double click brought.
  EXPECT_EQ(press(3), 3) << "whoever hurries on is not held up";
}

TEST_F(Workshop, AnswersWhateverIsTouched) {
  const auto caption = [this] {
    game.WaitUntil([this] { return game.IsActive("caption/strip"); });
    return game.Read("caption/strip/text: LocalizeText.localizationKey");
  };
  const std::string room = "rooms/inside/things/", garden = "rooms/garden/things/";
  for (int i = 0; i < 2; ++i) story[i].act();
  game.Wait(6);
  // Held down instead of clicked, and let go after the caption has been read.
  game.Press(room + "poster");
  EXPECT_EQ(caption(), "QM_LW_Poster");
  game.Release();
  Click(room + "bell");
  Click(room + "radio");
  for (int i = 0; i < 3; ++i) Click("dialogue/strip/next");
  game.Picture("radio");
  Click("dialogue/strip/close");
  EXPECT_FALSE(game.IsActive("dialogue/strip"));
  Click(room + "graffito");
  game.Wait(2);
  game.Picture("graffito");
  EXPECT_EQ(game.Read("graffiti/panel/count: Text.text"), "1");

  // Goes on up to and including the garden, index 16. The restart after it also shows that the
  // graffito found in the room is remembered, as the next one makes 2.
  for (int i = 2; i < 17; ++i) story[i].act();
  game.Reopen();
  game.Wait(8);
  Click(garden + "graffito");
  game.Wait(0.1f);
  EXPECT_EQ(game.Read("graffiti/panel/count: Text.text"), "2");
  game.Wait(5);
  Click(garden + "neighbour");
  game.Wait(0.5f);
  game.Picture("neighbour");
  game.WaitUntil([this] { return !game.IsActive("dialogue/neighbour"); });
  Click(garden + "birdhouse");
  game.Wait(0.5f);
  game.Picture("bird");
  EXPECT_TRUE(game.IsActive("birdhouse/bird"));
  game.Wait(1);
  EXPECT_EQ(game.Read("sundial/west: PointSlot.isOccupied"), "true") << "by the ball";
  Click(garden + "sundial/moon");
  game.Wait(1);
  EXPECT_EQ(game.Read("sundial/south: PointSlot.isOccupied"), "true");
  Click(garden + "sign");
  game.Wait(0.2f);
  game.Picture("sign");
  Click("birds/yes");
  EXPECT_EQ(caption(), "QM_LW_Sign_Yes");
  game.Wait(0.6f);
  Click(garden + "sign");
  EXPECT_FALSE(game.IsActive("birds")) << "it has been answered";
}

TEST_F(Workshop, KeepsWhatWasSet) {
  for (int i = 0; i < 2; ++i) story[i].act();
  Click("hud/settings");
  game.Click("pages/settings/music");
  const std::string half = game.Read("settings/music: Slider.value");
  game.Reopen();
  Click("hud/settings");
  EXPECT_EQ(game.Read("settings/music: Slider.value"), half);
  // Without this the test would also pass if the click had moved nothing and the slider had stood
  // at 1 both times.
  EXPECT_NE(half, "1");
}

TEST_F(Workshop, AsksMoreOfThoseWhoHaveCompletedManyLevels) {
  const char* const buttons[] = {"hintButton/press",        "tiles/canvas/help",       "tiles/canvas/skip",
                                 "cups/canvas/help",        "cups/canvas/skip",        "cups/pages/noMoves/skip",
                                 "valve/host/buttons/help", "valve/host/buttons/skip", "hunt/canvas/help",
                                 "hunt/canvas/skip"};
  game.WaitFor("dialogue/strip/close");
  // The prices stand in the order of the buttons. At 5 completed levels skipping the tiles rises
  // from 10 to 20 and skipping the valve from 5 to 10; at 10 both double again and help with the
  // tiles goes from 5 to 10. The cases 4 and 9 lie just below these bounds.
  for (const auto& [completed, expected] :
       {std::pair(4, "-5 -5 -10 -5 -10 -10 -5 -5 -5 -10 "), std::pair(5, "-5 -5 -20 -5 -10 -10 -5 -10 -5 -10 "),
        std::pair(9, "-5 -5 -20 -5 -10 -10 -5 -10 -5 -10 "), std::pair(10, "-5 -10 -40 -5 -10 -10 -5 -20 -5 -10 ")}) {
    // The save is changed while the game is closed, so that the game cannot write over it and
    // reads it on reopening.
    game.Quit();
    auto map = Saved<ZARN_QOX::LevelData>(game, "QMLevelData.json");
    for (int level = 0; level < completed; ++level) map.QM46LevelCompleted[level] = 3;
    Save(game, "QMLevelData.json", map);
    game.Reopen();
    game.Wait(0.5f);
    std::string prices;
    // A space follows each price, the last one too, which is why the expected texts end in one.
    for (const std::string button : buttons) prices += game.Read(button + "/price/number: Text.text") + " ";
    EXPECT_EQ(prices, expected) << completed;
  }
}

TEST_F(Workshop, MusicIsLowerBehindWhateverLiesOverTheRoom) {
  // Compared as text, so the volume must have arrived at its exact value when it is read, not be
  // on its way there.
  const auto volume = [this] { return game.Read("level/music: SoundSource.volume"); };
  story[0].act();
  EXPECT_EQ(volume(), "0.5") << "behind the text that opened before the music began";
  story[1].act();
  EXPECT_EQ(volume(), "1");
  Bench();
  EXPECT_EQ(volume(), "0.5");
  CloseViews();
  EXPECT_EQ(volume(), "1");
  Click("hud/settings");
  game.Wait(0.5f);
  EXPECT_EQ(volume(), "0.5");
  Click("settings/close");
  EXPECT_EQ(volume(), "1");
}

TEST_F(LargeWorkshop, IsEnlargedWithTwoFingers) {
  for (int i = 0; i < 2; ++i) story[i].act();
  game.Wait(6);
  game.SetMouse(false);
  // The fingers go from 100 to 200 apart, which doubles the distance between them. The click
  // further down then has to reach the radio at its new place.
  game.Pinch("rooms/inside/things/shelf", 100, 200);
  game.Wait(2);
  game.Picture("large");
  game.Click(engine::Vector2(640 + 170, 360 - 70));  // now the radio is here
  EXPECT_TRUE(game.IsActive("dialogue/strip"));
}

TEST_F(LargeWorkshop, IsSeenWholeWhenAHintPointsOutsideThePicture) {
  for (int i = 0; i < 2; ++i) story[i].act();
  Open("closeUps/inside/shelf", "rooms/inside/things/shelf");
  game.Wait(9);  // the phone looks at the card
  CloseViews();
  // Remembered before the picture is enlarged. Finding the door at the same place after the hint
  // proves that the enlargement was undone.
  const engine::Vector2 door = game.Where("rooms/inside/things/door");
  game.SetMouse(false);
  game.Pinch("rooms/inside/things/shelf", 100, 200);
  Click("hintButton/press");
  game.Picture("hint");
  EXPECT_EQ(game.Where("rooms/inside/things/door"), door);
  EXPECT_TRUE(game.IsActive("pointers/ring"));
}

TEST_F(GuidedWorkshop, HintsLeadThroughTheShed) {
  for (const auto& [name, act, steps] : story) {
    act();
    if (name == "garden") break;
  }
  Click("garden/things/toShed");
  game.Wait(1);
  // Gives the ring's place as text. Each thing that is done must move the hint on to the next one.
  const auto hint = [this] {
    Click("hintButton/press");
    game.Wait(0.2f);
    return game.Read("pointers/ring: Where.at");
  };
  EXPECT_EQ(hint(), "-330, 70");
  Skip("cupboard", "tiles/canvas/skip");
  EXPECT_EQ(hint(), "-80, -80");
  Skip("valve", "valve/host/buttons/skip");
  game.Wait(1);
  EXPECT_EQ(hint(), "120, -210");
  Skip("cups", "cups/canvas/skip");
  EXPECT_EQ(hint(), "330, -90");
  // The crate is not left to Skip, because its board ends with a find that has to be collected.
  // The hammer and the trowel used below come from it.
  Click("shed/things/crate");
  Click("hunt/canvas/skip");
  Click("complete/collect");
  game.Wait(2);
  // The hint stays at the rack until both tools hang there. The trowel is still in place[1] after
  // the hammer has left the bag.
  for (const char* thing : {"place/hammer", "place[1]/trowel"}) {
    EXPECT_EQ(hint(), "-60, 190") << thing;
    game.Drag(std::string("bag/canvas/panel/") + thing, "things/rack");
    game.Wait(1);
  }
  EXPECT_EQ(hint(), "300, 200");
  game.Drag("things/bulb", "things/lamp");
  game.Wait(1);
  EXPECT_EQ(hint(), "-420, -250");
}

TEST_F(WorkshopAlone, EndsInTheMenuAndKeepsTheSettings) {
  Play();
  Click("dialogue/strip/close");
  Click("textPanel/page/close");
  Click("hud/settings");
  game.Click("pages/settings/music");
  Click("settings/close");
  const std::string half = Music();
  EXPECT_NEAR(std::stof(half), 0.5f, 0.02f);
  // Starts at 2, as the introduction and the text have already been closed by hand above.
  for (size_t i = 2; i < story.size(); ++i) story[i].act();
  End();
  game.Reopen();
  Play();
  Click("dialogue/strip/close");
  Click("textPanel/page/close");
  // The level begins anew after its end, with the one step that the introduction counts, while the
  // music keeps the value that was set.
  EXPECT_EQ(StepsDone(), 1);
  EXPECT_EQ(Music(), half);
}
