#pragma once
#include "levels/LevelScript.h"

namespace QM_Common::QM_Level_ {

// The story of level 903: up a clock tower that stands still since Emil went there.
class LevelManager_903 : public LevelScript {
 public:
  Ref<Object> solv3, sl;  // what lights the lock of the chest, once its number can be known
  Ref<BaseNumberSolving> loc1;
  Ref<SolvingManager> sol;  // its host
  Ref<ZARN_QOX::TextManager> prog;

  void ShowTask1Completed();
  void ShowTask2Completed();
  void statuesolv1();  // the figures of the chime stand as on the engraving
  void statuesolv2();  // those on the stage as on the curtain
  void afterpuzz();    // the clock strikes
  void numsolv();
  void Clue();  // the calendar was read
  void LightLock();
  void LevelEnd() { LevelCompleted(); }
  void ShowStartTask() { ShowTaskOnce("Task"); }

  Needs WhatItNeeds() const override;

  FIELDS(solv3, sl, loc1, sol, prog)
  OPERATIONS(ShowTask1Completed, ShowTask2Completed, statuesolv1, statuesolv2, afterpuzz, numsolv, Clue, LevelEnd,
             ShowStartTask)

 private:
  void Replay() override;
  void FirstVisit() override { ShowStartTask(); }
  void DelayedActionTask1() { NextTask(0); }
  void DelayedActionTask2() { TaskDone(1); }
};

}  // namespace QM_Common::QM_Level_
