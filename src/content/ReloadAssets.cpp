/*
 * Deletes the current level's files in the first frame, then starts the online load through a
 * delayed call, which sets the page's LevelNumber before showing it.
 */
#include "content/ReloadAssets.h"

#include "content/LoadingPage.h"
#include "engine/Class.h"
#include "state/DataManager.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::ReloadAssets)

namespace ZARN_QOX {

void ReloadAssets::OnFirstFrame() {
  DataManager::Instance->DeleteFiles(DataManager::Instance->gameData.CurrentLevel);
  CallLater(&ReloadAssets::LoadAgain, 1);
}

void ReloadAssets::LoadAgain() {
  loadingPage->LevelNumber = DataManager::Instance->gameData.CurrentLevel;
  loadingPage->showLoadingPage(UTF::UtilityData::LOADLEVELONLINEID);
}

}  // namespace ZARN_QOX
