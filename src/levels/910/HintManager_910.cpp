/*
 * Chooses hints for the torn picture, the two riddles with SolvingHintID 0 and 1, and the pipes;
 * the rest goes to LevelHints. The ids have to mean the same riddle in ZoomShotHintTypeSolving and
 * OnShowHintTypeSolving.
 */
#include "levels/910/HintManager_910.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/bag/InventoryObjectManager.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "levels/910/Hints.h"

COMPONENT(QM_Common::QM_Level_910::HintManager_910)

namespace QM_Common::QM_Level_910 {

using namespace Hints_910;

bool HintManager_910::HasHalf(int piece) const {
  const auto half = BaseLevelManager->InventoryObjectManager->FindInventoryObjectCollectable(5, piece);
  // A half that was collected but has an ObjectLifeTime of 0 does not count as held.
  return half && half->IsCollected && half->ObjectLifeTime != 0;
}

// The empty frame takes both halves of the torn picture, in any order.
void HintManager_910::ShowInnerPanelHint() {
  if (Selected() != emptyFrame) return LevelHints::ShowInnerPanelHint();
  // One half is enough for a drop hint, even if the other is not found yet. With none in the bag
  // the player is sent to the coat or the bin, and LevelHints answers if neither redirect applies.
  if (HasHalf(0) || HasHalf(1))
    ShowFirst({dropTornPicture0, dropTornPicture1});
  else if (!RedirectFirst({coat, litterBin}))
    LevelHints::ShowInnerPanelHint();
}

void HintManager_910::ZoomShotHintTypeSolving(Hint next) {
  switch (next->SolvingHintID) {
    case 0:
      return BG1_numSolving(next);
    case 1:
      return BG2_numSolving(next);
    default:
      return LevelHints::ZoomShotHintTypeSolving(next);
  }
}
void HintManager_910::BG1_numSolving(Hint next) {
  if (!RiddleHint(SolvingManager_1, next)) TakeFirst({Go(suitcase), Here(diary), Here(postcard)});
}
void HintManager_910::BG2_numSolving(Hint next) {
  // These are considered only after LockHint has returned false.
  if (!LockHint(baseNumberSolving_2, next))
    TakeFirst({Go(coat), Go(litterBin), Go(foldingSeat), Here(emptyFrame), Here(picture)});
}

void HintManager_910::OnShowHintTypeSolving(Hint current) {
  switch (current->SolvingHintID) {
    case 0:
      return Solution(SolvingManager_1, "solvinghintViewed");
    case 1:
      return SideHint(baseNumberSolving_2, 1, "numbersolvHintViewed");
    default:
      return LevelHints::OnShowHintTypeSolving(current);
  }
}
void HintManager_910::OnShowHintTypeCustom(Hint current) {
  // The hint for the pipes is shown at the position of puzzleclkBtn, so that button has to be set.
  if (current->UniqueID == puzzlePipes)
    DisplayHintAt(puzzleclkBtn->Position());
  else
    LevelHints::OnShowHintTypeCustom(current);
}

}  // namespace QM_Common::QM_Level_910
