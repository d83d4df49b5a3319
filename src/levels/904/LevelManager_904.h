#pragma once
#include "levels/LevelScript.h"

namespace QM_Common {
class BaseCutsceneManager;
}

namespace QM_Common::QM_Level_904 {

// The story of level 904: through a tea house in the rain to what Emil has left for those who take their time.
class LevelManager_904 : public LevelScript {
 public:
  Ref<BaseCutsceneManager> baseCutsceneManager;
  Ref<Object> solving2_notnow, solving2_panel;  // the lid of the tea chest, before and after the scroll was read
  Ref<Object> side_hint_1, side_hint_2;         // what helps with leaves and stones, once it was asked for
  bool isDialog1Shown = false;

  void PlayDialog1();
  void PlayDialog1Completed();
  void AfterSolving1();  // no leaf is left in the rail of the door
  void Solving2ClueViewed();
  void AfterSolving2();  // the stones lie as on the scroll
  void AfterPuzzle();
  void ShowTaskOneCompleted();
  void ShowTaskTwoCompleted();
  void PlayDialog2();  // when the phone has gone down
  void ChangeHint(int id) { SelectHint(id); }

  Needs WhatItNeeds() const override;

  FIELDS(baseCutsceneManager, solving2_notnow, solving2_panel, side_hint_1, side_hint_2, isDialog1Shown)
  OPERATIONS(PlayDialog1, PlayDialog1Completed, AfterSolving1, Solving2ClueViewed, AfterSolving2, AfterPuzzle,
             ShowTaskOneCompleted, ShowTaskTwoCompleted, PlayDialog2, ChangeHint)

 private:
  void Replay() override;
  void FirstVisit() override { PlayDialog1(); }
  void ReadScroll();
};

}  // namespace QM_Common::QM_Level_904
