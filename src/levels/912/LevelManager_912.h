#pragma once
#include "level/story/InteractionState.h"
#include "levels/LevelScript.h"

namespace QM_Common::QM_Level_912 {

// The story of level 912: Klara's last sky rises again once the dome is dark, its lamp has its plates and its gear
// turns.
class LevelManager_912 : public LevelScript {
 public:
  Ref<Object> EndScene;
  Ref<Object> SH0;  // the colour wheel's solution, once it was bought
  bool Preset = false;
  int End = 3;             // what the sky still lacks
  int CloseProjector = 4;  // those that still throw clouds
  InteractionState Pro;    // with the last of them the clouds go
  int Screw = 2;           // missing in the gear
  int RemoveV = 2;         // what the duster has still to do
  Ref<PuzzleManager> puzzleManager;
  InteractionState ClueHide;  // the photograph answers the question over the colour wheel
  Ref<Object> HG_B;           // opens the hunt
  bool Paper = false;
  Ref<SolvingManager> solvingManager;
  int Piece = 2;  // clues to the colour wheel that were not seen
  Ref<BaseNumberSolving> Base;
  Ref<BaseCutsceneManager> baseCutsceneManager;
  Ref<HiddenGameManager> hiddenGameManager;

  void PresetShow();
  void BG1_Lever();
  void CanDrag();
  void ScrewReturn();
  void ClosePro();
  void AllEnd();
  void PlayDialog(int id);
  void SkipPuzzle();
  void PuzzleCompleted();
  void RemoveVaccum();
  void ActivateSolving();
  void PieceCount();
  void OnInnerPannelClue();
  void BG3_SolvingCompleted();
  void BG3_HiddenGameCompleted();
  void BaseClueViewed();
  void BaseCompleted();
  void ChangeSelectedHint(int Hint) { SelectHint(Hint); }
  void Task() { TaskDone(0); }
  void LevelEnd() { Show(EndScene); }

  Needs WhatItNeeds() const override;

  FIELDS(EndScene, SH0, Pro, puzzleManager, ClueHide, HG_B, solvingManager, Base, baseCutsceneManager,
         hiddenGameManager)
  OPERATIONS(PresetShow, BG1_Lever, CanDrag, ScrewReturn, ClosePro, AllEnd, PlayDialog, SkipPuzzle, PuzzleCompleted,
             RemoveVaccum, ActivateSolving, PieceCount, OnInnerPannelClue, BG3_SolvingCompleted,
             BG3_HiddenGameCompleted, BaseClueViewed, BaseCompleted, ChangeSelectedHint, Task, LevelEnd)

 private:
  void Replay() override;
  void FirstVisit() override { PresetShow(); }
  void ReplayHunt();
  bool IsLast(int LevelManager_912::*left);  // one less is left, and now none
};

}  // namespace QM_Common::QM_Level_912
