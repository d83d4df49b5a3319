/*
 * Picks the next hint of the level where the general order of LevelHints does not fit. Each
 * override tests for its own special case and leaves the rest to the base class. The number lock
 * of the cabinet is handled under SolvingHintID 1.
 */
#include "levels/908/HintManager_908.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/puzzles/SolvingManager.h"
#include "levels/908/Hints.h"

COMPONENT(QM_Common::QM_Level_908::HintManager_908)

namespace QM_Common::QM_Level_908 {

using namespace Hints_908;

// Analyser and power box take things that may come in any order.
void HintManager_908::ShowZoomShotHint() {
  if (Selected() == analyser && Done({dropFuse0, dropFuse1, clickLid}) && !Done(dropHairUnderGlass1) &&
      (Done(takeNeedle) || Done(takeSpunTube)))
    Show(dropHairUnderGlass1);
  else if (Selected() == powerBox && (Done(takeFuse1) || Done(takeFuse0)) && !Done(dropFuse0))
    Show(dropFuse0);
  else
    LevelHints::ShowZoomShotHint();
}

void HintManager_908::ZoomShotHintTypeSolving(Hint next) {
  if (next->SolvingHintID == 1)
    BG1_NumberSol(next);
  else
    LevelHints::ZoomShotHintTypeSolving(next);
}
void HintManager_908::BG1_NumberSol(Hint next) {
  // The key board is hinted only if LockHint returns false and the board is not done yet.
  if (!LockHint(BG1Numbersol, next) && !Done(keyBoard)) Redirect(keyBoard);
}

void HintManager_908::OnShowHintTypeSolving(Hint current) {
  if (current->SolvingHintID != 1) return LevelHints::OnShowHintTypeSolving(current);
  // LevelManager_908::Replay looks for this marker and shows the side clue again.
  BaseLevelManager->AddCustomStringToSaveData("BG1HintViewed");
  BG1Numbersol->ShowSideHintClue();
  BG1Numbersol->SideSolvingManager->ShowSolvingPaidHint();
}

void HintManager_908::OnObjectHintCompleted(Hint hint) {
  LevelHints::OnObjectHintCompleted(hint);
  if (hint->UniqueID != dropNeedle) return;
  // Select must come first, because the next line writes to whatever SelectedHint is by then.
  Select(bottle);
  SelectedHint->InventoryObjectUniqueID = 7;  // the bottle has become a syringe
}

}  // namespace QM_Common::QM_Level_908
