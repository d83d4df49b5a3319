/*
 * Chooses hints for a level whose rooms depend on each other. A background hint is first sought
 * among special cases for the current room and shown if nothing it redirects to is still open;
 * otherwise the base class decides. For close-ups, the selected hint may be closed or swapped
 * before the base class takes over.
 */
#include "levels/915/HintManager_915.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "levels/915/Hints.h"

COMPONENT(QM_Common::QM_Level_915::HintManager_915)

namespace QM_Common::QM_Level_915 {

using namespace Hints_915;

void HintManager_915::ShowBGHint() {
  const Hint next = NextInRoom();
  // A nullptr means either that the room has no special case or that its case has nothing to point
  // at yet; both fall back to the base class.
  if (next && IsReady(next))
    ShowPopUpHint(next, false);
  else
    LevelHints::ShowBGHint();
}
LevelHints::Hint HintManager_915::NextInRoom() const {
  enum { Road, Clearing, Pond };
  const bool rucksackIsEmpty = Done({takeIronWedgeAtRucksack, takeTin}), tinIsOpen = Done(tin);
  switch (Room()) {
    case Road:
      // With the axe head taken and the tin still shut, this line always returns, so the cases
      // below wait for the tin. While the rucksack isn't empty it gives nullptr instead of trying
      // them.
      if (Done(takeAxeHead) && !tinIsOpen) return rucksackIsEmpty ? GetHintClueObject(tin) : nullptr;
      if (Done({takeAxeHead, campingBox}) && !Done(axeHead)) return GetHintClueObject(axeHead);
      if (Done({takeAxeHead, fireplace}) && !Done(sideOfTheCar)) return GetHintClueObject(sideOfTheCar);
      return Done(takeJack) && !Done(driversSeat) ? GetHintClueObject(driversSeat) : nullptr;
    case Clearing:
      if (!Done({bush, takeAxeHandle, campingBox})) return GetHintClueObject(back1);
      // Until axeHead is done the case ends here, so rucksack and tin aren't looked at.
      if (!Done(axeHead)) return Done(takeAxe) ? nullptr : GetHintClueObject(axeHead);
      if (Done(takeRucksack) && !Done(rucksack)) return nullptr;
      return Done(fireplace) && rucksackIsEmpty && !tinIsOpen ? GetHintClueObject(tin) : nullptr;
    case Pond:
      return Done(clickReeds) && Done(takeTin) && !tinIsOpen ? GetHintClueObject(tin) : nullptr;
  }
  return nullptr;
}
// Whatever it needs from elsewhere comes first.
bool HintManager_915::IsReady(Hint hint) const {
  // IndexWhere is negative when nothing matches, so a hint with an empty RedirectHints is ready.
  return hint->RedirectHints.IndexWhere([this](const auto& needed) { return !Done(needed.HintID); }) < 0;
}

// Who holds brace and rope has nothing left to do in the boot, and who has loosened the wheel must look for another
// one.
void HintManager_915::ShowZoomShotHint() {
  if ((Selected() == flatWheel && Done(dropWheelBrace) && !Done(takeIronWedgeAtRoad)) ||
      (Selected() == boot && Done({takeRope, dropWheelBrace}) && !Done(takeIronWedgeAtRoad) && !Done(dropTentPeg)))
    SelectedHint->IsClose = true;
  else if (Selected() == boot && Done({takeRope, dropWheelBrace, takeIronWedgeAtRoad, dropTentPeg}))
    Select(flatWheel);
  LevelHints::ShowZoomShotHint();
}

}  // namespace QM_Common::QM_Level_915
