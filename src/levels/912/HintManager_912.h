/*
 * Declares the hints of this level as overrides of LevelHints for rooms, panels, close-ups and
 * puzzles. The two puzzle references must be set, as the hints for wheel and strongbox work on
 * them; SolvingPaid and levelManager_912 may be empty.
 */
#pragma once
#include "levels/LevelHints.h"

namespace QM_Common::QM_Level_912 {

class LevelManager_912;

class HintManager_912 : public LevelHints {
 public:
  Ref<SolvingHintPanelManager> SolvingPaid;
  Ref<SolvingManager> solvingManager;  // the colour wheel
  Ref<BaseNumberSolving> Base0;        // the strongbox
  Ref<LevelManager_912> levelManager_912;

  void ShowZoomShotHint() override;
  void ZoomShotHintTypeSolving(Hint next) override;
  void ShowInnerPanelHint() override;
  void ShowBGHint() override;
  void OnShowHintTypeSolving(Hint current) override;
  void OnObjectHintCompleted(Hint hint) override;
  void ScrollSolving(Hint next);
  void Base0Solvings(Hint next);

  FIELDS(SolvingPaid, solvingManager, Base0, levelManager_912)
  OPTIONAL(SolvingPaid, levelManager_912)
};

}  // namespace QM_Common::QM_Level_912
