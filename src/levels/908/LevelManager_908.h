#pragma once
#include "levels/LevelScript.h"

namespace QM_Common {
class BaseCutsceneManager;
}

namespace QM_Common::QM_Level_908 {

// The story of level 908: into the clinic's laboratory, whose analyser knows whose hair lay on the steamer.
class LevelManager_908 : public LevelScript {
 public:
  Ref<BaseNumberSolving> baseNumberSolving;  // of the caretaker's cabinet
  Ref<Object> solvingButton;                 // the buttons of its host
  Ref<BaseCutsceneManager> baseCutsceneManager;
  Ref<Object> Text1;       // lies over the lock until its number is known
  Ref<Object> Skip;        // of the ending
  Ref<Object> ClueButton;  // a note that asks for the number
  bool IsDraged = false;   // there is power: nobody misses it any more
  bool istaskPlayed = false;

  void BG1SideSolving();
  void BG1Solving();
  void Injuctionadd();
  void RemoveFillInjuction();
  void TubeWithCapRemove();
  void DNAMachine();
  void SpinnerMachine1();
  void SpinnerMachine2();
  void SpinnedTubeDrag();
  void PuzzleDrawOpen();
  void HintProb();
  void DragFinish(bool value) { IsDraged = value; }
  void FirstTask();
  void Task1_Completed();
  void Task2_Complteted();
  void EndCutscenePlay();
  void CutsceneEnded();
  void changeHint(int id) { SelectHint(id); }

  Needs WhatItNeeds() const override;

  FIELDS(baseNumberSolving, solvingButton, baseCutsceneManager, Text1, Skip, ClueButton)
  OPERATIONS(BG1SideSolving, BG1Solving, Injuctionadd, RemoveFillInjuction, TubeWithCapRemove, DNAMachine,
             SpinnerMachine1, SpinnerMachine2, SpinnedTubeDrag, PuzzleDrawOpen, HintProb, DragFinish, FirstTask,
             Task1_Completed, Task2_Complteted, EndCutscenePlay, CutsceneEnded, changeHint)

 private:
  void Replay() override;
  void FirstVisit() override;
  void ReadNumber();
  void TakeUpSyringe();
  void PowerAnalyser();
  void ShowEnding();
  void InventoryProb0() { UseUp(6, 0); }
  void InventoryProb1();
  void InventoryProb2() { UseUp(7, 0); }
};

}  // namespace QM_Common::QM_Level_908
