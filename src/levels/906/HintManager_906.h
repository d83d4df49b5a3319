#pragma once
#include "levels/LevelHints.h"

namespace QM_Common::QM_Level_906 {

class HintManager_906 : public LevelHints {
 public:
  Ref<SolvingManager> PatternSolving, CustomNumSolving, ClickorderSolving;
  // For whoever writes the level
  std::string hintName = "Enter Hint Name below", HintBox;
  int CurrentHintID = 0;

  void HintInitialized();

  void ShowZoomShotHint() override;
  void OnShowHintTypeSolving(Hint current) override;
  void OnObjectHintCompleted(Hint hint) override;

  FIELDS(PatternSolving, CustomNumSolving, ClickorderSolving, hintName, HintBox, CurrentHintID)
};

}  // namespace QM_Common::QM_Level_906
