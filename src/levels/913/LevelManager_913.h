#pragma once
#include "levels/LevelScript.h"

namespace QM_Common::QM_Level_913 {

// The story of level 913: past a camera and through the ghost train, to whoever has been living behind its monsters.
class LevelManager_913 : public LevelScript {
 public:
  Ref<BaseNumberSolving> baseNumberSolving;  // the cash register
  Ref<Object> AfterCam, AccessImage;         // the camera, blind; its beam across the way in
  Ref<Object> SidePanel;                     // what lights up on the register when its number is known
  Ref<BaseCutsceneManager> cutscene;
  bool isPlayed = false;  // the first task was shown

  void OnOpenShowSolving();
  void BG1SolvingClue();
  void BG1SolvingCompleted();
  void RemoteRemove();
  void TourchPannel() { Play(1, 2); }
  void TourchWithBattery() { UseUp(9); }
  void StripFlattened();  // it can be glued
  void GlueBottleRemove() { UseUp(7); }
  void CamDamage();
  void PuzzleOpen() { Play(7, 1); }
  void PuzzleCompletion();
  void Paper2() { UnfoldAfter(7, 2); }
  void Paper3() { UnfoldAfter(2, 3); }
  void Paper4() { UnfoldAfter(3, 4); }
  void Paper5() { UnfoldAfter(4, 5); }
  void Paper6() { UnfoldAfter(5, 6); }
  void Task1Completed();
  void Task2Completed();
  void ShowStartTask();

  Needs WhatItNeeds() const override;

  FIELDS(baseNumberSolving, AfterCam, AccessImage, SidePanel, cutscene)
  OPERATIONS(OnOpenShowSolving, BG1SolvingClue, BG1SolvingCompleted, RemoteRemove, TourchPannel, TourchWithBattery,
             StripFlattened, GlueBottleRemove, CamDamage, PuzzleOpen, PuzzleCompletion, Paper2, Paper3, Paper4, Paper5,
             Paper6, Task1Completed, Task2Completed, ShowStartTask)

 private:
  void Replay() override;
  void FirstVisit() override { ShowStartTask(); }
  void UnfoldAfter(int done, int next);
};

}  // namespace QM_Common::QM_Level_913
