#include "state/DataManager.h"
#include "engine/Log.h"
#include "state/EncryptedFile.h"

namespace ZARN_QOX {

namespace {

void LogFailure(const std::string& what, const std::exception& error) {
  engine::Log::Error("<color=#FF0000> Failed To " + what + error.what() + " </color>");
}

}  // namespace

void DataManager::SaveGameData() {
  try {
    EncryptedFile::Save("GameData.json", gameData);
  } catch (const std::exception& error) {
    LogFailure("Save QM Game Data ERROR : ", error);
  }
}

void DataManager::LoadGameData() {
  try {
    if (!EncryptedFile::Load("GameData.json", gameData)) InitializeGameData();
  } catch (const std::exception& error) {
    LogFailure("Load Level Data AT MAIN MENU ERROR : ", error);
  }
}

void DataManager::InitializeGameData() {
  gameData = GameData();
  gameData.AlreadyPlayed = gameData.chapterNewPlayer = true;
  gameData.FirstTimeInstallRefferal = gameData.OneTimeRecommendedPopUp = true;
  SaveGameData();
}

}  // namespace ZARN_QOX
