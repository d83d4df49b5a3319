#pragma once
#include "levels/LevelScript.h"

namespace QM_Common::QM_Level_906 {

class CustomNumberSolving;
class PatternLock;

// The story of level 906: through the bee station to what Emil hid in its hive hall.
class LevelManager_906 : public LevelScript {
 public:
  Ref<CustomNumberSolving> customNumberSolving;
  Ref<PatternLock> patternLock;
  Ref<Object> sidehint1, sidehint2, sidehint3;  // of pattern, wheels and switches
  Ref<Object> panel;                            // the ending

  void justshowtask();
  void NumberSolvingCompleted1();
  void RemoveBoxPrcess(const std::string& savestring);   // one of the two things that the screwdriver opens
  void PiecedragProcess(const std::string& savestring);  // one of the two cogs is on the press
  void PuzzleCompleted();
  void offlaser();
  void cluesolvingCompleted();
  void Bg2DoorCompleted();
  void PatternSolvingCompleted();
  void BG1DoorOpen();
  void TaskCompleted1();
  void TaskCompleted2();
  void TaskCompleted3();
  void PlayEndScene();

  Needs WhatItNeeds() const override;

  FIELDS(customNumberSolving, patternLock, sidehint1, sidehint2, sidehint3, panel)
  OPERATIONS(justshowtask, NumberSolvingCompleted1, RemoveBoxPrcess, PiecedragProcess, PuzzleCompleted, offlaser,
             cluesolvingCompleted, Bg2DoorCompleted, PatternSolvingCompleted, BG1DoorOpen, TaskCompleted1,
             TaskCompleted2, TaskCompleted3, PlayEndScene)

 private:
  void Replay() override;
  void FirstVisit() override { justshowtask(); }
  void PutScrewdriverAway();
  void ClosePatternLock();
};

}  // namespace QM_Common::QM_Level_906
