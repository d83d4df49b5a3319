/*
 * Closes a finished level: records it as complete, saves, then deletes its files. OnCreated
 * switches off the menu when a DataManager exists and this component when none does, because
 * OnFirstFrame needs the manager.
 */
#include "menu/LevelEnd.h"

#include "content/AddressableDownloadManager.h"
#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Scenes.h"
#include "level/hud/QMMainMenu.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::LevelEnd)

namespace ZARN_QOX {

void LevelEnd::OnCreated() { (DataManager::Instance ? static_cast<Component&>(*menu) : *this).Switch(false); }

void LevelEnd::OnFirstFrame() {
  menu->LoadButton->click.Add(this, [] { engine::Scenes::Load(UTF::UtilityData::newMainMenuSceneName); });
  DataManager& data = *DataManager::Instance;
  const int level = data.gameData.CurrentLevel;
  data.UpdateLevelStateOnComplete();
  data.gameData.isPlayerInLevel = 0;
  data.SaveGameData();
  data.DeleteFiles(level);
  UTF::UtilityClass::DeleteLocalizationFiles(level);
  // The chapter is passed counted from 1, so a category of 0 goes in as 1.
  if (auto* const ahead = AddressableDownloadManager::Instance.Get())
    ahead->DeleteQMLevel(data.gameData.CurrentLevelCategory + 1, level);
}

}  // namespace ZARN_QOX
