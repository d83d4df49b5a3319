#pragma once
#include "levels/LevelScript.h"

namespace QM_Common {
class BaseCutsceneManager;
}

namespace QM_Common::QM_Level_915 {

class CutSceneClipPlay;

// The story of level 915: a car without a fourth wheel, and a fallen tree on the post box that it must pull free.
class LevelManager_915 : public LevelScript {
 public:
  Ref<BaseCutsceneManager> baseCutsceneManager;
  Ref<CutSceneClipPlay> Clipplay;
  Ref<Object> WheelZoomButton, TrunkButton;  // the closed boot, and what opens it
  Ref<Object> Stoneimg;                      // the boulder before the shed
  Ref<Object> CarRopeimg;                    // in the boot
  Ref<Object> CarropeButton;                 // the pedal, which moves the car once it is tied to the tree
  Ref<Object> Puzzleimg, puzzlecompimg;      // the weather house, shut and open
  Ref<Object> CarRope;                       // between car and tree
  Ref<Object> DoorButton;                    // the post box's flap
  Ref<Object> Skip1, Skip2;                  // of the opening and the ending

  void WheelZoom();
  void CallAbitLater();
  void AxeHeadRemove() { UseUp(6); }
  void JackyRemove();
  void CuttedWoodADD();
  void LichenRemoved();  // before it, no wedge finds its hole
  void StoneCrushing();
  void WaterStatue();
  void WaterPond();
  void WetPaperRemove() { UseUp(14); }
  void AxePreviousWork();
  void PuzzleCompletion();
  void BoxRemove() { UseUp(15); }
  void RopeOff() { Hide(CarRopeimg); }
  void KeyDrag();
  void RopeTieCar();
  void PullingTree();
  void TyreADD() { Fly(23); }
  void RemoveNonPuncherTyre() { UseUp(23); }
  void PlankDrag();
  void FrontGear();
  void SecondTask();
  void SecondTaskCompleted();
  void CarRopeRemove();
  void Door_Button();
  void EndCutscene();

  Needs WhatItNeeds() const override;

  FIELDS(baseCutsceneManager, Clipplay, WheelZoomButton, TrunkButton, Stoneimg, CarRopeimg, CarropeButton, Puzzleimg,
         puzzlecompimg, CarRope, DoorButton, Skip1, Skip2)
  OPERATIONS(WheelZoom, AxeHeadRemove, JackyRemove, CuttedWoodADD, LichenRemoved, StoneCrushing, WaterStatue, WaterPond,
             WetPaperRemove, AxePreviousWork, PuzzleCompletion, BoxRemove, RopeOff, KeyDrag, RopeTieCar, PullingTree,
             TyreADD, RemoveNonPuncherTyre, PlankDrag, FrontGear, SecondTask, SecondTaskCompleted, CarRopeRemove,
             Door_Button, EndCutscene)

 private:
  void Replay() override;
  bool BootIsEmpty() const { return Held(3) && Held(4); }
  bool HolesHaveWedges() const { return Done(16, 0) && Done(16, 1) && Done(16, 2); }
  bool CarRuns() const { return Done(4, 3) && Done(6, 0); }  // with a wheel and petrol
  void ShutBoot();
  void OpenWeatherHouse();
  void ShowEnding();
};

}  // namespace QM_Common::QM_Level_915
