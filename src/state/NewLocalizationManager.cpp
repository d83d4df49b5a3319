/*
 * Passes sheet work on to ZARN_QOX::LocalizationManager and saves each built sheet as a binary
 * file named after it.
 */
#include "state/NewLocalizationManager.h"

#include "engine/Numbers.h"
#include "state/BaseQMCommonClass.h"

namespace QM_Common::Localization::NewLocalizationManager {

namespace Texts = ZARN_QOX::LocalizationManager;

std::unordered_map<std::string, std::string> LanguageDictionary;

// Reads this namespace's LanguageDictionary, which is separate from DictionaryList.
std::string Localize(const std::string& key) {
  const auto found = LanguageDictionary.find(key);
  return found == LanguageDictionary.end() ? key : found->second;
}

void GetSheetKeyAndValues(const std::string& path) { Texts::GetAllLanguageKeyAndValues(path); }
List<std::string> GetKeys(const std::string& sheet) { return Texts::AddKeySingleLanguage(sheet); }

void CreateLocalizationFile(const std::string& fileName) {
  // The lambda leaves the index aside and saves all the texts it is given, under the same file
  // name at each call.
  Texts::BuildSheet(fileName, true, [&](int, const LanguageLocalization& texts) {
    Texts::SaveDictionaryToBinary(texts, "localization_data" + fileName + ".json");
  });
}

// Level 7 reads the sheet "Level 7" and saves "localization_dataLevel 7.json".
void CreateLevelLocalizationFile(int levelID) { CreateLocalizationFile("Level " + engine::ToText(levelID)); }
void CreateLevelLocalizationFile() {
  for (int level = 1; level <= 1000; ++level) CreateLevelLocalizationFile(level);
}
void CreateMainContainerFile() { CreateLocalizationFile(BaseQMCommonClass::MainContainerCSV); }

}  // namespace QM_Common::Localization::NewLocalizationManager
