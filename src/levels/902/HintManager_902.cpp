#include "levels/902/HintManager_902.h"

#include "engine/Class.h"
#include "level/puzzles/BaseNumberSolving.h"

COMPONENT(QM_Common::QM_Level_::HintManager_902)

namespace QM_Common::QM_Level_ {

// What comes before the thing that was looked at last.
void HintManager_902::ShowZoomShotHint() {
  const auto leads = [this](std::initializer_list<Way> ways) { return TakeFirst(ways); };
  const auto first = [](int hint) { return Way{hint, hint, Redirected}; };
  const auto here = [](int hint) { return Way{hint, hint}; };
  bool isLed = false;
  switch (Selected()) {
    case 3:
      isLed = RedirectFirst({0, 4, 9, 11});
      break;
    case 4:
      isLed = RedirectFirst({3, 0, 9, 11});
      break;
    case 9:
      isLed = leads({first(3), first(0), here(10), first(4), here(24), first(11)});
      break;
    case 11:
      isLed = leads({first(3), first(0), here(12), first(4), here(25), first(9)});
      break;
    case 13:
      isLed = RedirectFirst({3, 4, 0, 9, 11});
      break;
    case 22:
      isLed = RedirectFirst({18, 20});
      break;
    case 26:
      isLed = RedirectFirst({3, 4, 0, 9, 11, 7, 13});
      break;
  }
  if (!isLed) LevelHints::ShowZoomShotHint();
}

void HintManager_902::ShowBGHint() {
  const Hint current = Current();
  if (Room() != 1 || !current) return LevelHints::ShowBGHint();
  if (current->UniqueID != 9) return Show(current->UniqueID);
  if (!Done(26)) return Show(26);
  const bool canGoOnHere = Done({3, 0}) && (!Done(10) || !Done(12) || Done(4));
  Show(canGoOnHere ? 9 : 6);
}

void HintManager_902::ZoomShotHintTypeSolving(Hint next) {
  if (next->SolvingHintID == 0)
    Solving1(next);
  else
    LevelHints::ZoomShotHintTypeSolving(next);
}
void HintManager_902::Solving1(Hint next) {
  if (!LockHint(NS, next, true) && !Done(26)) Redirect(26);
}

void HintManager_902::OnShowHintTypeSolving(Hint current) {
  if (current->SolvingHintID == 0)
    SideHint(NS, 0, "NS");
  else
    LevelHints::OnShowHintTypeSolving(current);
}

void HintManager_902::OnObjectHintCompleted(Hint hint) {
  switch (hint->UniqueID) {
    case 10:
    case 24:
      return Select(9);
    case 12:
    case 25:
      return Select(11);
    case 15:
    case 16:
      return Select(14);
  }
}

}  // namespace QM_Common::QM_Level_
