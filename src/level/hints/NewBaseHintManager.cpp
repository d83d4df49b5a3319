/*
 * Ends the showing of a hint when a view closes and moves the selection back along BackHintID.
 */
#include "level/hints/NewBaseHintManager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::NewBaseHintManager)

namespace QM_Common {

void NewBaseHintManager::OnCloseButtonClicked() {
  HideHintGameObject();
  if (SelectedHint) SelectedHint = GetHintClueObject(SelectedHint->BackHintID);
  IsShowingHint = IsRedirect = false;
}

}  // namespace QM_Common
