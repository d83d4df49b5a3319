#pragma once
#include "levels/LevelHints.h"

namespace QM_Common::QM_Level_910 {

class HintManager_910 : public LevelHints {
 public:
  Ref<SolvingManager> SolvingManager_1;        // the brass picture
  Ref<BaseNumberSolving> baseNumberSolving_2;  // the guard's locker
  Ref<Object> puzzleclkBtn;                    // opens the air pipe

  void ShowInnerPanelHint() override;
  void ZoomShotHintTypeSolving(Hint next) override;
  void OnShowHintTypeSolving(Hint current) override;
  void OnShowHintTypeCustom(Hint current) override;
  void changehint(int valueinthe) { Select(valueinthe); }

  FIELDS(SolvingManager_1, baseNumberSolving_2, puzzleclkBtn)
  OPERATIONS(changehint)

 private:
  bool HasHalf(int piece) const;  // of the torn picture, and hasn't framed it yet
  void BG1_numSolving(Hint next);
  void BG2_numSolving(Hint next);
};

}  // namespace QM_Common::QM_Level_910
