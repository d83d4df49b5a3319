#include "levels/914/LevelManager_914.h"

#include <utility>

#include "engine/Class.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/story/BaseCutsceneManager.h"
#include "levels/914/Hints.h"

COMPONENT(QM_Common::QM_Level_914::LevelManager_914)

namespace QM_Common::QM_Level_914 {

using namespace Hints_914;

namespace {

enum Item { hand = 7, card = 10 };

}  // namespace

void LevelManager_914::ClueSeen(const Ref<Object>& lamp, const Ref<BaseNumberSolving>& lock) {
  Show(lamp);
  CluesSeen(lock);
}

// Hall: music lures the cat from her cushion, and the cushion knows the cupboard's number.

void LevelManager_914::afterChipFix() {
  CloseZS();
  Play(0, 2);
  Mark("afterChipFix");
}
void LevelManager_914::onS1ClueViewed() {
  ClueSeen(s1Panel, S1);
  Mark("onS1ClueViewed");
}
void LevelManager_914::afterS1() {
  CompleteHint(lockS1);
  SelectHint(cupboard);
  NextHint(cupboard, takeKitchenKey);
  CloseZS();
  Play(2, 1);
  Mark("afterS1");
}

// Kitchen: grandmother is asked before anything of hers is opened.

void LevelManager_914::afterGrannyZoomViewed() {
  if (std::exchange(isGrannyZoomViewed, true)) return;
  CompleteHint(grandmother);
  baseCutsceneManager->PlayDialogueNew(1);
  Show(zsToEnableAfterGranny);
  Mark("afterGrannyZoomViewed");
}
void LevelManager_914::onS2ClueViewed() {
  ClueSeen(s2Panel, S2);
  Mark("onS2ClueViewed");
}
void LevelManager_914::afterS2() {
  CompleteHint(lockS2);
  SelectHint(sideboard);
  NextHint(sideboard, takeRing);
  CloseZS();
  Play(6, 0);
  Mark("afterS2");
}
void LevelManager_914::afterPendentCollect() {
  Play(8, 2);
  Mark("afterPendentCollect");
}

// Attic: Klara's desk holds a punched card, and grandfather's machine gives the clock's hand for it.

void LevelManager_914::onS3ClueViewed() {
  CompleteHint(trunk);
  ClueSeen(s3Panel, S3);
  Mark("onS3ClueViewed");
}
void LevelManager_914::afterS3() {
  CompleteHint(lockS3);
  SelectHint(desk);
  NextHint(desk, clickDrawer);
  CloseZS();
  Play(10, 0);
  Mark("afterS3");
}
void LevelManager_914::onS4ClueViewed() {
  CompleteHint(telegram);
  Hide(s4NotNow);
  Show(s4Panel);
  Mark("onS4ClueViewed");
}
void LevelManager_914::FreeSlot() {
  CompleteHint(solveKeypad);
  Show(s4Pin);
  Hide(s4Zoom, s4ClueZoom);
  CanDrag(11, 0);
  CanText(11, 0);
}
void LevelManager_914::afterS4() {
  FreeSlot();
  CloseZS();
  Mark("afterS4");
}
void LevelManager_914::cardCollect() { Fly(card); }
void LevelManager_914::handCollect() { Fly(hand); }
void LevelManager_914::afterHandFix() {
  CloseZS();
  Play(16, 0);
  Mark("afterHandFix");
}
void LevelManager_914::afterPuzzle() {
  CompleteHint(puzzleMoon);
  SelectHint(puzzleMoon);
  NextHint(puzzleMoon, autoClockCase);
  Play(15, 1);
  Mark("afterPuzzle");
}

// Tasks and cutscenes

void LevelManager_914::ShowTaskOneCompleted() {
  TaskOne();
  Mark("ShowTaskOneCompleted");
}
void LevelManager_914::ShowTaskTwoCompleted() {
  Progress(5);
  CallLater(&LevelManager_914::TaskTwo, 2);
  Mark("ShowTaskTwoCompleted");
}
void LevelManager_914::TaskTwo() {
  TaskDone(1);
  CallLater(&LevelManager_914::playOutro, 3);
}

void LevelManager_914::introEnd() {
  isIntroEnd = true;
  Hide(intro, skip);
  ShowTask();
  baseCutsceneManager->SkipDialogIntheConversation();
  Mark("introEnd");
}
void LevelManager_914::playOutro() {
  CancelCalls(&LevelManager_914::playOutro);  // a second one could write into the record of a level that has ended
  Show(outro, skip);
  Mark("playOutro");
}
void LevelManager_914::Skip() {
  if (isIntroEnd)
    LevelCompleted();
  else
    introEnd();
}

void LevelManager_914::Replay() {
  if (Has("S1")) {
    S1->IsSideHintViewed = true;
    Show(ss1);
  }
  if (Has("S2")) {
    S2->IsSideHintViewed = true;
    Show(ss2);
  }
  if (Has("S3")) {
    S3->IsSideHintViewed = true;
    Show(ss3);
  }
  if (Has("S4")) Show(ss4);
  if (Has("afterChipFix")) CanPlay(0, 2);
  if (Has("onS1ClueViewed")) ClueSeen(s1Panel, S1);
  if (Has("afterS1")) {
    CompleteHint(lockS1);
    CanPlay(2, 1);
  }
  if (Has("onS2ClueViewed")) ClueSeen(s2Panel, S2);
  if (Has("afterS2")) {
    CompleteHint(lockS2);
    CanPlay(6, 0);
  }
  if (Has("afterGrannyZoomViewed")) {
    isGrannyZoomViewed = true;
    CompleteHint(grandmother);
    if (!Has("GrannyDialogEnd")) baseCutsceneManager->PlayDialogueNew(1);
    Show(zsToEnableAfterGranny);
  }
  if (Has("afterPendentCollect")) CanPlay(8, 2);
  if (Has("onS3ClueViewed")) {
    CompleteHint(trunk);
    ClueSeen(s3Panel, S3);
  }
  if (Has("afterS3")) {
    CompleteHint(lockS3);
    CanPlay(10, 0);
  }
  if (Has("onS4ClueViewed")) {
    CompleteHint(telegram);
    Hide(s4NotNow);
    Show(s4Panel);
  }
  if (Has("afterS4")) FreeSlot();
  if (Has("cardCollect") && !Held(card)) Fly(card);
  if (Has("afterHandFix") && !Done(16, 0)) Play(16, 0);
  if (Has("afterPuzzle")) {
    CompleteHint(puzzleMoon);
    NextHint(puzzleMoon, autoClockCase);
    CanPlay(15, 1);
  }
  if (Has("handCollect") && !Held(hand)) Fly(hand);
  if (Has("ShowTaskOneCompleted")) TaskOne();
  if (Has("ShowTaskTwoCompleted")) TaskTwo();
  if (Has("introEnd")) {
    isIntroEnd = true;
    Hide(intro, skip);
  }
  if (Has("playOutro")) playOutro();
}

LevelScript::Needs LevelManager_914::WhatItNeeds() const {
  return {.writes = {"introEnd", "onS1ClueViewed", "onS2ClueViewed", "onS3ClueViewed", "onS4ClueViewed",
                     "afterGrannyZoomViewed", "ShowTaskOneCompleted", "ShowTaskTwoCompleted", "playOutro", "S1", "S2",
                     "S3", "S4"},
          .steps = {{0, 2}, {2, 1}, {6, 0}, {8, 2}, {10, 0}, {11, 0}, {15, 1}, {16, 0}},
          .completes = {lockS1, grandmother, lockS2, trunk, lockS3, telegram, solveKeypad, puzzleMoon}};
}

}  // namespace QM_Common::QM_Level_914
