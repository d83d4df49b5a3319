/*
 * Declares the hint rules of level 909: three number locks, and for each a method that finds the
 * way to it.
 */
#pragma once
#include "levels/LevelHints.h"

namespace QM_Common {
class SolvingHintPanelManager;
}

namespace QM_Common::QM_Level_909 {

class LevelManager_909;

class HintManager_909 : public LevelHints {
 public:
  // This and levelManager are optional and may be empty; the three locks are not.
  Ref<SolvingHintPanelManager> SolvingPaid;
  Ref<LevelManager_909> levelManager;
  Ref<BaseNumberSolving> Base0, Base1, Base2;  // hand, owl, flame

  void ShowZoomShotHint() override;
  void ZoomShotHintTypeSolving(Hint next) override;
  void OnShowHintTypeSolving(Hint current) override;

  FIELDS(SolvingPaid, levelManager, Base0, Base1, Base2)
  OPTIONAL(SolvingPaid, levelManager)

 private:
  void Base0Solvings(Hint next);
  void Base1Solvings(Hint next);
  void Base2Solvings(Hint next);
};

}  // namespace QM_Common::QM_Level_909
