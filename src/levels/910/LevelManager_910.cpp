#include "levels/910/LevelManager_910.h"

#include "engine/Class.h"
#include "engine/Picture.h"
#include "level/BaseLevelManager.h"
#include "level/bag/InventoryItem.h"
#include "level/bag/InventoryObjectManager.h"
#include "level/bag/InventorySlot.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/puzzles/SolvingManager.h"
#include "level/story/BaseCutsceneManager.h"
#include "level/story/TaskManager.h"
#include "levels/910/Cutscene_clip_manager.h"
#include "levels/910/Hints.h"

COMPONENT(QM_Common::QM_Level_910::LevelManager_910)

namespace QM_Common::QM_Level_910 {

using namespace Hints_910;

// In the compartment: a postcard shows how the brass picture must look, and behind it lies the guard's key.

void LevelManager_910::BG1solvingClueviewed() { OpenSolving(SolvingManager_1); }
void LevelManager_910::BG1solving_cmpleted() {
  CompleteHint(solveSliders);
  CanPlay(5, 0);
  OpenZS(2);
}

// In the corridor: a milestone on Klara's picture opens the locker, and what lies in it the brake box.

// The bar shows the half that the player has, and the frame as a picture once both are in it.
void LevelManager_910::ShowAs(int item, const std::string& picture, const std::string& name) {
  InventoryObjects& kind = *BaseLevelManager->InventoryObjectManager->FindInventoryObject(item);
  kind.Sprite = picture;
  kind.LocalizationText = name;
  kind.InventorySlot->SetInventoryImage();
}
void LevelManager_910::RightHalfTaken() {
  if (!Held(5, 0)) ShowAs(5, "art/910/item-torn-right.png", "QM_L910_Item_5");
}
// Either half can be the first in the frame, and the bar keeps the other one.
void LevelManager_910::FirstHalfUsed() {
  InventorySlot& slot = *BaseLevelManager->InventoryObjectManager->FindInventoryObject(5)->InventorySlot;
  ShowFirst(slot.InventoryItemQueue.front()->InventoryObjectCollectable->UniqueID == 1);
}
void LevelManager_910::ShowFirst(bool isRight) {
  FirstHalf->Show(isRight ? "art/910/half-right.png" : "art/910/half-left.png");
  SecondHalf->Show(isRight ? "art/910/half-left.png" : "art/910/half-right.png");
  ShowAs(5, isRight ? "art/910/item-torn-picture.png" : "art/910/item-torn-right.png", "QM_L910_Item_5");
}
void LevelManager_910::BG2solvingclueviewed() {
  baseNumberSolving_2->ClueViewed(0);
  ShowAs(6, "art/910/item-picture.png", "QM_L910_Item_7");
}
void LevelManager_910::BG2solving_cmpleted() {
  CompleteHint(lockBaseNumberSolving2);
  NextHint(guardsLocker, takeBrakeHandle);
  CanPlay(10, 0);
  OpenZS(10);
}
void LevelManager_910::puzzlecompleted() {
  CompleteHint(puzzlePipes);
  NextHint(brakeBox, clickBrake);
  CanPlay(8, 1);
  OpenZS(6);
}

void LevelManager_910::Task1() { TaskDone(0, 1); }
void LevelManager_910::Task2() { TaskDone(1); }
void LevelManager_910::BGTextcall() { cutscene_Clip_Manager->play_BG_dialogue(); }
void LevelManager_910::GameEnd() { LevelCompleted(); }

void LevelManager_910::Replay() {
  if (Has("BG1solvingClueviewed")) BG1solvingClueviewed();
  if (Has("solvinghintViewed")) SolvingManager_1->ShowSolvingSideHint();
  if (Has("BG1solving_cmpleted")) {
    CompleteHint(solveSliders);
    if (!Done(5, 0)) Play(5, 0);
  }
  if (Has("RightHalfTaken")) RightHalfTaken();
  if (Done(6, 0) && !Done(6, 1)) ShowFirst(Usable(5, 0));
  if (Has("BG2solvingclueviewed")) BG2solvingclueviewed();
  if (Has("numbersolvHintViewed")) baseNumberSolving_2->ShowSideHintClue();
  if (Has("BG2solving_cmpleted")) {
    CompleteHint(lockBaseNumberSolving2);
    NextHint(guardsLocker, takeBrakeHandle);
    if (!Done(10, 0)) Play(10, 0);
  }
  if (Has("puzzlecompleted")) {
    CompleteHint(puzzlePipes);
    NextHint(brakeBox, clickBrake);
    if (!Done(8, 1)) Play(8, 1);
  }
  if (Has("Task1")) Task1();
  if (Has("Task2")) {
    Task2();
    if (BaseLevelManager->TaskManager->IsTaskShown[1]) CallLater(&LevelManager_910::GameEnd, 0.1f);
  }
  if (Has("starting_cutscene_Played")) {
    Hide(startEndCanvas);
    if (skipbutton) Hide(skipbutton);
  }
  // Whoever left before Mara had said it, hears it now.
  if (Has("starting_cutscene_Played") && !Has("BGstartTextEnded")) BGTextcall();
}

LevelScript::Needs LevelManager_910::WhatItNeeds() const {
  return {.writes = {"starting_cutscene_Played", "solvinghintViewed", "numbersolvHintViewed"},
          .steps = {{5, 0}, {8, 1}, {10, 0}},
          .closeUps = {2, 6, 10}};
}

}  // namespace QM_Common::QM_Level_910
