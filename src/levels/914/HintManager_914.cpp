/*
 * Leads the player to the level's four locks and shows their hints. SolvingHintID 0 to 3 picks the
 * lock in both switches, and other numbers go to LevelHints. The first three locks ask LockHint
 * before anything else; the fourth depends on the telegram alone.
 */
#include "levels/914/HintManager_914.h"

#include "engine/Class.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "levels/914/Hints.h"

COMPONENT(QM_Common::QM_Level_914::HintManager_914)

namespace QM_Common::QM_Level_914 {

using namespace Hints_914;

// The radio wants its valve, and when it plays, the cat has left her cushion.
void HintManager_914::ShowZoomShotHint() {
  // The usual hint follows when another hint is selected or TakeFirst finds neither errand to send
  // the player on.
  if (Selected() != radio || !TakeFirst({Go(sewingBox).After({clickBack}), Go(cushion).After({dropValve})}))
    LevelHints::ShowZoomShotHint();
}

void HintManager_914::ZoomShotHintTypeSolving(Hint next) {
  switch (next->SolvingHintID) {
    case 0:
      return Solving1(next);
    case 1:
      return Solving2(next);
    case 2:
      return Solving3(next);
    case 3:
      return Solving4(next);
    default:
      return LevelHints::ZoomShotHintTypeSolving(next);
  }
}
// Each number is looked at before its lock is opened.
void HintManager_914::Solving1(Hint next) {
  if (LockHint(S1, next)) return;
  // No open hint in this order means that nothing is shown.
  if (const Hint open = GetCurrentHintInOrder(0)) ShowPopUpHint(open, true);
}
void HintManager_914::Solving2(Hint next) {
  if (!LockHint(S2, next)) Redirect(teaTin);
}
void HintManager_914::Solving3(Hint next) {
  if (!LockHint(S3, next)) Redirect(trunk);
}
void HintManager_914::Solving4(Hint next) {
  // S4 is a SolvingManager without viewed clues to ask, so the telegram's hint tells whether the
  // number was seen.
  if (Done(telegram))
    ShowPopUpHint(next);
  else
    Redirect(telegram);
}

void HintManager_914::OnShowHintTypeSolving(Hint current) {
  switch (current->SolvingHintID) {
    case 0:
      // The names "S1" to "S4" are the markers that LevelManager_914::Replay looks for, so they
      // must match there.
      return SideHint(S1, 0, "S1");
    case 1:
      return SideHint(S2, 1, "S2");
    case 2:
      return SideHint(S3, 2, "S3");
    case 3:
      return Solution(S4, "S4");
    default:
      return LevelHints::OnShowHintTypeSolving(current);
  }
}

void HintManager_914::OnObjectHintCompleted(Hint hint) {
  // The radio's hint may have sent the player off for the valve; this brings the selection back to
  // it.
  if (hint->UniqueID == dropValve) Select(radio);
}

}  // namespace QM_Common::QM_Level_914
