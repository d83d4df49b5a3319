/*
 * Adjusts the hints of level 918 where a toy in the bag must wait for something in another room.
 * Room and bag hints check the finished steps first and otherwise use LevelHints, while the two
 * number riddles try LockHint before they point to their clues.
 */
#include "levels/918/HintManager_918.h"

#include "engine/Class.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "levels/918/Hints.h"
#include "levels/918/LevelManager_918.h"

COMPONENT(QM_Common::QM_Level_918::HintManager_918)

namespace QM_Common::QM_Level_918 {

using namespace Hints_918;

// The carousel lies in the bag, and its dancer waits in the workshop.
void HintManager_918::ShowBGHint() {
  const Hint current = Current();
  // Without a current hint, -1 matches none of the cases below.
  const int next = current ? current->UniqueID : -1;
  const bool leavesRoom = (Room() == 1 && next == toLoft) || (Room() == 0 && next == toWork);
  if (Room() == 2 && next == carousel && !Done(toyTrain) && Done(takeCarousel))
    Show(back2);
  else if (leavesRoom && Done({toyTrain, takeCarousel}) && !Done(carousel))
    Show(carousel);
  else
    LevelHints::ShowBGHint();
}

// Toys in the bag that are of no use yet
void HintManager_918::ShowInnerPanelHint() {
  const int selected = Selected();
  // This range needs the music box's hints to have consecutive numbers, from musicBox to
  // takeWorkshopKey.
  const bool isMusicBox = selected >= musicBox && selected <= takeWorkshopKey;
  const bool wantsDancer = selected == carousel && Done(takeWheel) && !Done(toyTrain);
  if (isMusicBox && Done(takeWorkshopKey) && !Done(takeWheel) && Room() == 1)
    RedirectFirst({takePliers, wiredTin, takeOil, dollsHouse, sledgeChest});
  else if (wantsDancer && Room() == 1)
    Redirect(toyTrain);
  else if (wantsDancer && Room() == 0 && !Done(toWork))
    Redirect(toWork);
  else
    LevelHints::ShowInnerPanelHint();
}

void HintManager_918::ZoomShotHintTypeSolving(Hint next) {
  switch (next->SolvingHintID) {
    case 0:
      return Base0Solvings(next);
    case 1:
      return Base1Solvings(next);
    default:
      return LevelHints::ZoomShotHintTypeSolving(next);
  }
}
void HintManager_918::Base0Solvings(Hint next) {
  if (!LockHint(Base0, next, true)) Redirect(wallCalendar);
}
void HintManager_918::Base1Solvings(Hint next) {
  if (LockHint(Base1, next, true)) return;
  // The entries stand in the order in which they are tried; the pop-up remains for when none
  // applies.
  if (!TakeFirst({Go(clickBlanket), Go(shelf), Go(toyTrain, back2), Go(carousel), Go(peepShow), Go(pictureInIt)}))
    ShowPopUpHint(next);
}

void HintManager_918::OnShowHintTypeSolving(Hint current) {
  switch (current->SolvingHintID) {
    case 0:
      // The texts "0", "1" and "2" are the marker names that LevelManager_918::Replay looks for,
      // so they must agree.
      return SideHint(Base0, 0, "0");
    case 1:
      return SideHint(Base1, 1, "1");
    case 2:
      return Solution(solvingManager, "2");
    default:
      return LevelHints::OnShowHintTypeSolving(current);
  }
}

}  // namespace QM_Common::QM_Level_918
