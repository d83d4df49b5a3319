/*
 * Overrides two hint requests, so that unfinished steps elsewhere can come first.
 */
#pragma once
#include "levels/CodedHints.h"

namespace QM_Common::QM_Level_920 {

class HintManager_920 : public CodedHints {
 public:
  void ShowZoomShotHint() override;
  void ShowBGHint() override;
};

}  // namespace QM_Common::QM_Level_920
