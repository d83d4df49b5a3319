/*
 * Turns what happens in level 901 into progress: operations free story steps, complete hints, swap
 * objects in the room and hand out items. After loading, Replay rebuilds that state from the saved
 * markers. It calls whole operations where they can be repeated and otherwise only their private
 * halves, so no close-up opens and items are put in place without flying. Its order matters,
 * because later stages hide what earlier ones show.
 */
#include "levels/901/LevelManager_901.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/hunts/BaseHiddenGameHintManager.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/story/BaseCutsceneManager.h"
#include "level/story/TaskManager.h"
#include "levels/901/ClueSolving.h"
#include "levels/901/Hints.h"

COMPONENT(QM_Common::QM_Level_901::LevelManager_901)

namespace QM_Common::QM_Level_901 {

namespace {

// As the table numbers them
namespace Step {
constexpr int suitcase = 2, doorPlate = 3, doorway = 6, lift = 7, window = 9;
}
namespace CloseUp {
// Close-ups are numbered apart from steps: the lift is step 7 but close-up 11.
constexpr int suitcase = 2, lift = 11;
}
namespace Item {
constexpr int battery = 4, kit = 5, drone = 6;
}
namespace Hint = Hints_901;

// What is opened in the heap to find something
constexpr const char* opened[] = {"1 Bag process", "2 Door Open Process", "3 Cloth remove", "4 Bag (leaf) process",
                                  "5 Drawer Open Process_1"};

}  // namespace

// Locks, riddles, the hunt and the puzzle write their own markers. What a deed opens or gives at once is in its
// operation; the rest, which a replay needs as well, stands in one of its own.

void LevelManager_901::KitKnown() { CompleteHint(Hint::clickKit); }

// In the flat

void LevelManager_901::NumbersolvingClueViewed() {
  baseNumberSolving->IsAllCluesViewed = true;
  Mark("NumbersolvingClueViewed");
}
void LevelManager_901::SolvingCompleted1() {
  OpenZS(CloseUp::suitcase);
  UnlockSuitcase();
  ChangeSelectedHint(Hint::suitcase);
  NextHint(Hint::suitcase, Hint::takeHandle);
}
void LevelManager_901::UnlockSuitcase() {
  CanPlay(Step::suitcase, 0);
  CompleteHint(Hint::lockSuitcaseLock);
}
// Replay also comes here when only the door plate's step is done, and the marker is then written
// after all.
void LevelManager_901::Bg1DoorOpened() {
  CanPlay(Step::doorway, 0);
  Mark("Bg1DoorOpened");
}
void LevelManager_901::TaskCompleted1() { NextTask(0); }

// At the lift

void LevelManager_901::LiftClueViewed() {
  Hide(cluetext);
  Show(solvingmanager);
  Mark("LiftClueViewed");
}
void LevelManager_901::BG2baseNumberSolvingClueViewed() {
  BG2baseNumberSolving->IsAllCluesViewed = true;
  clueSolving->CanPlay = true;
  // Takes away what LiftClueViewed has shown, so a replay must run that one first.
  Hide(solvingmanager, liftclue);
  Show(BG2numsolvingSolvingManager);
  CompleteHint(Hint::solveArrows);
}
void LevelManager_901::Bg2basenumbersolvingCompleted() {
  OpenZS(CloseUp::lift);
  CallLift();
  ChangeSelectedHint(Hint::lift);
}
void LevelManager_901::CallLift() {
  CanPlay(Step::lift, 0);
  CompleteHint(Hint::lockLiftLock);
}
void LevelManager_901::HiddenGameCompleted() {
  CountSkipped();
  Fly(Item::battery);
  ClearHeap();
}
// Whoever skips the search opens less, and comes as far.
void LevelManager_901::CountSkipped() {
  // Adds one for each marker that is not set: with three of the five opened, progress grows by 2.
  // The markers stay unset, so a second call would count the same ones again.
  for (const char* const it : opened)
    if (!Marked({it})) Progress(1);
}
void LevelManager_901::ClearHeap() {
  Hide(hiddenbtn, heapInRoom);
  CompleteHint(Hint::huntHeap);
}

// The drone

void LevelManager_901::PuzzleCompleted() {
  UseUpKit();
  Fly(Item::drone);
}
void LevelManager_901::UseUpKit() {
  // On a replay the kit may already be gone, and then only the text and the hint are left to do.
  if (Held(Item::kit)) UseUp(Item::kit, 0);
  Hide(puzzleComText);
  CompleteHint(Hint::puzzleDrone);
}
void LevelManager_901::TaskCompleted2() { TaskDone(1); }

void LevelManager_901::Replay() {
  if (Has("NumbersolvingClueViewed")) NumbersolvingClueViewed();
  if (Has("NumSolvingCompleted")) UnlockSuitcase();
  // Earlier versions could be killed between a step and its marker.
  if (Has("Bg1DoorOpened") || Done(Step::doorPlate, 0)) Bg1DoorOpened();
  if (Has("LiftClueViewed")) LiftClueViewed();
  if (Has("BG2baseNumberSolvingClueViewed")) {
    BG2baseNumberSolvingClueViewed();
    // Comes after the call above, which sets CanPlay on the riddle.
    clueSolving->SaveOnLoad();
  }
  if (Has("Bg2basenumbersolvingCompleted")) CallLift();
  if (Has("HiddenGameCompleted")) {
    // A held battery shows that the skipped openings were counted when the hunt ended. Without it,
    // both the count and the battery are made up for here.
    if (!Held(Item::battery)) {
      CountSkipped();
      Put(Item::battery);
    }
    ClearHeap();
  }
  if (Has("PuzzleManager")) {
    // The drone is put in only if it is not held, so loading again gives no second one.
    if (!Held(Item::drone)) Put(Item::drone);
    UseUpKit();
  }
  // The hunt
  const char* found[] = {"Camera", "Binocular", "Guitar", "LeafPot", "Teddybear"};
  // Both lists must keep the same order, as each object has two hints: 2 * i for opening its
  // hiding place and 2 * i + 1 for finding it. For the guitar, i is 2, so the cloth is hint 4 and
  // the guitar hint 5.
  for (int i = 0; i < 5; ++i) {
    if (Has(found[i])) Found(hiddenGameManager, i, 0, 2 * i + 1);
    if (Has(opened[i])) HuntHintDone(hiddenGameManager, 2 * i);
  }
  if (Has("Custom_Solving_1_SH")) baseNumberSolving->IsSideHintViewed = true;
  if (Has("Custom_Solving_2_SH")) Show(sideHint);
  if (Has("Custom_Solving_3_SH")) BG2baseNumberSolving->IsSideHintViewed = true;
  const bool isOver = Has("Taskcompleted2") || Done(Step::window, 0);
  // A later stage implies the earlier one: when the level is over, the first task is completed
  // before the second, even if its own marker is absent.
  if (isOver || Has("Taskcompleted1") || Done(Step::doorway, 0)) TaskCompleted1();
  if (isOver) {
    TaskCompleted2();  // and then the ending
    if (BaseLevelManager->TaskManager->AreAllShown()) CallLater(&LevelScript::LevelCompleted, 3);
  }
  if (Has("FirstCutsceneplayed")) {
    Hide(cutscene->CutsceneBlockCanvas[1]);
    KitKnown();
  }
}

// Must stay in step with the code above: the writes are markers that Replay reads but this class
// does not set, the steps are those it frees with CanPlay, and the close-ups are those it opens.
LevelScript::Needs LevelManager_901::WhatItNeeds() const {
  return {.writes = {"PuzzleManager", "FirstCutsceneplayed", "Custom_Solving_1_SH", "Custom_Solving_2_SH",
                     "Custom_Solving_3_SH"},
          .steps = {{Step::suitcase, 0}, {Step::doorway, 0}, {Step::lift, 0}},
          .closeUps = {CloseUp::suitcase, CloseUp::lift},
          .removes = {Item::kit},
          .completes = {Hint::puzzleDrone}};
}

}  // namespace QM_Common::QM_Level_901
