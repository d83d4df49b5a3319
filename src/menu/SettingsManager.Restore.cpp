/*
 * Fetches the two cloud records and shows their figures to the player. RestoreProgress puts up a
 * waiting notice and starts both loads, each of which calls back with a record or with null. The
 * game data swaps the notice for the progress panel, while the level data only fills in its count,
 * so neither callback relies on the other having come first.
 */
#include "menu/SettingsManager.h"
#include "engine/Numbers.h"
#include "engine/Object.h"
#include "engine/Text.h"
#include "services/GooglePlaySaveManager.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"

using QM_Common::SetShown;

namespace ZARN_QOX {

void SettingsManager::RestoreProgress() {
  SetShown(restoreProgressLoadingBarPanel, true);
  SetShown(retriveText, true);
  // An earlier try may have left this on.
  SetShown(retriveFaiedText, false);
  // The notice stays up with the failure text, and neither load is started.
  if (!UTF::UtilityClass::IsConnectedToInternet()) return ShowFailure();
  GooglePlaySaveManager::LoadGameData(this, [this](const GameData* record) { OnGameDataLoaded(record); });
  GooglePlaySaveManager::LoadLevelData(this, [this](const LevelData* record) { OnLevelDataLoaded(record); });
}
void SettingsManager::ShowFailure() {
  SetShown(retriveText, false);
  SetShown(retriveFaiedText, true);
}

void SettingsManager::OnGameDataLoaded(const GameData* record) {
  if (!record) return ShowFailure();
  // Who has closed the notice meanwhile waits for nothing.
  if (restoreProgressLoadingBarPanel && !restoreProgressLoadingBarPanel->IsActive()) return;
  QM_Common::Write(totalCashOnline, record->GoldCoinCount);
  QM_Common::Write(totalKeysOnline, record->KeyCount);
  SetShown(restoreProgressLoadingBarPanel, false);
  SetShown(restoreProgressPanel, true);
  DataManager::Instance->InvokeUIUpdate();
}
void SettingsManager::OnLevelDataLoaded(const LevelData* record) {
  if (!record) return ShowFailure();
  // Counts in the loaded record, not in the player's present data.
  QM_Common::Write(totalLevelCompletedOnline, DataManager::Instance->GetTotalLevelsCompleted(*record));
  DataManager::Instance->InvokeUIUpdate();
}

}  // namespace ZARN_QOX
