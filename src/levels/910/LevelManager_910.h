#pragma once
#include "levels/LevelScript.h"

namespace engine {
class Picture;
}

namespace QM_Common {
class BaseCutsceneManager;
}

namespace QM_Common::QM_Level_910 {

class Cutscene_clip_manager;

// The story of level 910: out of a compartment of the night train that nobody sells, and off at the right halt.
class LevelManager_910 : public LevelScript {
 public:
  Ref<SolvingManager> SolvingManager_1;        // the brass picture
  Ref<BaseNumberSolving> baseNumberSolving_2;  // the guard's locker
  Ref<QM_Common::BaseCutsceneManager> BaseCutsceneManager;
  Ref<Cutscene_clip_manager> cutscene_Clip_Manager;
  Ref<Object> startEndCanvas, skipbutton;      // how the level begins
  Ref<engine::Picture> FirstHalf, SecondHalf;  // as they come into the frame

  void BG1solvingClueviewed();
  void BG1solving_cmpleted();
  void RightHalfTaken();
  void FirstHalfUsed();
  void BG2solvingclueviewed();
  void BG2solving_cmpleted();
  void puzzlecompleted();
  void Task1();
  void Task2();
  void BGTextcall();
  void GameEnd();

  Needs WhatItNeeds() const override;

  FIELDS(SolvingManager_1, baseNumberSolving_2, BaseCutsceneManager, cutscene_Clip_Manager, startEndCanvas, skipbutton,
         FirstHalf, SecondHalf)
  REQUIRED(SolvingManager_1, baseNumberSolving_2, BaseCutsceneManager, cutscene_Clip_Manager, startEndCanvas, FirstHalf,
           SecondHalf)
  OPERATIONS(BG1solvingClueviewed, BG1solving_cmpleted, RightHalfTaken, FirstHalfUsed, BG2solvingclueviewed,
             BG2solving_cmpleted, puzzlecompleted, Task1, Task2, BGTextcall, GameEnd)

 private:
  void Replay() override;
  void ShowAs(int item, const std::string& picture, const std::string& name);
  void ShowFirst(bool isRight);
};

}  // namespace QM_Common::QM_Level_910
