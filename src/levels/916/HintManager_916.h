/*
 * Declares the hint manager that gives two solving puzzles, the gate's control and the miner's
 * chest, their own hints and leaves the rest to LevelHints.
 */
#pragma once
#include "levels/LevelHints.h"

namespace QM_Common {
class SolvingHintPanelManager;
}

namespace QM_Common::QM_Level_916 {

class LevelManager_916;

class HintManager_916 : public LevelHints {
 public:
  Ref<SolvingHintPanelManager> SolvingPaid;
  Ref<SolvingManager> solvingManager;  // the gate's control
  Ref<BaseNumberSolving> Base0;        // the miner's chest
  Ref<LevelManager_916> levelManager;

  void ShowZoomShotHint() override;
  void ZoomShotHintTypeSolving(Hint next) override;
  void OnShowHintTypeSolving(Hint current) override;
  // Empty, so nothing that LevelHints may do here happens.
  void OnObjectHintCompleted(Hint) override {}

  FIELDS(SolvingPaid, solvingManager, Base0, levelManager)
  OPTIONAL(SolvingPaid, levelManager)

 private:
  // Serves SolvingHintID 0.
  void ScrollSolving(Hint next);
  // Serves SolvingHintID 1.
  void Base0Solvings(Hint next);
};

}  // namespace QM_Common::QM_Level_916
