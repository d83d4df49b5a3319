/*
 * Opens level 901 from records written on the spot and checks what comes back. Open() writes a
 * record with chosen markers, loads the scene and has Look() note the state as a set of names;
 * Difference() turns two such sets into one line of text, which the table of markers is compared
 * with. The other tests check a record whose lists disagree, and a game that dies at one file
 * change after another while the level ends. Records and player data are shared static state, so
 * each case has to write its own before loading.
 */
#include <gtest/gtest.h>

#include <map>

#include "engine/Loop.h"
#include "engine/Numbers.h"
#include "engine/Scenes.h"
#include "level/BaseLevelManager.h"
#include "level/SaveManager.h"
#include "level/bag/InventoryObjectManager.h"
#include "level/bag/InventorySlot.h"
#include "level/hud/TimerManager.h"
#include "level/hunts/BaseHiddenGameHintManager.h"
#include "level/hunts/HiddenGameManager.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/story/AnimationManager.h"
#include "level/story/TaskManager.h"
#include "levels/901/ClueSolving.h"
#include "levels/901/HintManager_901.h"
#include "platform/Services.h"
#include "services/RewardedIntertitialAds.h"
#include "tests/FileChanges.h"
#include "tests/levels/Save901.h"
#include "tests/state/PlayerState.h"

// What each story marker of level 901 alone brings back when the level is opened.

namespace {

using engine::Scenes;

class Replay901 : public PlayerState {
 protected:
  Replay901() {
    platform::Services::Serve();
    // Stands in the global place where the level looks for it, and is kept because every Open()
    // loads a scene anew.
    ZARN_QOX::RewardedIntertitialAds::Instance = &manager.Owner().Add<ZARN_QOX::RewardedIntertitialAds>();
    manager.Owner().KeepForever();
  }

  using State = std::map<std::string, std::string>;

  // Opens the level as it is when the lift has just opened, with these markers.
  static State Open(const std::string& markers) {
    // Room 1 with step 0 of thing 7 done is the common ground of all rows, so a difference can
    // come from the markers alone.
    Save901(engine::Files::Folder(), 1, {{7, {0}}}, markers);
    Load();
    return Look();
  }
  static void Load() {
    const engine::SceneLoad load = Scenes::Load("QM_901");
    while (!load.IsDone()) engine::Loop::Frame(0.02);
    // 30 frames of 0.05 are one and a half seconds of play. Looking earlier would still find items
    // in their slots that are on their way out.
    for (int i = 0; i < 30; ++i) engine::Loop::Frame(0.05);  // what is used up flies away
  }

  // Notes only what is true; a name that is missing means no. That lets Difference() compare names
  // and ignore the values.
  static State Look() {
    State state;
    const auto note = [&state](const std::string& name, bool is) {
      if (is) state[name] = "yes";
    };
    const auto& level = *Scenes::Find<QM_Common::BaseLevelManager>();
    for (const int thing : {2, 6, 7}) {
      const auto step = level.AnimationManager->FindAnimationTypes(thing, 0);
      // Ready to be played and not yet done: a finished step isn't noted either.
      note("step " + engine::ToText(thing), step->CanPlay && !step->IsDone);
    }
    for (const int item : {4, 5, 6})
      note("item " + engine::ToText(item),
           !level.InventoryObjectManager->FindInventoryObject(item)->InventorySlot->InventoryItemQueue.empty());
    const auto& hints = *Scenes::Find<QM_Common::QM_Level_901::HintManager_901>();
    for (const auto& hint : hints.HintClueObjects) note("hint " + engine::ToText(hint.UniqueID), hint.IsCompleted);
    // Both locks are asked the same two things: whether all clues were seen, and whether the card
    // at the side was.
    for (const auto& [name, lock] : {std::pair{"suitcase", hints.Solving_1}, {"lift", hints.Solving_2}}) {
      note(name + std::string(" clues"), lock->IsAllCluesViewed);
      note(name + std::string(" card"), lock->IsSideHintViewed);
    }
    const auto& hunt = *Scenes::Find<QM_Common::HiddenGameManager>();
    for (int i = 0; i < hunt.HiddenGameObjects.Count(); ++i)
      note("found " + engine::ToText(i), hunt.HiddenGameObjects[i].SlotGameObject->IsSetActive());
    for (const auto& hint : hunt.BaseHiddenGameHintManager->HintClueObjects)
      note("hunt hint " + engine::ToText(hint.UniqueID), hint.IsCompleted);
    const auto& arrows = *Scenes::Find<QM_Common::QM_Level_901::ClueSolving>(true);
    // Solved means that the fifth glow is lit as well, not just that the arrows can be played.
    note("arrows solved", arrows.CanPlay && arrows.glows[4]->IsSetActive());
    note("task 1", level.TaskManager->CurrentTaskIndex == 1);
    const std::string panel = "closeUps/room1/Z10/";
    for (const auto& [name, path] : {std::pair{"read first", panel + "darkPanel"},
                                     {"arrow plate", panel + "plate"},
                                     {"arrows", panel + "arrowPanel"},
                                     {"arrow card", panel + "arrowPanel/arrows/sideHint"},
                                     {"wheels", panel + "liftPanel"},
                                     {"kit text", "panels/P0/text"},
                                     {"heap", "closeUps/room1/Z11/open-heap"},
                                     {"intro", "cutscenes/intro"}})
      note(name, Scenes::FindPath(path)->IsSetActive());
    return state;
  }

  // "+what is new -what is gone"
  static std::string Difference(const State& before, const State& after) {
    // The map is sorted, so names come in the order of their text, first all that is new, then all
    // that is gone, each with a space behind it. The rows of the table must be written the same
    // way, down to the last space.
    std::string text;
    for (const auto& [name, is] : after)
      if (!before.count(name)) text += "+" + name + " ";
    for (const auto& [name, is] : before)
      if (!after.count(name)) text += "-" + name + " ";
    return text;
  }
};

}  // namespace

TEST_F(Replay901, EachMarkerBringsBackItsOwn) {
  // Two markers together aren't always the sum of both. LiftClueViewed alone brings "arrows", but
  // with BG2baseNumberSolvingClueViewed beside it the arrows are solved and their panel stays
  // closed, so "+arrows" is missing from that row.
  const std::pair<const char*, const char*> rows[] = {
      {"NumbersolvingClueViewed", "+suitcase clues "},
      {"NumSolvingCompleted", "+hint 7 +hint 8 +step 2 "},
      {"Bg1DoorOpened", "+step 6 "},
      {"LiftClueViewed", "+arrows -read first "},
      {"BG2baseNumberSolvingClueViewed", "+arrows solved +hint 23 +hint 24 +lift clues +wheels -arrow plate "},
      {"LiftClueViewed,BG2baseNumberSolvingClueViewed",
       "+arrows solved +hint 23 +hint 24 +lift clues +wheels -arrow plate -read first "},
      {"Bg2basenumbersolvingCompleted", "+hint 21 +hint 22 +hint 23 +hint 24 +hint 27 +hint 38 "},
      {"HiddenGameCompleted", "+hint 25 +hint 28 +hint 29 +item 4 -heap "},
      {"PuzzleManager", "+hint 30 +hint 33 +hint 36 +hint 37 +item 6 -item 5 -kit text "},
      {"Camera", "+found 0 +hunt hint 1 "},
      {"Binocular", "+found 1 +hunt hint 3 "},
      {"Guitar", "+found 2 +hunt hint 5 "},
      {"LeafPot", "+found 3 +hunt hint 7 "},
      {"Teddybear", "+found 4 +hunt hint 9 "},
      {"1 Bag process", "+hunt hint 0 "},
      {"2 Door Open Process", "+hunt hint 2 "},
      {"3 Cloth remove", "+hunt hint 4 "},
      {"4 Bag (leaf) process", "+hunt hint 6 "},
      {"5 Drawer Open Process_1", "+hunt hint 8 "},
      {"Custom_Solving_1_SH", "+suitcase card "},
      {"Custom_Solving_2_SH", "+arrow card "},
      {"Custom_Solving_3_SH", "+lift card "},
      {"Taskcompleted1", "+task 1 "},
      {"FirstCutsceneplayed", "+hint 36 -intro "},
  };
  // The rows are opened without ChapterText, so this also relies on that marker changing nothing
  // that Look() notes.
  const State fresh = Open("ChapterText");
  for (const auto& [markers, difference] : rows) EXPECT_EQ(Difference(fresh, Open(markers)), difference) << markers;
}

TEST_F(Replay901, WhatTheRecordLacksCanStillBeDone) {
  using QM_Common::SaveManager;
  Save901(engine::Files::Folder(), 1, {{7, {0}}}, "ChapterText");
  // LevelData still holds what Save901() put there, so the record now contradicts itself: this
  // list names 6 and 7, the list of steps 7 alone. The steps decide, and thing 6 can still be
  // done.
  SaveManager::LevelData.completedAnimationsID = {6, 7};
  SaveManager::SaveLevelData("QM46", "901");
  Load();
  const auto& things = *Scenes::Find<QM_Common::AnimationManager>();
  EXPECT_TRUE(things.FindAnimations(7)->IsDone);
  EXPECT_FALSE(things.FindAnimations(6)->IsDone);
}

// Who is killed at the level's end comes there again: not as somebody who has played for a moment.
TEST_F(Replay901, KeepsItsTimeUntilThePlayerHasIt) {
  Open("");
  auto& level = *Scenes::Find<QM_Common::BaseLevelManager>();
  constexpr int seconds = 1500;
  bool hasDied = true;
  int noted = 0;
  // The game dies at the first file change, then at the second, and so on, until the end of the
  // level gets through without dying. So every moment between two writes is tried.
  for (int change = 1; hasDied; ++change) {
    // The round before may have noted the level as completed, so that is taken back and saved
    // before the next one starts.
    player.CurrentLevel = 901;
    player.AllCompletedLevels.Clear();
    manager.SaveGameData();
    level.TimerManager->Timer = seconds;
    level.TimerManager->UpdateTimerData();
    hasDied = FileChanges::DiesAt(change, [&] {
      level.OnLevelCompleted.Raise();
      engine::Loop::Frame(0.02);
    });
    // From here on only what reached the files counts, as after a real start.
    Reload();
    QM_Common::SaveManager::LoadTimerData(level.GetFolderName());
    const auto& times = QM_Common::SaveManager::LevelTimerData.JSONLevelTimer;
    const bool isNoted = !player.AllCompletedLevels.IsEmpty();
    // Either the level is noted as completed or its time is kept in full. The list is checked for
    // being empty before its first entry is read.
    EXPECT_TRUE(isNoted || (!times.IsEmpty() && times[0].value >= seconds)) << change;
    noted += isNoted;
  }
  // Without this the test would also pass if completion were never noted and just the time
  // survived.
  EXPECT_GT(noted, 0);
}
