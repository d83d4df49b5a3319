#pragma once
#include "levels/LevelHints.h"

namespace QM_Common::QM_Level_ {

class HintManager_902 : public LevelHints {
 public:
  Ref<BaseNumberSolving> NS;
  // For whoever writes the level
  std::string AllCodes;
  int CurrentHintID = 0;

  void SetupAuto();

  void ShowZoomShotHint() override;
  void ZoomShotHintTypeSolving(Hint next) override;
  void ShowBGHint() override;
  void OnShowHintTypeSolving(Hint current) override;
  void OnObjectHintCompleted(Hint hint) override;

  FIELDS(NS, AllCodes, CurrentHintID)

 private:
  void Solving1(Hint next);
};

}  // namespace QM_Common::QM_Level_
