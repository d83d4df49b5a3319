/*
 * Chooses hints where the next step depends on what the player holds or has done: halves found in
 * any order, the map on the wall, and the number lock that needs its clue. The overrides pick out
 * these cases and leave the others to LevelHints. The bag decides between halves, finished hints
 * and the level manager's CurrectMap decide on the map.
 */
#include "levels/919/HintManager_919.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "level/BaseLevelManager.h"
#include "level/bag/InventoryObjectManager.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "levels/919/Hints.h"
#include "levels/919/LevelManager_919_.h"

COMPONENT(QM_Common::QM_Level_919::HintManager_919)

namespace QM_Common::QM_Level_919 {

using namespace Hints_919;

bool HintManager_919::Usable(int item) const {
  const auto piece = BaseLevelManager->InventoryObjectManager->FindInventoryObjectCollectable(item, 0);
  // A collected piece with a life time of 0 counts as gone.
  return piece && piece->IsCollected && piece->ObjectLifeTime != 0;
}

void HintManager_919::ShowHalves(std::initializer_list<Half> halves, std::initializer_list<int> sources) {
  // The first half in the bag decides: with items 2 and 3 both there, just the hint for 2 is
  // considered.
  for (const Half& half : halves)
    if (Usable(half.item)) {
      if (!Done(half.hint)) Show(half.hint);
      return;
    }
  // Neither half is in the bag, so the player is led to a source, or gets the usual hint if
  // RedirectFirst finds none.
  if (!RedirectFirst(sources)) LevelHints::ShowZoomShotHint();
}

// Goes through cabinet, key and map in this order. With the first two done and a wrong sheet on
// the wall it shows exitLeftButton; with the right sheet it stays at dropKeyHead.
void HintManager_919::ShowMapHint() {
  if (Done(dropKeyHead))
    LevelHints::ShowZoomShotHint();
  else if (!Done(cabinet))
    Redirect(cabinet);
  else if (!Done(key))
    Show(key);
  else if (levelManager->CurrectMap)
    Stay(dropKeyHead);
  else
    Show(exitLeftButton);
}

void HintManager_919::ShowZoomShotHint() {
  switch (Selected()) {
    case clickFlap:
      return ShowHalves({{2, dropBlueTile}, {3, dropWhiteTile}}, {starBook, starTable, desk});
    case exitLeftButton:
      return ShowMapHint();
    case roofDoor:
      return ShowHalves({{9, dropLeftHalfOfASeal}, {10, dropRightHalfOfASeal}}, {takeAxis, globe, casket});
    default:
      return LevelHints::ShowZoomShotHint();
  }
}

void HintManager_919::ShowBGHint() {
  if (Room() == 0 && Done(tiledStove))
    Show(toMaps);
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
  // The lock can't be worked out before the old chart was seen, so that comes first.
  if (Done(oldChart))
    ShowPopUpHint(next);
  else
    Redirect(oldChart);
}

void HintManager_919::OnShowHintTypeSolving(Hint current) {
  const Ref<SolvingManager>* riddles[] = {&BG1_SolvingManager, &BG2_SolvingManager, &BG3_SolvingManager,
                                          &BG4_SolvingManager};
  const int id = current->SolvingHintID;
  // IDs 0 to 3 choose a riddle, and any other goes to the base class. ID 2 gives the marker
  // BG3_SideSolving, which Replay of LevelManager_919_ asks for by that name.
  if (id < 0 || id >= static_cast<int>(std::size(riddles))) return LevelHints::OnShowHintTypeSolving(current);
  if (riddles[id] == &BG3_SolvingManager) BG3_NumberSolving->ShowSideHintClue();
  Solution(*riddles[id], "BG" + engine::ToText(id + 1) + "_SideSolving");
}

}  // namespace QM_Common::QM_Level_919
