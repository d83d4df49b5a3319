#include "levels/916/HintManager_916.h"

#include "engine/Class.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "levels/916/LevelManager_916.h"

COMPONENT(QM_Common::QM_Level_916::HintManager_916)

namespace QM_Common::QM_Level_916 {

// Behind the star lies a ring, and beside the miner's first eye the second is missing.
void HintManager_916::ShowZoomShotHint() {
  if (Selected() == 68 && Done(67) && !Done(69))
    Show(69);
  else if (Selected() == 64 && Done(63) && !Done(65))
    Show(65);
  else
    LevelHints::ShowZoomShotHint();
}

void HintManager_916::ZoomShotHintTypeSolving(Hint next) {
  switch (next->SolvingHintID) {
    case 0:
      return ScrollSolving(next);
    case 1:
      return Base0Solvings(next);
    default:
      return LevelHints::ZoomShotHintTypeSolving(next);
  }
}
// The signs lie in the dark: whoever wants them needs a lamp first.
void HintManager_916::ScrollSolving(Hint next) {
  if (!RiddleHint(solvingManager, next)) RedirectFirst({0, 9, 12, 3, 15, 18});
}
void HintManager_916::Base0Solvings(Hint next) {
  if (LockHint(Base0, next, true)) return;
  if (Room() == 0)
    RedirectFirst({0, 9, 12, 3, 15, 18, 6, 20});
  else if (Room() == 1 && !Done(20))
    Redirect(53);
  else if (Room() == 1)
    RedirectFirst({27, 33, 30, 36, 40, 41, 44});
}

void HintManager_916::OnShowHintTypeSolving(Hint current) {
  switch (current->SolvingHintID) {
    case 0:
      return Solution(solvingManager, "0");
    case 1:
      return SideHint(Base0, 1, "1");
    default:
      return LevelHints::OnShowHintTypeSolving(current);
  }
}

}  // namespace QM_Common::QM_Level_916
