#pragma once
#include "levels/BoxedHints.h"

namespace QM_Common::QM_Level_917 {

class OrderSolvingManager;

class HintManager_917 : public BoxedHints {
 public:
  Ref<OrderSolvingManager> Solving_1;  // the flags of the hoist
  Ref<BaseNumberSolving> Solving_2;    // the lock of the sail chest

  void ShowBGHint() override;
  void ShowZoomShotHint() override;
  void ShowInnerPanelHint() override;
  void ZoomShotHintTypeInventory(Hint next) override;
  void ZoomShotHintTypeSolving(Hint next) override;
  void OnShowHintTypeSolving(Hint current) override;
  void OnObjectHintCompleted(Hint hint) override;

  FIELDS(Solving_1, Solving_2)

 private:
  bool LeadBack(int way);
  int NextStep() const;
  bool LeadOnFromIce(int current);
  bool LeadOnWithLogbook();
  bool LeadOnAtCrack();
  bool HasSome(int item) const;  // of its pieces, to be used
  void Solving_1Hint(Hint next);
  void NumberSolving_2(Hint next);
};

}  // namespace QM_Common::QM_Level_917
