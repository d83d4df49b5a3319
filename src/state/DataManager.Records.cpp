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

void DataManager::SaveLevelData() {
  try {
    EncryptedFile::Save("QMLevelData.json", levelData);
  } catch (const std::exception& error) {
    LogFailure("Save Level Data ERROR : ", error);
  }
}

void DataManager::LoadLevelData() {
  try {
    if (!EncryptedFile::Load("QMLevelData.json", levelData)) InitializeLevelData();
  } catch (const std::exception& error) {
    LogFailure("Load Level Data : ", error);
  }
}

void DataManager::InitializeLevelData() {
  levelData = LevelData();
  SetNewLevelData();
}

void DataManager::SetNewLevelData() {
  for (int category = 0; category < ChapterFields::Count; ++category) InitializeLevelData(*ChapterFields::Of(category));
  OtherLevelData();
  SaveLevelData();
}

void DataManager::InitializeLevelData(const ChapterFields& chapter) {
  // A list of another length is of no use: nobody knows which levels its values belong to.
  const auto fit = [&]<class T>(List<T>& list, T value) {
    if (list.Count() != chapter.levels) list = List<T>::Sized(chapter.levels, value);
  };
  List<int>& states = levelData.*chapter.LevelState;
  fit(states, 1);
  for (int& state : states)
    if (state == 2) state = 1;  // no level is locked any more
  if (states[0] == 0) states[0] = 1;
  fit(levelData.*chapter.LevelCompleted, 0);
  fit(levelData.*chapter.LevelStars, 0);
  fit(levelData.*chapter.HintSpent, 0);
  fit(levelData.*chapter.HintRewardGiven, false);
  fit(levelData.*chapter.LevelSilverCoin, 0);
  fit(levelData.*chapter.LevelSilverKey, 0);
}

void DataManager::OtherLevelData() {
  List<int> spent = List<int>::Sized(1000);
  for (int i = 0; i < std::min(spent.Count(), levelData.GoldCoinsSpent.Count()); ++i)
    spent[i] = levelData.GoldCoinsSpent[i];
  levelData.GoldCoinsSpent = std::move(spent);
  for (int category = QM2; category <= QM14; ++category) {
    const ChapterFields& chapter = *ChapterFields::Of(category);
    if (levelData.*chapter.CurrentLevel == 1) levelData.*chapter.CurrentLevel = chapter.first;
  }
}

}  // namespace ZARN_QOX
