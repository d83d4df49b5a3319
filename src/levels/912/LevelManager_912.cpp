#include "levels/912/LevelManager_912.h"

#include <string>
#include <utility>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "level/BaseLevelManager.h"
#include "level/hints/BaseHintManager.h"
#include "level/hunts/HiddenGameManager.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/puzzles/PuzzleManager.h"
#include "level/puzzles/SolvingManager.h"
#include "level/story/BaseCutsceneManager.h"
#include "levels/912/Hints.h"

COMPONENT(QM_Common::QM_Level_912::LevelManager_912)

namespace QM_Common::QM_Level_912 {

using namespace Hints_912;

namespace {

enum Item { duster = 3, lampHousing = 13 };

constexpr int firstBatch = 4, hunted = 10;

}  // namespace

void LevelManager_912::PresetShow() {
  if (!Preset) ShowTaskOnce("PresetShow");
}
void LevelManager_912::BG1_Lever() { Play(20, 0); }

// The gear: its bracket wants both screws before the cable can be plugged in.

void LevelManager_912::CanDrag() {
  Mark("Candrag");
  LevelScript::CanDrag(4, 4);
  LevelScript::CanDrag(4, 3);
}
void LevelManager_912::ScrewReturn() {
  switch (--Screw) {
    case 1:
      return Mark("Screw1");
    case 0:
      Mark("ScrewReturn");
      return LevelScript::CanDrag(4, 5);
  }
}

// The sky: darkness, the star lamp and the gear, in any order.

void LevelManager_912::ClosePro() {
  switch (--CloseProjector) {
    case 3:
    case 2:
    case 1:
      return Mark("CloseProjector" + engine::ToText(CloseProjector));
    case 0:
      Mark("CloseProjector");
      Apply(Pro);
      return AllEnd();
  }
}
void LevelManager_912::AllEnd() {
  switch (--End) {
    case 2:
    case 1:
      return Mark("End" + engine::ToText(End));
    case 0:
      Mark("End");
      Mark("Task");
      Play(20, 1);
      return PlayDialog(0);
  }
}
void LevelManager_912::PlayDialog(int id) { baseCutsceneManager->PlayDialogInTheCutsceneNew(id); }

void LevelManager_912::SkipPuzzle() { puzzleManager->OnPlayPuzzleCompletionAnimation.Raise(); }
void LevelManager_912::PuzzleCompleted() {
  CompleteHint(puzzlePlates);
  Play(9, 0);
}
void LevelManager_912::RemoveVaccum() {
  switch (--RemoveV) {
    case 1:
      return Mark("V1");
    case 0:
      Mark("V0");
      return UseUp(duster);
  }
}

// The colour wheel: two panes beside their photographs, and a photograph of the wheel itself.

void LevelManager_912::ActivateSolving() {
  if (Piece == 0) OpenSolving(solvingManager);
}
void LevelManager_912::PieceCount() {
  if (--Piece == 1 || Piece == 0) Mark("PieceCount" + engine::ToText(Piece));
}
void LevelManager_912::OnInnerPannelClue() {
  if (std::exchange(Paper, true)) return;
  Mark("Paper");
  Apply(ClueHide);
  PieceCount();
  ActivateSolving();
}
void LevelManager_912::BG3_SolvingCompleted() {
  CloseZS();
  Play(11, 0);
  CompleteHint(solveColours);
  SelectHint(colourWheel);
  NextHint(colourWheel, takeCog);
}
void LevelManager_912::BG3_HiddenGameCompleted() {
  Hide(HG_B);
  if (!Held(lampHousing) && Usable(lampHousing)) Fly(lampHousing);
  CompleteHint(huntInstruments);
  BaseHintManager->OnObjectHintCompleted(BaseHintManager->GetHintClueObject(huntInstruments));
}

// The strongbox: its number lies under the dust of the star map.

void LevelManager_912::BaseClueViewed() {
  Mark("BaseClueViewed");
  CluesSeen(Base);
}
void LevelManager_912::BaseCompleted() {
  CompleteHint(lockBase);
  SelectHint(strongbox);
  NextHint(strongbox, takeBelt);
  CloseZS();
  Play(13, 1);
}

void LevelManager_912::Replay() {
  if (Has("0")) Show(SH0);
  if (Has("1")) Base->IsSideHintViewed = true;
  if (Has("PresetShow")) Preset = true;
  if (Has("BG1_Lever")) Play(20, 0);
  if (Has("Candrag")) {
    LevelScript::CanDrag(4, 4);
    LevelScript::CanDrag(4, 3);
  }
  if (Has("Screw1")) Screw = 1;
  if (Has("ScrewReturn")) {
    Screw = 0;
    LevelScript::CanDrag(4, 5);
  }
  for (const int left : {3, 2, 1})
    if (Has("CloseProjector" + engine::ToText(left))) CloseProjector = left;
  if (Has("CloseProjector")) {
    CloseProjector = 0;
    Apply(Pro);
  }
  for (const int left : {2, 1})
    if (Has("End" + engine::ToText(left))) End = left;
  if (Has("End")) {
    End = 0;
    Play(20, 1);
  }
  if (Has("Task")) Task();
  if (Has("LevelEnd")) LevelEnd();
  for (const int left : {1, 0})
    if (Has("V" + engine::ToText(left))) RemoveV = left;
  if (Has("PuzzleCompleted")) {
    CompleteHint(puzzlePlates);
    CanPlay(9, 0);
  }
  if (Has("Paper")) {
    Paper = true;
    Apply(ClueHide);
  }
  if (Has("PieceCount1")) Piece = 1;
  if (Has("PieceCount0")) {
    Piece = 0;
    solvingManager->CanShowSolvingCanvas = true;
  }
  if (Has("BG3_SolvingCompleted")) {
    CompleteHint(solveColours);
    NextHint(colourWheel, takeCog);
    CanPlay(11, 0);
  }
  if (Has("BaseClueViewed")) CluesSeen(Base);
  if (Has("Base")) {
    CompleteHint(lockBase);
    NextHint(strongbox, takeBelt);
    CanPlay(13, 1);
  }
  if (Has("OnHiddenGame_Completed")) {
    Hide(HG_B);
    if (!Held(lampHousing)) Put(lampHousing);
    CompleteHint(huntInstruments);
  }
  ReplayHunt();
}
void LevelManager_912::ReplayHunt() {
  const bool isOver = Has("OnHiddenGame_Completed");
  for (int thing = 0; thing < hunted; ++thing) {
    if (!Has("H" + engine::ToText(thing))) continue;
    const bool isEarly = thing < firstBatch;
    Found(hiddenGameManager, isEarly ? thing : thing - firstBatch, isEarly ? 0 : 1, thing);
    if (!isOver && hiddenGameManager->CurrentCount == hunted) hiddenGameManager->ShowDirectCollect();
  }
}

LevelScript::Needs LevelManager_912::WhatItNeeds() const {
  return {.writes = {"0",
                     "1",
                     "PresetShow",
                     "Candrag",
                     "Screw1",
                     "ScrewReturn",
                     "CloseProjector3",
                     "CloseProjector2",
                     "CloseProjector1",
                     "CloseProjector",
                     "End2",
                     "End1",
                     "End",
                     "Task",
                     "V1",
                     "V0",
                     "Paper",
                     "PieceCount1",
                     "PieceCount0",
                     "BaseClueViewed"},
          .steps = {{4, 3}, {4, 4}, {4, 5}, {9, 0}, {11, 0}, {13, 1}, {20, 0}, {20, 1}},
          .removes = {duster},
          .completes = {puzzlePlates, toGallery, toStore, huntInstruments, solveColours, lockBase}};
}

}  // namespace QM_Common::QM_Level_912
