#pragma once
#include "levels/LevelScript.h"

namespace QM_Common::QM_Level_916 {

// The story of level 916: signs in a dark drift open the crystal cave, and a miner of salt guards its star gate.
class LevelManager_916 : public LevelScript {
 public:
  bool Preset = false;  // the first task was shown
  Ref<Object> SH0;      // the signs' order, beside them once it was asked for
  Ref<SolvingManager> solvingManager;
  Ref<BaseNumberSolving> Base;  // the lock of the miner's chest
  Ref<Object> HG_B, EndScene;
  Ref<HiddenGameManager> hiddenGameManager;  // the miner's trough

  void PresetShow();
  void BG1_ClueViewed();
  void BG1_SolvingCompleted();
  void BG2_ClueViewed();
  void BG2_BaseCompleted();
  void HG_Completed();
  void PuzzleCompleted();  // the star gate
  void ChangeSelectedHint(int Hint) { SelectHint(Hint); }
  void Task0() { NextTask(0); }
  void Task() { TaskDone(1); }
  void LevelEnd() { Show(EndScene); }

  Needs WhatItNeeds() const override;

  FIELDS(Preset, SH0, solvingManager, Base, HG_B, EndScene, hiddenGameManager)
  OPERATIONS(PresetShow, BG1_ClueViewed, BG1_SolvingCompleted, BG2_ClueViewed, BG2_BaseCompleted, HG_Completed,
             PuzzleCompleted, ChangeSelectedHint, Task0, Task, LevelEnd)

 private:
  void Replay() override;
  void FirstVisit() override { PresetShow(); }
  void EmptyTrough();
};

}  // namespace QM_Common::QM_Level_916
