/*
 * Runs the story of the level: its cutscenes, the barred ways with their dialogues, the lamp
 * puzzle and the tasks. Many operations act and then write a marker with Mark; Replay asks for
 * these markers with Has and rebuilds what they stand for. HideIntro, HideMid, TaskOne and TaskTwo
 * hold what the live call and Replay share, and so write no marker themselves.
 * currentCutsceneCount moves on as a cutscene is hidden and tells Skip which ending to run.
 */
#include "levels/920/LevelManager_920.h"

#include <utility>

#include "engine/Class.h"
#include "engine/Sound.h"
#include "level/BaseLevelManager.h"
#include "level/story/BaseCutsceneManager.h"
#include "level/views/InnerPanelManager.h"
#include "levels/920/Hints.h"

COMPONENT(QM_Common::QM_Level_920::LevelManager_920)

namespace QM_Common::QM_Level_920 {

using namespace Hints_920;

// Cutscenes

void LevelManager_920::HideIntro() {
  bg1Audio->Switch(true);
  currentCutsceneCount = 2;
  Hide(intro, skip);
}
void LevelManager_920::introEnd() {
  // The task and the dialogue are handled out here, so that Replay can hide the intro without
  // repeating them.
  HideIntro();
  ShowTask();
  baseCutsceneManager->SkipDialogIntheConversation();
  Mark("introEnd");
}

void LevelManager_920::playMid() {
  Show(mid, skip);
  Mark("playMid");
}
void LevelManager_920::HideMid() {
  bg3Audio->Switch(true);
  bg3KnockSound->Switch(true);
  currentCutsceneCount = 3;
  Hide(mid, skip);
}
void LevelManager_920::midEnd() {
  HideMid();
  baseCutsceneManager->SkipDialogIntheConversation();
  Mark("midEnd");
}

void LevelManager_920::playOutro() {
  CancelCalls(&LevelManager_920::playOutro);  // a second one could write into the record of a level that has ended
  bg3Audio->Switch(false);
  bg3KnockSound->Switch(false);
  Show(outro, skip);
  Mark("playOutro");
}

void LevelManager_920::Skip() {
  // The count names the cutscene that is shown or comes next: it is 2 as soon as the intro is
  // hidden, before the middle one begins.
  if (currentCutsceneCount == 1)
    introEnd();
  else if (currentCutsceneCount == 2)
    midEnd();
  else
    LevelCompleted();
}

// What bars the way

LevelManager_920::Obstacle LevelManager_920::Door() {
  // In the order of Obstacle: close-up 0, hint 0, dialogue 1, then the markers for the visit and
  // for the talk.
  return {isDoorVisited, objtoEnableAfterDoorVisited, 0, 0, 1, "afterDoorZoomOpened", "dialog1End"};
}
LevelManager_920::Obstacle LevelManager_920::Gate() {
  return {isGateVisited, objtoEnableAfterGateVisited, 1, 1, 2, "afterGateZoomOpened", "dialog2End"};
}
LevelManager_920::Obstacle LevelManager_920::LastDoor() {
  return {isBG3DoorVisited, objtoEnableAfterBG3DoorVisited, 6, 34, 3, "afterBG3DoorZoomOpened", "dialog3End"};
}

void LevelManager_920::Visit(const Obstacle& obstacle) {
  // isVisited is a reference, so this sets the manager's own flag even through a const Obstacle,
  // and a second look ends here.
  if (std::exchange(obstacle.isVisited, true)) return;
  Show(obstacle.glints);
  CompleteHint(obstacle.hint);
  baseCutsceneManager->PlayDialogueIn(obstacle.closeUp, obstacle.dialogue);
  Mark(obstacle.visited);
}
void LevelManager_920::VisitAgain(const Obstacle& obstacle) {
  obstacle.isVisited = true;
  Show(obstacle.glints);
  // The dialogue is played again only while the marker of its end is missing.
  if (!Has(obstacle.talked)) baseCutsceneManager->PlayDialogueIn(obstacle.closeUp, obstacle.dialogue);
}

void LevelManager_920::afterDoorZoomOpened() { Visit(Door()); }
void LevelManager_920::afterGateZoomOpened() { Visit(Gate()); }
void LevelManager_920::afterBG3DoorZoomOpened() { Visit(LastDoor()); }

void LevelManager_920::afterBoxItemsCollected() {
  // With 2 or more collectables counted in inner panel 0 nothing happens; with 1 or 0, number 6 is
  // used up.
  if (BaseLevelManager->InnerPanelManager->FindInnerPanel(0)->NumberOfCollectableObjects < 2) UseUp(6);
}

// The lamp, and the last door

void LevelManager_920::afterPuzzle() {
  CompleteHint(puzzleCables);
  SelectHint(puzzleCables);
  NextHint(puzzleCables, takeLever);
  Play(12, 2);
  Mark("afterPuzzle");
}
void LevelManager_920::afterLeverUp() { Play(14, 0); }

void LevelManager_920::ShowTaskOneCompleted() {
  TaskOne();
  Mark("ShowTaskOneCompleted");
}
void LevelManager_920::ShowTaskTwoCompleted() {
  TaskTwo();
  Mark("ShowTaskTwoCompleted");
}
void LevelManager_920::TaskTwo() {
  TaskDone(1);
  CallLater(&LevelManager_920::playOutro, 3);
}

void LevelManager_920::Replay() {
  if (Has("afterDoorZoomOpened")) VisitAgain(Door());
  if (Has("afterGateZoomOpened")) VisitAgain(Gate());
  if (Has("afterBG3DoorZoomOpened")) VisitAgain(LastDoor());
  if (Has("afterPuzzle")) {
    CompleteHint(puzzleCables);
    NextHint(puzzleCables, takeLever);
    // CanPlay stands here where the live afterPuzzle has Play, and SelectHint is left out.
    CanPlay(12, 2);
  }
  if (Has("afterLeverUp") && !Done(14, 0)) Play(14, 0);
  if (Has("ShowTaskOneCompleted")) TaskOne();
  if (Has("ShowTaskTwoCompleted")) TaskTwo();
  if (Has("introEnd")) HideIntro();
  // HideIntro has left the count at 2, so Skip ends the right cutscene here.
  if (Has("playMid") && !Has("midEnd")) Show(mid, skip);
  // Must come after HideIntro: both write the count, and 3 has to be what remains.
  if (Has("midEnd")) HideMid();
  // TaskTwo may have set a call for 3 seconds later; playOutro cancels it, so the outro starts now
  // and not a second time.
  if (Has("playOutro")) playOutro();
}

// Repeats the numbers used above, such as the steps given to Play and the close-ups of the
// obstacles; a change there belongs here too.
LevelScript::Needs LevelManager_920::WhatItNeeds() const {
  return {.steps = {{12, 2}, {14, 0}},
          .closeUps = {0, 1, 6},
          .removes = {6},
          .completes = {clickTowerDoor, clickGate, clickLastDoor, puzzleCables}};
}

}  // namespace QM_Common::QM_Level_920
