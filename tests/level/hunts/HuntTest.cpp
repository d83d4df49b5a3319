/*
 * Plays a hunt for three things in two batches: the apple and the book first, then the cup. Finds
 * puts back what the saved markers say was found, and Attic opens the scene and climbs to the
 * hunt. The tests click, leave, reopen and wait, and then compare the things still lying about,
 * the strip and the diary. Reopening leads back to the start of the scene, so Enter has to follow
 * before things can be clicked again.
 */
#include "engine/Class.h"
#include "level/SaveManager.h"
#include "level/hunts/HiddenGameManager.h"
#include "tests/state/Saved.h"

// A hunt in two batches, played, left and begun again.

namespace {

// What a level's script does: things that were found before are gone.
class Finds : public engine::Component {
 public:
  static constexpr int Order = 500;
  Ref<QM_Common::HiddenGameManager> hunt;
  // The first number counts the thing within its batch and the second the batch, both from 0: the
  // book is (1, 0) and the cup, alone in the second batch, is (0, 1). The markers are independent,
  // so any mixture of them can be restored.
  void OnFirstFrame() override {
    const auto& markers = QM_Common::SaveManager::LevelData.customSave;
    if (markers.Has("H0")) hunt->LoadOnSplitObjectCollected(0, 0);
    if (markers.Has("H1")) hunt->LoadOnSplitObjectCollected(1, 0);
    if (markers.Has("H2")) hunt->LoadOnSplitObjectCollected(0, 1);
  }
  FIELDS(hunt)
};

class Attic : public Player {
 public:
  explicit Attic(Here here = Here::current()) : Player("hunt", here) { Enter(); }
  void Enter() {
    Wait(1);
    Click("ladder");
  }
  // The names come in a fixed order, each with a space behind it, so "book cup " can be compared
  // as a whole and "" means that nothing is left.
  std::string Left() {
    std::string left;
    for (const char* thing : {"apple", "book", "cup"})
      if (IsActive("things/" + std::string(thing))) left += thing + std::string(" ");
    return left;
  }
};

constexpr engine::Vector2 middle{640, 360}, empty{640, 560};

}  // namespace

COMPONENT(Finds)

TEST(Hunt, WhatWasFoundStaysFound) {
  Attic game;
  game.Click("things/cup");
  game.Wait(1.2f);
  EXPECT_EQ(game.Left(), "apple book cup ") << "that one is looked for later";
  EXPECT_FALSE(game.IsActive("strip/cup/wanted"));
  game.Click("things/apple");
  game.Reopen();
  game.Enter();
  EXPECT_EQ(game.Left(), "book cup ");
  EXPECT_TRUE(game.IsActive("strip/apple/found"));
  game.Click("things/book");
  game.Reopen();
  game.Enter();
  EXPECT_TRUE(game.IsActive("strip/cup/wanted"));
  game.Click("things/cup");
  game.Reopen();  // before it has reached its place
  game.Wait(1);
  // The cup's marker was kept at the click, and loading it completes the hunt even before the
  // player enters. Collecting afterwards tells the story "done; " but adds no second HuntDone.
  EXPECT_EQ(game.Read("Diary.markers"), "H0; H1; H2; HuntDone; ");
  game.Enter();
  EXPECT_EQ(game.Left(), "");
  game.Click("canvas/complete/collect");
  EXPECT_EQ(game.Read("Diary.text"), "done; ");
  EXPECT_EQ(game.Read("Diary.markers"), "H0; H1; H2; HuntDone; ");
  EXPECT_FALSE(game.IsActive("hunt/things"));
}

TEST(Hunt, AFindThatFliesCoversNoOther) {
  Attic game;
  game.Click("things/apple");
  // Sixty frames make one second of the apple's flight. The book is looked for in each frame with
  // no time to wait, so being covered for a single frame fails the test.
  for (int frame = 0; frame < 60; ++frame) {
    game.Wait(1 / 60.f);
    game.WaitFor("things/book", 0);
  }
}

TEST(Hunt, EndsOnceWhenTheLastFindsAndASkipMeet) {
  Attic game;
  game.Click("things/apple");
  game.Click("things/book");
  game.Wait(1.2f);
  game.Click("things/cup");
  game.Click("hunt/canvas/skip");
  game.Click("canvas/complete/collect");
  game.Wait(3);
  game.Click("ladder");
  EXPECT_FALSE(game.IsActive("complete"));
  EXPECT_EQ(game.Read("Diary.text"), "done; ");
}

TEST(Hunt, BeginsAgainWithEverythingInItsPlace) {
  Attic game;
  game.Click("things/apple");
  game.Click("things/book");
  game.Wait(1.2f);
  EXPECT_EQ(game.Left(), "cup ");
  game.Click("hunt/canvas/close");
  game.Click("broom");
  game.Click("ladder");
  EXPECT_EQ(game.Left(), "apple book cup ");
  EXPECT_FALSE(game.IsActive("strip/book/found"));
  // The hint's ring shows the apple at -200, 0, so this click lands 39 to the left of it. It hits
  // only if the apple has its old place and size again.
  game.Click(middle + engine::Vector2(-239, 0));
  EXPECT_EQ(game.Read("HiddenGameManager.MaxCount"), "3");
  game.Click(middle + engine::Vector2(39, 0));
  game.Wait(1.2f);
  EXPECT_EQ(game.Left(), "cup ") << "they lay where they were first, no larger than before";
}

TEST(Hunt, TooManyClicksBesideTheThingsStopItForAWhile) {
  Attic game;
  // Four rounds count as four misses, which leaves 1 of 5. The pause keeps one round's double
  // click apart from the next.
  for (int miss = 0; miss < 4; ++miss) {
    game.Click(empty);
    game.Click(empty);  // a double click is one miss
    game.Wait(0.5f);
  }
  EXPECT_EQ(game.Read("misses/number: Text.text"), "1");
  // Neither a moved picture nor two fingers are a miss.
  game.Press(empty);
  game.Move(empty + engine::Vector2(60, 0));
  game.Release();
  for (const Player::Spot& other : {Player::Spot(empty + engine::Vector2(80, 0)), Player::Spot("hunt/canvas/close")}) {
    game.Press(empty);
    game.Press(other, 1);
    game.Release();
    game.Move(middle, 1);
    game.Release(1);
  }
  EXPECT_EQ(game.Read("misses/number: Text.text"), "1");
  game.Click(empty);
  EXPECT_EQ(game.Read("stop/seconds: Text.text"), "5");
  game.Wait(2);
  // Leaving two seconds into the stop doesn't shorten it: after five seconds outside the count
  // begins at 5 again. Once it has run out, the misses are back at 5 too.
  game.Click("hunt/canvas/close");
  game.Wait(5);
  game.Click("ladder");
  EXPECT_EQ(game.Read("stop/seconds: Text.text"), "5");
  game.WaitFor("things/apple", 5.2f);
  EXPECT_EQ(game.Read("misses/number: Text.text"), "5");
  game.Click("things/apple");
  game.Wait(1.2f);
  EXPECT_EQ(game.Left(), "book cup ");
}

TEST(Hunt, ItsHintsPointAtTheNextThingOrShowWhereItGoes) {
  Attic game;
  game.Click("hunt/canvas/help");
  EXPECT_EQ(game.Read("hunt/pointers/ring: Where.at"), "-200, 0");
  game.Click("things/apple");
  EXPECT_FALSE(game.IsActive("hunt/pointers/ring"));
  game.Click("hunt/canvas/help");
  game.Wait(0.98f);
  EXPECT_NE(game.Read("hunt/pointers/hand: Where.at"), "0, 0");
  game.Wait(1.2f);
  EXPECT_FALSE(game.IsActive("hunt/pointers/hand"));
}

TEST(Hunt, EachHelpThatTheStoryNotesIsKept) {
  Player game("hunt");
  game.Wait(1);
  for (int time = 0; time < 2; ++time) game.Click("note");
  game.Quit();
  const auto shown =
      Saved<QM_Common::LevelHiddenGameHintData>(game, "QM46/QM46_LevelHiddenGameData.json").JSONShownHint;
  // ASSERT ends the test here if the list is empty, because the next lines read its first entry.
  // Two clicks give one entry with two values, not two entries.
  ASSERT_EQ(shown.Count(), 1);
  EXPECT_EQ(shown[0].key, "Hunt");
  EXPECT_EQ(shown[0].listValues[0].key, 1);
  EXPECT_EQ(shown[0].listValues[0].values, (List<int>{2, 2}));
}
