#include "levels/901/LevelManager_901.h"

#include "engine/Class.h"
#include "level/hunts/BaseHiddenGameHintManager.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/story/BaseCutsceneManager.h"
#include "levels/901/ClueSolving.h"

COMPONENT(QM_Common::QM_Level_901::LevelManager_901)

namespace QM_Common::QM_Level_901 {

// Locks, riddles, the hunt and the puzzle write their own markers.

void LevelManager_901::NumbersolvingClueViewed() {
  baseNumberSolving->IsAllCluesViewed = true;
  Mark("NumbersolvingClueViewed");
}
void LevelManager_901::SolvingCompleted1() {
  OpenZS(2);
  CanPlay(2, 0);
  CompleteHint(8);
  ChangeSelectedHint(6);
  NextHint(6, 9);
}
void LevelManager_901::Bg1DoorOpened() {
  CanPlay(6, 0);
  Mark("Bg1DoorOpened");
}
void LevelManager_901::LiftClueViewed() {
  Hide(cluetext);
  Show(solvingmanager);
  Mark("LiftClueViewed");
}
void LevelManager_901::BG2baseNumberSolvingClueViewed() {
  BG2baseNumberSolving->IsAllCluesViewed = true;
  clueSolving->CanPlay = true;
  Hide(solvingmanager, liftclue);
  Show(BG2numsolvingSolvingManager);
  CompleteHint(24);
}
void LevelManager_901::Bg2basenumbersolvingCompleted() {
  OpenZS(11);
  CanPlay(7, 0);
  CompleteHint(27);
}
void LevelManager_901::HiddenGameCompleted() {
  Fly(4);
  Hide(hiddenbtn, heapInRoom);
  CompleteHint(29);
}
void LevelManager_901::PuzzleCompleted() {
  UseUp(5, 0);
  Fly(6);
  Hide(puzzleComText);
  CompleteHint(37);
}
void LevelManager_901::TaskCompleted1() {
  TaskDone(0);
  TaskIndex(1);
}
void LevelManager_901::TaskCompleted2() { TaskDone(1); }

void LevelManager_901::Replay() {
  if (Has("NumbersolvingClueViewed")) baseNumberSolving->IsAllCluesViewed = true;
  if (Has("NumSolvingCompleted")) {
    CanPlay(2, 0);
    CompleteHint(8);
  }
  // Earlier versions could be killed between a step and its marker.
  if (Has("Bg1DoorOpened") || Done(3, 0)) CanPlay(6, 0);
  if (Has("LiftClueViewed")) {
    Hide(cluetext);
    Show(solvingmanager);
  }
  if (Has("BG2baseNumberSolvingClueViewed")) {
    BG2baseNumberSolving->IsAllCluesViewed = true;
    clueSolving->SaveOnLoad();
    Hide(solvingmanager, liftclue);
    Show(BG2numsolvingSolvingManager);
    CompleteHint(24);
  }
  if (Has("Bg2basenumbersolvingCompleted")) {
    CanPlay(7, 0);
    CompleteHint(27);
  }
  if (Has("HiddenGameCompleted")) {
    if (!Held(4)) Put(4);
    Hide(hiddenbtn, heapInRoom);
    CompleteHint(29);
  }
  if (Has("PuzzleManager")) {
    if (!Held(6)) Put(6);
    if (Held(5)) UseUp(5, 0);
    Hide(puzzleComText);
    CompleteHint(37);
  }
  // The hunt: what was found, and what was opened to find it
  const char* found[] = {"Camera", "Binocular", "Guitar", "LeafPot", "Teddybear"};
  const char* opened[] = {"1 Bag process", "2 Door Open Process", "3 Cloth remove", "4 Bag (leaf) process",
                          "5 Drawer Open Process_1"};
  for (int i = 0; i < 5; ++i) {
    if (Has(found[i])) Found(hiddenGameManager, i, 0, 2 * i + 1);
    if (Has(opened[i])) HuntHintDone(hiddenGameManager, 2 * i);
  }
  if (Has("Custom_Solving_1_SH")) baseNumberSolving->IsSideHintViewed = true;
  if (Has("Custom_Solving_2_SH")) Show(sideHint);
  if (Has("Custom_Solving_3_SH")) BG2baseNumberSolving->IsSideHintViewed = true;
  if (Has("Taskcompleted1")) TaskCompleted1();
  if (Has("Taskcompleted2") || Done(9, 0)) {
    TaskCompleted2();
    CallLater(&LevelScript::LevelCompleted, 3);
  }
  if (Has("FirstCutsceneplayed")) Hide(cutscene->CutsceneBlockCanvas[1]);
}

LevelScript::Needs LevelManager_901::WhatItNeeds() const {
  return {.writes = {"NumbersolvingClueViewed", "Bg1DoorOpened", "LiftClueViewed", "BG2baseNumberSolvingClueViewed",
                     "PuzzleManager", "FirstCutsceneplayed", "Custom_Solving_1_SH", "Custom_Solving_2_SH",
                     "Custom_Solving_3_SH"},
          .steps = {{2, 0}, {6, 0}, {7, 0}},
          .closeUps = {2, 11},
          .removes = {5},
          .completes = {37}};
}

}  // namespace QM_Common::QM_Level_901
