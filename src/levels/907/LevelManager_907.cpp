/*
 * Moves the level on after clues and puzzles, and rebuilds its state from a save. A clue method
 * starts a clip; when that is over, Cutscence_controller calls ShowTask1Completed. The methods for
 * solved puzzles open close-ups, set steps and lead the hints onward. Replay reads the saved
 * markers and repeats the lasting effects without the clips.
 */
#include "levels/907/LevelManager_907.h"

#include "engine/Animator.h"
#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/hints/BaseHintManager.h"
#include "level/story/BaseCutsceneManager.h"
#include "levels/907/Cutscence_controller.h"
#include "levels/907/Hints.h"

COMPONENT(QM_Common::QM_Level_907::LevelManager_907)

namespace QM_Common::QM_Level_907 {

using namespace Hints_907;

// Clues: a hair on a coat, a wet footprint, a torn letter

void LevelManager_907::ShowClue(const Ref<Object>& skip, const char* clip) {
  Show(cut1->cutscences, skip);
  const Ref<engine::Animator> animator = cut->CutsceneAnimator[0];
  animator->SetSpeed(1);
  animator->Trigger(clip);
}
void LevelManager_907::hairsample() { ShowClue(cut1->skip1, "1"); }
void LevelManager_907::Footprint() {
  ++count;
  ShowClue(cut1->skip2, "2");
}
void LevelManager_907::letter() {
  ++count;
  ShowClue(cut1->skip3, "3");
}
void LevelManager_907::ShowTask1Completed() {
  // The hair is not counted. Footprint and letter add one each, so after the first of them count
  // is 1 and the task stays open.
  if (count != 2) return;
  Mark("ShowTask1Completed");
  Start(TellTaskCompleted());
}
engine::Routine LevelManager_907::TellTaskCompleted() {
  co_await engine::Seconds(0.5f);
  TaskDone(0);
}

// What is solved and opened

void LevelManager_907::aftersolv1() {
  Show(telegraphSet);
  OpenZS(1);
  Play(5, 1);
  CompleteHint(solveDial);
  SelectHint(engineTelegraph);
  NextHint(engineTelegraph, takeDoorWheel);
}
void LevelManager_907::dooropen1st() { Play(16, 0); }
void LevelManager_907::aftersolv2() {
  OpenZS(4);
  CanPlay(8, 1);
  CompleteHint(solveSymbols);
  SelectHint(musicCabinet);
  NextHint(musicCabinet, takeBolt);
}
void LevelManager_907::necklacedrag() {
  OpenZS(6);
  CanPlay(10, 1);
  // No hint may be selected at this moment, so the pointer is tested before its successor is set.
  if (BaseHintManager->SelectedHint) BaseHintManager->SelectedHint->NextHintID = puzzleMap;
}
void LevelManager_907::afterpuz() {
  OpenZS(6);
  CanPlay(10, 0);
  CompleteHint(puzzleMap);
  SelectHint(chartCabinet);
  NextHint(chartCabinet, exitHatch);
}

void LevelManager_907::Replay() {
  if (Has("ShowTask1Completed")) TaskDone(0);
  // The telegraph puzzle itself ends with box1stinner, so that marker alone is enough to bring the
  // set back.
  if (Has("box1stinner") || Has("aftersolv1")) {
    Show(telegraphSet);
    CanPlay(5, 1);
  }
  if (Has("roundsolving")) CanPlay(3, 0);
  if (Has("aftersolv2")) CanPlay(8, 1);
  if (Has("necklacedrag")) CanPlay(10, 1);
  if (Has("afterpuz")) {
    // This follows the necklacedrag line so that, with both markers saved, the call with 0 comes
    // last, as it does in play.
    CanPlay(10, 0);
    CompleteHint(puzzleMap);
  }
  if (Has("dooropen1st")) CanPlay(16, 0);
  if (Has("task1")) ++count;
  // With both markers count goes from 0 to 1 to 2 and the task is done. With task2 alone it stops
  // at 1, and the other clue can still complete it.
  if (Has("task2") && ++count == 2) TaskDone(0);
  if (Has("intro")) cut1->HideIntro();
}

LevelScript::Needs LevelManager_907::WhatItNeeds() const {
  return {.writes = {"intro", "box1stinner", "roundsolving"},
          .steps = {{3, 0}, {5, 1}, {8, 1}, {10, 0}, {10, 1}, {16, 0}},
          .closeUps = {1, 4, 6}};
}

}  // namespace QM_Common::QM_Level_907
