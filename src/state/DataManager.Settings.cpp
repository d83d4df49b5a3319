#include "state/DataManager.h"

namespace ZARN_QOX {

void DataManager::SetMusicAudioVolume(float newMusicVolume) {
  gameData.MusicVolume = newMusicVolume;
  SaveGameData();
}
void DataManager::SetSFXAudioVolume(float newSFXVolume) {
  gameData.SFXVolume = newSFXVolume;
  SaveGameData();
}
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

}  // namespace ZARN_QOX
