#pragma once
#include "levels/LevelHints.h"

namespace QM_Common::QM_Level_915 {

// The three rooms need each other all the time: what to do next often lies in another one than the hint's order says.
class HintManager_915 : public LevelHints {
 public:
  void ShowBGHint() override;
  void ShowZoomShotHint() override;

 private:
  Hint NextInRoom() const;  // that the room's own order doesn't know; none: it does
  bool IsReady(Hint hint) const;
};

}  // namespace QM_Common::QM_Level_915
