#include "levels/910/HintManager_910.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/bag/InventoryObjectManager.h"
#include "level/puzzles/BaseNumberSolving.h"

COMPONENT(QM_Common::QM_Level_910::HintManager_910)

namespace QM_Common::QM_Level_910 {

bool HintManager_910::HasHalf(int piece) const {
  const auto half = BaseLevelManager->InventoryObjectManager->FindInventoryObjectCollectable(5, piece);
  return half && half->IsCollected && half->ObjectLifeTime != 0;
}

// The empty frame takes both halves of the torn picture, in any order.
void HintManager_910::ShowInnerPanelHint() {
  if (Selected() != 28) return LevelHints::ShowInnerPanelHint();
  if (HasHalf(0) || HasHalf(1))
    ShowFirst({29, 30});
  else if (!RedirectFirst({21, 23}))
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
  if (!RiddleHint(SolvingManager_1, next)) TakeFirst({{0, 0, Redirected}, {4, 4}, {7, 7}});
}
void HintManager_910::BG2_numSolving(Hint next) {
  if (!LockHint(baseNumberSolving_2, next))
    TakeFirst({{21, 21, Redirected}, {23, 23, Redirected}, {25, 25, Redirected}, {28, 28}, {32, 32}});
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
  if (current->UniqueID == 17)
    DisplayHintAt(puzzleclkBtn->Position());
  else
    LevelHints::OnShowHintTypeCustom(current);
}

void HintManager_910::OnObjectHintCompleted(Hint hint) {
  if (hint->UniqueID == 29 || hint->UniqueID == 30) Select(28);
}

}  // namespace QM_Common::QM_Level_910
