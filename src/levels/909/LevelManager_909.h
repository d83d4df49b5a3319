#pragma once
#include "levels/LevelScript.h"

namespace QM_Common::QM_Level_909 {

// The story of level 909: through chapel and library of an old abbey down to the cell in which Emil sits.
class LevelManager_909 : public LevelScript {
 public:
  Ref<Object> EndScene;
  Ref<SolvingManager> Sol1, Sol2;              // the hosts of the owl's and the flame's lock
  Ref<BaseNumberSolving> Base0, Base1, Base2;  // hand, owl, flame

  void PresetShow() { ShowTaskOnce("PresetShow"); }
  void Base0ClueViewed();
  void Base0Completed();
  void DoorOpen();
  void Base1ClueViewed();
  void Base1Completed();
  void BG2DoorOpen();
  void Base2ClueViewed();
  void Base2Completed();
  void CandlePlaced();
  void LightPassed();
  void HalfPlaced();  // of the key to the cell
  void BG3DoorOpen();
  void PuzzleCompleted();  // the floor of the crypt
  void TaskCompleted();
  void LevelEnd();
  void changeselectedHint(int Hint) { SelectHint(Hint); }
  void ActivatePannel1();
  void ActivatePannel2();

  Needs WhatItNeeds() const override;

  FIELDS(EndScene, Sol1, Sol2, Base0, Base1, Base2)
  OPERATIONS(PresetShow, Base0ClueViewed, Base0Completed, DoorOpen, Base1ClueViewed, Base1Completed, BG2DoorOpen,
             Base2ClueViewed, Base2Completed, CandlePlaced, LightPassed, HalfPlaced, BG3DoorOpen, PuzzleCompleted,
             TaskCompleted, LevelEnd, changeselectedHint, ActivatePannel1, ActivatePannel2)

 private:
  void Replay() override;
  void FirstVisit() override { PresetShow(); }
  void OpenDial(const Ref<SolvingManager>& host, const Ref<BaseNumberSolving>& lock);
};

}  // namespace QM_Common::QM_Level_909
