/*
 * Declares the level's hints, with a path of their own for the one number lock.
 */
#pragma once
#include "levels/LevelHints.h"

namespace QM_Common::QM_Level_913 {

class HintManager_913 : public LevelHints {
 public:
  Ref<BaseNumberSolving> BG1NumberSolv;  // the cash register

  void ZoomShotHintTypeSolving(Hint next) override;
  void OnShowHintTypeSolving(Hint current) override;
  // Empty, so a completed object hint does not reach the inherited answer.
  void OnObjectHintCompleted(Hint /*hint*/) override {}

  FIELDS(BG1NumberSolv)

 private:
  void BG1NumberSolving(Hint next);
};

}  // namespace QM_Common::QM_Level_913
