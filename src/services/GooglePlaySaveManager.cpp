#include "services/GooglePlaySaveManager.h"

namespace ZARN_QOX::GooglePlaySaveManager {

void SaveGame() {}
void LoadGameData(engine::Entity*, GameDataLoadedCallback) {}
void LoadLevelData(engine::Entity*, LevelDataLoadedCallback) {}
void OnGameDataLoaded(GameData*) {}
void OnLevelDataLoaded(LevelData*) {}
void LoadGame() {}
void LoadGameCallBack(engine::Entity*, std::function<void(bool)>) {}
void LoadLevelData() {}

}  // namespace ZARN_QOX::GooglePlaySaveManager
