/*
 * Sends hints for the two riddles to their own SolvingManager, 0 for CS1 and 1 for CS2, and leaves
 * other ids to LevelHints.
 */
#include "levels/904/HintManager_904.h"

#include "engine/Class.h"
#include "level/puzzles/SolvingManager.h"
#include "levels/904/Hints.h"

COMPONENT(QM_Common::QM_Level_904::HintManager_904)

namespace QM_Common::QM_Level_904 {

using namespace Hints_904;

void HintManager_904::ZoomShotHintTypeSolving(Hint next) {
  if (next->SolvingHintID == 1)
    Solving2(next);
  else
    LevelHints::ZoomShotHintTypeSolving(next);
}
// Nobody knows where the stones belong before the scroll was read.
void HintManager_904::Solving2(Hint next) {
  if (Done(scroll))
    ShowPopUpHint(next);
  else
    ShowPopUpHint(GetCurrentHintInOrder(1), true);
}

void HintManager_904::OnShowHintTypeSolving(Hint current) {
  switch (current->SolvingHintID) {
    case 0:
      // The level's Replay looks for the same names, "CS1" and "CS2", to show the side hints
      // again, so they must stay equal in both places.
      return Solution(CS1, "CS1");
    case 1:
      return Solution(CS2, "CS2");
    default:
      LevelHints::OnShowHintTypeSolving(current);
  }
}

}  // namespace QM_Common::QM_Level_904
