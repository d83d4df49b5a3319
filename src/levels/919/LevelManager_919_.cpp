/*
 * Carries the story of level 919 through its rooms: its operations answer what happens in the
 * scene by playing steps, opening close-ups, finishing hints and saving markers. Replay reads the
 * markers and finished steps back and restores the state they stand for. ReadStars, ReadChart and
 * ReadBands hold what an event and its replay have in common; they save nothing, so the event's
 * own method sets the marker. A riddle's panel stays shut until its clue has set the matching
 * flag.
 */
#include "levels/919/LevelManager_919_.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/puzzles/SolvingManager.h"
#include "level/story/BaseCutsceneManager.h"
#include "levels/919/Hints.h"
#include "levels/919/MapFix.h"

COMPONENT(QM_Common::QM_Level_919::LevelManager_919_)

namespace QM_Common::QM_Level_919 {

using namespace Hints_919;

void LevelManager_919_::ShowFirstTask() {
  // Replay sets isPlay when the marker was saved, so the task isn't shown again.
  if (!isPlay) ShowTaskOnce("FirstTask");
}

// Shop: the book tells how the stars stand, and two tiles are missing on the stove.

void LevelManager_919_::ReadStars() {
  // Besides the flag that SolvingPanel asks for, the riddle's host must be allowed to show its
  // canvas, and the block over the table has to go.
  BG1_SolvingManager->CanShowSolvingCanvas = true;
  BG1ClueViwed = true;
  Hide(BG1SolvingBlock);
}
void LevelManager_919_::BG1SolvingClue() {
  Mark("BG1ClueViewed");
  ReadStars();
}
void LevelManager_919_::SolvingPanel() {
  if (BG1ClueViwed) Show(BG1SolvingPanel);
}
void LevelManager_919_::BG1SolvingComplete() {
  CompleteHint(solveStars);
  SelectHint(solveStars);
  OpenZS(3);
  Play(4, 0);
}
void LevelManager_919_::FlapOpened() {
  // Both tiles are released together, since they may be placed in any order.
  for (const int tile : {0, 1}) {
    CanDrag(17, tile);
    CanText(17, tile);
  }
}
void LevelManager_919_::AnswerAtGap() {
  // Step 2, 0 is the opened flap, as in Replay. Before it, the answer is that it's too early for
  // tiles.
  BaseLevelManager->ShowAlphaText(Done(2, 0) ? "QM_L919_Say_17_0" : "QM_L919_Early_Tiles");
}
void LevelManager_919_::PuzzlePieceDrag() {
  // One tile alone changes nothing; the second, whichever it is, brings the button.
  if (Done(17, 0) && Done(17, 1)) Show(PuzzleButton);
}
void LevelManager_919_::PuzzleComplete() {
  CompleteHint(puzzleTiles);
  SelectHint(tiledStove);
  NextHint(tiledStove, toMaps);
  CloseZS();
  OpenZS(5);
  Play(6, 0);
}
void LevelManager_919_::Task1Completed() {
  TaskDone(0, 1);
  Mark("FirstTaskCompleted");
}

// Map room: a key's head turns the map, and behind it lies the lectern's book.

void LevelManager_919_::KeyHintProb() {
  // The right sheet hangs on the wall now, so the map's next hint is the key's head.
  CompleteHint(exitLeftButton);
  NextHint(wallMap, dropKeyHead);
}
void LevelManager_919_::BG2BookRemove() {
  Mark("BookRemove");
  UseUp(6, 0);
}
void LevelManager_919_::BG2SolvingPannel() {
  // Unlocks the panel and shows it. Later requests can go through BG2PannelActive, which does
  // nothing while the flag is unset.
  BG2_SolvingManager->CanShowSolvingCanvas = true;
  BG2Pannel = true;
  BG2PannelActive();
}
void LevelManager_919_::BG2PannelActive() {
  if (BG2Pannel) Show(BG2SolvingPanel);
}
void LevelManager_919_::BG2SolvingComplete() {
  CompleteHint(solvePictures);
  CloseZS();
  Play(9, 0);
}

// Archive: the anchor of the old chart stands on the casket, too.

void LevelManager_919_::ReadChart() {
  BG3_SolvingManager->CanShowSolvingCanvas = true;
  BG3ClueViwed = true;
  // The casket's lock is told too that its clue was seen.
  CluesSeen(baseNumberSolving);
}
void LevelManager_919_::BG3Solvingclue() {
  Mark("BG3SolvingClueViewed");
  ReadChart();
}
void LevelManager_919_::BG3Cluebool() {
  if (BG3ClueViwed) Show(BG3SolvingPanel);
}
void LevelManager_919_::BG3SolvingComplete() {
  CompleteHint(lockBaseNumberSolving);
  NextHint(casket, takeRightHalfOfASeal);
  OpenZS(16);
  Play(12, 0);
}
void LevelManager_919_::BG3DoorLockPick() {
  // Parts 0 and 1 may be done in any order; part 2 plays once both are.
  if (Done(13, 0) && Done(13, 1)) Play(13, 2);
}

// Roof: the boat lift opens to the lighthouse in the telescope.

void LevelManager_919_::ReadBands() {
  // Kept apart from BG4SolvingPannel so that a replay unlocks the panel without opening it.
  BG4_SolvingMnager->CanShowSolvingCanvas = true;
  BG4Pannel = true;
}
void LevelManager_919_::BG4SolvingPannel() {
  Mark("BG4SolvingPannel");
  ReadBands();
  BG4SolvingPannelProb();
}
void LevelManager_919_::BG4SolvingPannelProb() {
  if (BG4Pannel) Show(BG4SolvingPanel);
}
void LevelManager_919_::BG4SolvingComplete() {
  CompleteHint(solveBands);
  CloseAllZS();
  Play(18, 0);
}
void LevelManager_919_::Task2Completed() {
  TaskDone(1);
  Mark("SecondTaskCompleted");
}

// Restores the state behind each marker, without the close-ups and hint selections that belonged
// to the moment. Where the event called Play, CanPlay stands here with the same step: 4, 0 for the
// solved stars, for example.
void LevelManager_919_::Replay() {
  if (Has("FirstTask")) isPlay = true;
  if (Has("FirstTaskCompleted")) TaskDone(0, 1);
  if (Has("SecondTaskCompleted")) TaskDone(1);
  // The marker alone isn't enough: if item 1 isn't held, it is sent again.
  if (Has("ScrewDriver") && !Held(1)) Fly(1);
  // The order matters. With both markers the canvas is shown and then hidden; with the first alone
  // the scene was broken off, and its canvas stays.
  if (Has("FirstCutscenePlay")) Show(baseCutsceneManager->CutsceneBlockCanvas[0]);
  if (Has("FirstCutsceneEnded")) Hide(baseCutsceneManager->CutsceneBlockCanvas[0]);
  if (Has("BG1ClueViewed")) ReadStars();
  if (Has("BG1SolvingComplete")) {
    CompleteHint(solveStars);
    CanPlay(4, 0);
  }
  // The flap has no marker here; the finished step itself tells that it is open.
  if (Done(2, 0)) FlapOpened();
  if (Has("PuzzleDrag")) PuzzlePieceDrag();
  if (Has("PuzzleComplete")) CanPlay(6, 0);
  // Called directly, without the 0.4 seconds that KeyHeadRemove waits.
  if (Has("KeyHeadRemove")) KeyInvenprob1();
  if (Has("BookRemove")) UseUp(6, 0);
  if (Has("BG2Pannel")) {
    BG2_SolvingManager->CanShowSolvingCanvas = true;
    BG2Pannel = true;
  }
  if (Has("31Complete")) KeyHintProb();
  // Not Map_fix, which would save the marker once more.
  if (Has("MapFix")) MapMove->StaysRight();
  if (Has("BG2SolvingComplete")) {
    CompleteHint(solvePictures);
    CanPlay(9, 0);
  }
  if (Has("BG1_SideSolving")) BG1_SolvingManager->ShowSolvingSideHint();
  if (Has("BG2_SideSolving")) BG2_SolvingManager->ShowSolvingSideHint();
  if (Has("BG3_SideSolving")) baseNumberSolving->ShowSideHintClue();
  if (Has("BG4_SideSolving")) BG4_SolvingMnager->ShowSolvingSideHint();
  if (Has("BG3SolvingComplete")) {
    CompleteHint(lockBaseNumberSolving);
    NextHint(casket, takeRightHalfOfASeal);
    CanPlay(12, 0);
  }
  if (Has("BG3SolvingClueViewed")) ReadChart();
  if (Has("BG3DoorLock") && Done(13, 0) && Done(13, 1)) CanPlay(13, 2);
  if (Has("BG4SolvingPannel")) ReadBands();
  if (Has("Final Door")) {
    CompleteHint(solveBands);
    CanPlay(18, 0);
  }
  if (Has("EndcutsneStart")) Show(baseCutsceneManager->CutsceneBlockCanvas[1]);
}

// Has to follow the methods above: a close-up opened with OpenZS belongs in closeUps, a step that
// is played in steps, an item used up in removes. So 16 is there for BG3SolvingComplete and 13, 2
// for BG3DoorLockPick. Some of the markers are saved by other classes, such as MapFix.
LevelScript::Needs LevelManager_919_::WhatItNeeds() const {
  return {.writes = {"FirstTask", "FirstTaskCompleted", "SecondTaskCompleted", "FirstCutscenePlay",
                     "FirstCutsceneEnded", "BG1ClueViewed", "BookRemove", "MapFix", "BG1_SideSolving",
                     "BG2_SideSolving", "BG3_SideSolving", "BG4_SideSolving", "BG3SolvingClueViewed", "EndcutsneStart"},
          .steps = {{4, 0}, {6, 0}, {9, 0}, {12, 0}, {13, 2}, {18, 0}},
          .closeUps = {3, 5, 16},
          .removes = {4, 6},
          .completes = {solveStars, puzzleTiles, exitLeftButton, solvePictures, lockBaseNumberSolving, solveBands}};
}

}  // namespace QM_Common::QM_Level_919
