/*
 * Carries the events of the level into steps, close-ups, hints and tasks. Puzzles and objects
 * report by calling the operations, some of which first leave a mark. Replay reads the saved marks
 * and rebuilds the same state, so a change to an operation usually needs its counterpart there,
 * and new numbers belong in WhatItNeeds.
 */
#include "levels/906/LevelManager_906.h"

#include "engine/Class.h"
#include "levels/906/CustomNumberSolving.h"
#include "levels/906/Hints.h"
#include "levels/906/PatternLock.h"

COMPONENT(QM_Common::QM_Level_906::LevelManager_906)

namespace QM_Common::QM_Level_906 {

using namespace Hints_906;

// Honey house

void LevelManager_906::justshowtask() {
  // The mark keeps the task from being shown again on later calls.
  if (!Marked({"task1"})) ShowTask();
  Mark("task1");
}
void LevelManager_906::PatternSolvingCompleted() {
  Play(7, 1);
  ClosePatternLock();
  CompleteHint(solvePattern);
}
// Without its clue the lock asks for one, which is over now.
void LevelManager_906::ClosePatternLock() {
  patternLock->SetClueViewed(false);
  Hide(patternLock->ClueText);
}
void LevelManager_906::BG1DoorOpen() { Play(20, 0); }

// Laboratory

void LevelManager_906::NumberSolvingCompleted1() {
  // The puzzle may have been skipped with its wheels standing wrong, so they are set here.
  customNumberSolving->StaySolved();
  Play(2, 1);
  CompleteHint(solveWheels);
}
void LevelManager_906::cluesolvingCompleted() {
  OpenZS(10);
  CanPlay(11, 1);
  CompleteHint(solveButtons);
}
void LevelManager_906::Bg2DoorCompleted() { Play(18, 0); }

// Hive hall

void LevelManager_906::RemoveBoxPrcess(const std::string& savestring) {
  Mark(savestring);
  PutScrewdriverAway();
}
void LevelManager_906::PutScrewdriverAway() {
  // Two things need the screwdriver, in either order, so it is used up when both marks are there.
  if (Marked({"Screws", "ScrewDriver"})) UseUp(11, 0);
}
void LevelManager_906::PiecedragProcess(const std::string& savestring) {
  Mark(savestring);
  // Whichever cog comes second finds both marks and starts the step.
  if (Marked({"Kpiece", "Ppiece"})) Play(16, 2);
}
void LevelManager_906::PuzzleCompleted() {
  OpenZS(20);
  CanPlay(17, 1);
  CompleteHint(puzzleHex);
}
void LevelManager_906::offlaser() { Play(19, 0); }

// Tasks

void LevelManager_906::TaskCompleted1() { NextTask(0); }
void LevelManager_906::TaskCompleted2() { NextTask(1); }
void LevelManager_906::TaskCompleted3() { TaskDone(2); }
void LevelManager_906::PlayEndScene() { Show(panel); }

// Restores what was reached before. Steps 2, 7 and 16, which the operations start with Play, go
// through CanPlay here, while 18, 19 and 20 use Play in both.
void LevelManager_906::Replay() {
  if (Has("NumberSolvingCompleted1")) {
    CanPlay(2, 1);
    customNumberSolving->StaySolved();
    CompleteHint(solveWheels);
  }
  // It checks its marks itself, so it needs no condition here.
  PutScrewdriverAway();
  if (Marked({"Kpiece", "Ppiece"})) CanPlay(16, 2);
  if (Has("PuzzleCompleted")) {
    CanPlay(17, 1);
    // offlaser leaves no mark of its own, so its step is restored together with the puzzle.
    Play(19, 0);
    CompleteHint(puzzleHex);
  }
  if (Has("ClickordersolvingCompleted")) {
    CanPlay(11, 1);
    // This stands for Bg2DoorCompleted, which leaves no mark either.
    Play(18, 0);
    CompleteHint(solveButtons);
    CompleteHint(autoAirLock);  // the way into the hall lies before the air lock now
  }
  if (Has("BG1DoorOpen")) Play(20, 0);
  // This must come before the solved case, where ClosePatternLock sets it back to false; the other
  // way round, a solved lock would count its clue as viewed.
  if (Has("Pattersolvingclueviewwd")) patternLock->SetClueViewed(true);
  if (Has("PatternSolvingCompleted")) {
    CanPlay(7, 1);
    ClosePatternLock();
    CompleteHint(solvePattern);
  }
  if (Has("Custom_Solving_1_SH")) Show(sidehint1);
  if (Has("Custom_Solving_2_SH")) Show(sidehint2);
  if (Has("Custom_Solving_3_SH")) Show(sidehint3);
  if (Has("Taskcompleted1")) TaskCompleted1();
  if (Marked({"Taskcompleted2"})) TaskCompleted2();  // a step above may have completed it just now
  if (Has("Taskcompleted3")) {
    TaskCompleted3();
    PlayEndScene();
  }
}

// The lists mirror the calls above: steps has each pair given to Play or CanPlay, closeUps the
// numbers for OpenZS, and removes the one for UseUp.
LevelScript::Needs LevelManager_906::WhatItNeeds() const {
  return {.writes = {"task1", "ClickordersolvingCompleted", "Pattersolvingclueviewwd", "Custom_Solving_1_SH",
                     "Custom_Solving_2_SH", "Custom_Solving_3_SH"},
          .steps = {{2, 1}, {7, 1}, {11, 1}, {16, 2}, {17, 1}, {18, 0}, {19, 0}, {20, 0}},
          .closeUps = {10, 20},
          .removes = {11}};
}

}  // namespace QM_Common::QM_Level_906
