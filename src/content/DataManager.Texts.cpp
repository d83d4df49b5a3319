#include "state/DataManager.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Record.h"
#include "engine/Resources.h"
#include "engine/Web.h"
#include "engine/Zip.h"
#include "state/LocalizationManager.h"
#include "state/UtilityData.h"

namespace ZARN_QOX {

using engine::Log::Error;
using engine::Log::Info;

namespace {

// Puts the texts of one language in place of all others.
void TakeOver(const std::string& sheet, const std::string& languageCode) {
  LocalizationScriptableObject texts;
  engine::FromText(sheet, texts);
  LocalizationManager::DictionaryList.clear();
  const auto entries = texts.GetLanguageData(languageCode);
  if (!entries) return Error("No data found for language code: " + languageCode);
  LocalizationManager::MergeDictionaries(*entries);
  Info("Localization data loaded. Dictionary count: " + engine::ToText(entries->Count()));
}

}  // namespace

void DataManager::LoadLocalizationFromResources(std::string languageCode) {
  const auto sheet = engine::Resources::Text("Localization/QM_Common");
  if (!sheet) return Error("Failed to load LocalizationScriptableObject from Resources.");
  Info("LocalizationScriptableObject loaded successfully!");
  TakeOver(*sheet, languageCode);
}

engine::Routine DataManager::LoadDictionaryContainerClearAndLoad(std::string bundleURL, std::string fileName,
                                                                 int currentLanguage) {
  if (fileName.find('/') != std::string::npos || fileName.starts_with('.')) {
    Error("refused as the name of a bundle: " + fileName);
    co_return;
  }
  if (engine::Files::Exists(fileName)) {
    Info("AssetBundle already exists locally. Loading from local file...");
  } else {
    const engine::WebRequest request = engine::Web::Get(bundleURL);
    co_await request;
    if (!request.Answer().IsGood()) {
      Error("Failed to download AssetBundle: " + request.Answer().error);
      co_return;
    }
    if (!engine::Files::Write(fileName, request.Answer().body)) {
      Error("Failed to save AssetBundle: " + fileName);
      co_return;
    }
    Info("AssetBundle saved successfully to: " + engine::Files::Folder() + "/" + fileName);
  }
  const auto bundle = engine::Zip::Open(engine::Files::Read(fileName).value_or(""));
  if (!bundle) {
    Error("Failed to load AssetBundle.");
    engine::Files::Delete(fileName);  // the next call fetches it anew
    co_return;
  }
  Info("AssetBundle loaded successfully!");
  Info("Assets in this AssetBundle:");
  for (const std::string& name : bundle->Names()) Info("- " + name);
  if (const auto sheet = bundle->Read("QM_Common"))
    TakeOver(*sheet, engine::ToText(currentLanguage));
  else
    Error("Failed to load LocalizationScriptableObject from AssetBundle.");
}

void DataManager::localize() {
  if (!UTF::UtilityData::offlineLevels.IsEmpty())
    LocalizationManager::SetLocalizationCsvFile(UTF::UtilityData::offlineLevels[0]);
}

void DataManager::ContainerLocalzie() {
  const std::string sheet = UTF::UtilityData::maincontainerCsv;
  LocalizationManager::ProcessLocalizationCsvFileMainContainer(
      sheet, [this, sheet](int index, const LocalizationManager::LanguageData& texts) {
        Info("Processed Language Index: " + engine::ToText(index));
        SaveToScriptableObject(texts, sheet);
      });
}

void DataManager::SaveToScriptableObject(const LocalizationManager::LanguageData& languageData, std::string fileName) {
  LocalizationScriptableObject sheet;
  for (const auto& [index, texts] : languageData.DictionaryDictionary) {
    auto& language = sheet.languages.Add(LocalizationScriptableObject::LanguageEntry{engine::ToText(index), {}});
    for (const auto& [key, text] : texts) language.keyValues.Add(LocalizationScriptableObject::KeyValue{key, text});
  }
  const std::string path = "Localization/" + fileName + ".json";
  engine::Files::Write(path, engine::ToText(sheet));
  Info("Localization data saved as ScriptableObject at: " + path);
}

}  // namespace ZARN_QOX
