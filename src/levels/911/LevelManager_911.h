#pragma once
#include "levels/LevelScript.h"

namespace QM_Common {
class OnPlayAnimation;
}

namespace QM_Common::QM_Level_911 {

// The story of level 911: through the station of Dewfield, gate by gate, to the signal box that knows where Klara went.
class LevelManager_911 : public LevelScript {
 public:
  bool isJustShowTaskShown = false;
  int lockKeyDragCount = 2, paperDragCount = 2;  // keys and halves of the plan that are missing
  int bg1Count = 4, bg2Count = 1, bg3Count = 3;  // what is left to do before the way on is free
  Ref<Object> bg1B, bg2B, bg3B;                  // gate, turnstile's bar and weight, each in the way
  Ref<Object> cs1B;                              // the door of the locker
  Ref<Object> cs2NotNow, SolvingPanel_2;         // a question over the ticket machine, and its keys
  Ref<Object> cs3Ans;                            // the right time on the dial
  Ref<Object> lastB;                             // the way on the plan, over the levers
  Ref<Object> outro, skip;
  Ref<Object> css1, css2, css3;  // solutions that were bought
  Ref<OnPlayAnimation> onPlayAnimation;

  void LockKeyDragProcess();
  void BG1Process();
  void BG2Process();
  void BG3Process();
  void AfterCS1();  // the parcels
  void CS2ClueViewed();
  void AfterCS2();  // the ticket machine
  void CS3ClueViewed() { Mark("CS3ClueViewed"); }
  void AfterCS3();  // the clock
  void PlayDogBG1stAnim();
  void AfterDogZoomOpen();
  void AfterDogPill();
  void PaperDragProcess();
  void AfterScrewDrag();
  void Process100() { Progress(5); }
  void AfterPuzzle();
  void ShowTaskOneCompleted();
  void TaskOne();
  void JustShowTask() { ShowTask(); }
  void ShowStartTask();
  void PlayOutro();
  void OnPlayCommonAnimation(Ref<OnPlayAnimation> onPlayAnimationA) { onPlayAnimation = onPlayAnimationA; }
  void OnPlayAnimationWithUsingID(int IDA);

  Needs WhatItNeeds() const override;

  FIELDS(bg1B, bg2B, bg3B, cs1B, cs2NotNow, SolvingPanel_2, cs3Ans, lastB, outro, skip, css1, css2, css3)
  OPERATIONS(LockKeyDragProcess, BG1Process, BG2Process, BG3Process, AfterCS1, CS2ClueViewed, AfterCS2, CS3ClueViewed,
             AfterCS3, PlayDogBG1stAnim, AfterDogZoomOpen, AfterDogPill, PaperDragProcess, AfterScrewDrag, Process100,
             AfterPuzzle, ShowTaskOneCompleted, TaskOne, JustShowTask, ShowStartTask, PlayOutro, OnPlayCommonAnimation,
             OnPlayAnimationWithUsingID)

 private:
  void Replay() override;
  void FirstVisit() override { ShowStartTask(); }
  void OpenGates();
};

}  // namespace QM_Common::QM_Level_911
