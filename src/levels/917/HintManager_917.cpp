#include "levels/917/HintManager_917.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/bag/InventoryObjectManager.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/puzzles/SolvingHintPanelManager.h"
#include "levels/917/OrderSolvingManager.h"

COMPONENT(QM_Common::QM_Level_917::HintManager_917)

namespace QM_Common::QM_Level_917 {

namespace {

enum Item { plank = 1, fish = 4 };

}  // namespace

bool HintManager_917::HasSome(int item) const {
  const auto kind = BaseLevelManager->InventoryObjectManager->FindInventoryObject(item);
  return kind && kind->Collectables.IndexWhere(
                     [](const auto& piece) { return piece.IsCollected && piece.ObjectLifeTime != 0; }) >= 0;
}

// Crack and yacht lie at the beginning, but what they lack lies in the house.
void HintManager_917::ShowBGHint() {
  const Hint current = Current();
  if (!current || Room() != 0 || !LeadOnFromIce(current->UniqueID)) LevelHints::ShowBGHint();
}
bool HintManager_917::LeadOnFromIce(int current) {
  if (current == 13) {
    if (RedirectFirst({1})) return true;
    if (Done({26, 30, 32, 47}) && (RedirectFirst({4, 9}))) return true;
    if (Done({26, 30, 32, 47, 42})) return false;
  } else if (current != 23 || Done({49, 51, 53, 54, 55, 61, 63, 66, 70, 74, 77})) {
    return false;
  }
  Redirect(25);
  return true;
}

void HintManager_917::ShowZoomShotHint() {
  bool isShown = false;
  switch (Selected()) {
    case 54:
      isShown = RedirectFirst({53, 55});
      break;
    case 53:
      isShown = RedirectFirst({54, 55});
      break;
    case 36:
      isShown = HasSome(fish) ? ShowFirst({37, 38, 39, 40}) : RedirectFirst({6, 28, 49, 51});
      break;
  }
  if (!isShown) LevelHints::ShowZoomShotHint();
}

void HintManager_917::ShowInnerPanelHint() {
  const int selected = Selected();
  const bool isShown = selected == 74 ? LeadOnWithLogbook() : selected == 13 && LeadOnAtCrack();
  if (!isShown) LevelHints::ShowInnerPanelHint();
}
bool HintManager_917::LeadOnWithLogbook() {
  return TakeFirst({{76, 76, Shown, {72}}, {75, 75, Shown, {73}}}) || RedirectFirst({61, 63, 66, 70, 77});
}
bool HintManager_917::LeadOnAtCrack() {
  if (HasSome(plank)) {
    ShowFirst({14, 15, 16, 17, 18});
    return true;
  }
  if (RedirectFirst({1, 30, 26})) return true;
  if (Done({34, 35})) return RedirectFirst({47, 4, 9, 42});
  Redirect(32);
  return true;
}

void HintManager_917::ZoomShotHintTypeInventory(Hint next) {
  bool isShown = false;
  if (next->UniqueID == 56)
    isShown = RedirectFirst({6, 28, 49, 51, 36});
  else if (next->UniqueID == 24)
    isShown = RedirectFirst({49, 51, 53, 54, 55, 61, 63, 66, 70}) || ShowFirst({74}) || RedirectFirst({77});
  if (!isShown) LevelHints::ZoomShotHintTypeInventory(next);
}

void HintManager_917::ZoomShotHintTypeSolving(Hint next) {
  switch (next->SolvingHintID) {
    case 1:
      return Solving_1Hint(next);
    case 2:
      return NumberSolving_2(next);
    default:
      return LevelHints::ZoomShotHintTypeSolving(next);
  }
}
void HintManager_917::Solving_1Hint(Hint next) {
  if (!RedirectFirst({53, 54})) ShowPopUpHint(next);
}
void HintManager_917::NumberSolving_2(Hint next) {
  if (!LockHint(Solving_2, next) && !RedirectFirst({61, 63, 66, 70}) && !ShowFirst({74})) ShowPopUpHint(next);
}

void HintManager_917::OnShowHintTypeSolving(Hint current) {
  const int riddle = current->SolvingHintID;
  if (riddle == 1)
    Solving_1->ShowSideHintClue();
  else if (riddle == 2)
    Solving_2->ShowSideHintClue();
  else
    return;
  BaseLevelManager->SolvingHintPanelManager->ShowSolvingHints(riddle - 1);
}

void HintManager_917::OnObjectHintCompleted(Hint hint) {
  switch (hint->UniqueID) {
    case 37:
    case 38:
    case 39:
    case 40:
      return Select(36);
    case 72:
    case 73:
      return Group(70, {72, 73}, true);
    case 75:
    case 76:
      return Group(74, {75, 76}, false);
    case 14:
    case 15:
    case 16:
    case 17:
    case 18:
      return Select(13);
    case 34:
    case 35:
      return Group(32, {34, 35}, true);
    default:
      if (!Done(80)) return;
      CompleteGivenHints(59);
      CompleteGivenHints(45);
  }
}

}  // namespace QM_Common::QM_Level_917
