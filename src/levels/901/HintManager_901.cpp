/*
 * Chooses the hint for level 901 when the player asks for help. In the room it leads to the drone
 * kit until the puzzle is done, and in the close-ups it leads to whatever is still lacking for the
 * suitcase or lift lock. Side hints are matched to their riddle by SolvingHintID. Cases that are
 * not special to this level go to LevelHints.
 */
#include "levels/901/HintManager_901.h"

#include "engine/Class.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/puzzles/SolvingManager.h"
#include "levels/901/Hints.h"

COMPONENT(QM_Common::QM_Level_901::HintManager_901)

namespace QM_Common::QM_Level_901 {

using namespace Hints_901;

void HintManager_901::ShowBGHint() {
  Current();
  if (Done(puzzleDrone)) return LevelHints::ShowBGHint();
  if (!Done(clickKit)) return Show(clickKit);    // the kit, until it has been opened once
  ShowAutoRedirectHint(GetHintClueObject(kit));  // then straight to the next open thing
}

void HintManager_901::ZoomShotHintTypeSolving(Hint next) {
  // Only the two number locks, 0 and 2, need their own path; riddle 1 takes the general one.
  switch (next->SolvingHintID) {
    case 0:
      return BG1NumberSolving(next);
    case 2:
      return BG2NumberSolving(next);
    default:
      return LevelHints::ZoomShotHintTypeSolving(next);
  }
}
void HintManager_901::BG1NumberSolving(Hint next) {
  if (next->UniqueID == lockSuitcaseLock) {
    // LockHint comes first, and when it returns true the hint is dealt with. Otherwise the first
    // undone step decides: the key before the card.
    if (LockHint(Solving_1, next)) return;
    if (!Done(takeKey)) return Redirect(sideboard);
    if (!Done(exitCard)) return Redirect(cabinet);
  }
  ShowPopUpHint(next);
}
void HintManager_901::BG2NumberSolving(Hint next) {
  if (next->UniqueID == lockLiftLock) {
    if (LockHint(Solving_2, next)) return;
    if (!Done(exitPlate)) return Show(exitPlate);
    // The plate has to be off before the arrows are pointed out, and once they are solved the
    // pop-up is left.
    if (!Done(solveArrows)) return Show(exitArrowsDown);
  }
  ShowPopUpHint(next);
}

void HintManager_901::OnShowHintTypeSolving(Hint current) {
  switch (current->SolvingHintID) {
    case 0:
      // The marker's number is one higher than the ID, so ID 0 goes with Custom_Solving_1_SH.
      // LevelManager_901::Replay reads the same names.
      return SideHint(Solving_1, 0, "Custom_Solving_1_SH");
    case 1:
      return SideHint(solvingManager, 1, "Custom_Solving_2_SH");
    case 2:
      return SideHint(Solving_2, 2, "Custom_Solving_3_SH");
    default:
      return LevelHints::OnShowHintTypeSolving(current);
  }
}

}  // namespace QM_Common::QM_Level_901
