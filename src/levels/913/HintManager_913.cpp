/*
 * Treats the cash register's lock apart and leaves the other solving hints to LevelHints. Both
 * overrides choose by SolvingHintID: one leads the player to the lock, the other shows the hint
 * itself.
 */
#include "levels/913/HintManager_913.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/puzzles/SolvingManager.h"
#include "levels/913/Hints.h"

COMPONENT(QM_Common::QM_Level_913::HintManager_913)

namespace QM_Common::QM_Level_913 {

using namespace Hints_913;

namespace {

constexpr int help = 2;  // the SolvingHintID of the cash register

}  // namespace

void HintManager_913::ZoomShotHintTypeSolving(Hint next) {
  if (next->SolvingHintID == help)
    BG1NumberSolving(next);
  else
    LevelHints::ZoomShotHintTypeSolving(next);
}
// Its number stands on the plan, which must be mended first.
void HintManager_913::BG1NumberSolving(Hint next) {
  // The redirect is tried only when LockHint returns false.
  if (!LockHint(BG1NumberSolv, next)) RedirectFirst({ticketBooth, shootingGallery, tornPlan, plan});
}

void HintManager_913::OnShowHintTypeSolving(Hint current) {
  if (current->SolvingHintID != help) return LevelHints::OnShowHintTypeSolving(current);
  // LevelManager_913::Replay looks for this exact marker to show the side clue again, so both
  // spellings must stay alike.
  BaseLevelManager->AddCustomStringToSaveData("BG3SideSolvingSiseHint");
  BG1NumberSolv->ShowSideHintClue();
  BG1NumberSolv->SideSolvingManager->ShowSolvingPaidHint();
}

}  // namespace QM_Common::QM_Level_913
