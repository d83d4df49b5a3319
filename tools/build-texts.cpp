// Builds the text sheets into what the game loads: build-texts IN OUT reads IN/*.csv. It refuses what would cost a
// player a text: keys that stand twice, lines of the wrong length, languages that nobody knows, missing English.
#include <fribidi/fribidi.h>

#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <map>
#include <stdexcept>

#include "engine/Files.h"
#include "engine/Record.h"
#include "state/LocalizationManager.h"

namespace fs = std::filesystem;
using namespace ZARN_QOX;

namespace {

// Arabic and Hebrew are written in reading order and stored in drawing order, line by line.
std::string InDrawingOrder(const std::string& text) {
  std::string drawn;
  for (size_t begin = 0; begin <= text.size();) {
    const size_t end = std::min(text.find('\n', begin), text.size());
    const std::string line = text.substr(begin, end - begin);
    std::vector<FriBidiChar> letters(line.size() + 1), visual(line.size() + 1);
    const FriBidiStrIndex count = fribidi_charset_to_unicode(FRIBIDI_CHAR_SET_UTF8, line.data(),
                                                             static_cast<FriBidiStrIndex>(line.size()), letters.data());
    FriBidiParType direction = FRIBIDI_PAR_RTL;
    if (count && !fribidi_log2vis(letters.data(), count, &direction, visual.data(), nullptr, nullptr, nullptr))
      throw std::runtime_error("cannot order " + line);
    visual.resize(static_cast<size_t>(count));
    std::erase(visual, 0xFEFFu);  // left behind by ligatures
    std::string bytes(visual.size() * 4 + 1, '\0');
    const FriBidiStrIndex size = fribidi_unicode_to_charset(FRIBIDI_CHAR_SET_UTF8, visual.data(),
                                                            static_cast<FriBidiStrIndex>(visual.size()), bytes.data());
    drawn += (begin ? "\n" : "") + bytes.substr(0, static_cast<size_t>(size));
    begin = end + 1;
  }
  return drawn;
}

struct Sheet {
  std::string name;
  List<std::string> keys;
  std::map<std::string, TextMap> texts;  // by language
};

Sheet Read(const fs::path& path, std::map<std::string, std::string>& owners) {
  Sheet sheet{path.stem(), {}, {}};
  std::ifstream file(path, std::ios::binary);
  const List<std::string> lines = LocalizationManager::GetLines(std::string(std::istreambuf_iterator<char>(file), {}));
  const List<std::string> languages = LocalizationManager::GetLanguageList();
  const List<std::string> header = LocalizationManager::GetColumns(lines[0]);
  for (int column = 1; column < header.Count(); ++column)
    if (!languages.Has(header[column]))
      throw std::runtime_error(path.string() + ": there is no language " + header[column]);
  std::map<std::string, int> missing;
  for (int i = 1; i < lines.Count(); ++i) {
    const List<std::string> cells = LocalizationManager::GetColumns(lines[i]);
    const std::string& key = cells[0];
    const auto wrong = [&](const std::string& what) {
      return std::runtime_error(path.string() + ", " + key + ": " + what);
    };
    if (key.empty()) continue;
    if (cells.Count() != header.Count())
      throw wrong(std::to_string(cells.Count()) + " cells instead of " + std::to_string(header.Count()));
    if (const auto [owner, isNew] = owners.try_emplace(key, sheet.name); !isNew)
      throw wrong("stands in " + owner->second + " already");
    sheet.keys.Add(key);
    std::string english;
    for (const std::string& language : languages) {
      const int column = header.IndexOf(language);
      std::string text = column < 0 ? "" : cells[column];
      if (language == LocalizationManager::ENGLISH) {
        if (text.empty()) throw wrong("no English text");
        english = text;
      }
      const bool isOwn = !text.empty();
      if (!isOwn) {
        text = english;
        ++missing[language];
      }
      if (isOwn && (language == LocalizationManager::ARABIC || language == LocalizationManager::HEBREW))
        text = InDrawingOrder(text);
      sheet.texts[language].Set(key, text);
    }
  }
  for (const auto& [language, count] : missing)
    std::printf("%s: %d texts in English for want of %s\n", sheet.name.c_str(), count, language.c_str());
  return sheet;
}

void Write(const Sheet& sheet, const fs::path& out) {
  LocalizationManager::LanguageData data;
  LocalizationScriptableObject record;
  int index = 0;
  for (const std::string& language : LocalizationManager::GetLanguageList()) {
    const TextMap& texts = sheet.texts.at(language);
    data.AddLanguageData(++index, texts);
    auto& entry = record.languages.Add(LocalizationScriptableObject::LanguageEntry{std::to_string(index), {}});
    for (const auto& [key, text] : texts) entry.keyValues.Add(LocalizationScriptableObject::KeyValue{key, text});
  }
  fs::create_directories(out / "Localization");
  if (sheet.name == "Level 901")
    return LocalizationManager::SaveDictionaryToBinary(data, out / "localization_data901.bytes");
  const bool isLevel = sheet.name.starts_with("Level ");
  const fs::path path = isLevel ? out / ("Localization_Level_" + sheet.name.substr(6) + ".json")
                                : out / "Localization" / (sheet.name + ".json");
  std::ofstream(path, std::ios::binary) << engine::ToText(record);
}

}  // namespace

int main(int argc, char** argv) try {
  if (argc != 3) throw std::runtime_error("usage: build-texts IN OUT");
  std::vector<fs::path> paths;
  for (const auto& entry : fs::directory_iterator(argv[1]))
    if (entry.path().extension() == ".csv") paths.push_back(entry.path());
  std::sort(paths.begin(), paths.end(), std::greater<>());  // the common sheet first
  std::map<std::string, std::string> owners;                // which sheet has a key
  for (const fs::path& path : paths) Write(Read(path, owners), argv[2]);
  return 0;
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s\n", error.what());
  return 1;
}
