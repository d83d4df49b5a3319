/*
 * Picks the hints for the calendar, the clockwork and the solving hints 5 to 7 of level 903, and
 * leaves the rest to LevelHints. Hints 5 and 7 first send the player to the clue that they depend
 * on. When a solving hint is shown, OnShowHintTypeSolving opens the help that belongs to the same
 * ID.
 */
#include "levels/903/HintManager_903.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/puzzles/SolvingHintPanelManager.h"
#include "level/puzzles/SolvingManager.h"
#include "levels/903/Hints.h"

COMPONENT(QM_Common::QM_Level_::HintManager_903)

namespace QM_Common::QM_Level_ {

using namespace Hints_903;

void HintManager_903::ShowZoomShotHint() {
  const bool isLed =
      Selected() == calendar ? RedirectFirst({toolCase, chest}) : Selected() == clockwork && ShowClockworkHint();
  if (!isLed) LevelHints::ShowZoomShotHint();
}
// A hand that was found is put on before the other one is looked for.
bool HintManager_903::ShowClockworkHint() {
  // Item 1 belongs to the hour hand and item 9 to the minute hand. If both are held and neither is
  // put on, the hour hand is shown first.
  for (const auto& [item, hint] : {std::pair(1, dropHourHand), {9, dropMinuteHand}})
    if (HasAll(item) && !Done(hint)) {
      Show(hint);
      return true;
    }
  // The minute hand is tried only when RedirectFirst returns false.
  return RedirectFirst({toolCupboard, calendar, toolCase, chest}) || ShowFirst({takeMinuteHand});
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
  if (Done(oldEngraving))
    ShowPopUpHint(next);
  else
    Redirect(oldEngraving);
}
void HintManager_903::customsolving1(Hint next) {
  if (!Done(calendar))
    Redirect(calendar);
  else if (!LockHint(lock1, next))
    ShowPopUpHint(next);
}

void HintManager_903::OnShowHintTypeSolving(Hint current) {
  SolvingHintPanelManager& help = *BaseLevelManager->SolvingHintPanelManager;
  switch (current->SolvingHintID) {
    case 5:
      // The panel number has to fit the puzzle: 0 goes with solv1, 1 with solv2.
      solv1->ShowSolvingPaidHint();
      return help.ShowSolvingHints(0);
    case 6:
      solv2->ShowSolvingPaidHint();
      return help.ShowSolvingHints(1);
    case 7:
      // Replay in LevelManager_903 looks for this very name, so both must change together.
      return SideHint(lock1, 2, "Custom_Solving_3_SH");
    default:
      LevelHints::OnShowHintTypeSolving(current);
  }
}

}  // namespace QM_Common::QM_Level_
