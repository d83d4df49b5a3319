#include "content/ReloadAssets.h"

#include "content/LoadingPage.h"
#include "engine/Class.h"
#include "state/DataManager.h"

COMPONENT(ZARN_QOX::ReloadAssets)

namespace ZARN_QOX {

void ReloadAssets::OnFirstFrame() {
  DataManager::Instance->DeleteFiles(DataManager::Instance->gameData.CurrentLevel);
  CallLater(&ReloadAssets::LoadAgain, 1);
}

void ReloadAssets::LoadAgain() {
  loadingPage->Open(DataManager::Instance->gameData.CurrentLevel);  // one that is built in has nothing to fetch
}

}  // namespace ZARN_QOX
