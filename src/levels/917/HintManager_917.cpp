/*
 * Picks the hints of level 917 where the ordinary next one would send the player to something that
 * still lacks a part. The Show and ZoomShot overrides try their special cases first, testing
 * finished hints with Done and the bag with HasSome, and otherwise fall back to LevelHints or a
 * pop-up. NextStep supplies the story's order both to the room hint and to the hint for dropping
 * the sail.
 */
#include "levels/917/HintManager_917.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/bag/InventoryObjectManager.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/puzzles/SolvingHintPanelManager.h"
#include "levels/917/Hints.h"
#include "levels/917/OrderSolvingManager.h"

COMPONENT(QM_Common::QM_Level_917::HintManager_917)

namespace QM_Common::QM_Level_917 {

using namespace Hints_917;

namespace {

enum Item { plank = 1, fish = 4 };

}  // namespace

// A piece counts only if it is collected and its ObjectLifeTime is not 0. An item that is not
// found gives false.
bool HintManager_917::HasSome(int item) const {
  const auto kind = BaseLevelManager->InventoryObjectManager->FindInventoryObject(item);
  return kind && kind->Collectables.IndexWhere(
                     [](const auto& piece) { return piece.IsCollected && piece.ObjectLifeTime != 0; }) >= 0;
}

// Crack and yacht lie at the beginning, but what they lack lies in the house.
void HintManager_917::ShowBGHint() {
  const Hint current = Current();
  if (current && LeadBack(current->UniqueID)) return;
  // LeadBack has had its turn by now. The rules for the ice apply in room 0 alone, and without a
  // current hint neither helper is asked.
  if (!current || Room() != 0 || !LeadOnFromIce(current->UniqueID)) LevelHints::ShowBGHint();
}
// A way on is of use while the story goes on behind it. Else the next step lies here, or in a room that was left.
bool HintManager_917::LeadBack(int way) {
  if (Room() == 3 || (way != toLoft && way != toHut && way != back3)) return false;
  const int next = NextStep();
  // The bound is the start index of the next room: in room 1 it is entry 2. A step at or beyond it
  // lies further on, so the way on stays the right hint.
  if (HintClueObjects.IndexOf(GetHintClueObject(next)) >= HintBGStartIndex[Room() + 1]) return false;
  Redirect(next);
  return true;
}
// In the order of the story, of which the yacht is the end
int HintManager_917::NextStep() const {
  // The yacht's own redirect list serves as the order. If its first two steps are done, the third
  // is returned; if none is open, the yacht itself.
  const List<HintRedirectID>& steps = GetHintClueObject(iceYacht)->RedirectHints;
  const int open = steps.IndexWhere([this](const HintRedirectID& step) { return !Done(step.HintID); });
  return open < 0 ? iceYacht : steps[open].HintID;
}
bool HintManager_917::LeadOnFromIce(int current) {
  if (current == crackInTheIce) {
    if (RedirectFirst({takePlankAtOnTheIce})) return true;
    // The crate and the ring chest come up only after these four hints. While one of the four is
    // open, say the barrel, both tests fail and the hint leads to the house.
    if (Done({takePlankAtBoathouse, barrel, locker, takeIcePick}) && RedirectFirst({frozenCrate, ringChest}))
      return true;
    if (Done({takePlankAtBoathouse, barrel, locker, takeIcePick, huntSledge})) return false;
  } else if (current != iceYacht || Done({takeFish2, takeFish3, frostedPhotograph, rolledChart, hoist, cupboard,
                                          takeLogbook, clickShutter, radio, logbook, sailChest})) {
    // Reached by hints other than crack and yacht, and by the yacht once its eleven conditions are
    // done. False lets the caller show the ordinary hint.
    return false;
  }
  Redirect(toHouse);
  return true;
}

void HintManager_917::ShowZoomShotHint() {
  bool isShown = false;
  switch (Selected()) {
    case rolledChart:
      isShown = RedirectFirst({frostedPhotograph, hoist});
      break;
    case frostedPhotograph:
      isShown = RedirectFirst({rolledChart, hoist});
      break;
    case otter:
      // With a fish in the bag the hint is a spot to drop it; without one, a place to get it. The
      // ladder stands before fish 2 and 3 in that list.
      isShown = HasSome(fish) ? ShowFirst({dropFish0, dropFish1, dropFish2, dropFish3})
                              : RedirectFirst({takeFish0, takeFish1, loftLadder, takeFish2, takeFish3});
      break;
  }
  if (!isShown) LevelHints::ShowZoomShotHint();
}

void HintManager_917::ShowInnerPanelHint() {
  const int selected = Selected();
  const bool isShown = selected == logbook ? LeadOnWithLogbook() : selected == crackInTheIce && LeadOnAtCrack();
  if (!isShown) LevelHints::ShowInnerPanelHint();
}
bool HintManager_917::LeadOnWithLogbook() {
  return TakeFirst({Here(dropUpperHalfOfAPage).After({takeUpperHalfOfAPage}),
                    Here(dropLowerHalfOfAPage).After({takeLowerHalfOfAPage})}) ||
         RedirectFirst({cupboard, takeLogbook, clickShutter, radio, sailChest});
}
bool HintManager_917::LeadOnAtCrack() {
  // True is returned whatever ShowFirst finds, so the search for more planks begins only when the
  // bag holds none.
  if (HasSome(plank)) {
    ShowFirst({dropPlank0, dropPlank1, dropPlank2, dropPlank3, dropPlank4});
    return true;
  }
  if (RedirectFirst({takePlankAtOnTheIce, barrel, takePlankAtBoathouse})) return true;
  // Until both the locker's plank and the pole are taken, the locker itself is the target.
  if (Done({takePlankAtLocker, takePole}))
    return RedirectFirst({loftLadder, takeIcePick, frozenCrate, ringChest, huntSledge});
  Redirect(locker);
  return true;
}

void HintManager_917::ZoomShotHintTypeInventory(Hint next) {
  if (next->UniqueID == dropCog && RedirectFirst({takeFish0, takeFish1, takeFish2, takeFish3, otter})) return;
  // Only dropping the sail asks for the story's next step. For other items iceYacht stands for
  // "nothing comes first" and leads to the ordinary hint.
  const int step = next->UniqueID == dropSail ? NextStep() : iceYacht;
  if (step == iceYacht)
    LevelHints::ZoomShotHintTypeInventory(next);
  else if (step == logbook)
    Show(step);
  else
    Redirect(step);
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
  if (!RedirectFirst({frostedPhotograph, rolledChart})) ShowPopUpHint(next);
}
void HintManager_917::NumberSolving_2(Hint next) {
  // The chain stops at the first call that returns true: the lock's own hint, then the way to the
  // logbook, then the logbook. The pop-up comes last.
  if (!LockHint(Solving_2, next) && !RedirectFirst({cupboard, takeLogbook, clickShutter, radio}) &&
      !ShowFirst({logbook}))
    ShowPopUpHint(next);
}

void HintManager_917::OnShowHintTypeSolving(Hint current) {
  const int riddle = current->SolvingHintID;
  if (riddle == 1)
    Solving_1->ShowSideHintClue();
  else if (riddle == 2)
    Solving_2->ShowSideHintClue();
  else
    return;
  // Riddles count from 1 but panels from 0, so riddle 2 opens panel 1. Other riddles have returned
  // before this.
  BaseLevelManager->SolvingHintPanelManager->ShowSolvingHints(riddle - 1);
}

void HintManager_917::OnObjectHintCompleted(Hint hint) {
  LevelHints::OnObjectHintCompleted(hint);
  // Once the sail is taken, the ways to hut and loft are completed too.
  if (!Done(takeSail)) return;
  CompleteGivenHints(toHut);
  CompleteGivenHints(toLoft);
}

}  // namespace QM_Common::QM_Level_917
