#include "menu/EnablePlayButton.h"

#include "engine/Animator.h"
#include "engine/Class.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::EnablePlayButton)

namespace ZARN_QOX {

void EnablePlayButton::OnFirstFrame() {
  if (UTF::UtilityData::MainMenuAnimShown) ShowPlayButton();
}

void EnablePlayButton::ShowPlayButton() {
  playButton->Activate(true);
  if (playButtonAnimator) playButtonAnimator->Trigger("0");
}

}  // namespace ZARN_QOX
