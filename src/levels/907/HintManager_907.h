/*
 * Declares the two LevelHints steps that are replaced for the telegraph and the rings, whose
 * solving managers it holds.
 */
#pragma once
#include "levels/LevelHints.h"

namespace QM_Common::QM_Level_ {

class HintManager_907 : public LevelHints {
 public:
  Ref<SolvingManager> sol1, sol2;  // telegraph, rings

  void ZoomShotHintTypeSolving(Hint next) override;
  void OnShowHintTypeSolving(Hint current) override;

  FIELDS(sol1, sol2)

 private:
  void customsolving(Hint next);
};

}  // namespace QM_Common::QM_Level_
