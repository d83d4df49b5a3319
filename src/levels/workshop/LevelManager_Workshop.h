#pragma once
#include "levels/LevelScript.h"

namespace QM_Common::QM_Level_Workshop {

// The story of the workshop: out through the locked door, and water from the well.
class LevelManager_Workshop : public LevelScript {
 public:
  Ref<QM_Common::BaseCutsceneManager> BaseCutsceneManager;
  Ref<BaseNumberSolving> Lock;

  void ClueSeen();
  void WellPart();    // crank or bucket is on the well
  void WaterDrawn();  // the last task
  void Ending();

  Needs WhatItNeeds() const override;

  FIELDS(BaseCutsceneManager, Lock)
  OPERATIONS(ClueSeen, WellPart, WaterDrawn, Ending)

 private:
  void Replay() override;
};

}  // namespace QM_Common::QM_Level_Workshop
