#include "tests/services/ProgressPage.h"

#include "engine/Class.h"
#include "platform/GameAccount.h"
#include "services/GooglePlaySaveManager.h"
#include "state/DataManager.h"

COMPONENT(ProgressPage)

using ZARN_QOX::DataManager;
namespace Cloud = ZARN_QOX::GooglePlaySaveManager;

void ProgressPage::OnEnabled() {
  DataManager::Instance->OnUIUpdate.Add(this, [this] { coinsShown = DataManager::Instance->gameData.GoldCoinCount; });
}
void ProgressPage::OnFrame() {
  const DataManager& state = *DataManager::Instance;
  coins = state.gameData.GoldCoinCount;
  bestTime = state.gameData.bestTimeCompletions[0].bestTimeCompletion;
  levels = state.levelData.GetQM46CompletedLevels();
  isSaving = Cloud::isSaving;
  player = platform::GameAccount::Name();
}

void ProgressPage::Earn(int amount) { DataManager::Instance->AddGoldCoinCount(amount, 0); }
void ProgressPage::Complete(int level) {
  DataManager& state = *DataManager::Instance;
  state.levelData.QM46LevelCompleted[level - 1] = state.levelData.QM46LevelState[level - 1] = 3;
  state.SaveLevelData();
  state.gameData.bestTimeCompletions[level - 1].bestTimeCompletion = 100 + level;
  state.SaveGameData();
}
void ProgressPage::Push() { Cloud::SaveGame(); }
void ProgressPage::Restore() {
  Cloud::LoadGameCallBack(this, [this](bool is) { restored = is ? "done" : "failed"; });
}
void ProgressPage::Look() {
  Cloud::LoadGameData(this,
                      [this](const ZARN_QOX::GameData* cloud) { cloudCoins = cloud ? cloud->GoldCoinCount : -2; });
  Cloud::LoadLevelData(
      this, [this](const ZARN_QOX::LevelData* cloud) { cloudLevels = cloud ? cloud->GetQM46CompletedLevels() : -2; });
}
void ProgressPage::SignIn() { platform::GameAccount::SignIn(true); }
void ProgressPage::Speak(int language) {
  DataManager::Instance->LoadLocalizationFromResources(std::to_string(language));
}
