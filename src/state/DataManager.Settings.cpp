/*
 * Stores the player's settings in gameData and saves them, passing volumes on to the audio mixer.
 */
#include "state/DataManager.h"

#include "engine/Log.h"
#include "engine/Time.h"
#include "state/BaseQMCommonClass.h"
#include "state/UtilityClass.h"

namespace ZARN_QOX {

using Common = QM_Common::BaseQMCommonClass;
using UTF::UtilityClass::SetVolume;

void DataManager::SetMusicAudioVolume(float newMusicVolume) {
  gameData.MusicVolume = newMusicVolume;
  SetVolume(AudioMixer, Common::AudioMixerMusicGroupName, newMusicVolume);
  SaveGameData();
}
void DataManager::SetSFXAudioVolume(float newSFXVolume) {
  gameData.SFXVolume = newSFXVolume;
  SetVolume(AudioMixer, Common::AudioMixerSFXGroupName, newSFXVolume);
  SaveGameData();
}
// Brings the mixer in line with the record for both music and effects, and saves nothing. StartUp
// calls it because the mixer doesn't read gameData itself.
void DataManager::LoadMusicGroupVolume() {
  SetVolume(AudioMixer, Common::AudioMixerMusicGroupName, gameData.MusicVolume);
  SetVolume(AudioMixer, Common::AudioMixerSFXGroupName, gameData.SFXVolume);
}
void DataManager::EnableMusic() {
  // Both volumes become 0.7, whatever the player had set before.
  gameData.MusicVolume = gameData.SFXVolume = 0.7f;
  LoadMusicGroupVolume();
  SaveGameData();
}
void DataManager::DisableMusic() { engine::Log::Info("disable"); }

void DataManager::SetIsVoiceOverOn(bool Value) {
  gameData.IsVoiceOverOn = Value;
  SaveGameData();
}
void DataManager::SetNeedHintConfirmation(bool Value) {
  gameData.NeedHintConfirmation = Value;
  SaveGameData();
}
void DataManager::SetCurrentLevel(int currentLevel) {
  gameData.CurrentLevel = currentLevel;
  SaveGameData();
}

// Stops what runs on scaled time. ResumeGame sets the scale to 1 and doesn't bring back an earlier
// one.
void DataManager::PassGame() { engine::Time::SetScale(0); }
void DataManager::ResumeGame() { engine::Time::SetScale(1); }

}  // namespace ZARN_QOX
