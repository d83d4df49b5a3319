/*
 * Gives solving hints 5 and 6 a path of their own and leaves the others to LevelHints. Hint 5 pops
 * up only when the engine log is done; until then the player is redirected to the log.
 */
#include "levels/907/HintManager_907.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/puzzles/SolvingHintPanelManager.h"
#include "level/puzzles/SolvingManager.h"
#include "levels/907/Hints.h"

COMPONENT(QM_Common::QM_Level_::HintManager_907)

namespace QM_Common::QM_Level_ {

using namespace Hints_907;

void HintManager_907::ZoomShotHintTypeSolving(Hint next) {
  if (next->SolvingHintID == 5)
    customsolving(next);
  else
    LevelHints::ZoomShotHintTypeSolving(next);
}
// The engine log tells how the telegraph stood.
void HintManager_907::customsolving(Hint next) {
  if (Done(engineLog))
    ShowPopUpHint(next);
  else
    Redirect(engineLog);
}

void HintManager_907::OnShowHintTypeSolving(Hint current) {
  // 5 belongs to sol1 and panel entry 0, 6 to sol2 and entry 1. Other IDs return through the base
  // class.
  const bool isTelegraph = current->SolvingHintID == 5;
  if (!isTelegraph && current->SolvingHintID != 6) return LevelHints::OnShowHintTypeSolving(current);
  (isTelegraph ? sol1 : sol2)->ShowSolvingSideHint();
  BaseLevelManager->SolvingHintPanelManager->ShowSolvingHints(isTelegraph ? 0 : 1);
}

}  // namespace QM_Common::QM_Level_
