#include "levels/913/LevelManager_913.h"

#include "engine/Class.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/puzzles/SolvingManager.h"
#include "level/story/BaseCutsceneManager.h"
#include "levels/913/Hints.h"

COMPONENT(QM_Common::QM_Level_913::LevelManager_913)

namespace QM_Common::QM_Level_913 {

using namespace Hints_913;

namespace {

constexpr int plan = 14;  // the steps of the torn plan

}  // namespace

// The plan of the ride: its strip is smoothed at both folds, glued and pressed, and from there it mends itself, clip by
// clip.

void LevelManager_913::StripFlattened() {
  if (!Done(plan, 0) || !Done(plan, 1)) return;
  CanDrag(18, 1);
  CanText(18, 1);
}
void LevelManager_913::UnfoldAfter(int done, int next) {
  if (Done(plan, done)) Play(plan, next);
}

// The camera is stopped by its remote control, and only then can a cloth be laid over its eye.

void LevelManager_913::RemoteRemove() {
  UseUp(6);
  CanDrag(11, 0);
  CanText(11, 0);
}
void LevelManager_913::CamDamage() {
  if (!Done(10, 0) || !Done(11, 0)) return;
  Show(AfterCam);
  Hide(AccessImage);
}

// The cash register opens at the stops that bear its sign on the plan.

void LevelManager_913::OnOpenShowSolving() {
  if (baseNumberSolving->IsAllCluesViewed) Show(baseNumberSolving->SideSolvingManager->SolvingButtonPanel);
}
void LevelManager_913::BG1SolvingClue() {
  baseNumberSolving->ClueViewed(0);
  baseNumberSolving->SideSolvingManager->CanShowSolvingCanvas = true;
  if (baseNumberSolving->IsAllCluesViewed) Show(SidePanel);
}
void LevelManager_913::BG1SolvingCompleted() {
  CompleteHint(lockBaseNumberSolving);
  NextHint(cashRegister, takeSwitchKey);
  SelectHint(cashRegister);
  UseUp(3);
  OpenZS(3);
  Play(5, 0);
}

// The monsters

void LevelManager_913::PuzzleCompletion() {
  CompleteHint(puzzleMonsters);
  CloseZS();
  Play(15, 0);
}

// Tasks

void LevelManager_913::ShowStartTask() {
  if (!isPlayed) ShowTaskOnce("TaskPlayed");
}
void LevelManager_913::Task1Completed() {
  TaskDone(0, 1);
  Mark("Task1_Completed");
}
void LevelManager_913::Task2Completed() {
  TaskDone(1);
  Mark("Task2_Completed");
}

void LevelManager_913::Replay() {
  if (Has("TaskPlayed")) isPlayed = true;
  if (Has("BG1SolvingClue")) BG1SolvingClue();
  if (Has("BG1SolvingCompleted")) {
    CompleteHint(lockBaseNumberSolving);
    NextHint(cashRegister, takeSwitchKey);
    UseUp(3);
    CanPlay(5, 0);
  }
  if (Has("BG3SideSolvingSiseHint")) baseNumberSolving->ShowSideHintClue();
  if (Has("RemoteRemove")) RemoteRemove();
  if (Has("TourchPannel")) CanPlay(1, 2);
  if (Has("TourchWithBattery")) TourchWithBattery();
  StripFlattened();
  if (Has("GlueBottle")) GlueBottleRemove();
  if (Has("CamDamage")) CamDamage();
  if (Has("PuzzleOpen")) CanPlay(7, 1);
  if (Has("PuzzleComplete")) {
    CompleteHint(puzzleMonsters);
    CanPlay(15, 0);
  }
  if (Has("Paper2") && Done(plan, 7)) CanPlay(plan, 2);
  if (Has("Paper3") && Done(plan, 2)) CanPlay(plan, 3);
  if (Has("Paper4") && Done(plan, 3)) CanPlay(plan, 4);
  if (Has("Paper5") && Done(plan, 4)) CanPlay(plan, 5);
  if (Has("Paper6")) Paper6();
  if (Has("Task1_Completed")) TaskDone(0, 1);
  if (Has("Task2_Completed")) TaskDone(1);
  if (Has("EndCutSceneStarted")) Show(cutscene->CutsceneBlockCanvas[0]);
}

LevelScript::Needs LevelManager_913::WhatItNeeds() const {
  return {
      .writes = {"TaskPlayed", "BG3SideSolvingSiseHint", "Task1_Completed", "Task2_Completed"},
      .steps =
          {{1, 2}, {5, 0}, {7, 1}, {11, 0}, {15, 0}, {18, 1}, {plan, 2}, {plan, 3}, {plan, 4}, {plan, 5}, {plan, 6}},
      .closeUps = {3},
      .removes = {3, 6, 7, 9}};
}

}  // namespace QM_Common::QM_Level_913
