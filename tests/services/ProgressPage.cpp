/*
 * Puts the game's progress and its cloud saves behind plain fields and buttons, so that a test can
 * read and change them from outside. OnFrame copies the state from DataManager into the fields,
 * while coinsShown changes only when OnUIUpdate fires. The answers to Restore and Look come back
 * through callbacks.
 */
#include "tests/services/ProgressPage.h"

#include <algorithm>

#include "completion/CongratulationPage.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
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
  stars = state.gameData.TotalStarCount;
  next = state.levelData.QM46CurrentLevel;
  isSaving = Cloud::isSaving;
  player = platform::GameAccount::Name();
}

void ProgressPage::Earn(int amount) { DataManager::Instance->AddGoldCoinCount(amount, 0); }
// Counts from 1, as the times are stored at level - 1: level 3 becomes CurrentLevel 903, with a
// time of 103 at index 2. UpdateLevelStateOnComplete is given no level, so the state is set before
// the call.
void ProgressPage::Complete(int level) {
  DataManager& state = *DataManager::Instance;
  state.gameData.CurrentLevel = 900 + level;
  state.gameData.bestTimeCompletions[level - 1] = {true, 100 + level, 100 + level};
  ZARN_QOX::CongratulationPage::NoteStars(100 + level);
  state.UpdateLevelStateOnComplete();
}
void ProgressPage::Advance() {
  Earn(10);
  // With 3 levels completed this completes the fourth; with 20 it completes the twentieth again
  // instead of going past it.
  Complete(std::min(DataManager::Instance->levelData.GetQM46CompletedLevels() + 1, 20));
}
void ProgressPage::Push() { Cloud::SaveGame(); }
void ProgressPage::Choose() { Cloud::ReplaceGame(); }
void ProgressPage::Restore() {
  Cloud::LoadGameCallBack(this, [this](bool is) { restored = is ? "done" : "failed"; });
}
// Two requests with separate answers, so one number can be there while the other is still -1.
void ProgressPage::Look() {
  Cloud::LoadGameData(this,
                      [this](const ZARN_QOX::GameData* cloud) { cloudCoins = cloud ? cloud->GoldCoinCount : -2; });
  Cloud::LoadLevelData(
      this, [this](const ZARN_QOX::LevelData* cloud) { cloudLevels = cloud ? cloud->GetQM46CompletedLevels() : -2; });
}
void ProgressPage::SignIn() { platform::GameAccount::SignIn(true); }
void ProgressPage::Speak(int language) {
  DataManager::Instance->LoadLocalizationFromResources(engine::ToText(language));
}
