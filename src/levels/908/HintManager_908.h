/*
 * Declares the hint rules of level 908 as overrides of LevelHints, together with the number lock
 * that some of them consult.
 */
#pragma once
#include "levels/LevelHints.h"

namespace QM_Common::QM_Level_908 {

class HintManager_908 : public LevelHints {
 public:
  Ref<BaseNumberSolving> BG1Numbersol;  // of the caretaker's cabinet

  void SelectHint(int id) { Select(id); }

  void ShowZoomShotHint() override;
  void ZoomShotHintTypeSolving(Hint next) override;
  void OnShowHintTypeSolving(Hint current) override;
  void OnObjectHintCompleted(Hint hint) override;

  FIELDS(BG1Numbersol)
  OPERATIONS(SelectHint)

 private:
  // Reached from ZoomShotHintTypeSolving for SolvingHintID 1.
  void BG1_NumberSol(Hint next);
};

}  // namespace QM_Common::QM_Level_908
