#pragma once
#include "levels/LevelHints.h"

namespace QM_Common::QM_Level_905 {

// The hints of level 905. Its things lie scattered over four rooms, so that each hint first looks for what is still
// missing elsewhere.
class HintManager_905 : public LevelHints {
 public:
  Ref<SolvingManager> Sol1SolvingManager, Sol2SolvingManager;  // clock, planks
  Ref<SolvingManager> sol3SolvingManager, sol4SolvingManager;  // typewriter, photograph

  void ShowZoomShotHint() override;
  void ZoomShotHintTypeSolving(Hint next) override;
  void ShowBGHint() override;
  void OnShowHintTypeSolving(Hint current) override;
  void changehint(int valueinthe) { Select(valueinthe); }

  FIELDS(Sol1SolvingManager, Sol2SolvingManager, sol3SolvingManager, sol4SolvingManager)
  OPERATIONS(changehint)

 private:
  bool LeadOnInView();
  bool LeadOnInRoom(int current);
  void BG2_TypeWriter(Hint next);
  void Bg4_photo_sol4(Hint next);
};

}  // namespace QM_Common::QM_Level_905
