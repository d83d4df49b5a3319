/*
 * Carries the story of this level: what the player does arrives as a call, which plays steps,
 * completes hints and leaves markers. Tasks free in their order share IsLast, which lowers a
 * counter, marks what is left and returns true on reaching zero. The last part of the projector
 * counts in turn towards AllEnd, which starts the closing dialog. Replay builds the state up again
 * from the markers, and WhatItNeeds lists the markers, steps, items and hints used here.
 */
#include "levels/912/LevelManager_912.h"

#include <algorithm>
#include <string>
#include <utility>
#include <vector>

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

// Things 0 to 3 of the hunt form the first batch, 4 to 9 the second.
constexpr int firstBatch = 4, hunted = 10;

// Things that may be done in any order. Each has the marker that says how many of them are left.
struct Countdown {
  // Also the key by which IsLast finds the entry.
  int LevelManager_912::*left;
  std::vector<std::string> markers;  // by what is left
};
// The place in the list is the number left: Screw at 1 writes Screw1, at 0 ScrewReturn. A list
// needs at least as many markers as its counter starts with, since at() throws beyond the end.
const Countdown countdowns[] = {
    {&LevelManager_912::Screw, {"ScrewReturn", "Screw1"}},
    {&LevelManager_912::CloseProjector, {"CloseProjector", "CloseProjector1", "CloseProjector2", "CloseProjector3"}},
    {&LevelManager_912::End, {"End", "End1", "End2"}},
    {&LevelManager_912::RemoveV, {"V0", "V1"}},
    {&LevelManager_912::Piece, {"PieceCount0", "PieceCount1"}}};

}  // namespace

void LevelManager_912::PresetShow() {
  // Replay sets Preset when the marker is there, which keeps the task from being shown again.
  if (!Preset) ShowTaskOnce("PresetShow");
}
void LevelManager_912::BG1_Lever() { Play(20, 0); }

bool LevelManager_912::IsLast(int LevelManager_912::*left) {
  // A counter at zero stays there, so a repeated call can't finish a task twice.
  if (this->*left == 0) return false;
  // The counter must stand in countdowns, because the result is used without a test for the end.
  const auto found = std::ranges::find(countdowns, left, &Countdown::left);
  Mark(found->markers.at(--(this->*left)));
  return this->*left == 0;
}

// The gear: its bracket wants both screws before the cable can be plugged in.

void LevelManager_912::CanDrag() {
  Mark("Candrag");
  LevelScript::CanDrag(4, 4);
  LevelScript::CanDrag(4, 3);
}
void LevelManager_912::ScrewReturn() {
  if (IsLast(&LevelManager_912::Screw)) LevelScript::CanDrag(4, 5);
}

// The sky: darkness, the star lamp and the gear, in any order.

void LevelManager_912::ClosePro() {
  // Only the last step here counts as one of the things AllEnd waits for.
  if (!IsLast(&LevelManager_912::CloseProjector)) return;
  Apply(Pro);
  AllEnd();
}
void LevelManager_912::AllEnd() {
  if (!IsLast(&LevelManager_912::End)) return;
  Mark("Task");
  Play(20, 1);
  PlayDialog(0);
}
void LevelManager_912::PlayDialog(int id) { baseCutsceneManager->PlayDialogInTheCutsceneNew(id); }

// Raises the puzzle's own event, so its listeners run as they do for a solved puzzle.
void LevelManager_912::SkipPuzzle() { puzzleManager->OnPlayPuzzleCompletionAnimation.Raise(); }
void LevelManager_912::PuzzleCompleted() { Play(9, 0); }
void LevelManager_912::RemoveVaccum() {
  if (IsLast(&LevelManager_912::RemoveV)) UseUp(duster);
}

// The colour wheel: two panes beside their photographs, and a photograph of the wheel itself.

void LevelManager_912::ActivateSolving() {
  if (Piece == 0) OpenSolving(solvingManager);
}
void LevelManager_912::PieceCount() { IsLast(&LevelManager_912::Piece); }
void LevelManager_912::OnInnerPannelClue() {
  // Sets Paper and returns its old value, so only the first look lowers Piece.
  if (std::exchange(Paper, true)) return;
  Mark("Paper");
  Apply(ClueHide);
  // Has to come before ActivateSolving, or this photograph, seen last, would find Piece still at 1
  // and leave the wheel closed.
  PieceCount();
  ActivateSolving();
}
void LevelManager_912::BG3_SolvingCompleted() {
  Play(11, 0);
  CompleteHint(solveColours);
  SelectHint(colourWheel);
  NextHint(colourWheel, takeCog);
}
void LevelManager_912::BG3_HiddenGameCompleted() {
  Hide(HG_B);
  // Replay names this operation too, so the housing must not fly in again for a player who holds
  // it.
  if (!Held(lampHousing) && Usable(lampHousing)) Fly(lampHousing);
  CompleteHint(huntInstruments);
  BaseHintManager->OnObjectHintCompleted(BaseHintManager->GetHintClueObject(huntInstruments));
}

// The strongbox: its number lies under the dust of the star map.

void LevelManager_912::BaseClueViewed() { CluesSeen(Base); }
void LevelManager_912::BaseCompleted() {
  CompleteHint(lockBase);
  SelectHint(strongbox);
  NextHint(strongbox, takeBelt);
  Play(13, 1);
}

void LevelManager_912::Replay() {
  // Runs from the most left to the least, so the furthest progress wins: with CloseProjector3 and
  // CloseProjector2 both written, the counter ends at 2. Without a marker it keeps its starting
  // value.
  for (const auto& [left, markers] : countdowns)
    for (int i = std::ssize(markers) - 1; i >= 0; --i)
      if (Has(markers[i])) this->*left = i;
  if (Has("0")) Show(SH0);
  if (Has("1")) Base->IsSideHintViewed = true;
  if (Has("PresetShow")) Preset = true;
  // Marker and operation are spelt differently, so both are named.
  Again("Candrag", "CanDrag");
  // From here the results of finished countdowns are applied directly; going through IsLast would
  // count down once more.
  if (Has("ScrewReturn")) LevelScript::CanDrag(4, 5);
  if (Has("CloseProjector")) Apply(Pro);
  if (Has("End")) Play(20, 1);
  if (Has("Paper")) {
    Paper = true;
    Apply(ClueHide);
  }
  // Stands for the last photograph seen: the wheel may be opened again, but isn't opened by
  // itself.
  if (Has("PieceCount0")) solvingManager->CanShowSolvingCanvas = true;
  Again({"BG1_Lever", "PuzzleCompleted", "BG3_SolvingCompleted", "BaseClueViewed", "Task", "LevelEnd"});
  Again("Base", "BaseCompleted");
  Again("OnHiddenGame_Completed", "BG3_HiddenGameCompleted");
  ReplayHunt();
}
void LevelManager_912::ReplayHunt() {
  // Tells a hunt whose end was marked from one that was left after the last find.
  const bool isOver = Has("OnHiddenGame_Completed");
  for (int thing = 0; thing < hunted; ++thing) {
    if (!Has("H" + engine::ToText(thing))) continue;
    const bool isEarly = thing < firstBatch;
    // The position starts anew in the second batch: thing 6 is number 2 of batch 1, while the last
    // argument keeps the 6.
    Found(hiddenGameManager, isEarly ? thing : thing - firstBatch, isEarly ? 0 : 1, thing);
    // All ten are found but the end isn't marked, so the collecting is still to be shown.
    if (!isOver && hiddenGameManager->CurrentCount == hunted) hiddenGameManager->ShowDirectCollect();
  }
}

LevelScript::Needs LevelManager_912::WhatItNeeds() const {
  Needs needs{.writes = {"0", "1", "Candrag", "Paper"},
              .steps = {{4, 3}, {4, 4}, {4, 5}, {9, 0}, {11, 0}, {13, 1}, {20, 0}, {20, 1}},
              .removes = {duster},
              .completes = {toGallery, toStore, huntInstruments, solveColours, lockBase}};
  // Taken from the table, so a marker added there is listed here as well.
  for (const Countdown& some : countdowns)
    needs.writes.insert(needs.writes.end(), some.markers.begin(), some.markers.end());
  return needs;
}

}  // namespace QM_Common::QM_Level_912
