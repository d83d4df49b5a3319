#pragma once
#include "levels/LevelScript.h"

namespace engine {
class Animator;
}

namespace QM_Common::QM_Level_917 {

class OrderSolvingManager;

// The story of level 917: a bridge of planks and an otter's cog lead to the ice warden, whose sail carries Mara away.
class LevelManager_917 : public LevelScript {
 public:
  Ref<engine::Animator> animator;  // what OnButtonClick moves, each time by the next of its triggers
  List<std::string> triggerNames;
  int currentIndex = 0;
  Ref<Object> ClueImage_1, SolvingManagerOn_1;  // tarpaulin over the hoist, and the flags below it
  Ref<OrderSolvingManager> Solving_1;           // the flags
  Ref<BaseNumberSolving> Solving_2;             // the lock of the sail chest
  List<Ref<Object>> puzzle1objectsToDeactivate, puzzle1objectsToEnable;
  List<Ref<Object>> Sol_1ToDeactivate, Sol_1ToEnable;
  Ref<HiddenGameManager> hiddenGameManager;  // the sledge
  Ref<BaseHiddenObjectManager> baseHiddenObjectManager;
  Ref<Object> hiddenGameButton, EndingScene;
  bool IsStartingTextShowed = false;
  int ForRodDrop = 0, ForFishDrop = 0, ClueViewProcessCount = 0;  // planks, fish and clues so far
  Ref<BaseCutsceneManager> baseCutsceneManager;

  void OngameStart();
  void ShowTask1Completed() { CompleteTask(0); }
  void ShowTask2Completed() { CompleteTask(1); }
  void ShowTask3Completed();
  void PuzzleCompleted_1();  // the ring chest
  void Solving_1Completed();
  void Solving_2Completed();
  void RodDrop_1() { DropRod(1); }
  void RodDrop_2() { DropRod(2); }
  void RodDrop_3() { DropRod(3); }
  void RodDrop_4() { DropRod(4); }
  void RodDrop_5() { DropRod(5); }
  void FishDrop_1() { DropFish(1); }
  void FishDrop_2() { DropFish(2); }
  void FishDrop_3() { DropFish(3); }
  void FishDrop_4() { DropFish(4); }
  void ClueView_1() { ViewClue(1); }
  void ClueView_2() { ViewClue(2); }
  void CollectitemHiddenGame();
  void EndingSceneON();  // as soon as the last task was ticked, which calls it again
  void OnLevelCompleted();
  void OnButtonClick();

  Needs WhatItNeeds() const override;

  FIELDS(animator, triggerNames, ClueImage_1, SolvingManagerOn_1, Solving_1, Solving_2, puzzle1objectsToDeactivate,
         puzzle1objectsToEnable, Sol_1ToDeactivate, Sol_1ToEnable, hiddenGameManager, baseHiddenObjectManager,
         hiddenGameButton, EndingScene, ForRodDrop, ForFishDrop, ClueViewProcessCount, baseCutsceneManager)
  OPTIONAL(animator, baseHiddenObjectManager)
  OPERATIONS(OngameStart, ShowTask1Completed, ShowTask2Completed, ShowTask3Completed, PuzzleCompleted_1,
             Solving_1Completed, Solving_2Completed, RodDrop_1, RodDrop_2, RodDrop_3, RodDrop_4, RodDrop_5, FishDrop_1,
             FishDrop_2, FishDrop_3, FishDrop_4, ClueView_1, ClueView_2, CollectitemHiddenGame, EndingSceneON,
             OnLevelCompleted, OnButtonClick)

 private:
  void Replay() override;
  void FirstVisit() override { StartingText(); }
  void StartingText();
  void CompleteTask(int task);
  engine::Routine TickTask(int task);
  void DropRod(int rod);
  void DropFish(int fish);
  void ViewClue(int clue);
  void OpenRingChest();
  void HoistFlags();
  void UncoverHoist();
  void EmptySledge();
};

}  // namespace QM_Common::QM_Level_917
