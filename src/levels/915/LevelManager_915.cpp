#include "levels/915/LevelManager_915.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/story/BaseCutsceneManager.h"
#include "levels/915/CutSceneClipPlay.h"
#include "levels/915/Hints.h"

COMPONENT(QM_Common::QM_Level_915::LevelManager_915)

namespace QM_Common::QM_Level_915 {

using namespace Hints_915;

// The car. Its boot shuts when the last thing has left it.

void LevelManager_915::WheelZoom() { CallLater(&LevelManager_915::CallAbitLater, 0.2f); }
void LevelManager_915::CallAbitLater() {
  if (!BootIsEmpty()) return;
  Mark("WheelZoom");
  ShutBoot();
}
void LevelManager_915::ShutBoot() {
  Show(WheelZoomButton);
  Hide(TrunkButton);
}
// On its jack the car can lose its wheel.
void LevelManager_915::JackyRemove() {
  UseUp(17);
  CanDrag(4, 3);
  CanText(4, 3);
}
void LevelManager_915::KeyDrag() {
  if (CarRuns()) CanDrag(10, 0);
}
void LevelManager_915::FrontGear() {
  if (Done(10, 1)) CanClick(8, 1);
}
void LevelManager_915::PlankDrag() {
  if (Done(4, 7)) CanDrag(21, 1);
}

// The fallen tree. Tied to both, the rope pulls it off the post box.

void LevelManager_915::RopeTieCar() {
  if (Done(4, 2) && Done(7, 0)) Show(CarropeButton);
}
void LevelManager_915::PullingTree() {
  CloseZS();
  Play(21, 0);
}
void LevelManager_915::CarRopeRemove() {
  Hide(CarRope);
  Mark("RopeRemove");
}
void LevelManager_915::Door_Button() {
  if (CarRuns() && Done(22, 1)) Show(DoorButton);
}

// In the clearing: an axe for the log, and the log for the fire that frees the last wedge.

// The peg holds the head on the handle, so it comes last: without the handle the axe would never be whole.
void LevelManager_915::AxePreviousWork() {
  if (!Done(11, 0)) return;
  if (Done(12, 0)) return CanDrag(15, 2);
  CanDrag(12, 0);
  CanText(12, 0);
}
void LevelManager_915::CuttedWoodADD() {
  Fly(19);
  Clipplay->baseCutsceneManager->CurrentCount = 1;
  Clipplay->baseCutsceneManager->PlayDialogInTheCutscene(1);
}
void LevelManager_915::LichenRemoved() {
  for (const int hole : {0, 1, 2}) {
    CanDrag(16, hole);
    CanText(16, hole);
  }
}
void LevelManager_915::StoneCrushing() {
  if (!HolesHaveWedges()) return;
  Hide(Stoneimg);
  Play(16, 3);
}

// At the pond: water for the stone frog, which spits out the spare wheel; and the woodcutter's chest.

void LevelManager_915::WaterStatue() {
  if (Done(17, 0)) Play(17, 1);
}
void LevelManager_915::WaterPond() {
  if (Done(17, 1)) Play(20, 0);
}
void LevelManager_915::PuzzleCompletion() {
  CompleteHint(puzzleFigures);
  Play(2, 1);
  OpenWeatherHouse();
}
void LevelManager_915::OpenWeatherHouse() {
  Hide(Puzzleimg);
  Show(puzzlecompimg);
}

// Tasks and ending

void LevelManager_915::SecondTask() {
  TaskDone(0, 1);
  Mark("FirstTaskCompleted");
}
void LevelManager_915::SecondTaskCompleted() {
  TaskDone(1);
  Mark("SecondTaskCompleted");
}
void LevelManager_915::EndCutscene() {
  Mark("EndcutsceneStart");
  ShowEnding();
}
void LevelManager_915::ShowEnding() { Show(baseCutsceneManager->CutsceneBlockCanvas[1], Skip2); }

void LevelManager_915::Replay() {
  if (Has("starting_cutscene_Played")) Hide(baseCutsceneManager->CutsceneBlockCanvas[0], Skip1);
  if (Has("FirstTaskCompleted")) TaskDone(0, 1);
  if (Has("SecondTaskCompleted")) TaskDone(1);
  if (Has("WheelZoom") && BootIsEmpty()) ShutBoot();
  if (Done(23, 0)) LichenRemoved();
  if (Has("AxeHeadRemove")) AxeHeadRemove();
  if (Has("JackyRemove")) JackyRemove();
  if (Done(4, 2) && Done(4, 4)) CompleteHint(sideOfTheCar);  // older records lack it
  if (Has("CuttedWoodADD") && !Held(19)) Fly(19);
  if (Has("StoneCrusing") && HolesHaveWedges()) {
    Hide(Stoneimg);
    CanPlay(16, 3);
  }
  if (Has("WaterStatue") && Done(17, 0)) CanPlay(17, 1);
  if (Has("WaterPond") && Done(17, 1)) CanPlay(20, 0);
  if (Has("WetPaper")) WetPaperRemove();
  if (Has("AxePreviousWork")) AxePreviousWork();
  if (Has("PuzzleCompleted")) {
    CompleteHint(puzzleFigures);
    CanPlay(2, 1);
    OpenWeatherHouse();
  }
  if (Has("BoxRemove")) BoxRemove();
  if (Has("CarRope")) RopeOff();
  if (Has("KeyDrag")) KeyDrag();
  if (Has("CarropeButton")) RopeTieCar();
  if (Has("PullingTree")) CanPlay(21, 0);
  if (Has("TyreADD") && !Held(23)) TyreADD();
  if (Has("PuncheredTyre")) RemoveNonPuncherTyre();
  if (Has("PlankDrag")) PlankDrag();
  if (Has("FrontGear")) FrontGear();
  if (Has("RopeRemove")) Hide(CarRope);
  if (Has("DoorButton")) Door_Button();
  if (Has("EndcutsceneStart")) ShowEnding();
}

LevelScript::Needs LevelManager_915::WhatItNeeds() const {
  return {.writes = {"starting_cutscene_Played", "FirstTaskCompleted", "RopeRemove", "EndcutsceneStart"},
          .steps = {{2, 1}, {4, 3}, {8, 1}, {10, 0}, {12, 0}, {15, 2}, {16, 3}, {17, 1}, {20, 0}, {21, 0}, {21, 1}},
          .removes = {6, 14, 15, 17, 23},
          .completes = {puzzleFigures}};
}

}  // namespace QM_Common::QM_Level_915
