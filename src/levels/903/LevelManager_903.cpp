#include "levels/903/LevelManager_903.h"

#include "engine/Class.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/puzzles/SolvingManager.h"
#include "state/TextManager.h"

COMPONENT(QM_Common::QM_Level_::LevelManager_903)

namespace QM_Common::QM_Level_ {

// The phone waits a moment, until the deed was seen.

void LevelManager_903::ShowTask1Completed() {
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
  CompleteHint(3);
  SelectHint(2);
  NextHint(2, 4);
}
void LevelManager_903::statuesolv2() {
  Play(5, 1);
  CompleteHint(13);
  SelectHint(12);
  NextHint(12, 14);
}

// The last day on which somebody was here opens the chest.

void LevelManager_903::Clue() {
  LightLock();
  Mark("clue");
}
void LevelManager_903::LightLock() {
  Show(solv3, sl);
  sol->CanShowSolvingCanvas = true;
  loc1->IsAllCluesViewed = true;
}
void LevelManager_903::numsolv() {
  OpenZS(10);
  Play(11, 1);
  CompleteHint(36);
  SelectHint(33);
  NextHint(33, 37);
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
    CompleteHint(3);
  }
  if (Has("statuesolv2")) {
    CanPlay(5, 1);
    CompleteHint(13);
  }
  if (Has("afterpuzz")) {
    CompleteHint(45);
    CanPlay(12, 0);
  }
  if (Has("numsolv")) {
    CompleteHint(36);
    CanPlay(11, 1);
  }
  if (Has("clue")) LightLock();
}

LevelScript::Needs LevelManager_903::WhatItNeeds() const {
  return {
      .writes = {"ShowTask1Completed", "ShowTask2Completed", "statuesolv1", "statuesolv2", "afterpuzz", "clue", "Task"},
      .steps = {{3, 0}, {5, 1}, {11, 1}, {12, 0}},
      .closeUps = {10, 14}};
}

}  // namespace QM_Common::QM_Level_
