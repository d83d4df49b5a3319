#include "levels/911/LevelManager_911.h"

#include "engine/Class.h"
#include "level/story/OnPlayAnimation.h"
#include "levels/911/Hints.h"

COMPONENT(QM_Common::QM_Level_911::LevelManager_911)

namespace QM_Common::QM_Level_911 {

using namespace Hints_911;

namespace {

constexpr float outroDelay = 3;  // while the phone ticks the task

}  // namespace

// Three ways on, one behind the other: each opens when all before it and its own things are done.

void LevelManager_911::BG1Process() {
  --bg1Count;
  OpenGates();
}
void LevelManager_911::BG2Process() {
  --bg2Count;
  OpenGates();
}
void LevelManager_911::BG3Process() {
  --bg3Count;
  OpenGates();
}
void LevelManager_911::OpenGates() {
  if (bg1Count > 0) return;
  Hide(bg1B);
  if (bg2Count > 0) return;
  Hide(bg2B);
  if (bg3Count > 0) return;
  Hide(bg3B);
}

// On the platform: a dog lies on the iron key, and the parcels behind the two keyholes hold a lever.

void LevelManager_911::PlayDogBG1stAnim() {
  if (!Done(19, 0)) Play(19, 0);
}
void LevelManager_911::AfterDogZoomOpen() {
  if (!Done(19, 1)) Play(19, 1);
  Mark("AfterDogZoomOpen");
}
void LevelManager_911::AfterDogPill() {
  Play(19, 2);
  Mark("AfterDogPill");
}
void LevelManager_911::LockKeyDragProcess() {
  if (--lockKeyDragCount == 0) Show(cs1B);
}
void LevelManager_911::AfterCS1() {
  CompleteHint(solveParcels);
  OpenZS(2, false);
  CanPlay(7, 2);
  Mark("AfterCS1");
}

// The ticket machine asks for a number of the timetable.

void LevelManager_911::CS2ClueViewed() {
  Show(SolvingPanel_2);
  Hide(cs2NotNow);
  Mark("CS2ClueViewed");
}
void LevelManager_911::AfterCS2() {
  CompleteHint(solveKeypad);
  UseUp(8);
  Play(10, 1);
  Mark("AfterCS2");
}

// The clock goes on from where Klara's watch has stopped.

void LevelManager_911::AfterCS3() {
  Show(cs3Ans);
  CompleteHint(solveClock);
  UseUp(4);
  CanPlay(13, 0);
  if (!Done(13, 0)) OpenZS(10, false);  // else the weight has risen in an earlier visit
  Mark("AfterCS3");
}

// The signal box

void LevelManager_911::PaperDragProcess() {
  if (--paperDragCount == 0) Show(lastB);
}
void LevelManager_911::AfterScrewDrag() {
  UseUp(15);
  Mark("AfterScrewDrag");
}
void LevelManager_911::AfterPuzzle() {
  CompleteHint(puzzleRails);
  Play(17, 2);
  Mark("AfterPuzzle");
}

void LevelManager_911::ShowStartTask() {
  if (!isJustShowTaskShown) ShowTaskOnce("ShowStartTask");
}
void LevelManager_911::ShowTaskOneCompleted() {
  TaskOne();
  Mark("ShowTaskOneCompleted");
}
void LevelManager_911::TaskOne() {
  TaskDone(0);
  CallLater(&LevelManager_911::PlayOutro, outroDelay);
}
void LevelManager_911::PlayOutro() {
  Show(outro, skip);
  Mark("PlayOutro");
}

void LevelManager_911::OnPlayAnimationWithUsingID(int IDA) { onPlayAnimation->PlayAnimation(IDA); }

void LevelManager_911::Replay() {
  for (const char* const key : {"LockKeyDragProcess1", "LockKeyDragProcess2"})
    if (Has(key)) LockKeyDragProcess();
  if (Has("AfterCS1")) {
    CompleteHint(solveParcels);
    CanPlay(7, 2);
  }
  for (const char* const step : {"BG1Process1", "BG1Process2", "BG1Process3", "BG1Process4"})
    if (Has(step)) BG1Process();
  if (Has("CS2ClueViewed")) CS2ClueViewed();
  if (Has("AfterCS2")) {
    CompleteHint(solveKeypad);
    UseUp(8);
    CanPlay(10, 1);
  }
  if (Has("BG2Process1")) BG2Process();
  if (Has("AfterCS3")) {
    Show(cs3Ans);
    CompleteHint(solveClock);
    UseUp(4);
    CanPlay(13, 0);
    CanPlay(14, 2);  // the hands outside go as soon as they are seen
  }
  for (const char* const step : {"BG3Process1", "BG3Process2", "BG3Process3"})
    if (Has(step)) BG3Process();
  for (const char* const half : {"PaperDragProcess1", "PaperDragProcess2"})
    if (Has(half)) PaperDragProcess();
  if (Has("AfterDogZoomOpen")) AfterDogZoomOpen();
  if (Has("AfterDogPill") && !Done(19, 2)) Play(19, 2);
  if (Has("AfterPuzzle")) {
    CompleteHint(puzzleRails);
    CanPlay(17, 2);
  }
  if (Has("AfterScrewDrag")) UseUp(15);
  if (Has("ShowTaskOneCompleted")) TaskOne();
  if (Has("ShowStartTask")) isJustShowTaskShown = true;
  if (Has("PlayOutro")) Show(outro, skip);
  if (Has("CS1")) Show(css1);
  if (Has("CS2")) Show(css2);
  if (Has("CS3")) Show(css3);
}

LevelScript::Needs LevelManager_911::WhatItNeeds() const {
  return {.writes = {"CS1", "CS2", "CS3"},
          .steps = {{7, 2}, {10, 1}, {13, 0}, {17, 2}, {19, 0}, {19, 1}, {19, 2}},
          .closeUps = {2, 10},
          .removes = {4, 8, 15}};
}

}  // namespace QM_Common::QM_Level_911
