#pragma once
#include "levels/LevelScript.h"

namespace QM_Common {
class BaseCutsceneManager;
}

namespace QM_Common::QM_Level_914 {

// The story of level 914: in grandmother's house, lock by lock, to the clock that she stopped when she fell out with
// Klara.
class LevelManager_914 : public LevelScript {
 public:
  Ref<BaseNumberSolving> S1, S2, S3;  // cupboard, sideboard and desk; S4 is the calculating machine
  Ref<BaseCutsceneManager> baseCutsceneManager;
  Ref<Object> s1Panel, s2Panel, s3Panel;  // a lamp at each lock whose number was seen
  bool isGrannyZoomViewed = false;
  List<Ref<Object>> zsToEnableAfterGranny;  // what may be opened once she has been asked
  Ref<Object> s4Panel, s4NotNow;            // the machine's keys, and a question over them
  Ref<Object> s4ClueZoom, s4Zoom, s4Pin;    // telegram and machine, and the machine's card slot
  Ref<Object> ss1, ss2, ss3, ss4;           // solutions that were bought
  Ref<Object> intro, outro;                 // being shown plays them
  Ref<Object> skip;                         // ends whichever is shown
  bool isIntroEnd = false;

  void afterChipFix();
  void onS1ClueViewed();
  void afterS1();
  void onS2ClueViewed();
  void afterS2();
  void afterGrannyZoomViewed();
  void afterPendentCollect();
  void onS3ClueViewed();
  void afterS3();
  void onS4ClueViewed();
  void afterS4();
  void cardCollect();
  void handCollect();
  void afterHandFix();
  void afterPuzzle();
  void ShowTaskOneCompleted();
  void ShowTaskTwoCompleted();
  void introEnd();
  void playOutro();
  void Skip();

  Needs WhatItNeeds() const override;

  FIELDS(S1, S2, S3, baseCutsceneManager, s1Panel, s2Panel, zsToEnableAfterGranny, s3Panel, s4Panel, s4NotNow,
         s4ClueZoom, s4Zoom, s4Pin, ss1, ss2, ss3, ss4, intro, outro, skip)
  OPERATIONS(afterChipFix, onS1ClueViewed, afterS1, onS2ClueViewed, afterS2, afterGrannyZoomViewed, afterPendentCollect,
             onS3ClueViewed, afterS3, onS4ClueViewed, afterS4, cardCollect, handCollect, afterHandFix, afterPuzzle,
             ShowTaskOneCompleted, ShowTaskTwoCompleted, introEnd, playOutro, Skip)

 private:
  void Replay() override;
  void ClueSeen(const Ref<Object>& lamp, const Ref<BaseNumberSolving>& lock);
  void SolutionKnown(const Ref<Object>& solution, const Ref<BaseNumberSolving>& lock);
  void TaskTwo();
  void HideIntro();
};

}  // namespace QM_Common::QM_Level_914
