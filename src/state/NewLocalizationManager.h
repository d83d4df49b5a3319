#pragma once
#include "state/LocalizationManager.h"

// Builds the texts of any sheet into a file of its own, for a developer who calls it; the game never does.
namespace QM_Common::Localization::NewLocalizationManager {

using LanguageLocalization = ZARN_QOX::LocalizationManager::LanguageData;
using ZARN_QOX::LocalizationManager::Dictionary;
using ZARN_QOX::LocalizationManager::GetColumns;
using ZARN_QOX::LocalizationManager::GetLanguageList;
using ZARN_QOX::LocalizationManager::GetLines;

extern std::unordered_map<std::string, std::string> LanguageDictionary;

std::string Localize(const std::string& key);  // the key itself when it has no text
void GetSheetKeyAndValues(const std::string& path);
List<std::string> GetKeys(const std::string& sheet);
void CreateLocalizationFile(const std::string& fileName);
void CreateLevelLocalizationFile(int levelID);
void CreateLevelLocalizationFile();  // of all levels that have a sheet
void CreateMainContainerFile();

}  // namespace QM_Common::Localization::NewLocalizationManager
