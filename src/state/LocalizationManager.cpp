#include "state/LocalizationManager.h"

#include <algorithm>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <iterator>

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Resources.h"

namespace ZARN_QOX {

using engine::ToText;
using engine::Log::Error;
using engine::Log::Info;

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
std::string sheetFolder;

std::optional<std::string> ReadSheet(const std::string& name) {
  std::ifstream file(sheetFolder + "/" + name + ".csv", std::ios::binary);
  if (sheetFolder.empty() || !file) return std::nullopt;
  return std::string(std::istreambuf_iterator<char>(file), {});
}

void Replace(std::string& text, std::string_view what, std::string_view by) {
  for (size_t at = 0; (at = text.find(what, at)) != std::string::npos; at += by.size())
    text.replace(at, what.size(), by);
}

List<std::string> Split(const std::string& text, char at) {
  List<std::string> parts;
  for (size_t begin = 0;;) {
    const size_t end = text.find(at, begin);
    parts.Add(text.substr(begin, end - begin));
    if (end == std::string::npos) return parts;
    begin = end + 1;
  }
}

// Builds the texts of one sheet, language by language. A missing text stops it or is skipped.
bool Build(const std::string& sheet, bool stopsAtMissing, const Built& afterEach) {
  const auto text = ReadSheet(sheet);
  if (!text) return false;
  GetAllLanguageKeyAndValues("Localization/");
  const List<std::string> keys = AddKeySingleLanguage(*text);
  LanguageData data;
  int index = 0;
  for (const std::string& name : GetLanguageList()) {
    TextMap texts;
    for (const std::string& key : keys) {
      const std::string* found = Dictionary[name].Find(key);
      if (found)
        texts.Set(key, *found);
      else if (stopsAtMissing)
        throw std::runtime_error(sheet + ": no text " + key + " in " + name);
      else
        engine::Log::Warning("Missing key: " + key + " for language: " + name);
    }
    Info("Final Dic Count for Language " + name + ": " + ToText(texts.Count()));
    data.AddLanguageData(++index, std::move(texts));
    if (afterEach) afterEach(index, data);
  }
  return true;
}

}  // namespace

const std::string& Language() { return language; }
void Language(std::string name) {
  language = std::move(name);
  OnLocalizationChanged.Raise();
}
void AutoLanguage() { Language(ENGLISH); }

std::string Localize(const std::string& key) {
  const auto found = DictionaryList.find(key);
  return found == DictionaryList.end() ? key : found->second;
}

std::string Localize(const std::string& key, const std::vector<std::string>& values) {
  std::string text = Localize(key);
  for (size_t i = 0; i < values.size(); ++i) Replace(text, "{" + std::to_string(i) + "}", values[i]);
  return text;
}

bool HasKey(const std::string& key) {
  const auto texts = Dictionary.find(language);
  return texts != Dictionary.end() && texts->second.Find(key);
}

void MergeDictionaries(const TextMap& texts) {
  for (const auto& [key, text] : texts)
    if (!DictionaryList.try_emplace(key, text).second) return;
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
  bytes.append(reinterpret_cast<const char*>(&number), sizeof number);
}
static void Append(std::string& bytes, const std::string& text) {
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
    std::memcpy(&value, bytes->data() + at, sizeof value);
    at += sizeof value;
    return value;
  };
  const auto text = [&] {
    const int size = number();
    if (size < 0 || at + static_cast<size_t>(size) > bytes->size())
      throw std::runtime_error("localization_data" + name + " is cut off");
    at += static_cast<size_t>(size);
    return bytes->substr(at - static_cast<size_t>(size), static_cast<size_t>(size));
  };
  LanguageData data;
  while (at < bytes->size()) {
    const int index = number();
    TextMap texts;
    for (int left = number(); left > 0; --left) {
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
  Info("Count: " + std::to_string(DictionaryList.size()));
}
void LoadDictionaryContainerClearAndLoad(const std::string& name, int currentLanguage) {
  DictionaryList.clear();
  LoadDictionaryContainer(name, currentLanguage);
}

// Sheets

void SetSheetFolder(std::string folder) { sheetFolder = std::move(folder); }

List<std::string> GetLanguageList() {
  return {ENGLISH,
          ARABIC,
          FRENCH,
          GERMAN,
          GREEK,
          ITALIAN,
          POLISH,
          PORTUGUSE,
          RUSSIAN,
          TURKISH,
          CHINESE_SIMPLIFIED,
          CHINESE_TRADITIONAL,
          DANISH,
          JAPANESE,
          KOREAN,
          MALAY,
          SPANISH,
          SWEDISH,
          VIETNAMESE,
          DUTCH,
          CZECH,
          HEBREW,
          INDONESIAN,
          THAI,
          HUNGARIAN,
          HINDI};
}

// Marks keep what stands in quotes from being taken for the sheet's own commas and line ends.
List<std::string> GetLines(std::string text) {
  Replace(text, "\r\n", "\n");
  Replace(text, "\"\"", "[_quote_]");
  std::string plain;
  bool quoted = false;
  for (char c : text) {
    if (c == '"')
      quoted = !quoted;
    else if (quoted && c == ',')
      plain += "[_comma_]";
    else if (quoted && c == '\n')
      plain += "[_newline_]";
    else
      plain += c;
  }
  for (const char* mark : {"。", "、", "：", "！", "）"}) Replace(plain, mark, std::string(mark) + " ");
  Replace(plain, "（", " （");
  List<std::string> lines;
  for (const std::string& line : Split(engine::Trimmed(plain), '\n'))
    if (!line.empty()) lines.Add(line);
  return lines;
}

List<std::string> GetColumns(const std::string& line) {
  List<std::string> cells;
  for (const std::string& part : Split(line, ',')) {
    std::string cell = engine::Trimmed(part);
    Replace(cell, "[_quote_]", "\"");
    Replace(cell, "[_comma_]", ",");
    Replace(cell, "[_newline_]", "\n");
    cells.Add(std::move(cell));
  }
  return cells;
}

void GetAllLanguageKeyAndValues(const std::string&) {
  Dictionary.clear();
  std::vector<std::string> sheets;
  std::error_code none;
  for (const auto& entry : std::filesystem::directory_iterator(sheetFolder, none))
    if (entry.path().extension() == ".csv") sheets.push_back(entry.path().stem());
  std::sort(sheets.begin(), sheets.end());
  for (const std::string& sheet : sheets) {
    const List<std::string> lines = GetLines(*ReadSheet(sheet));
    if (lines.IsEmpty()) continue;
    const List<std::string> header = GetColumns(lines[0]);
    for (int i = 1; i < lines.Count(); ++i) {
      const List<std::string> cells = GetColumns(lines[i]);
      if (cells[0].empty()) continue;
      for (int column = 1; column < header.Count(); ++column)
        if (TextMap& texts = Dictionary[header[column]]; !texts.Find(cells[0])) texts.Set(cells[0], cells[column]);
    }
  }
  Info("Count:" + std::to_string(Dictionary.size()));
}

List<std::string> AddKeySingleLanguage(const std::string& sheet) {
  List<std::string> keys;
  const List<std::string> lines = GetLines(sheet);
  for (int i = 1; i < lines.Count(); ++i)
    if (const std::string key = GetColumns(lines[i])[0]; !key.empty()) keys.AddOnce(key);
  return keys;
}

void SetLocalizationCsvFile(int level) {
  const auto write = [level](int, const LanguageData& data) {
    SaveDictionaryToBinary(data, "localization_data" + ToText(level) + ".json");
  };
  if (!Build("Level " + ToText(level), true, write)) Info("Failed to load text asset: Level " + ToText(level));
}
void SetLocalizationCsvFileMainContainer(const std::string& name) { Build(name, true, nullptr); }
void ProcessLocalizationCsvFile(int level, Built callback) {
  if (!Build("Level " + ToText(level), false, callback)) Info("Failed to load text asset: Level " + ToText(level));
}
void ProcessLocalizationCsvFileMainContainer(const std::string& name, Built callback) {
  if (!Build(name, false, callback)) Info("Failed to load TextAsset: Localization/" + name);
}

void SaveDictionaryToBinary(const LanguageData& languageData, const std::string& fileName) {
  std::string bytes;
  for (const auto& [index, texts] : languageData.DictionaryDictionary) {
    Append(bytes, index);
    Append(bytes, texts.Count());
    for (const auto& [key, text] : texts) {
      Append(bytes, key);
      Append(bytes, text);
    }
  }
  std::ofstream(fileName, std::ios::binary).write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
  Info("Dictionary saved to binary file: " + fileName);
}

}  // namespace LocalizationManager

}  // namespace ZARN_QOX
