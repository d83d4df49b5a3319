#include "levels/919/HintManager_919.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "level/BaseLevelManager.h"
#include "level/bag/InventoryObjectManager.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "levels/919/LevelManager_919_.h"

COMPONENT(QM_Common::QM_Level_919::HintManager_919)

namespace QM_Common::QM_Level_919 {

void HintManager_919::OnObjectHintCompleted(Hint completed) {
  switch (completed->UniqueID) {
    case 14:
    case 15:
      Select(13);
      if (Done({14, 15})) Next(13, 16);
      break;
    case 51:
    case 52:
      Select(50);
      break;
  }
}

bool HintManager_919::Usable(int item) const {
  const auto piece = BaseLevelManager->InventoryObjectManager->FindInventoryObjectCollectable(item, 0);
  return piece && piece->IsCollected && piece->ObjectLifeTime != 0;
}

void HintManager_919::ShowHalves(std::initializer_list<Half> halves, std::initializer_list<int> sources) {
  for (const Half& half : halves)
    if (Usable(half.item)) {
      if (!Done(half.hint)) Show(half.hint);
      return;
    }
  if (!RedirectFirst(sources)) LevelHints::ShowZoomShotHint();
}

void HintManager_919::ShowMapHint() {
  if (Done(32))
    LevelHints::ShowZoomShotHint();
  else if (!Done(26))
    Redirect(26);
  else if (!Done(28))
    Show(28);
  else if (levelManager->CurrectMap)
    Stay(32);
  else
    Show(31);
}

void HintManager_919::ShowZoomShotHint() {
  switch (Selected()) {
    case 13:
      return ShowHalves({{2, 15}, {3, 14}}, {7, 8, 4});
    case 31:
      return ShowMapHint();
    case 50:
      return ShowHalves({{9, 51}, {10, 52}}, {40, 42, 46});
    default:
      return LevelHints::ShowZoomShotHint();
  }
}

void HintManager_919::ShowBGHint() {
  if (Room() == 0 && Done(12))
    Show(17);
  else
    LevelHints::ShowBGHint();
}

void HintManager_919::ZoomShotHintTypeSolving(Hint next) {
  if (next->SolvingHintID == 2)
    BG3_NumberSol(next);
  else
    LevelHints::ZoomShotHintTypeSolving(next);
}
void HintManager_919::BG3_NumberSol(Hint next) {
  if (LockHint(BG3_NumberSolving, next)) return;
  if (Done(45))
    ShowPopUpHint(next);
  else
    Redirect(45);
}

void HintManager_919::OnShowHintTypeSolving(Hint current) {
  const Ref<SolvingManager>* riddles[] = {&BG1_SolvingManager, &BG2_SolvingManager, &BG3_SolvingManager,
                                          &BG4_SolvingManager};
  const int id = current->SolvingHintID;
  if (id < 0 || id >= static_cast<int>(std::size(riddles))) return LevelHints::OnShowHintTypeSolving(current);
  if (riddles[id] == &BG3_SolvingManager) BG3_NumberSolving->ShowSideHintClue();
  Solution(*riddles[id], "BG" + engine::ToText(id + 1) + "_SideSolving");
}

}  // namespace QM_Common::QM_Level_919
