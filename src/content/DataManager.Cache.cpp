#include "state/DataManager.h"

#include <stdexcept>

#include "engine/Files.h"
#include "platform/ContentCatalogue.h"
#include "state/UtilityData.h"

namespace ZARN_QOX {

Shared<platform::ContentDownload> DataManager::downloadDependenciesAddressables;

namespace {
using platform::ContentCatalogue::cacheFolder;
}

void DataManager::SetUpRussian() {
  using namespace UTF::UtilityData;
  CommonShaderZARNPath = RUCommonShaderZARNPath;
  CommonShaderAlternativePath = RUCommonShaderAlternativePath;
  EaredCoinsPuzzleShaderZARNPath = RUEaredCoinsPuzzleShaderZARNPath;
  EaredCoinsPuzzleAlternativePath = RUEaredCoinsPuzzleAlternativePath;
  LocalizationLevelFilePathPrimary = RULocalizationLevelFilePathPrimary;
  LocalizationLevelFilePathAlternative = RULocalizationLevelFilePathAlternative;
}

void DataManager::CheckVersionUpdate() {
  if (!versionData.IsCurrentVersion236) {
    ClearAllOldBundle();
    versionData.IsCurrentVersion236 = true;
    SaveVersionData();
  }
  if (!versionData.IsCurrentVersionEarnedCoins6) {
    DeleteCustomGamesFolder();
    versionData.IsCurrentVersionEarnedCoins6 = true;
    SaveVersionData();
  }
}

void DataManager::ClearAllOldBundle() {
  for (const std::string& name : engine::Files::List(cacheFolder))
    if (!engine::Files::Delete(cacheFolder + ("/" + name)))
      throw std::runtime_error("old bundles stay until the next start");
}

void DataManager::SetAddressableLoadMethod() { ChangeAddressableLoadMethod(false); }
void DataManager::ChangeAddressableLoadMethod(bool /*bUseAlternateServer*/) {}
void DataManager::ChangeAddressableCommonLoadMethod(bool /*bUseAlternateServer*/) {}
void DataManager::ChangeAddressableEarndedCoinsLoadMethod(bool /*bUseAlternateServer*/) {}

std::string DataManager::UseZARNServerURL(const std::string& internalId, bool /*isBundle*/) { return internalId; }
std::string DataManager::UseAlternateServerURL(const std::string& internalId, bool /*isBundle*/) { return internalId; }
std::string DataManager::UseZARNServerCommonURL(const std::string& internalId, bool /*isBundle*/) { return internalId; }
std::string DataManager::UseAlternativeServerCommonURL(const std::string& internalId, bool /*isBundle*/) {
  return internalId;
}
std::string DataManager::UseZARNServerEarnedCoinsURL(const std::string& internalId, bool /*isBundle*/) {
  return internalId;
}
std::string DataManager::UseAlternativeServerEarnedCoinsURL(const std::string& internalId, bool /*isBundle*/) {
  return internalId;
}

void DataManager::AddLevelFolderName(int /*level*/, std::string /*folderName*/) {}
void DataManager::AddDeleteFolderData(int /*level*/, std::string /*folderName*/) {}
std::string DataManager::RetrieveDeleteFolderData(int /*level*/) { return ""; }
void DataManager::RemoveDeleteFolderData(int /*level*/) {}
void DataManager::DeleteFiles(int /*level*/) {}
void DataManager::DeleteCommonBundle() {}
std::string DataManager::RecentAddedFiles(std::string /*parentDirectory*/) { return ""; }

}  // namespace ZARN_QOX
