#pragma once
#include "levels/LevelHints.h"

namespace QM_Common::QM_Level_901 {

class HintManager_901 : public LevelHints {
 public:
  Ref<BaseNumberSolving> Solving_1, Solving_2;
  Ref<SolvingManager> solvingManager;
  // For whoever writes the level
  std::string hintName = "Enter Hint Name below", HintBox;
  int CurrentHintID = 0;

  void HintInitialized();

  void ZoomShotHintTypeSolving(Hint next) override;
  void ShowBGHint() override;
  void OnShowHintTypeSolving(Hint current) override;

  FIELDS(Solving_1, Solving_2, solvingManager, hintName, HintBox, CurrentHintID)

 private:
  void BG1NumberSolving(Hint next);
  void BG2NumberSolving(Hint next);
};

}  // namespace QM_Common::QM_Level_901
