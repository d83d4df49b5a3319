/*
 * Keeps the level's story in step with its puzzles and save markers. During play, the event
 * methods set markers, complete hints and start the next step. On return, Replay looks for the
 * markers and rebuilds that state largely with the same calls, but with Put where play used Fly,
 * and CanPlay where it used Play. A change to an event method therefore usually needs its match in
 * Replay.
 */
#include "levels/916/LevelManager_916.h"

#include <string>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "level/hunts/HiddenGameManager.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/puzzles/SolvingManager.h"
#include "levels/916/Hints.h"

COMPONENT(QM_Common::QM_Level_916::LevelManager_916)

namespace QM_Common::QM_Level_916 {

using namespace Hints_916;

namespace {

constexpr int star = 18;  // what is won in the trough

}  // namespace

void LevelManager_916::PresetShow() {
  // The key is the one Replay tests to set Preset again.
  ShowTaskOnce("PresetShow");
  Preset = true;
}

// Miners' hall: the signs of the dark drift free the gate's key.

void LevelManager_916::BG1_ClueViewed() {
  Mark("BG1_ClueViewed");
  solvingManager->CanShowSolvingCanvas = true;
}
void LevelManager_916::BG1_SolvingCompleted() {
  // Opening the panel and selecting the hint belong to the moment of solving; Replay leaves both
  // out.
  OpenIP(1);
  CanPlay(1, 0);
  SelectHint(gateControl);
  NextHint(gateControl, takeGateKey);
  CompleteHint(solveSigns);
}

// Crystal cave: the number on the wall opens the chest with the second eye.

void LevelManager_916::BG2_ClueViewed() {
  Mark("BG2_ClueViewed");
  CluesSeen(Base);
}
void LevelManager_916::BG2_BaseCompleted() {
  SelectHint(minersChest);
  NextHint(minersChest, takeCrystalEyeAtMinersChest);
  CompleteHint(lockBase);
  OpenIP(5);
  CanPlay(5, 0);
}

// Shared by HG_Completed and Replay, so it must hold nothing that may happen only once.
void LevelManager_916::EmptyTrough() {
  Hide(HG_B);
  CompleteHint(huntTrough);
}
void LevelManager_916::HG_Completed() {
  Mark("OnHiddenGame_Completed");
  // A star already held isn't given a second time.
  if (!Held(star) && Usable(star)) Fly(star);
  EmptyTrough();
}
void LevelManager_916::PuzzleCompleted() {
  CompleteHint(puzzleGems);
  Play(6, 1);
}

void LevelManager_916::Replay() {
  if (Has("PresetShow")) Preset = true;
  if (Has("0")) Show(SH0);
  if (Has("1")) Base->IsSideHintViewed = true;
  if (Has("BG1_ClueViewed")) solvingManager->CanShowSolvingCanvas = true;
  if (Has("BG1_SolvingCompleted")) {
    NextHint(gateControl, takeGateKey);
    CompleteHint(solveSigns);
    CanPlay(1, 0);
  }
  if (Has("BG2_ClueViewed")) CluesSeen(Base);
  if (Has("Base")) {
    NextHint(minersChest, takeCrystalEyeAtMinersChest);
    CompleteHint(lockBase);
    CanPlay(5, 0);
  }
  if (Has("OnHiddenGame_Completed")) {
    // Also helps a record that has the marker but not the star, as when the player left before it
    // arrived.
    if (!Held(star) && Usable(star)) Put(star);
    EmptyTrough();
  }
  // Whoever left right after the last find gets what was won.
  for (int i = 0; i < 6; ++i)
    if (Has("H" + engine::ToText(i))) {
      // Markers H0 to H5 stand for finds 0 to 5, and each is restored on its own.
      Found(hiddenGameManager, i, i);
      // Checked after each restored find: with all six there but no completion marker, the
      // collecting step is shown directly.
      if (!Has("OnHiddenGame_Completed") && hiddenGameManager->CurrentCount == 6)
        hiddenGameManager->ShowDirectCollect();
    }
  if (Has("Puzzz")) {
    CompleteHint(puzzleGems);
    CanPlay(6, 1);
  }
  if (Has("Task0")) Task0();
  if (Has("Task")) Task();
  // The space at the end is part of the key.
  if (Has("LevelEnd ")) LevelEnd();
}

LevelScript::Needs LevelManager_916::WhatItNeeds() const {
  // Steps and panels match the calls above, such as CanPlay(5, 0) and OpenIP(5); keep them
  // together.
  return {.writes = {"OnHiddenGame_Completed", "Base", "Puzzz", "0", "1"},
          .steps = {{1, 0}, {5, 0}, {6, 1}},
          .panels = {1, 5}};
}

}  // namespace QM_Common::QM_Level_916
