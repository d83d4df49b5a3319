#pragma once
#include "levels/LevelScript.h"

namespace QM_Common {
class BaseCutsceneManager;
}

namespace QM_Common::QM_Level_902 {

// The story of level 902: through the museum at night to what its guard has taken from Emil.
class LevelManager_902 : public LevelScript {
 public:
  Ref<BaseNumberSolving> NS;  // of the steel door
  Ref<BaseCutsceneManager> baseCutsceneManager;
  Ref<Object> key_btn, solving_btn_panel, bg_1_back_btn, side_hint_panel;
  List<Ref<Object>> statue_text, statue_first_text;  // questions, until the photographs answer them
  List<Ref<Object>> click_btn;                       // what lies under the claws of lion and eagle

  void PhotoClueViewed(int photo_id);
  void EnableStatueBtn();
  void BG1Process();      // one of the three things that are left to do among the photographs
  void KeyDragProcess();  // one of the two keys is in the grille
  void isZoomViewed();
  void AfterSolvingPieceDrag();
  void NSClueViewed(bool iszoom);
  void OpenBtnPanel();
  void AfterNS();
  void AfterPenDriveDrag();
  void AfterPuzzle();
  void ShowTaskOneCompleted();
  void ShowTaskTwoCompleted();
  void LastDialog();  // when the phone has gone down
  void ShowStartTask() { ShowTaskOnce("ShowStartTask"); }
  void ChangeHint(int id) { SelectHint(id); }

  Needs WhatItNeeds() const override;

  FIELDS(NS, baseCutsceneManager, key_btn, solving_btn_panel, bg_1_back_btn, side_hint_panel, statue_text,
         statue_first_text, click_btn)
  OPERATIONS(PhotoClueViewed, EnableStatueBtn, BG1Process, KeyDragProcess, isZoomViewed, AfterSolvingPieceDrag,
             NSClueViewed, OpenBtnPanel, AfterNS, AfterPenDriveDrag, AfterPuzzle, ShowTaskOneCompleted,
             ShowTaskTwoCompleted, LastDialog, ShowStartTask, ChangeHint)

 private:
  void Replay() override;
  void FirstVisit() override { ShowStartTask(); }
  bool HasSeenBothPhotos() const { return Marked({"PhotoClueViewed1", "PhotoClueViewed2"}); }
  bool CanDial() const { return Marked({"AfterSolvingPieceDrag", "isZoomViewed"}); }
  void ShowWhatPhotosTell();
  void ShowStatueButtons();
  void OpenLock();
};

}  // namespace QM_Common::QM_Level_902
