/*
 * Carries out what follows when a puzzle, task or clue of level 903 is finished: steps are played,
 * hints move on and the phone reports the tasks. Replay brings back the results from the marks,
 * with CanPlay in place of Play and without the delays. A handler and its branch in Replay belong
 * together, so a change to one usually needs the other.
 */
#include "levels/903/LevelManager_903.h"

#include "engine/Class.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/puzzles/SolvingManager.h"
#include "levels/903/Hints.h"
#include "state/TextManager.h"

COMPONENT(QM_Common::QM_Level_::LevelManager_903)

namespace QM_Common::QM_Level_ {

using namespace Hints_903;

// The phone waits a moment, until the deed was seen.

void LevelManager_903::ShowTask1Completed() {
  // The mark is written before the wait, so a player who leaves within that half second still
  // finds the task completed in Replay.
  Mark("ShowTask1Completed");
  CallLater(&LevelManager_903::DelayedActionTask1, 0.5f);
}
void LevelManager_903::ShowTask2Completed() {
  prog->SetTextValue("100%");
  Mark("ShowTask2Completed");
  CallLater(&LevelManager_903::DelayedActionTask2, 0.5f);
}

void LevelManager_903::statuesolv1() {
  Play(3, 0);
  CompleteHint(solveStatues1);
  // The hints go on at the chime, with the crank as the next thing to take; statuesolv2 does the
  // same for the stage and its trapdoor handle.
  SelectHint(chime);
  NextHint(chime, takeCrank);
}
void LevelManager_903::statuesolv2() {
  Play(5, 1);
  CompleteHint(solveStatues2);
  SelectHint(stage);
  NextHint(stage, takeTrapdoorHandle);
}

// The last day on which somebody was here opens the chest.

void LevelManager_903::Clue() {
  LightLock();
  Mark("clue");
}
// Clue and Replay share this, so it writes no mark itself. It shows the lit lock and also sets the
// two flags for its canvas and its clues.
void LevelManager_903::LightLock() {
  Show(solv3, sl);
  sol->CanShowSolvingCanvas = true;
  loc1->IsAllCluesViewed = true;
}
void LevelManager_903::numsolv() {
  OpenZS(10);
  Play(11, 1);
  CompleteHint(lockLoc1);
  SelectHint(chest);
  NextHint(chest, clickTray);
}

void LevelManager_903::afterpuzz() {
  OpenZS(14);
  Play(12, 0);
}

void LevelManager_903::Replay() {
  if (Has("ShowTask1Completed")) NextTask(0);
  if (Has("ShowTask2Completed")) {
    prog->SetTextValue("100");
    TaskDone(1);
  }
  if (Has("statuesolv1")) {
    CanPlay(3, 0);
    CompleteHint(solveStatues1);
  }
  if (Has("statuesolv2")) {
    CanPlay(5, 1);
    CompleteHint(solveStatues2);
  }
  if (Has("slide")) CanPlay(8, 0);
  if (Has("afterpuzz")) {
    CompleteHint(puzzlePins);
    CanPlay(12, 0);
  }
  if (Has("numsolv")) {
    CompleteHint(lockLoc1);
    CanPlay(11, 1);
  }
  if (Has("clue")) LightLock();
  if (Has("Custom_Solving_3_SH")) loc1->IsSideHintViewed = true;
}

// The steps and close-ups repeat the numbers used above and have to follow them when they change.
LevelScript::Needs LevelManager_903::WhatItNeeds() const {
  return {.writes = {"clue", "Task", "Custom_Solving_3_SH"},
          .steps = {{3, 0}, {5, 1}, {8, 0}, {11, 1}, {12, 0}},
          .closeUps = {10, 14}};
}

}  // namespace QM_Common::QM_Level_
