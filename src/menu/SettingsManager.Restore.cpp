#include "menu/SettingsManager.h"

namespace ZARN_QOX {

void SettingsManager::RestoreProgress() {}
void SettingsManager::OnGameDataLoaded(const GameData*) {}
void SettingsManager::OnLevelDataLoaded(const LevelData*) {}

}  // namespace ZARN_QOX
