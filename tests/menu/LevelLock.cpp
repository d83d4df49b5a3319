/*
 * Lets a test scene lock a level while the game runs, or load another scene.
 */
#include "tests/menu/LevelLock.h"

#include "engine/Class.h"
#include "engine/Scenes.h"
#include "state/DataManager.h"
#include "state/UtilityData.h"

COMPONENT(LevelLock)

void LevelLock::Lock(int level) {
  ZARN_QOX::DataManager& data = *ZARN_QOX::DataManager::Instance;
  // Level 901 has index 0, so 908 has index 7.
  data.levelData.QM46LevelState[level - 901] = UTF::UtilityData::LOCK_STATE;
  data.InvokeUIUpdate();
}
void LevelLock::GoTo(std::string scene) { engine::Scenes::Load(std::move(scene)); }
