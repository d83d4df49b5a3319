/*
 * Plays a small desk scene through Player and checks both what a person could do and what must be
 * refused. The components of the scene keep their state in fields, which the tests read by name
 * after clicking, dragging, pinching or typing. Desk also writes files when it is made and when it
 * is left, so the tests can tell a reopened game from a killed one. The game starts with the first
 * step that needs it, which is why clock and chance are set before waiting.
 */
#include "tests/Player.h"

#include <gtest/gtest-spi.h>
#include <gtest/gtest.h>

#include <fstream>

#include "engine/Chance.h"
#include "engine/Class.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Loop.h"
#include "engine/Numbers.h"
#include "engine/Pointer.h"
#include "engine/Tween.h"
#include "tests/Errors.h"

// The player must fail where a person would, and the game must not notice that it is played by a test.

namespace {

// The gap before Awake makes its value differ from its position, so reading the name "Awake" has
// to go by value.
ENUM(Mood, Calm, Awake = 3)

struct Note {
  std::string text;
  List<int> lines;
  FIELDS(text, lines)
};

class Desk : public engine::Component {
 public:
  int rings = 0, visits = 0, number = 0;
  Mood mood = Mood::Calm;
  List<Note> notes;
  std::string clock, heard;
  float spread = 0;
  // Counts the starts in a file: without one the count goes from 0 to 1, and after a reopening it
  // reads 1 and becomes 2. The number is drawn here so that an equal seed shows as an equal number
  // after a restart.
  void OnCreated() override {
    visits = std::stoi(engine::Files::Read("visits").value_or("0")) + 1;
    engine::Files::Write("visits", engine::ToText(visits));
    number = engine::Chance::Below(0, 1000000);
    // Add returns the stored note, so the 7 lands in the list's own element and not in a copy.
    notes.Add({"hello", {}}).lines.Add(7);
  }
  void OnFrame() override {
    using engine::Pointer;
    clock = engine::DateTime::Now().Write();
    // Written only while two fingers are down, so the last distance can still be read once they
    // are lifted.
    if (Pointer::FingerCount() == 2) spread = (Pointer::FingerAt(1) - Pointer::FingerAt(0)).Length();
    if (Pointer::Wheel() != 0) heard += "wheel ";
    if (Pointer::WasBackPressed()) heard += "back ";
  }
  // Only an orderly end writes this file, so its absence shows that the game was killed.
  void OnQuit() override { engine::Files::Write("left", "properly"); }
  // The number of rings picks the effect: the second logs an error, the third ends the game.
  void Ring() {
    ++rings;
    mood = Mood::Awake;
    if (rings == 2) engine::Log::Error("the bell is worn out");
    if (rings == 3) engine::Loop::Quit();
  }
  FIELDS(rings, visits, number, mood, notes, clock, heard, spread)
  OPERATIONS(Ring)
};

class Letter : public engine::Component {
 public:
  void OnDragBegin(const engine::PointerEvent&) override {}
  void OnDragged(const engine::PointerEvent& event) override {
    Owner().SetAnchoredPosition(Owner().AnchoredPosition() + event.moved);
  }
};

class Box : public engine::Component {
 public:
  Ref<Object> content;
  // Keeps the reference before switching the object off, so the content can still be read as a
  // path while the letter is inactive.
  void OnDrop(const engine::PointerEvent& event) override {
    content = event.dragged;
    content->Activate(false);
  }
  FIELDS(content)
  OPTIONAL(content)
};

// Slides on with each click. Whoever doesn't wait for its end jams it.
class SlidingStone : public engine::Component {
 public:
  int moves = 0, jams = 0;
  void OnClick(const engine::PointerEvent&) override {
    if (slide.IsRunning()) ++jams;
    // Counts the move while working out the target: the first click goes to x = -300, the third to
    // -100. A click during a slide is counted as a jam and still starts a new one.
    slide = engine::Tweens::MoveAnchored(Owner(), {-400 + 100.0f * static_cast<float>(++moves), 200}, 0.5f);
  }
  FIELDS(moves, jams)

 private:
  engine::Tween slide;
};

// A step that can't be done may leave by this exception. Swallowing it lets the surrounding macro
// inspect the recorded failure and the test go on to its next line.
template <class Step>
void Try(Step step) {
  try {
    step();
  } catch (const testing::AssertionException&) {
  }
}

}  // namespace

COMPONENT(Desk)
COMPONENT(Letter)
COMPONENT(Box)
COMPONENT(SlidingStone)

TEST(Player, ClicksAndDragsWhatAPersonCould) {
  Player game("desk");
  game.Click("bell");
  EXPECT_EQ(game.Read("Desk.rings"), "1");
  EXPECT_EQ(game.Read("desk: Desk.mood"), "Awake");
  EXPECT_EQ(game.Read("Desk.notes[0].lines"), "[7]");
  EXPECT_EQ(game.Read("Desk.notes[0].text"), "hello");
  game.Drag("letter", "box");
  EXPECT_EQ(game.Read("box: Box.content"), "desk/letter");
  EXPECT_FALSE(game.IsActive("letter"));
  EXPECT_TRUE(game.IsActive("lid")) << "of the box; that of the drawer is inactive";
}

TEST(Player, MakesManyMovesEachWhenTheLastHasEnded) {
  Player game("desk");
  // One name is a click, two are a drag. The three clicks on the stone would jam it if the half
  // second of each slide were not awaited.
  game.Play("desk", {{"stone"}, {"stone"}, {"letter", "box"}, {"stone"}});
  EXPECT_EQ(game.Read("SlidingStone.moves"), "3");
  EXPECT_EQ(game.Read("SlidingStone.jams"), "0");
  // Three moves end at x = -400 + 300 = -100 and y = 200, which is added to 640, 360.
  EXPECT_EQ(game.Where("stone"), engine::Vector2(640 - 100, 360 + 200));
  EXPECT_EQ(game.Read("Box.content"), "desk/letter");
}

TEST(Player, HasTwoFingersAWheelAndKeys) {
  Player game("desk");
  game.SetMouse(false);
  game.Pinch("box", 100, 250);
  EXPECT_EQ(game.Read("Desk.spread"), "250");
  game.TurnWheel("box", 1);
  game.PressBack();
  // Each word stands there once, so the wheel and the back key were each noticed in a single
  // frame.
  EXPECT_EQ(game.Read("Desk.heard"), "wheel back ");
  game.Click("label");
  game.Type("Zoë");
  game.PressKey(engine::Key::Copy);
  EXPECT_EQ(game.Read("label: TextField.typed"), "Zoë");
  EXPECT_EQ(game.Copied(), "Zoë");
}

TEST(Player, SaysWhatAPersonCouldNotDo) {
  // Static, so that the lambdas can use it without capturing it. It therefore outlives the test,
  // which is why the game is quit explicitly at the end.
  static Player game("desk");
  EXPECT_NONFATAL_FAILURE(Try([] { game.Click("lamp"); }), "desk/cloth lies on top of desk/lamp");
  EXPECT_NONFATAL_FAILURE(Try([] { game.Click("locked"); }), "inactive");
  EXPECT_NONFATAL_FAILURE(Try([] { game.Click("floor"); }), "outside");
  EXPECT_NONFATAL_FAILURE(Try([] { game.Click("ceiling"); }), "there is no object ceiling");
  EXPECT_NONFATAL_FAILURE(Try([] { game.WaitFor("locked", 0.5f); }), "inactive");
  EXPECT_NONFATAL_FAILURE(Try([] { game.Read("Desk.bells"); }), "there is no field bells");
  EXPECT_EQ(game.Read("Desk.rings"), "0");
  game.Quit();
}

TEST(Player, ReopensOnTheSameDataAndSurroundings) {
  Player game("desk");
  game.SetClock({2027, 1, 2, 3, 4, 5});
  game.SetChance(5);
  game.Wait(2);
  // Two seconds of waiting take the clock from 03:04:05 to 03:04:07. After the reopening it must
  // stand at the same time.
  EXPECT_EQ(game.Read("Desk.clock"), "01/02/2027 03:04:07");
  const std::string number = game.Read("Desk.number");
  game.Reopen();
  EXPECT_EQ(game.Read("Desk.visits"), "2");
  EXPECT_EQ(game.Read("Desk.number"), number);
  EXPECT_EQ(game.Read("Desk.clock"), "01/02/2027 03:04:07");
  // Reopening has left the game properly, so the file exists. It is removed here, or the check
  // after Kill would find the old one.
  EXPECT_TRUE(std::filesystem::remove(game.DataFolder() / "left"));
  game.Kill();
  EXPECT_FALSE(std::filesystem::exists(game.DataFolder() / "left"));
}

// What the desk writes when the game is left: half of it, then its name.
TEST(Player, KillsTheGameAtEachChangeOfAFile) {
  Player game("desk");
  const auto left = game.DataFolder() / "left";
  std::vector<size_t> unfinished;
  int change = 1;
  // Each pass kills one change later, until the action ends before the kill is due. "properly" has
  // 8 bytes: the first kill leaves 4 of them in the .new file, the second all 8 but not yet under
  // the final name.
  for (; game.KillDuring(change, [&] { game.Quit(); }); ++change) {
    EXPECT_FALSE(std::filesystem::exists(left));
    unfinished.push_back(std::filesystem::file_size(left.string() + ".new"));
  }
  EXPECT_EQ(unfinished, (std::vector<size_t>{4, 8}));
  EXPECT_TRUE(std::filesystem::exists(left));
}

TEST(Player, NoticesErrorsAndTheEndOfTheGame) {
  Player game("desk");
  game.Click("bell");
  // Reading the log also empties it, so the next reading holds only what the second click wrote.
  game.Log();
  game.Click("bell");
  EXPECT_EQ(game.Log(), "the bell is worn out\n");
  ExpectError("the bell is worn out");
  game.Click("bell");
  EXPECT_TRUE(game.HasEnded());
  game.Reopen();
  EXPECT_EQ(game.Read("Desk.visits"), "2");
}

TEST(Player, TakesPictures) {
  Player game("desk");
  game.Picture("desk");
  // The picture lies beside the data folder and not in it.
  const auto file = game.DataFolder().parent_path() / "desk.png";
  EXPECT_GT(std::filesystem::file_size(file), 1000u);
}
