#include "levels/918/HintManager_918.h"

#include "engine/Class.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "levels/918/LevelManager_918.h"

COMPONENT(QM_Common::QM_Level_918::HintManager_918)

namespace QM_Common::QM_Level_918 {

// The carousel lies in the bag, and its dancer waits in the workshop.
void HintManager_918::ShowBGHint() {
  const Hint current = Current();
  const int next = current ? current->UniqueID : -1;
  const bool leavesRoom = (Room() == 1 && next == 36) || (Room() == 0 && next == 13);
  if (Room() == 2 && next == 41 && !Done(33) && Done(40))
    Show(71);
  else if (leavesRoom && Done({33, 40}) && !Done(41))
    Show(41);
  else
    LevelHints::ShowBGHint();
}

// Toys in the bag that are of no use yet
void HintManager_918::ShowInnerPanelHint() {
  const int selected = Selected();
  const bool isMusicBox = selected >= 7 && selected <= 9;
  const bool wantsDancer = selected == 41 && Done(32) && !Done(33);
  if (isMusicBox && Done(9) && !Done(32) && Room() == 1)
    RedirectFirst({17, 18, 21, 26, 29});
  else if (wantsDancer && Room() == 1)
    Redirect(33);
  else if (wantsDancer && Room() == 0 && !Done(13))
    Redirect(13);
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
  if (!LockHint(Base0, next, true)) Redirect(0);
}
void HintManager_918::Base1Solvings(Hint next) {
  if (LockHint(Base1, next, true)) return;
  constexpr How away = Redirected;
  if (!TakeFirst({{38, 38, away}, {39, 39, away}, {33, 71, away}, {41, 41, away}, {44, 44, away}, {48, 48, away}}))
    ShowPopUpHint(next);
}

void HintManager_918::OnShowHintTypeSolving(Hint current) {
  switch (current->SolvingHintID) {
    case 0:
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
