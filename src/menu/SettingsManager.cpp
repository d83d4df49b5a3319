#include "menu/SettingsManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::SettingsManager)

namespace ZARN_QOX {

void SettingsManager::GdprFunc() {}
void SettingsManager::Sound(float) {}
void SettingsManager::Music(float) {}
void SettingsManager::UpdateSoundBtnUI() {}
void SettingsManager::UpdateMusicBtnUI() {}
void SettingsManager::VoiceOveruiUpdate() {}
void SettingsManager::DontShowHintuiUpdate() {}
void SettingsManager::CheckAuthenticated() {}
void SettingsManager::SetAuthenticationInformation(bool) {}
void SettingsManager::UpdateSettings() {}

}  // namespace ZARN_QOX
