#pragma once
#include "levels/LevelHints.h"

namespace QM_Common::QM_Level_Workshop {

// The hints of the workshop: the lock's come in two steps, and the bench is done when nothing is left on it.
class HintManager_Workshop : public LevelHints {
 public:
  Ref<BaseNumberSolving> Lock;

  void LoadFromSaveData() override;
  void ZoomShotHintTypeSolving(Hint next) override;
  void OnShowHintTypeSolving(Hint current) override;
  void OnObjectHintCompleted(Hint hint) override;

  FIELDS(Lock)
};

}  // namespace QM_Common::QM_Level_Workshop
