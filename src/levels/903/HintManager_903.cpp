#include "levels/903/HintManager_903.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/puzzles/SolvingHintPanelManager.h"
#include "level/puzzles/SolvingManager.h"

COMPONENT(QM_Common::QM_Level_::HintManager_903)

namespace QM_Common::QM_Level_ {

void HintManager_903::ShowZoomShotHint() {
  const bool isLed = Selected() == 29 ? RedirectFirst({30, 33}) : Selected() == 41 && ShowClockworkHint();
  if (!isLed) LevelHints::ShowZoomShotHint();
}
// A hand that was found is put on before the other one is looked for.
bool HintManager_903::ShowClockworkHint() {
  for (const auto& [item, hint] : {std::pair(1, 43), {9, 44}})
    if (HasAll(item) && !Done(hint)) {
      Show(hint);
      return true;
    }
  return RedirectFirst({27, 29, 30, 33}) || ShowFirst({38});
}

void HintManager_903::ZoomShotHintTypeSolving(Hint next) {
  switch (next->SolvingHintID) {
    case 5:
      return customsolving(next);
    case 6:
      return ShowPopUpHint(next);
    case 7:
      return customsolving1(next);
    default:
      LevelHints::ZoomShotHintTypeSolving(next);
  }
}
void HintManager_903::customsolving(Hint next) {
  if (Done(0))
    ShowPopUpHint(next);
  else
    Redirect(0);
}
void HintManager_903::customsolving1(Hint next) {
  if (!Done(29))
    Redirect(29);
  else if (!LockHint(lock1, next))
    ShowPopUpHint(next);
}

void HintManager_903::OnShowHintTypeSolving(Hint current) {
  SolvingHintPanelManager& help = *BaseLevelManager->SolvingHintPanelManager;
  switch (current->SolvingHintID) {
    case 5:
      solv1->ShowSolvingPaidHint();
      return help.ShowSolvingHints(0);
    case 6:
      solv2->ShowSolvingPaidHint();
      return help.ShowSolvingHints(1);
    case 7:
      lock1->ShowSideHintClue();
      return help.ShowSolvingHints(2);
    default:
      LevelHints::OnShowHintTypeSolving(current);
  }
}

void HintManager_903::OnObjectHintCompleted(Hint hint) {
  if (hint->UniqueID == 43 || hint->UniqueID == 44) Select(41);
}

}  // namespace QM_Common::QM_Level_
