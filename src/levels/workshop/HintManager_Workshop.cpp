/*
 * Adapts the level's hints to the lock and the crank, and leaves the rest to the shared handling.
 * The lock's hint shows either the clue at its side or the solving panel, depending on its
 * interchange id.
 */
#include "levels/workshop/HintManager_Workshop.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/puzzles/SolvingHintPanelManager.h"

COMPONENT(QM_Common::QM_Level_Workshop::HintManager_Workshop)

namespace QM_Common::QM_Level_Workshop {

namespace {
constexpr int lock = 1, card = 2, crank = 18;
}

void HintManager_Workshop::LoadFromSaveData() {
  LevelHints::LoadFromSaveData();
  // An id of 0 or more counts as viewed, -1 does not.
  Lock->IsSideHintViewed = GetHintClueObject(lock)->CustomSolvingHintInterChnageId >= 0;
}

void HintManager_Workshop::ZoomShotHintTypeSolving(Hint next) {
  if (next->UniqueID != lock) return ShowPopUpHint(next);
  // When LockHint returns false, the player is sent to the card's hint instead.
  if (!LockHint(Lock, next)) Redirect(card);
}

// First the digits beside the lock, then what to do with them.
void HintManager_Workshop::OnShowHintTypeSolving(Hint current) {
  if (current->UniqueID == lock && current->CustomSolvingHintInterChnageId == 0)
    Lock->ShowSideHintClue();
  else
    BaseLevelManager->SolvingHintPanelManager->ShowSolvingHints(current->SolvingHintID);
}

void HintManager_Workshop::OnObjectHintCompleted(Hint hint) {
  LevelHints::OnObjectHintCompleted(hint);
  // Set after the base call, so that the crank's hint is the selected one whatever happened there.
  if (hint->UniqueID == crank) SelectedHint = hint;  // the vice is still open
}

}  // namespace QM_Common::QM_Level_Workshop
