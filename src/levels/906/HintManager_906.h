/*
 * Extends BoxedHints with hints for this level's close-ups and puzzles.
 */
#pragma once
#include "levels/BoxedHints.h"

namespace QM_Common::QM_Level_906 {

class HintManager_906 : public BoxedHints {
 public:
  // Their solving hints have the IDs 0, 1 and 2, in this order.
  Ref<SolvingManager> PatternSolving, CustomNumSolving, ClickorderSolving;

  void ShowZoomShotHint() override;
  void OnShowHintTypeSolving(Hint current) override;

  FIELDS(PatternSolving, CustomNumSolving, ClickorderSolving)
};

}  // namespace QM_Common::QM_Level_906
