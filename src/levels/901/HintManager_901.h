/*
 * Adds the hints for level 901's two number locks and the riddle between them to BoxedHints.
 */
#pragma once
#include "levels/BoxedHints.h"

namespace QM_Common::QM_Level_901 {

class HintManager_901 : public BoxedHints {
 public:
  // Solving_1 belongs to the suitcase lock, Solving_2 to the lift lock.
  Ref<BaseNumberSolving> Solving_1, Solving_2;
  Ref<SolvingManager> solvingManager;

  void ZoomShotHintTypeSolving(Hint next) override;
  void ShowBGHint() override;
  void OnShowHintTypeSolving(Hint current) override;

  FIELDS(Solving_1, Solving_2, solvingManager)

 private:
  void BG1NumberSolving(Hint next);
  void BG2NumberSolving(Hint next);
};

}  // namespace QM_Common::QM_Level_901
