#include "content/LoadingPage.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Resources.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"

namespace ZARN_QOX {

void LoadingPage::LoadAddressableScene() {
  const std::string scene = UTF::UtilityClass::GetCurrentSceneName(LevelNumber);
  if (engine::Resources::Exists("scenes/" + scene + ".json"))
    Start(LoadBuiltIn(scene, true));
  else
    SayNotAvailable("level " + engine::ToText(LevelNumber));
}
engine::Routine LoadingPage::CheckCatalogs(std::string /*LevelName*/) { co_return; }
engine::Routine LoadingPage::DownloadAndLoadAssetBundle(std::string /*primaryBundleURL*/,
                                                        std::string /*fallbackBundleURL*/, std::string /*fileName*/,
                                                        std::string /*languageCode*/,
                                                        std::function<void(bool)> /*callback*/) {
  co_return;
}
void LoadingPage::SaveDownloadFolderName(platform::ContentDownload& /*handle*/, int /*level*/) {}
void LoadingPage::SaveAlternateDownloadFolderName(platform::ContentDownload& /*handle*/, int /*level*/) {}
engine::Routine LoadingPage::DownloadAgain() { co_return; }
void LoadingPage::LevelLoadingPage_Completed(platform::ContentDownload& /*handle*/) {}

void LoadingPage::AsyncDownloadNextLevel() {
  engine::Log::Info("not available yet: level " + engine::ToText(DataManager::Instance->gameData.CurrentLevel + 1) +
                    " ahead");
}

std::string LoadingPage::RecentAddedFiles(std::string /*parentDirectory*/) { return ""; }

}  // namespace ZARN_QOX
