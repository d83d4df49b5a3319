/*
 * Carries the story from lock to lock: seen clues light a lamp, a solved lock moves its hint on
 * and starts the next animation, and the last task leads to the outro. Events leave markers in the
 * save data, and Replay rebuilds the level from them on a later visit. Many of these methods
 * therefore run both live and in Replay, and must bear being called on a scene that has just been
 * loaded. The intro comes first, and isIntroEnd tells Skip which cutscene it is ending.
 */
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

// Item numbers, used both to let an item fly and to ask whether it is held.
enum Item { hand = 7, card = 10 };
constexpr int lastProgress = 5;  // steps that the last task counts

}  // namespace

void LevelManager_914::ClueSeen(const Ref<Object>& lamp, const Ref<BaseNumberSolving>& lock) {
  Show(lamp);
  CluesSeen(lock);
}

// Hall: music lures the cat from her cushion, and the cushion knows the cupboard's number.

void LevelManager_914::afterChipFix() {
  CloseZS();
  Play(0, 2);
}
void LevelManager_914::onS1ClueViewed() { ClueSeen(s1Panel, S1); }
void LevelManager_914::afterS1() {
  CompleteHint(lockS1);
  // The cupboard is selected and its hint moved on, so the next hint asks for the key and no
  // longer for the number.
  SelectHint(cupboard);
  NextHint(cupboard, takeKitchenKey);
  Play(2, 1);
}

// Kitchen: grandmother is asked before anything of hers is opened.

void LevelManager_914::afterGrannyZoomViewed() {
  // The exchange sets the flag and returns its old value, so a second look ends here and neither
  // the talk nor the hint is repeated.
  if (std::exchange(isGrannyZoomViewed, true)) return;
  CompleteHint(grandmother);
  // A talk that was already heard to its end is not played again; the close-ups below are still
  // opened.
  if (!Has("GrannyDialogEnd")) baseCutsceneManager->PlayDialogueIn(4, 1);
  Show(zsToEnableAfterGranny);
}
void LevelManager_914::onS2ClueViewed() { ClueSeen(s2Panel, S2); }
void LevelManager_914::afterS2() {
  CompleteHint(lockS2);
  SelectHint(sideboard);
  NextHint(sideboard, takeRing);
  Play(6, 0);
}
void LevelManager_914::afterPendentCollect() { Play(8, 2); }

// Attic: Klara's desk holds a punched card, and grandfather's machine gives the clock's hand for it.

void LevelManager_914::onS3ClueViewed() {
  CompleteHint(trunk);
  ClueSeen(s3Panel, S3);
}
void LevelManager_914::afterS3() {
  CompleteHint(lockS3);
  SelectHint(desk);
  NextHint(desk, clickDrawer);
  Play(10, 0);
}
void LevelManager_914::onS4ClueViewed() {
  CompleteHint(telegram);
  // The question gives way to the keys, which cannot be used before the telegram was read.
  Hide(s4NotNow);
  Show(s4Panel);
}
// Called by name from S4Manager, so a new name here must be changed there too.
void LevelManager_914::afterS4() {
  CompleteHint(solveKeypad);
  Show(s4Pin);
  Hide(s4Zoom, s4ClueZoom);
  CanDrag(11, 0);
  CanText(11, 0);
}
void LevelManager_914::cardCollect() { Fly(card); }
void LevelManager_914::handCollect() { Fly(hand); }
void LevelManager_914::afterHandFix() {
  CloseZS();
  Play(16, 0);
}
void LevelManager_914::afterPuzzle() {
  CompleteHint(puzzleMoon);
  SelectHint(puzzleMoon);
  NextHint(puzzleMoon, autoClockCase);
  Play(15, 1);
}

// Tasks and cutscenes

void LevelManager_914::ShowTaskOneCompleted() { NextTask(0); }
void LevelManager_914::ShowTaskTwoCompleted() {
  Progress(lastProgress);
  // The outro follows 2 + 3 = 5 after the last step; Replay enters at TaskTwo and waits only the
  // 3.
  CallLater(&LevelManager_914::TaskTwo, 2);
}
void LevelManager_914::TaskTwo() {
  TaskDone(1);
  CallLater(&LevelManager_914::playOutro, 3);
}

void LevelManager_914::introEnd() {
  // HideIntro sets isIntroEnd, so from here on Skip completes the level.
  HideIntro();
  ShowTask();
  baseCutsceneManager->SkipDialogIntheConversation();
  Mark("introEnd");
}
void LevelManager_914::HideIntro() {
  isIntroEnd = true;
  Hide(intro, skip);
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
  if (Has("S1")) SolutionKnown(ss1, S1);
  if (Has("S2")) SolutionKnown(ss2, S2);
  if (Has("S3")) SolutionKnown(ss3, S3);
  if (Has("S4")) Show(ss4);
  // Names of operations, listed in the order of the story, as later ones build on hints that
  // earlier ones moved on.
  Again({"afterChipFix", "onS1ClueViewed", "afterS1", "onS2ClueViewed", "afterS2", "afterGrannyZoomViewed",
         "afterPendentCollect", "onS3ClueViewed", "afterS3", "onS4ClueViewed", "afterS4", "afterHandFix", "afterPuzzle",
         "ShowTaskOneCompleted"});
  if (Has("cardCollect") && !Held(card)) Fly(card);  // the player sees what the last visit still gave
  if (Has("handCollect") && !Held(hand)) Fly(hand);
  if (Has("ShowTaskTwoCompleted")) TaskTwo();
  // Must come before playOutro, which shows the skip button that HideIntro hides.
  if (Has("introEnd")) HideIntro();
  // TaskTwo above may have set a delayed outro; playOutro cancels it and starts at once.
  if (Has("playOutro")) playOutro();
}
void LevelManager_914::SolutionKnown(const Ref<Object>& solution, const Ref<BaseNumberSolving>& lock) {
  // The lock must know that its side hint was given, or only the picture would come back.
  lock->IsSideHintViewed = true;
  Show(solution);
}

LevelScript::Needs LevelManager_914::WhatItNeeds() const {
  return {.writes = {"S1", "S2", "S3", "S4"},
          .steps = {{0, 2}, {2, 1}, {6, 0}, {8, 2}, {10, 0}, {11, 0}, {15, 1}, {16, 0}},
          .closeUps = {4},
          .completes = {lockS1, grandmother, lockS2, trunk, lockS3, telegram, solveKeypad, puzzleMoon},
          .progress = lastProgress};
}

}  // namespace QM_Common::QM_Level_914
