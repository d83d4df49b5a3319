#include "levels/915/HintManager_915.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"

COMPONENT(QM_Common::QM_Level_915::HintManager_915)

namespace QM_Common::QM_Level_915 {

void HintManager_915::ShowBGHint() {
  const Hint next = NextInRoom();
  if (next && IsReady(next))
    ShowPopUpHint(next, false);
  else
    LevelHints::ShowBGHint();
}
LevelHints::Hint HintManager_915::NextInRoom() const {
  enum { Road, Clearing, Pond };
  const bool rucksackIsEmpty = Done({75, 77}), tinIsOpen = Done(78);
  switch (Room()) {
    case Road:
      if (Done(19) && !tinIsOpen) return rucksackIsEmpty ? GetHintClueObject(78) : nullptr;
      if (Done({19, 31}) && !Done(32)) return GetHintClueObject(32);
      if (Done({19, 57}) && !Done(84)) return GetHintClueObject(84);
      return Done(83) && !Done(36) ? GetHintClueObject(36) : nullptr;
    case Clearing:
      if (!Done({26, 28, 31})) return GetHintClueObject(91);
      if (!Done(32)) return Done(35) ? nullptr : GetHintClueObject(32);
      if (Done(49) && !Done(58)) return nullptr;
      return Done(57) && rucksackIsEmpty && !tinIsOpen ? GetHintClueObject(78) : nullptr;
    case Pond:
      return Done(73) && Done(77) && !tinIsOpen ? GetHintClueObject(78) : nullptr;
  }
  return nullptr;
}
// Whatever it needs from elsewhere comes first.
bool HintManager_915::IsReady(Hint hint) const {
  return hint->RedirectHints.IndexWhere([this](const auto& needed) { return !Done(needed.HintID); }) < 0;
}

// Who holds brace and rope has nothing left to do in the boot, and who has loosened the wheel must look for another
// one.
void HintManager_915::ShowZoomShotHint() {
  if ((Selected() == 2 && Done(4) && !Done(20)) || (Selected() == 1 && Done(4) && !Done(20) && !Done(38)))
    SelectedHint->IsClose = true;
  else if (Selected() == 1 && Done({4, 20, 38}))
    Select(2);
  LevelHints::ShowZoomShotHint();
}

void HintManager_915::OnObjectHintCompleted(Hint hint) {
  switch (hint->UniqueID) {
    case 61:
    case 62:
    case 63:
      return Group(59, {61, 62, 63}, true);
    case 65:
    case 66:
    case 67:
      Select(64);
      if (Done({65, 66, 67})) Next(64, 68);
      return;
    case 75:
    case 77:
      if (Done({75, 77})) CompleteGivenHints(58);
      return;
  }
}

}  // namespace QM_Common::QM_Level_915
