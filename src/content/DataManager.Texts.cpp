/*
 * Fills the shared LocalizationManager::DictionaryList with the texts of one language, from the
 * game's own resources or from a downloaded bundle, and has text sheets turned into stored
 * language files. Both ways of loading end in TakeOver, which empties the dictionaries first;
 * texts that a level merged in before are gone afterwards and have to be merged again. A hook set
 * at program start does the loading before a scene as well.
 */
#include "state/DataManager.h"

#include <algorithm>

#include "content/TextBundle.h"
#include "engine/App.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Record.h"
#include "engine/Resources.h"
#include "platform/FetchFile.h"
#include "state/LocalizationManager.h"
#include "state/UtilityData.h"

namespace ZARN_QOX {

using engine::Log::Error;
using engine::Log::Info;

namespace {

// Puts the texts of one language in place of all others.
void TakeOver(const std::optional<TextMap>& texts, const std::string& languageCode) {
  // Emptied before the check, so a language without texts leaves no texts at all rather than those
  // of the language before.
  LocalizationManager::DictionaryList.clear();
  if (!texts) {
    // A new player has no language yet, until the first frame has ended.
    const std::string message = "No data found for language code: " + languageCode;
    return languageCode == "0" ? Info(message) : Error(message);
  }
  LocalizationManager::MergeDictionaries(*texts);
  Info("Localization data loaded. Dictionary count: " + engine::ToText(texts->Count()));
}

void LoadCommonTexts(const std::string& languageCode) {
  // What was read last: a start asks for it twice, and the menu after each level.
  static std::string language;
  // Also remembers that a language has no texts, so the sheet isn't read again for it.
  static std::optional<TextMap> texts;
  if (language != languageCode) {
    const auto sheet = engine::Resources::Text("Localization/QM_Common");
    LocalizationScriptableObject all;
    // A failed read returns before anything is changed: the dictionaries stay as they were, and
    // the next call tries again because language is not yet set.
    if (!sheet || !engine::FromText(*sheet, all))
      return Error("Failed to load LocalizationScriptableObject from Resources.");
    Info("LocalizationScriptableObject loaded successfully!");
    texts = all.GetLanguageData(languageCode);
    language = languageCode;
  }
  TakeOver(texts, languageCode);
}

// A scene that is opened by name finds its texts, as if the player had come to it from the game's first one.
void PrepareTexts(const std::string&) {
  // A record without a chosen language holds 0, which is raised to 1 so that the scene gets texts.
  LoadCommonTexts(engine::ToText(std::max(DataManager::PlayerRecord().currentLanguage, 1)));
}
// The variable exists only for its initialiser: the comma expression registers the hook and then
// yields true.
[[maybe_unused]] const bool isPrepared = (engine::App::SetBeforeScene(PrepareTexts), true);

}  // namespace

void DataManager::LoadLocalizationFromResources(std::string languageCode) { LoadCommonTexts(languageCode); }

engine::Routine DataManager::LoadDictionaryContainerClearAndLoad(std::string bundleURL, std::string fileName,
                                                                 int currentLanguage) {
  // The name is used as a path in the game's folder, so anything but a plain file name is refused
  // before it reaches the disk.
  if (!engine::Files::IsPlainName(fileName)) {
    Error("'" + fileName + "' is no name for an AssetBundle");
    co_return;
  }
  if (engine::Files::Exists(fileName)) {
    Info("AssetBundle already exists locally. Loading from local file...");
  } else {
    const bool hasCome = co_await platform::FetchFile(
        {.addresses = {bundleURL},
         .path = fileName,
         .isGood = platform::IsBundle,
         .failed = [](int, const std::string& error) { Error("Failed to download AssetBundle: " + error); },
         .progress = {},
         .most = platform::WantedFile::ofText});
    // After a failed download the current texts stay in use.
    if (!hasCome) co_return;
    Info("AssetBundle saved successfully to: " + engine::Files::Folder() + "/" + fileName);
  }
  const std::string language = engine::ToText(currentLanguage);
  // A bundle that can't be read changes nothing, but one that lacks the language empties the
  // dictionaries through TakeOver.
  if (const auto texts = ReadTextBundle(fileName, "QM_Common")) TakeOver(texts->GetLanguageData(language), language);
}

void DataManager::localize() {
  // Only the first sheet is used; with an empty list the earlier choice stands.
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
  LocalizationManager::SaveScriptableObject(languageData, "Localization/" + fileName + ".json");
}

}  // namespace ZARN_QOX
