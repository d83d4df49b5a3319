/*
 * Shows one page at a time by hiding both before it opens the wanted one; any type other than
 * Pause opens the level gift.
 */
#include "minigames/stained-glass/DialogController.h"

#include "engine/Class.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::Earn_Coins_P10::DialogController)

namespace QM_Common::Earn_Coins_P10 {

void DialogController::ShowDialog(DialogType type) {
  CloseCurrentDialog();
  SetShown(type == DialogType::Pause ? pause : levelGift, true);
}
void DialogController::CloseCurrentDialog() { SetShown({pause, levelGift}, false); }

}  // namespace QM_Common::Earn_Coins_P10
