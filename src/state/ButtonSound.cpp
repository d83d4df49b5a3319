/*
 * Ties a button to the shared click sound: the first frame subscribes PlayButtonSound to the
 * button's click, and each click is then passed on to BaseAudioManager.
 */
#include "state/ButtonSound.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "state/BaseAudioManager.h"

COMPONENT(ZARN_QOX::ButtonSound)

namespace ZARN_QOX {

void ButtonSound::OnFirstFrame() { button->click.Add(this, &ButtonSound::PlayButtonSound); }
void ButtonSound::PlayButtonSound() {
  // Where no audio manager exists, the click stays silent and the button still works.
  if (BaseAudioManager::Instance) BaseAudioManager::Instance->PlayButtonSound();
}

}  // namespace ZARN_QOX
