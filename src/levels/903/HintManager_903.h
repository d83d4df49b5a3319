/*
 * Declares the hint rules of level 903, in which two SolvingManager puzzles and one number lock
 * get their own help before the base class is asked.
 */
#pragma once
#include "levels/LevelHints.h"

namespace QM_Common::QM_Level_ {

class HintManager_903 : public LevelHints {
 public:
  Ref<SolvingManager> solv1, solv2;  // chime, stage
  Ref<BaseNumberSolving> lock1;

  void ShowZoomShotHint() override;
  void ZoomShotHintTypeSolving(Hint next) override;
  void OnShowHintTypeSolving(Hint current) override;

  FIELDS(solv1, solv2, lock1)

 private:
  bool ShowClockworkHint();
  void customsolving(Hint next);
  void customsolving1(Hint next);
};

}  // namespace QM_Common::QM_Level_
