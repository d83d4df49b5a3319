/*
 * Carries the story from lock to lock. A clue leaves a marker and is reported to its lock, and a
 * solved lock closes the close-up, plays its step and completes its hint. Replay rebuilds this
 * from the markers, mostly by allowing a step where the live path plays it. Doors and the floor
 * puzzle go through their live methods again.
 */
#include "levels/909/LevelManager_909.h"

#include "engine/Class.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "levels/909/Hints.h"

COMPONENT(QM_Common::QM_Level_909::LevelManager_909)

namespace QM_Common::QM_Level_909 {

using namespace Hints_909;

// Each lock turns once its year was found: under the dust of a tomb, on a page, on a wall.

void LevelManager_909::OpenDial(const Ref<SolvingManager>& host, const Ref<BaseNumberSolving>& lock) {
  // An early call does nothing: the dial stays shut until the lock has all its clues.
  if (lock->IsAllCluesViewed) OpenSolving(host);
}
void LevelManager_909::ActivatePannel1() { OpenDial(Sol1, Base1); }
void LevelManager_909::ActivatePannel2() { OpenDial(Sol2, Base2); }

void LevelManager_909::Base0ClueViewed() {
  Mark("Base0ClueViewed");
  CluesSeen(Base0);
}
void LevelManager_909::Base0Completed() {
  CloseZS();
  Play(3, 0);
  CompleteHint(lockBase0);
  NextHint(poorBox, takeLibraryKey);
  // NextHint sets what poorBox will hint at, then this makes it the selected one.
  SelectHint(poorBox);
}
void LevelManager_909::DoorOpen() { Play(15, 0); }

void LevelManager_909::Base1ClueViewed() {
  Mark("Base1ClueViewed");
  CluesSeen(Base1);
  // CluesSeen has to come first, since OpenDial asks the lock about its clues.
  ActivatePannel1();
}
void LevelManager_909::Base1Completed() {
  CloseZS();
  Play(7, 0);
  CompleteHint(lockBase1);
}
void LevelManager_909::BG2DoorOpen() { Play(16, 0); }

void LevelManager_909::Base2ClueViewed() {
  Mark("Base2ClueViewed");
  CluesSeen(Base2);
  ActivatePannel2();
}
void LevelManager_909::Base2Completed() {
  CloseZS();
  Play(11, 0);
  CompleteHint(lockBase2);
}

// A candle behind the pierced wall throws the last year on the stones.

void LevelManager_909::CandlePlaced() {
  Mark("CandlePlaced");
  CanPlay(10, 0);
}
void LevelManager_909::LightPassed() {
  Mark("LightPassed");
  CompleteHint(piercedWall);
}

void LevelManager_909::PuzzleCompleted() {
  CompleteHint(puzzleRings);
  Play(13, 0);
}
void LevelManager_909::HalfPlaced() {
  // The halves may come in any order: with only 9/0 done nothing plays, and the call after 9/1
  // plays 9/2.
  if (Done(9, 0) && Done(9, 1)) Play(9, 2);
}
void LevelManager_909::BG3DoorOpen() { Play(17, 0); }
void LevelManager_909::TaskCompleted() { TaskDone(0); }
void LevelManager_909::LevelEnd() { Show(EndScene); }

void LevelManager_909::Replay() {
  if (Has("0")) Base0->IsSideHintViewed = true;
  if (Has("1")) Base1->IsSideHintViewed = true;
  if (Has("2")) Base2->IsSideHintViewed = true;
  if (Has("Base0ClueViewed")) CluesSeen(Base0);
  if (Has("Base0")) {
    CompleteHint(lockBase0);
    NextHint(poorBox, takeLibraryKey);
    // Base0Completed plays this step; here it is only allowed, and poorBox is not selected.
    CanPlay(3, 0);
  }
  if (Has("DoorOpen")) DoorOpen();
  if (Has("Base1ClueViewed")) {
    CluesSeen(Base1);
    ActivatePannel1();
  }
  if (Has("Base1")) {
    CompleteHint(lockBase1);
    CanPlay(7, 0);
  }
  if (Has("BG2Door")) BG2DoorOpen();
  if (Has("Base2ClueViewed")) {
    CluesSeen(Base2);
    ActivatePannel2();
  }
  if (Has("Base2")) {
    CompleteHint(lockBase2);
    CanPlay(11, 0);
  }
  if (Has("CandlePlaced")) CanPlay(10, 0);
  if (Has("LightPassed")) CompleteHint(piercedWall);
  // No marker is needed, because the two finished steps tell that both halves are in.
  if (Done(9, 0) && Done(9, 1)) CanPlay(9, 2);
  if (Has("BG3Door")) BG3DoorOpen();
  if (Has("PuzzleCompleted")) PuzzleCompleted();
  if (Has("task")) TaskCompleted();
  if (Has("LevelEnd")) LevelEnd();
}

// The steps are those played or allowed above; a new one belongs in this list too.
LevelScript::Needs LevelManager_909::WhatItNeeds() const {
  return {.writes = {"0", "1", "2", "Base0", "Base1", "Base2"},
          .steps = {{3, 0}, {7, 0}, {9, 2}, {10, 0}, {11, 0}, {13, 0}, {15, 0}, {16, 0}, {17, 0}},
          .completes = {piercedWall}};
}

}  // namespace QM_Common::QM_Level_909
