/*
 * Declares the level's hint manager, which overrides two steps of the common hints to treat its
 * two riddles apart.
 */
#pragma once
#include "levels/CodedHints.h"

namespace QM_Common::QM_Level_904 {

class HintManager_904 : public CodedHints {
 public:
  Ref<SolvingManager> CS1, CS2;  // leaves, stones

  void ZoomShotHintTypeSolving(Hint next) override;
  void OnShowHintTypeSolving(Hint current) override;

  FIELDS(CS1, CS2)

 private:
  void Solving2(Hint next);
};

}  // namespace QM_Common::QM_Level_904
