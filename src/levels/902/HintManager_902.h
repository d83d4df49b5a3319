/*
 * Declares the hint rules of level 902: the overrides treat the lock NS and the statues themselves
 * and pass other cases on.
 */
#pragma once
#include "levels/CodedHints.h"

namespace QM_Common::QM_Level_ {

class HintManager_902 : public CodedHints {
 public:
  Ref<BaseNumberSolving> NS;

  void ShowZoomShotHint() override;
  void ZoomShotHintTypeSolving(Hint next) override;
  void ShowBGHint() override;
  void OnShowHintTypeSolving(Hint current) override;
  void OnObjectHintCompleted(Hint hint) override;

  FIELDS(NS)

 private:
  void Solving1(Hint next);
};

}  // namespace QM_Common::QM_Level_
