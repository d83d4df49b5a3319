/*
 * Moves the level forward as its puzzles, items and machines report progress. A step typically
 * leaves a story marker, then changes the bag, the steps that may be played, or the hints. Replay
 * reads the markers back and restores the state through shared helpers such as TakeUpSyringe and
 * PowerAnalyser, without the delays of the live path. The marker strings tie both paths together,
 * so a name has to change on both sides at once.
 */
#include "levels/908/LevelManager_908.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/puzzles/SolvingManager.h"
#include "level/story/BaseCutsceneManager.h"
#include "level/views/InnerPanelManager.h"
#include "levels/908/Hints.h"

COMPONENT(QM_Common::QM_Level_908::LevelManager_908)

namespace QM_Common::QM_Level_908 {

using namespace Hints_908;

namespace {

constexpr float itemDelay = 0.3f;  // until the eye has seen what happens to an item

}  // namespace

// At the night desk. The key board tells the number of the caretaker's cabinet.

void LevelManager_908::BG1SideSolving() {
  // ReadNumber holds what Replay has to repeat; the marker is left on the live path only.
  ReadNumber();
  Mark("BG1ClueViwed");
}
void LevelManager_908::ReadNumber() {
  CluesSeen(baseNumberSolving);
  Hide(Text1);
  Show(solvingButton);
  baseNumberSolving->SideSolvingManager->CanShowSolvingCanvas = true;
}
void LevelManager_908::BG1Solving() {
  CompleteHint(lockBaseNumberSolving);
  // The two fuses may be taken in either order: with takeFuse0 done the cabinet hints at
  // takeFuse1, otherwise at takeFuse0.
  NextHint(caretakersCabinet, HintDone(takeFuse0) ? takeFuse1 : takeFuse0);
  changeHint(caretakersCabinet);
  OpenZS(0);
  CanPlay(2, 1);
  Hide(ClueButton);
}
void LevelManager_908::PuzzleDrawOpen() {
  CompleteHint(puzzleSwap);
  NextHint(writingDesk, autoNightDesk);
  changeHint(writingDesk);
  CloseZS();
  Play(7, 0);
}

// In the laboratory: needle and bottle become a syringe, the syringe fills a tube, and the tube is spun.

void LevelManager_908::Injuctionadd() {
  // The marker is left before the delay starts, so whoever leaves within those 0.3 seconds still
  // finds the syringe: Replay calls InventoryProb1 itself.
  Mark("ChangeBottletoInjuction");
  TakeUpSyringe();
  CallLater(&LevelManager_908::InventoryProb1, itemDelay);
}
void LevelManager_908::TakeUpSyringe() {
  UseUp(5, 0);
  BaseLevelManager->InnerPanelManager->FindInnerPanel(0)->InventoryObjectUniqueID = 7;
}
void LevelManager_908::InventoryProb1() {
  // The test keeps a repeated call from putting a second item 7 into the bag.
  if (!Held(7)) Put(7);
}
void LevelManager_908::RemoveFillInjuction() {
  Mark("RemoveFillInjuction");
  CallLater(&LevelManager_908::InventoryProb2, itemDelay);
}
void LevelManager_908::TubeWithCapRemove() {
  Mark("RemoveTube");
  CallLater(&LevelManager_908::InventoryProb0, itemDelay);
}
void LevelManager_908::SpinnerMachine1() {
  // The spinner's steps form a chain: 5/2 waits for 5/1, and SpinnerMachine2 plays 5/3 only after
  // 5/2.
  if (Done(5, 1)) Play(5, 2);
}
void LevelManager_908::SpinnerMachine2() {
  if (Done(5, 2)) Play(5, 3);
}

// The analyser takes nothing before both fuses are in.

void LevelManager_908::DNAMachine() {
  Mark("DNAMachine");
  PowerAnalyser();
}
void LevelManager_908::PowerAnalyser() {
  // A call after the first fuse stops here and leaves just the marker; a call after the second
  // finds 6/0 and 6/1 done and opens both wells.
  if (!Done(6, 0) || !Done(6, 1)) return;
  for (const int well : {1, 2}) {
    CanDrag(3, well);
    CanText(3, well);
  }
}
void LevelManager_908::HintProb() {
  NextHint(analyser, HintDone(takeSpunTube) ? dropSpunTube : clickLid);
  Mark("Hintprob");
}
void LevelManager_908::SpinnedTubeDrag() {
  if (Done(3, 3)) Play(3, 4);
}

// Tasks and ending

void LevelManager_908::FirstVisit() {
  // Replay sets this flag from a marker, so it has to run before FirstVisit for the test to work.
  if (istaskPlayed) return;
  baseCutsceneManager->PlayDialog(0);
}
// Whoever leaves during the first words hears them again.
void LevelManager_908::FirstTask() {
  Mark("FirstDialouge");
  ShowTask();
  Mark("FirstTaskShow");
}
void LevelManager_908::Task1_Completed() {
  TaskDone(0, 1);
  Mark("FirstTaskCompleted");
}
void LevelManager_908::Task2_Complteted() {
  TaskDone(1);
  Mark("SecondtaskCompleted");
}
void LevelManager_908::EndCutscenePlay() {
  Mark("CutscenePlay");
  ShowEnding();
}
void LevelManager_908::ShowEnding() { Show(baseCutsceneManager->CutsceneBlockCanvas[0], Skip); }
// Takes back what ShowEnding has shown and breaks off the conversation;
// CutsceneClipPlay::CutSceneSkip ends up here too.
void LevelManager_908::CutsceneEnded() {
  Hide(baseCutsceneManager->CutsceneBlockCanvas[0]);
  baseCutsceneManager->SkipDialogIntheConversation();
  Hide(Skip);
}

void LevelManager_908::Replay() {
  if (Has("FirstDialouge")) istaskPlayed = true;
  if (Has("ChangeBottletoInjuction")) {
    TakeUpSyringe();
    InventoryProb1();
  }
  // Has to follow the block above: with both markers present, item 7 is put into the bag and then
  // used up. The other way round it would be put back after its use.
  if (Has("RemoveFillInjuction")) InventoryProb2();
  if (Has("RemoveTube")) InventoryProb0();
  if (Has("DNAMachine")) PowerAnalyser();
  // Only allows step 5/2, whereas the live SpinnerMachine1 plays it.
  if (Has("SpinnerMachine1") && Done(5, 1)) CanPlay(5, 2);
  if (Has("SpinnerMachine2")) SpinnerMachine2();
  if (Has("SpinnedtubeDrag")) SpinnedTubeDrag();
  if (Has("BG1ClueViwed")) ReadNumber();
  if (Has("BG1Solving")) {
    CompleteHint(lockBaseNumberSolving);
    NextHint(caretakersCabinet, HintDone(takeFuse0) ? takeFuse1 : takeFuse0);
    CanPlay(2, 1);
  }
  if (Has("BG1HintViewed")) baseNumberSolving->ShowSideHintClue();
  // The hint goes straight on to takeKeyCard here, while PuzzleDrawOpen stops at autoNightDesk
  // first.
  if (Has("PuzzleFinish")) {
    CompleteHint(autoNightDesk);
    NextHint(writingDesk, takeKeyCard);
    CloseZS();
    CanPlay(7, 0);
  }
  if (Has("CutscenePlay")) ShowEnding();
  if (Has("Hintprob")) HintProb();
  // Sets IsDraged again, which keeps dialogue 1 silent in CutsceneClipPlay.
  if (Has("Dialoug")) DragFinish(true);
  if (Has("FirstTaskCompleted")) TaskDone(0, 1);
  if (Has("SecondtaskCompleted")) TaskDone(1);
}

// The steps, close-ups and removed items repeat the numbers used above: what is played or opened
// to the player, OpenZS(0), and the items given to UseUp. A new number there belongs here as well.
LevelScript::Needs LevelManager_908::WhatItNeeds() const {
  return {.writes = {"FirstDialouge", "ChangeBottletoInjuction", "RemoveTube", "BG1ClueViwed", "BG1HintViewed",
                     "CutscenePlay", "Hintprob", "FirstTaskCompleted", "SecondtaskCompleted"},
          .steps = {{2, 1}, {3, 1}, {3, 2}, {3, 4}, {5, 2}, {5, 3}, {7, 0}},
          .closeUps = {0},
          .removes = {5, 6, 7}};
}

}  // namespace QM_Common::QM_Level_908
