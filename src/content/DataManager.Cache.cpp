#include "state/DataManager.h"

#include <stdexcept>

#include "engine/Files.h"
#include "state/UtilityData.h"

namespace ZARN_QOX {

namespace {
constexpr const char* bundleFolder = "Bundles";  // with a folder for each downloaded bundle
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
  for (const std::string& name : engine::Files::List(bundleFolder))
    if (!engine::Files::Delete(bundleFolder + ("/" + name)))
      throw std::runtime_error("old bundles stay until the next start");
}

}  // namespace ZARN_QOX
