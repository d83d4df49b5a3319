/*
 * Declares the hints for a level with four locks, each with its own way in.
 */
#pragma once
#include "levels/CodedHints.h"

namespace QM_Common::QM_Level_914 {

class HintManager_914 : public CodedHints {
 public:
  // Three locks whose clues are tracked, as LockHint and SideHint need.
  Ref<BaseNumberSolving> S1, S2, S3;  // rose, cherry, swallow
  // A plain SolvingManager, so its hint goes through Solution instead of SideHint.
  Ref<SolvingManager> S4;             // post horn

  void ShowZoomShotHint() override;
  void ZoomShotHintTypeSolving(Hint next) override;
  void OnShowHintTypeSolving(Hint current) override;
  void OnObjectHintCompleted(Hint hint) override;

  FIELDS(S1, S2, S3, S4)

 private:
  void Solving1(Hint next);
  void Solving2(Hint next);
  void Solving3(Hint next);
  void Solving4(Hint next);
};

}  // namespace QM_Common::QM_Level_914
