/*
 * Keeps the name of the current language and its texts by key, and fills them from packed data.
 * LoadLanguageData reads the binary form that SaveDictionaryToBinary writes, one TextMap for each
 * language index; the loaders pick one index and hand its texts to MergeDictionaries, which adds
 * them to DictionaryList, where Localize looks. Language(name) changes only the name and tells the
 * listeners, so the new texts must already be in DictionaryList if the listeners are to show them.
 * A binary file that ends too early throws; a missing file or language adds nothing.
 */
#include "state/LocalizationManager.h"

#include <cstring>

#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Record.h"
#include "engine/Resources.h"

namespace ZARN_QOX {

using engine::FromText;
using engine::ToText;
using engine::Log::Error;
using engine::Log::Info;

// The first entry with the code wins. Without one the result is nullopt, while an entry that has
// no texts gives an empty TextMap.
std::optional<TextMap> LocalizationScriptableObject::GetLanguageData(std::string_view languageCode) const {
  for (const LanguageEntry& language : languages) {
    if (language.languageCode != languageCode) continue;
    TextMap texts;
    for (const KeyValue& text : language.keyValues) texts.Set(text.key, text.value);
    return texts;
  }
  return std::nullopt;
}

namespace LocalizationManager {

Event<> OnLocalizationChanged;
std::unordered_map<std::string, std::string> DictionaryList;
std::map<std::string, TextMap> Dictionary;

namespace {

std::string language = "English";

}  // namespace

const std::string& Language() { return language; }
void Language(std::string name) {
  // Set before the event is raised, so that listeners who ask for the language or its reading
  // direction get the new one.
  language = std::move(name);
  OnLocalizationChanged.Raise();
}
void AutoLanguage() { Language(ENGLISH); }

std::string Localize(const std::string& key) {
  const auto found = DictionaryList.find(key);
  return found == DictionaryList.end() ? key : found->second;
}

// The lookup comes first, so a key without a text becomes the pattern itself.
std::string Localize(const std::string& key, std::initializer_list<std::string> values) {
  return engine::Format(Localize(key), values);
}

bool IsReadFromRight() { return language == ARABIC || language == HEBREW; }
// "Level" and "5" give "Level 5" in English and "5 Level" in Arabic.
std::string Joined(const std::string& first, const std::string& second) {
  return IsReadFromRight() ? second + " " + first : first + " " + second;
}

// Asks Dictionary under the current language's name, not DictionaryList, from which Localize
// reads.
bool HasKey(const std::string& key) {
  const auto texts = Dictionary.find(language);
  return texts != Dictionary.end() && texts->second.Find(key);
}

// Texts before the known key stay added, and the known key keeps its old text: if b is known,
// merging a, b, c adds only a.
void MergeDictionaries(const TextMap& texts) {
  for (const auto& [key, text] : texts)
    if (!DictionaryList.try_emplace(key, text).second) return;
}

void LoadLevelTexts(int currentLanguage, int currentLevel) {
  const std::string level = ToText(currentLevel);
  if (engine::Resources::Text("localization_data" + level))
    return LoadDictionaryCoroutine(currentLanguage, currentLevel);
  // One that is to be downloaded, in the form in which it is packed
  LocalizationScriptableObject sheet;
  // Level 12 is looked up as "Localization_Level_12", and language index 2 as the code "2", the
  // form that SaveScriptableObject writes.
  if (const auto packed = engine::Resources::Text("Localization_Level_" + level); packed && FromText(*packed, sheet))
    if (const auto texts = sheet.GetLanguageData(ToText(currentLanguage))) MergeDictionaries(*texts);
}

void LoadDictionaryCoroutine(int currentLanguage, int currentLevel) {
  const std::string name = ToText(currentLevel);
  Info("Filenamelocalization_data" + name);
  const std::optional<LanguageData> data = LoadLanguageData(name);
  if (!data) return;
  Info("Dictionary loaded from binary file: localization_data" + name);
  const TextMap* texts = data->GetLanguageData(currentLanguage);
  if (!texts) return;
  MergeDictionaries(*texts);
  Info("Count" + ToText(texts->Count()));
}

// The texts of the built-in level: for each language its index, the number of its texts, then keys and texts by turns,
// each behind its length.
static void Append(std::string& bytes, int number) {
  // Written in the machine's own size and byte order, which LoadLanguageData copies back
  // unchanged: both sides have to agree.
  bytes.append(reinterpret_cast<const char*>(&number), sizeof number);
}
static void Append(std::string& bytes, const std::string& text) {
  // The length counts bytes, not letters, so a text may hold any byte and needs no end mark.
  Append(bytes, static_cast<int>(text.size()));
  bytes += text;
}

std::optional<LanguageData> LoadLanguageData(const std::string& name) {
  const auto bytes = engine::Resources::Text("localization_data" + name);
  if (!bytes) {
    Error("Binary file not found in Resources folder: localization_data" + name);
    return std::nullopt;
  }
  size_t at = 0;
  const auto number = [&] {
    int value = 0;
    if (at + sizeof value > bytes->size()) throw std::runtime_error("localization_data" + name + " is cut off");
    // Copied, because a number behind a text of odd length need not lie on an int boundary.
    std::memcpy(&value, bytes->data() + at, sizeof value);
    at += sizeof value;
    return value;
  };
  const auto text = [&] {
    const int size = number();
    // The sign is tested before the cast, which would turn a negative size into a huge one.
    if (size < 0 || at + static_cast<size_t>(size) > bytes->size())
      throw std::runtime_error("localization_data" + name + " is cut off");
    at += static_cast<size_t>(size);
    return bytes->substr(at - static_cast<size_t>(size), static_cast<size_t>(size));
  };
  LanguageData data;
  // An empty file gives data without languages. An index that comes twice keeps its later texts.
  while (at < bytes->size()) {
    const int index = number();
    TextMap texts;
    for (int left = number(); left > 0; --left) {
      // Read in a statement of its own: two calls of text() as arguments of Set could run in
      // either order and swap key and text.
      const std::string key = text();
      texts.Set(key, text());
    }
    data.AddLanguageData(index, std::move(texts));
  }
  return data;
}

void LoadDictionaryContainer(const std::string& name, int currentLanguage) {
  const std::optional<LanguageData> data = LoadLanguageData(name);
  if (const TextMap* texts = data ? data->GetLanguageData(currentLanguage) : nullptr) MergeDictionaries(*texts);
  // Counts all the texts now known, not just those of this file.
  Info("Count: " + engine::ToText(DictionaryList.size()));
}
void LoadDictionaryContainerClearAndLoad(const std::string& name, int currentLanguage) {
  // Emptied first, or the merge would stop at the first key that the old language shares. If
  // loading then fails, the list stays empty and Localize returns the keys.
  DictionaryList.clear();
  LoadDictionaryContainer(name, currentLanguage);
}

void SaveDictionaryToBinary(const LanguageData& languageData, const std::string& fileName) {
  std::string bytes;
  // With an int of four bytes, one language with the single text "ok", "Yes" takes 21 bytes: 4 for
  // the index, 4 for the count, 4 + 2 for the key and 4 + 3 for the text.
  for (const auto& [index, texts] : languageData.DictionaryDictionary) {
    Append(bytes, index);
    Append(bytes, texts.Count());
    for (const auto& [key, text] : texts) {
      Append(bytes, key);
      Append(bytes, text);
    }
  }
  if (engine::Files::Write(fileName, bytes)) Info("Dictionary saved to binary file: " + fileName);
}

void SaveScriptableObject(const LanguageData& languageData, const std::string& fileName) {
  LocalizationScriptableObject asset;
  for (const auto& [index, texts] : languageData.DictionaryDictionary) {
    auto& language = asset.languages.Add({ToText(index), {}});
    for (const auto& [key, text] : texts) language.keyValues.Add({key, text});
  }
  if (engine::Files::Write(fileName, engine::ToText(asset)))
    Info("Localization data saved as ScriptableObject at: " + fileName);
}

}  // namespace LocalizationManager

}  // namespace ZARN_QOX
