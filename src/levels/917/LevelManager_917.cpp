/*
 * Runs the story of level 917. Operations called from the scene count drops and clues, open what a
 * solved riddle releases, move the hints on and write markers; Replay reads the markers on a
 * return and rebuilds the state. OpenRingChest, HoistFlags, UncoverHoist and EmptySledge hold the
 * effects that both paths share, while close-ups and the choice of the next hint belong to the
 * live path. A marker's text must therefore agree between Mark, Has and WhatItNeeds.
 */
#include "levels/917/LevelManager_917.h"

#include <string>

#include "engine/Animator.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "level/BaseLevelManager.h"
#include "level/hunts/BaseHiddenObjectManager.h"
#include "level/hunts/HiddenGameManager.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/story/BaseCutsceneManager.h"
#include "level/story/TaskManager.h"
#include "levels/917/Hints.h"
#include "levels/917/OrderSolvingManager.h"

COMPONENT(QM_Common::QM_Level_917::LevelManager_917)

namespace QM_Common::QM_Level_917 {

using namespace Hints_917;

namespace {

enum Item { logbook = 19, landingNet = 21 };
// Tasks count from 0, so lastTask 2 is the third one; the other numbers here are amounts.
constexpr int rods = 5, fishes = 4, clues = 2, hunted = 5, lastTask = 2;
constexpr int lastProgress = 3;  // steps that the last task counts

// Numbered("RodDrop_", 3) gives "RodDrop_3". Writing, replaying and declaring go through here,
// which keeps the names alike.
std::string Numbered(const std::string& marker, int number) { return marker + engine::ToText(number); }

}  // namespace

void LevelManager_917::StartingText() {
  if (!IsStartingTextShowed) baseCutsceneManager->PlayDialogueNew(0);
}
void LevelManager_917::OngameStart() {
  Mark("StartingText");  // whoever left before hears it again
  IsStartingTextShowed = true;
  ShowTask();
  Mark("OngameStart");
}

void LevelManager_917::CompleteTask(int task) {
  // Task 0 writes "ShowTask1Completed". The marker comes before the one-second wait of TickTask,
  // so leaving during that second does not lose the first or second task: Replay moves on by the
  // marker.
  Mark("ShowTask" + engine::ToText(task + 1) + "Completed");
  Start(TickTask(task));
}
engine::Routine LevelManager_917::TickTask(int task) {
  co_await engine::Seconds(1);
  if (task == lastTask)
    TaskDone(task);
  else
    NextTask(task);
}
void LevelManager_917::ShowTask3Completed() {
  CompleteTask(lastTask);
  Progress(lastProgress);
}

// On the ice: five planks lead over the crack, and a net reaches the key beyond it.

void LevelManager_917::DropRod(int rod) {
  // The old count is compared, then raised: the fifth plank sees 4, which equals rods - 1, and
  // frees the drag step. The count must start from what Replay restored, or planks laid on an
  // earlier visit would be missing.
  if (ForRodDrop++ == rods - 1) {
    CanDrag(0, 5);
    Mark("AllRodDropped");
  }
  Mark(Numbered("RodDrop_", rod));
}
// Shared with Replay, so it writes no marker and opens no close-up.
void LevelManager_917::OpenRingChest() {
  CanPlay(3, 1);
  Hide(puzzle1objectsToDeactivate);
  Show(puzzle1objectsToEnable);
  MarkHint(puzzleRings);
}
void LevelManager_917::PuzzleCompleted_1() {
  OpenRingChest();
  OpenZS(2, false);
  SelectHint(ringChest);
  NextHint(ringChest, takePlankAtRingChest);
  Mark("PuzzleCompleted_1");
}

// Boathouse: an otter gives up a cog for four fish.

void LevelManager_917::DropFish(int fish) {
  if (ForFishDrop++ == fishes - 1) {
    // The live path plays this step; Replay calls CanPlay for the same pair 7, 4 instead.
    Play(7, 4);
    SelectHint(otter);
    NextHint(otter, takeCog);
    Mark("AllFishDropped");
  }
  Mark(Numbered("FishDrop_", fish));
}
void LevelManager_917::EmptySledge() {
  Hide(hiddenGameButton);
  MarkHint(huntSledge);
  MarkHint(spare);
}
void LevelManager_917::CollectitemHiddenGame() {
  // The manager is an optional field, hence the test for null here and in Replay.
  if (baseHiddenObjectManager) baseHiddenObjectManager->AddAllHiddenObjectToUI();
  Fly(landingNet);
  Mark("CollectitemHiddenGame");
  EmptySledge();
}

// Net loft: photograph and chart show how the flags of the hoist must hang.

void LevelManager_917::UncoverHoist() {
  Hide(ClueImage_1);
  Show(SolvingManagerOn_1);
}
void LevelManager_917::ViewClue(int clue) {
  // The second clue finds the count at 1, which equals clues - 1, and uncovers the hoist.
  if (ClueViewProcessCount++ == clues - 1) {
    UncoverHoist();
    Mark("AllClueViewed");
  }
  Mark(Numbered("ClueView_", clue));
}
void LevelManager_917::HoistFlags() {
  CanPlay(9, 0);
  Hide(Sol_1ToDeactivate);
  Show(Sol_1ToEnable);
  MarkHint(clickHood);
  MarkHint(solveFlags);
}
void LevelManager_917::Solving_1Completed() {
  HoistFlags();
  OpenZS(16, false);
  SelectHint(hoist);
  NextHint(hoist, dropCog);
  Mark("Solving_1Completed");
}

// The ice warden's hut: his logbook knows the number of the sail chest.

void LevelManager_917::Solving_2Completed() {
  // The logbook is given up on the live path only. Replay repeats the step and the two finished
  // hints, not this.
  UseUp(logbook);
  CanPlay(13, 0);
  OpenZS(21, false);
  MarkHint(clickRope);
  MarkHint(lockSolving2);
  SelectHint(sailChest);
  NextHint(sailChest, takeSail);
  Mark("Solving_2Completed");
}

void LevelManager_917::EndingSceneON() {
  Mark("EndingSceneON");
  // The marker is already written, but the scene waits while one task is still listed as not
  // shown. Replay shows it by the marker alone.
  if (!BaseLevelManager->TaskManager->IsTaskShown.Has(false)) Show(EndingScene);
}
void LevelManager_917::OnLevelCompleted() {
  LevelCompleted();
  engine::Log::Info("sdhagcjvscjh");
}

void LevelManager_917::OnButtonClick() {
  if (!animator || triggerNames.IsEmpty()) return;
  // The index wraps before it is used: with three triggers it runs 0, 1, 2, and the next click
  // finds 3 and starts at 0. It moves on even if the animator lacks the trigger, so a wrong name
  // does not block the ones after it.
  if (currentIndex >= triggerNames.Count()) currentIndex = 0;
  const std::string& trigger = triggerNames[currentIndex++];
  engine::Log::Info("Triggering: " + trigger);
  if (animator->HasTrigger(trigger))
    animator->Trigger(trigger);
  else
    engine::Log::Error("Trigger parameter " + trigger + " does not exist in the Animator.");
}

void LevelManager_917::Replay() {
  if (Has("PuzzleCompleted_1")) OpenRingChest();
  if (Has("Solving_1Completed")) HoistFlags();
  if (Has("Solving_2Completed")) {
    CanPlay(13, 0);
    MarkHint(clickRope);
    MarkHint(lockSolving2);
  }
  if (Has("ShowTask1Completed")) NextTask(0);
  if (Has("ShowTask2Completed")) NextTask(1);
  if (Has("EndingSceneON")) Show(EndingScene);
  // This marker only removes the cover, whereas AllClueViewed below also shows the flags.
  if (Has("Solving_1Clue")) Hide(ClueImage_1);
  if (Has("Sol_2ClueViewed1")) Solving_2->ClueViewed(0);
  if (Has("Sol_2ClueViewed2")) Solving_2->ClueViewed(1);
  if (Has("Sol_1SideHint")) Solving_1->IsSideHintViewed = true;
  if (Has("Sol_2SideHint")) Solving_2->IsSideHintViewed = true;
  // Has adds 1 for each marker found. After three planks the count is 3 again and two more are
  // needed. DropRod is not run here, so the effect of the last plank has to be restored by its own
  // marker.
  for (int rod = 1; rod <= rods; ++rod) ForRodDrop += Has(Numbered("RodDrop_", rod));
  if (Has("AllRodDropped")) CanDrag(0, 5);
  for (int fish = 1; fish <= fishes; ++fish) ForFishDrop += Has(Numbered("FishDrop_", fish));
  if (Has("AllFishDropped")) CanPlay(7, 4);
  // Things count from 0 and their markers from 1: thing 0 belongs to "HiddnGameObj_1". The
  // spelling is part of the marker.
  for (int thing = 0; thing < hunted; ++thing)
    if (Has(Numbered("HiddnGameObj_", thing + 1))) Found(hiddenGameManager, thing, 0, thing);
  if (Has("CollectitemHiddenGame")) EmptySledge();
  if (Marked({"HiddenGameCompleted"})) {  // also by the last of these finds
    if (baseHiddenObjectManager) baseHiddenObjectManager->AddAllHiddenObjectToUI();
    // The net flies only if it is not held, so a return with the net in hand does not hand it over
    // again.
    if (!Held(landingNet)) Fly(landingNet);
    EmptySledge();
  }
  for (int clue = 1; clue <= clues; ++clue) ClueViewProcessCount += Has(Numbered("ClueView_", clue));
  if (Has("AllClueViewed")) UncoverHoist();
  if (Has("StartingText")) IsStartingTextShowed = true;
}

LevelScript::Needs LevelManager_917::WhatItNeeds() const {
  // The steps and close-ups repeat the numbers used in the methods above and must change with
  // them. Of the completed hints, toLoft and toHut are finished by HintManager_917.
  Needs needs{
      .writes = {"Solving_1Clue", "AllRodDropped", "AllFishDropped", "AllClueViewed", "StartingText"},
      .steps = {{0, 5}, {3, 1}, {7, 4}, {9, 0}, {13, 0}},
      .closeUps = {2, 16, 21},
      .removes = {logbook},
      .completes = {puzzleRings, huntSledge, spare, toLoft, clickHood, solveFlags, toHut, clickRope, lockSolving2},
      .progress = lastProgress};
  // The three loops add 5 + 4 + 2 = 11 numbered markers to the five listed above.
  for (int rod = 1; rod <= rods; ++rod) needs.writes.push_back(Numbered("RodDrop_", rod));
  for (int fish = 1; fish <= fishes; ++fish) needs.writes.push_back(Numbered("FishDrop_", fish));
  for (int clue = 1; clue <= clues; ++clue) needs.writes.push_back(Numbered("ClueView_", clue));
  return needs;
}

}  // namespace QM_Common::QM_Level_917
