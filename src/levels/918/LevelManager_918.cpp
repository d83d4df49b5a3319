/*
 * Carries out the turning points of level 918 and restores them from markers. A solved riddle
 * finishes its hint, sets the next one and plays a step; Replay does the same with CanPlay and
 * leaves out SelectHint and the opened panel. A change to one path usually needs its match in the
 * other.
 */
#include "levels/918/LevelManager_918.h"

#include "engine/Class.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/puzzles/PuzzleManager.h"
#include "level/puzzles/SolvingManager.h"
#include "levels/918/Hints.h"

COMPONENT(QM_Common::QM_Level_918::LevelManager_918)

namespace QM_Common::QM_Level_918 {

using namespace Hints_918;

void LevelManager_918::PresetShow() {
  ShowTaskOnce("PresetShow");
  Preset = true;
}

// Workshop: the star of the calendar shines on the sledge chest, too.

void LevelManager_918::BaseClueViewed() {
  Mark("BaseClueViewed");
  CluesSeen(Base0);
}
void LevelManager_918::BaseCompleted() {
  CompleteHint(lockBase0);
  NextHint(sledgeChest, takeWheel);
  SelectHint(sledgeChest);
  OpenIP(1, true);
  CanPlay(1, 0);
}

// Loft: the peep show tells the cuckoo's time, and the marble run brings a hook.

void LevelManager_918::ReadPeepShow() {
  CluesSeen(Base1);
  OpenSolving(Base1Sol);
}
void LevelManager_918::Base1ClueViewed() {
  Mark("Base1ClueViewed");
  ReadPeepShow();
}
// Replay restores this under the marker "Base1", not under the method's name.
void LevelManager_918::BG3BaseCompleted() {
  CompleteHint(lockBase1);
  NextHint(cuckooClock, takeClockWeight);
  SelectHint(cuckooClock);
  Play(11, 1);
}
void LevelManager_918::PuzzleCompleted() {
  CompleteHint(puzzleTrack);
  Play(9, 0);
}

// Model room: a jetty after its plan

void LevelManager_918::ActivateSolving() {
  Mark("ActivateSolving");
  OpenSolving(BG4Sol);
}
void LevelManager_918::BG4_SolvingCompleted() {
  CompleteHint(solveJetty);
  NextHint(modelHarbour, takeLittleBell);
  SelectHint(modelHarbour);
  Play(15, 1);
}

void LevelManager_918::Replay() {
  // These three markers belong to the side hints: two set a flag on their lock, the third shows
  // SH0.
  if (Has("0")) Base0->IsSideHintViewed = true;
  if (Has("1")) Base1->IsSideHintViewed = true;
  if (Has("2")) Show(SH0);
  if (Has("PresetShow")) Preset = true;
  // The doors, Task and LevelEnd are replayed by calling the methods themselves.
  if (Has("BG1_DoorOpen")) BG1_DoorOpen();
  if (Has("BaseClueViewed")) CluesSeen(Base0);
  if (Has("Base")) {
    CompleteHint(lockBase0);
    NextHint(sledgeChest, takeWheel);
    CanPlay(1, 0);
  }
  if (Has("Base1ClueViewed")) ReadPeepShow();
  if (Has("Base1")) {
    CompleteHint(lockBase1);
    NextHint(cuckooClock, takeClockWeight);
    CanPlay(11, 1);
  }
  // The marker starts with a small p, unlike the method PuzzleCompleted.
  if (Has("puzzleCompleted")) {
    CompleteHint(puzzleTrack);
    CanPlay(9, 0);
  }
  if (Has("BG4_SolvingCompleted")) {
    CompleteHint(solveJetty);
    NextHint(modelHarbour, takeLittleBell);
    CanPlay(15, 1);
  }
  if (Has("ActivateSolving")) OpenSolving(BG4Sol);
  if (Has("BG4_DoorOpen")) BG4_DoorOpen();
  if (Has("Task")) Task();
  if (Has("LevelEnd")) LevelEnd();
}

LevelScript::Needs LevelManager_918::WhatItNeeds() const {
  // The first four steps are those played by the riddles above, and panel 1 is the one opened with
  // the sledge chest.
  return {.writes = {"Base", "Base1", "puzzleCompleted", "0", "1", "2"},
          .steps = {{1, 0}, {9, 0}, {11, 1}, {15, 1}, {18, 0}, {19, 0}},
          .panels = {1}};
}

}  // namespace QM_Common::QM_Level_918
