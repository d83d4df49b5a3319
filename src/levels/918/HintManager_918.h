/*
 * Declares the hint rules of level 918 and the references they work on, among them the two number
 * locks and the jetty's riddle.
 */
#pragma once
#include "levels/LevelHints.h"

namespace QM_Common {
class SolvingHintPanelManager;
}

namespace QM_Common::QM_Level_918 {

class LevelManager_918;

class HintManager_918 : public LevelHints {
 public:
  Ref<SolvingHintPanelManager> SolvingPaid;
  Ref<SolvingManager> solvingManager;   // the jetty
  Ref<BaseNumberSolving> Base0, Base1;  // sledge chest, cuckoo clock
  Ref<LevelManager_918> levelManager;

  void ShowBGHint() override;
  void ShowInnerPanelHint() override;
  void ZoomShotHintTypeSolving(Hint next) override;
  void OnShowHintTypeSolving(Hint current) override;
  // Overrides the base with an empty body, so a completed hint sets off nothing further through
  // this call.
  void OnObjectHintCompleted(Hint) override {}

  FIELDS(SolvingPaid, solvingManager, Base0, Base1, levelManager)
  OPTIONAL(SolvingPaid, levelManager)

 private:
  void Base0Solvings(Hint next);
  void Base1Solvings(Hint next);
};

}  // namespace QM_Common::QM_Level_918
