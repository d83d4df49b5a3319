/*
 * Leads the player to the next hint when a lock or the cell door needs something from elsewhere.
 * SolvingHintID 0, 1 and 2 stand for Base0, Base1 and Base2, both when a way is sought and when a
 * side hint is shown. Other ids go to LevelHints.
 */
#include "levels/909/HintManager_909.h"

#include "engine/Class.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/puzzles/SolvingHintPanelManager.h"
#include "levels/909/Hints.h"
#include "levels/909/LevelManager_909.h"

COMPONENT(QM_Common::QM_Level_909::HintManager_909)

namespace QM_Common::QM_Level_909 {

using namespace Hints_909;

// Who has one half of the cell's key needs the other, which lies under the floor.
void HintManager_909::ShowZoomShotHint() {
  // Once floorMosaic is done the usual order applies again.
  if (Selected() == cellDoor && Done(dropHalfAKey) && !Done(floorMosaic))
    Show(dropOtherHalf);
  else
    LevelHints::ShowZoomShotHint();
}

void HintManager_909::ZoomShotHintTypeSolving(Hint next) {
  switch (next->SolvingHintID) {
    case 0:
      return Base0Solvings(next);
    case 1:
      return Base1Solvings(next);
    case 2:
      return Base2Solvings(next);
    default:
      return LevelHints::ZoomShotHintTypeSolving(next);
  }
}
// A lock's year lies behind other things, which come first.
void HintManager_909::Base0Solvings(Hint next) {
  // The things in the way are considered only if LockHint returns false.
  if (!LockHint(Base0, next, true)) TakeFirst({Go(takeIronBar, altar), Go(clickDust, tombSlab)});
}
void HintManager_909::Base1Solvings(Hint next) {
  if (!LockHint(Base1, next, true)) RedirectFirst({globe, bookPress, blankPage});
}
void HintManager_909::Base2Solvings(Hint next) {
  if (!LockHint(Base2, next, true)) RedirectFirst({niche, lampBox, candlestick, piercedWall});
}

void HintManager_909::OnShowHintTypeSolving(Hint current) {
  switch (current->SolvingHintID) {
    case 0:
      // LevelManager_909::Replay looks for the same names "0", "1" and "2" to mark side hints as
      // viewed, so both places must agree.
      return SideHint(Base0, 0, "0");
    case 1:
      return SideHint(Base1, 1, "1");
    case 2:
      return SideHint(Base2, 2, "2");
    default:
      return LevelHints::OnShowHintTypeSolving(current);
  }
}

}  // namespace QM_Common::QM_Level_909
