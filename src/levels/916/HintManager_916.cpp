/*
 * Adapts the hints to two close-ups and two solving puzzles. SolvingHintID picks the puzzle: 0
 * means the solving manager, 1 the number lock Base0, and other values go to the base class. Only
 * if the puzzle's own hint call returns false is the player redirected to steps that come before
 * it.
 */
#include "levels/916/HintManager_916.h"

#include "engine/Class.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "levels/916/Hints.h"
#include "levels/916/LevelManager_916.h"

COMPONENT(QM_Common::QM_Level_916::HintManager_916)

namespace QM_Common::QM_Level_916 {

using namespace Hints_916;

// Behind the star lies a ring, and beside the miner's first eye the second is missing.
void HintManager_916::ShowZoomShotHint() {
  // Holds only between two steps, after the star crystal is dropped and before the ring is
  // clicked; the eyes below work the same way.
  if (Selected() == starGate && Done(dropStarCrystal) && !Done(clickRing))
    Show(clickRing);
  else if (Selected() == saltMiner && Done(dropCrystalEye0) && !Done(dropCrystalEye1))
    Show(dropCrystalEye1);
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
  if (!RiddleHint(solvingManager, next))
    RedirectFirst({takeBroom, heapOfSalt, takeHandWheel, winch, lampCounter, darkDrift});
}
void HintManager_916::Base0Solvings(Hint next) {
  if (LockHint(Base0, next, true)) return;
  // Room 1 sends the player back while gateControl is open, and to its own steps after that. Rooms
  // other than 0 and 1 get no redirect here.
  if (Room() == 0)
    RedirectFirst({takeBroom, heapOfSalt, takeHandWheel, winch, lampCounter, darkDrift, takePickaxe, gateControl});
  else if (Room() == 1 && !Done(gateControl))
    Redirect(back1);
  else if (Room() == 1)
    RedirectFirst({saltCrust, takeIronHook, brinePool, takeSieve, crystalBasin, clickCanvas, scratchedWall});
}

void HintManager_916::OnShowHintTypeSolving(Hint current) {
  switch (current->SolvingHintID) {
    case 0:
      // LevelManager_916::Replay looks for the same "0" before it shows SH0, and for the "1" below
      // before it sets IsSideHintViewed, so the keys must change together.
      return Solution(solvingManager, "0");
    case 1:
      return SideHint(Base0, 1, "1");
    default:
      return LevelHints::OnShowHintTypeSolving(current);
  }
}

}  // namespace QM_Common::QM_Level_916
