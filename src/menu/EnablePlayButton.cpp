/*
 * Shows the play button and triggers its animation, on the first frame if the menu's entry was
 * shown already or the player has entered level one, and otherwise when ShowPlayButton is called.
 * Calling it again while the button is active changes nothing.
 */
#include "menu/EnablePlayButton.h"

#include "engine/Animator.h"
#include "engine/Class.h"
#include "state/DataManager.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::EnablePlayButton)

namespace ZARN_QOX {

void EnablePlayButton::OnFirstFrame() {
  if (UTF::UtilityData::MainMenuAnimShown || DataManager::Instance->gameData.PlayerEnteredLevelOne) ShowPlayButton();
}

void EnablePlayButton::ShowPlayButton() {
  if (playButton->IsSetActive()) return;  // it pulses already
  playButton->Activate(true);
  if (playButtonAnimator) playButtonAnimator->Trigger("0");
}

}  // namespace ZARN_QOX
