/*
 * Carries the level's story forward and rebuilds it on return. Handlers run when something happens
 * and change hints, tasks and objects; Replay repeats their lasting effects from the marks that
 * Has finds. A handler and its part in Replay must therefore be changed together.
 */
#include "levels/904/LevelManager_904.h"

#include "engine/Class.h"
#include "level/story/BaseCutsceneManager.h"
#include "levels/904/Hints.h"

COMPONENT(QM_Common::QM_Level_904::LevelManager_904)

namespace QM_Common::QM_Level_904 {

using namespace Hints_904;

void LevelManager_904::PlayDialog1() {
  if (!isDialog1Shown) baseCutsceneManager->PlayDialogueNew(0);
}
void LevelManager_904::PlayDialog1Completed() {
  // Both marks are set only when the dialogue is over, and Replay needs the first to set
  // isDialog1Shown.
  Mark("PlayDialog1");  // whoever left before hears it again
  Mark("PlayDialog1Completed");
  isDialog1Shown = true;
  ShowTask();
}

// On the terrace

void LevelManager_904::AfterSolving1() {
  CompleteHint(solveLeaves);
  CloseZS();
  Play(3, 0);
}
void LevelManager_904::ShowTaskOneCompleted() {
  Mark("ShowTaskOneCompleted");
  NextTask(0);
}

// In the tea room: the scroll tells how the stones lie.

void LevelManager_904::Solving2ClueViewed() {
  Mark("Solving2ClueViewed");
  ReadScroll();
}
void LevelManager_904::ReadScroll() {
  // Shared by the live event and Replay, so both leave the same one of the two panels visible.
  Hide(solving2_notnow);
  Show(solving2_panel);
}
void LevelManager_904::AfterSolving2() {
  CompleteHint(solveGems);
  UseUp(5);
  Play(6, 0);
}

// In the players' corner

void LevelManager_904::AfterPuzzle() {
  CompleteHint(puzzleTiles);
  ChangeHint(puzzleTiles);
  NextHint(puzzleTiles, clickTicket);
  Play(9, 1);
}
void LevelManager_904::ShowTaskTwoCompleted() {
  Mark("ShowTaskTwoCompleted");
  TaskDone(1);
}
void LevelManager_904::PlayDialog2() {
  Mark("PlayDialog2");
  baseCutsceneManager->PlayDialogueNew(1);
}

void LevelManager_904::Replay() {
  if (Has("AfterSolving1")) {
    CompleteHint(solveLeaves);
    // Replay calls CanPlay with the numbers that the handler gives to Play.
    CanPlay(3, 0);
  }
  // This name is the one HintManager_904 passes to Solution, not a step of the story.
  if (Has("CS1")) Show(side_hint_1);
  if (Has("Solving2ClueViewed")) ReadScroll();
  if (Has("CS2")) Show(side_hint_2);
  if (Has("AfterSolving2")) {
    CompleteHint(solveGems);
    UseUp(5);
    CanPlay(6, 0);
  }
  if (Has("AfterPuzzle")) {
    CompleteHint(puzzleTiles);
    NextHint(puzzleTiles, clickTicket);
    CanPlay(9, 1);
  }
  if (Has("ShowTaskOneCompleted")) NextTask(0);
  if (Has("ShowTaskTwoCompleted")) TaskDone(1);
  if (Has("PlayDialog1")) isDialog1Shown = true;
  // Unlike the first dialogue, this one is started again on each Replay once it is marked.
  if (Has("PlayDialog2")) baseCutsceneManager->PlayDialogueNew(1);
}

LevelScript::Needs LevelManager_904::WhatItNeeds() const {
  // These repeat the numbers used above: the steps given to Play and CanPlay, and the 5 given to
  // UseUp. A change there belongs here too.
  return {.writes = {"CS1", "CS2"}, .steps = {{3, 0}, {6, 0}, {9, 1}}, .removes = {5}};
}

}  // namespace QM_Common::QM_Level_904
