#pragma once
#include "levels/LevelHints.h"

namespace QM_Common::QM_Level_904 {

class HintManager_904 : public LevelHints {
 public:
  Ref<SolvingManager> CS1, CS2;  // leaves, stones
  // For whoever writes the level
  std::string AllCodes;
  int CurrentHintID = 0;

  void SetupAuto();

  void ZoomShotHintTypeSolving(Hint next) override;
  void OnShowHintTypeSolving(Hint current) override;
  void OnObjectHintCompleted(Hint hint) override;

  FIELDS(CS1, CS2, AllCodes, CurrentHintID)

 private:
  void Solving2(Hint next);
  void ShowHelp(const Ref<SolvingManager>& riddle, const char* marker);
};

}  // namespace QM_Common::QM_Level_904
