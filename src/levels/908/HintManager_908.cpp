#include "levels/908/HintManager_908.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/puzzles/SolvingManager.h"

COMPONENT(QM_Common::QM_Level_908::HintManager_908)

namespace QM_Common::QM_Level_908 {

// Analyser and power box take things that may come in any order.
void HintManager_908::ShowZoomShotHint() {
  if (Selected() == 38 && Done({30, 31, 39}) && !Done(40) && (Done(37) || Done(8)))
    Show(40);
  else if (Selected() == 29 && (Done(6) || Done(3)) && !Done(30))
    Show(30);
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
  if (!LockHint(BG1Numbersol, next) && !Done(0)) Redirect(0);
}

void HintManager_908::OnShowHintTypeSolving(Hint current) {
  if (current->SolvingHintID != 1) return LevelHints::OnShowHintTypeSolving(current);
  BaseLevelManager->AddCustomStringToSaveData("BG1HintViewed");
  BG1Numbersol->ShowSideHintClue();
  BG1Numbersol->SideSolvingManager->ShowSolvingPaidHint();
}

void HintManager_908::OnObjectHintCompleted(Hint hint) {
  switch (hint->UniqueID) {
    case 3:
    case 6:
      if (Done(6) && !Done(2))
        Next(1, 2);
      else if (Done(6) && !Done(3))
        Next(1, 3);
      return Group(1, {3, 6}, true);
    case 22:
    case 23:
      return Group(20, {22, 23}, true);
    case 26:
      Select(24);
      if (Done(26)) SelectedHint->InventoryObjectUniqueID = 7;  // the bottle has become a syringe
      return;
    case 30:
    case 31:
      return Group(29, {30, 31}, true);
    case 40:
    case 41:
      Select(38);
      if (Done({40, 41})) Next(38, 42);
      return;
  }
}

}  // namespace QM_Common::QM_Level_908
