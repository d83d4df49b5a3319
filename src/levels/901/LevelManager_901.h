/*
 * Declares the story of level 901 as operations that can be called by name, and the scene objects
 * they change. The private methods hold the parts that Replay shares with the operations, without
 * close-ups or flying items.
 */
#pragma once
#include "levels/LevelScript.h"

namespace QM_Common {
class BaseCutsceneManager;
}

namespace QM_Common::QM_Level_901 {

class ClueSolving;

// The story of level 901: out of the flat, and a drone for help.
class LevelManager_901 : public LevelScript {
 public:
  Ref<BaseNumberSolving> baseNumberSolving, BG2baseNumberSolving;  // of the suitcase and of the lift
  Ref<ClueSolving> clueSolving;
  Ref<HiddenGameManager> hiddenGameManager;
  Ref<BaseCutsceneManager> cutscene;
  Ref<BaseHiddenGameHintManager> baseHiddenGameHintManager;
  // At the lift these take turns: cluetext gives way to solvingmanager, which then gives way with
  // liftclue to BG2numsolvingSolvingManager.
  Ref<Object> cluetext, solvingmanager, BG2numsolvingSolvingManager, liftclue, hiddenbtn, sideHint, puzzleComText;
  Ref<Object> heapInRoom;

  void KitKnown();  // Mara has told what she has with her
  void NumbersolvingClueViewed();
  void SolvingCompleted1();
  void Bg1DoorOpened();
  void LiftClueViewed();
  void BG2baseNumberSolvingClueViewed();
  void Bg2basenumbersolvingCompleted();
  void HiddenGameCompleted();
  void PuzzleCompleted();
  // Has to come before TaskCompleted2; Replay keeps to this as well.
  void TaskCompleted1();
  void TaskCompleted2();
  void ChangeSelectedHint(int index) { SelectHint(index); }

  Needs WhatItNeeds() const override;

  FIELDS(baseNumberSolving, BG2baseNumberSolving, clueSolving, hiddenGameManager, cutscene, baseHiddenGameHintManager,
         cluetext, solvingmanager, BG2numsolvingSolvingManager, liftclue, hiddenbtn, sideHint, puzzleComText,
         heapInRoom)
  OPERATIONS(KitKnown, NumbersolvingClueViewed, SolvingCompleted1, Bg1DoorOpened, LiftClueViewed,
             BG2baseNumberSolvingClueViewed, Bg2basenumbersolvingCompleted, HiddenGameCompleted, PuzzleCompleted,
             TaskCompleted1, TaskCompleted2, ChangeSelectedHint)

 private:
  void UnlockSuitcase();
  void CallLift();
  // Adds progress at every call, so it may run only once for a finished hunt.
  void CountSkipped();
  void ClearHeap();
  // May be repeated: it takes the kit only while it is held.
  void UseUpKit();
  void Replay() override;
};

}  // namespace QM_Common::QM_Level_901
