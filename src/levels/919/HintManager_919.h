#pragma once
#include "levels/LevelHints.h"

namespace QM_Common::QM_Level_919 {

class LevelManager_919_;

class HintManager_919 : public LevelHints {
 public:
  Ref<LevelManager_919_> levelManager;
  Ref<SolvingManager> BG1_SolvingManager, BG2_SolvingManager, BG3_SolvingManager, BG4_SolvingManager;
  Ref<BaseNumberSolving> BG3_NumberSolving;

  void ShowZoomShotHint() override;
  void ZoomShotHintTypeSolving(Hint next) override;
  void ShowBGHint() override;
  void OnShowHintTypeSolving(Hint current) override;
  void CompleteHint(int Value) { CompleteGivenHints(Value); }

  FIELDS(levelManager, BG1_SolvingManager, BG2_SolvingManager, BG3_SolvingManager, BG4_SolvingManager,
         BG3_NumberSolving)
  OPERATIONS(CompleteHint)

 private:
  bool Usable(int item) const;  // it lies in the bag
  // A place that takes two things in any order: shows where the one in the bag belongs, or where one still lies.
  struct Half {
    int item, hint;
  };
  void ShowHalves(std::initializer_list<Half> halves, std::initializer_list<int> sources);
  void ShowMapHint();
  void BG3_NumberSol(Hint next);
};

}  // namespace QM_Common::QM_Level_919
