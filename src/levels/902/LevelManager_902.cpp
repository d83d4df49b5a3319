/*
 * Records the events of level 902 as marks and opens a next step once the marks that it needs are
 * together. Some steps need two or three events, so the code tests the whole set and not just the
 * latest event. Replay rebuilds the state from the same marks and calls some of the same helpers,
 * such as ShowWhatPhotosTell, so these must give the same result when they run again.
 */
#include "levels/902/LevelManager_902.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/story/BaseCutsceneManager.h"
#include "levels/902/Hints.h"

COMPONENT(QM_Common::QM_Level_902::LevelManager_902)

namespace QM_Common::QM_Level_902 {

using namespace Hints_902;

// Opening night shows the animals whole, the last visitor what he hid under their claws.

void LevelManager_902::PhotoClueViewed(int photo_id) {
  // The number becomes part of the mark: photo_id 1 writes "PhotoClueViewed1", which is the name
  // that the tests below look for.
  Mark("PhotoClueViewed" + engine::ToText(photo_id));
  ShowWhatPhotosTell();
}
void LevelManager_902::ShowWhatPhotosTell() {
  if (Marked({"PhotoClueViewed1"})) {
    Show(key_btn);
    Hide(statue_first_text);
    CompleteHint(openingNight);
    for (const int animal : {1, 2}) {
      CanDrag(animal, 0);
      CanText(animal, 0);
    }
  }
  if (Marked({"PhotoClueViewed2"})) CompleteHint(lastVisitor);
  if (!HasSeenBothPhotos()) return;
  EnableStatueBtn();
  Hide(statue_text);
}
void LevelManager_902::EnableStatueBtn() {
  ShowStatueButtons();
  Mark("EnableStatueBtn");
}
// Each button needs the second photograph and step 0 of its own statue. With Done(1, 0) but not
// Done(2, 0) only click_btn[0] appears, and a call before the second photograph shows nothing.
void LevelManager_902::ShowStatueButtons() {
  if (!Marked({"PhotoClueViewed2"})) return;
  if (Done(1, 0)) Show(click_btn[0]);
  if (Done(2, 0)) Show(click_btn[1]);
}

// Whoever has both keys and the dial of the old lock needn't come back to the photographs.

void LevelManager_902::BG1Process() {
  if (Marked({"BG1Process1", "BG1Process2", "BG1Process3"})) Hide(bg_1_back_btn);
}
void LevelManager_902::KeyDragProcess() {
  // The keys may come in either order, because the close-up opens only for a call that finds both
  // marks.
  if (Marked({"KeyDragProcess1", "KeyDragProcess2"})) {
    ChangeHint(oldLocks);
    OpenZS(6);
    CanPlay(3, 0);
  }
  BG1Process();
}

// The steel door needs its dial, and somebody who has seen the year.

void LevelManager_902::isZoomViewed() { Mark("isZoomViewed"); }
void LevelManager_902::AfterSolvingPieceDrag() {
  Mark("AfterSolvingPieceDrag");
  ChangeHint(steelDoor);
  NextHint(steelDoor, lockNS);
}
void LevelManager_902::NSClueViewed(bool iszoom) {
  if (iszoom) isZoomViewed();
  // Without the dial the call ends here, but a zoomed view has left its mark, so the year needn't
  // be looked at again once the dial is in place.
  if (!CanDial()) return;
  OpenLock();
  if (!iszoom) OpenZS(7, false);
  Mark("NSClueViewed");
}
void LevelManager_902::OpenLock() {
  CluesSeen(NS);
  OpenBtnPanel();
}
void LevelManager_902::OpenBtnPanel() {
  // A completed lock doesn't get its dial panel again, even when Replay comes through OpenLock.
  if (CanDial() && !NS->IsCompleted) Show(solving_btn_panel);
}
void LevelManager_902::AfterNS() {
  CompleteHint(lockNS);
  CloseAllZS();
  Play(7, 0);
}

// In the guard's room

void LevelManager_902::AfterPenDriveDrag() {
  ChangeHint(sealedPicture);
  OpenZS(10);
}
void LevelManager_902::AfterPuzzle() {
  CompleteHint(puzzleLasers);
  Play(6, 0);
}
void LevelManager_902::ShowTaskOneCompleted() {
  Mark("ShowTaskOneCompleted");
  NextTask(0);
}
void LevelManager_902::ShowTaskTwoCompleted() {
  Mark("ShowTaskTwoCompleted");
  TaskDone(1);
}
void LevelManager_902::LastDialog() {
  Mark("LastDialog");
  baseCutsceneManager->PlayDialogueNew(0);
}

void LevelManager_902::Replay() {
  ShowWhatPhotosTell();
  BG1Process();
  if (Marked({"KeyDragProcess1", "KeyDragProcess2"})) CanPlay(3, 0);
  // "NS" is the name that HintManager_902 hands to SideHint; with it the side hint counts as
  // viewed again and its panel returns.
  if (Has("NS")) {
    NS->IsSideHintViewed = true;
    Show(side_hint_panel);
  }
  if (Has("AfterNS")) {
    CompleteHint(lockNS);
    Play(7, 0);
  }
  if (Has("EnableStatueBtn")) ShowStatueButtons();
  if (Has("AfterSolvingPieceDrag")) NextHint(steelDoor, lockNS);
  if (CanDial()) OpenLock();
  if (Has("AfterPuzzle")) {
    CompleteHint(puzzleLasers);
    CanPlay(6, 0);
  }
  if (Has("ShowTaskOneCompleted")) NextTask(0);
  if (Has("ShowTaskTwoCompleted")) TaskDone(1);
  if (Has("LastDialog")) baseCutsceneManager->PlayDialogueNew(0);
}

// The steps and close-ups are the numbers used above, such as OpenZS(10), so the lists have to
// follow when those change.
LevelScript::Needs LevelManager_902::WhatItNeeds() const {
  return {.writes = {"PhotoClueViewed1", "PhotoClueViewed2", "NS"},
          .steps = {{1, 0}, {2, 0}, {3, 0}, {6, 0}, {7, 0}},
          .closeUps = {6, 7, 10}};
}

}  // namespace QM_Common::QM_Level_902
