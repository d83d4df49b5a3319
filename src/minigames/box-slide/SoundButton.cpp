/*
 * Switches the game's sound and remembers the choice. The first frame reads the stored setting
 * before it asks for the music, since PlaySound obeys soundEnabled.
 */
#include "minigames/box-slide/SoundButton.h"

#include "engine/Class.h"
#include "engine/Preferences.h"
#include "minigames/box-slide/GameManager.h"
#include "minigames/box-slide/SoundManager.h"

COMPONENT(QM_Common::Earned_Coins::P11::SoundButton)

namespace QM_Common::Earned_Coins::P11 {

namespace Preferences = engine::Preferences;

void SoundButton::OnFirstFrame() {
  GameManager::ReadSoundSetting(soundSetting);
  PlaySound(&SoundManager::music);
  Show();
}

void SoundButton::Toggle() {
  GameManager::soundEnabled = !GameManager::soundEnabled;
  // Has to be stored before Show, which picks the picture from the preference and not from
  // soundEnabled.
  Preferences::Set(soundSetting, GameManager::soundEnabled ? 1 : 0);
  if (GameManager::soundEnabled)
    PlaySound(&SoundManager::music);
  else
    SoundManager::Instance->music->Stop();
  Show();
}

void SoundButton::Show() {
  Owner().Get<engine::Picture>()->Show(Preferences::Whole(soundSetting) == 1 ? soundButtonEnabled
                                                                             : soundButtonDisabled);
}

}  // namespace QM_Common::Earned_Coins::P11
