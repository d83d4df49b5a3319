#pragma once
#include "levels/LevelScript.h"

namespace QM_Common {
class BaseCutsceneManager;
}

namespace QM_Common::QM_Level_907 {

class Cutscence_controller;

// The story of level 907: through an empty steamer to what Emil has hidden from whoever was there before.
class LevelManager_907 : public LevelScript {
 public:
  List<Ref<Object>> telegraphSet;  // its pointer stays as it was turned, in the room and in its close-up
  Ref<Cutscence_controller> cut1;
  Ref<BaseCutsceneManager> cut;
  int count = 0;  // clues of the first task that were seen

  void hairsample();
  void Footprint();
  void letter();
  void ShowTask1Completed();
  void aftersolv1();  // the telegraph is set
  void aftersolv2();  // each sign lies on its place
  void necklacedrag();
  void afterpuz();
  void dooropen1st();
  void LevelEnd() { LevelCompleted(); }

  Needs WhatItNeeds() const override;

  FIELDS(telegraphSet, cut1, cut)
  OPERATIONS(hairsample, Footprint, letter, ShowTask1Completed, aftersolv1, aftersolv2, necklacedrag, afterpuz,
             dooropen1st, LevelEnd)

 private:
  void Replay() override;
  void ShowClue(const Ref<Object>& skip, const char* clip);
  engine::Routine TellTaskCompleted();
};

}  // namespace QM_Common::QM_Level_907
