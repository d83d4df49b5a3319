#include "state/DataManager.h"

#include <stdexcept>

#include "engine/Files.h"
#include "engine/Log.h"

namespace ZARN_QOX {

void DataManager::DeleteCustomGamesFolder() {
  constexpr const char* name = "CustomGames";
  const std::string folder = engine::Files::Folder() + "/" + name;
  if (!engine::Files::Exists(name)) return engine::Log::Warning("Folder does not exist: " + folder);
  if (!engine::Files::Delete(name)) throw std::runtime_error("old mini-games stay until the next start");
  engine::Log::Info("Deleted folder: " + folder);
}

void DataManager::DownloadCustomGamesAssetBundle(std::string /*bundleName*/, int /*gameIndex*/) {}
engine::Routine DataManager::DownloadAssetBundle(std::string /*primaryUrl*/, std::string /*backupUrl*/,
                                                 int /*gameIndex*/, std::string /*savePath*/,
                                                 std::function<void(bool)> /*callback*/) {
  co_return;
}
engine::Routine DataManager::TryDownloadAssetBundle(std::string /*url*/, std::string /*tempPath*/, int /*gameIndex*/,
                                                    std::function<void(bool)> /*callback*/) {
  co_return;
}
void DataManager::DownloadSpecificLevel(int /*level*/) {}
engine::Routine DataManager::DownloadSingleMiniGameWithRetry(int /*level*/) { co_return; }

void DataManager::SetPortrait() {}
void DataManager::SetLandscape() {}
void DataManager::EnableMiniGameLoading() {}
void DataManager::DisbleMiniGameLoading() {}

}  // namespace ZARN_QOX
