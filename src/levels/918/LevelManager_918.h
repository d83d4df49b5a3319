#pragma once
#include "levels/LevelScript.h"

namespace QM_Common::QM_Level_918 {

// The story of level 918: the toymaker hides, but each of his toys helps the next, up to a model harbour.
class LevelManager_918 : public LevelScript {
 public:
  Ref<Object> EndScene;
  bool Preset = false;                  // the first task was shown
  Ref<BaseNumberSolving> Base0, Base1;  // sledge chest, cuckoo clock
  Ref<SolvingManager> Base1Sol;         // the clock's host
  Ref<Object> SH0;                      // the jetty's solution, beside it once it was asked for
  Ref<SolvingManager> BG4Sol;           // the jetty's host
  Ref<PuzzleManager> puzzleManager;     // the marble run

  void PresetShow();
  void BG1_DoorOpen() { Play(18, 0); }
  void BaseClueViewed();
  void BaseCompleted();
  void Base1ClueViewed();
  void BG3BaseCompleted();
  void PuzzleCompleted();
  void ActivateSolving();
  void BG4_SolvingCompleted();
  void BG4_DoorOpen() { Play(19, 0); }
  void ChangeSelectedHint(int Hint) { SelectHint(Hint); }
  void Task() { TaskDone(0); }
  void LevelEnd() { Show(EndScene); }

  Needs WhatItNeeds() const override;

  FIELDS(EndScene, Preset, Base0, Base1, Base1Sol, SH0, BG4Sol, puzzleManager)
  OPTIONAL(puzzleManager)
  OPERATIONS(PresetShow, BG1_DoorOpen, BaseClueViewed, BaseCompleted, Base1ClueViewed, BG3BaseCompleted,
             PuzzleCompleted, ActivateSolving, BG4_SolvingCompleted, BG4_DoorOpen, ChangeSelectedHint, Task, LevelEnd)

 private:
  void Replay() override;
  void FirstVisit() override { PresetShow(); }
  void ReadPeepShow();
};

}  // namespace QM_Common::QM_Level_918
