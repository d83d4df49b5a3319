// Builds the text sheets into what the game loads: build-texts IN OUT reads IN/*.csv. It refuses what would cost a
// player a text: keys that stand twice, lines of the wrong length, languages that nobody knows, missing English.
#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <map>
#include <stdexcept>

#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "state/LocalizationManager.h"
#include "state/UtilityData.h"

namespace fs = std::filesystem;
using namespace ZARN_QOX;

namespace {

// The line of the file in which each text begins, since one may go over several.
std::vector<int> Beginnings(const std::string& sheet, const std::string& path) {
  std::vector<int> lines;
  bool isQuoted = false;
  char last = '\n';
  int line = 1;
  for (const char c : sheet) {
    if (last == '\n' && !isQuoted && c != '\n' && c != '\r') lines.push_back(line);
    if (c == '"') isQuoted = !isQuoted;
    if (c == '\n') ++line;
    last = c;
  }
  if (isQuoted) throw std::runtime_error(path + ": a quotation mark has no partner");
  return lines;
}

void Check(const fs::path& path, std::map<std::string, std::string>& places) {
  std::ifstream file(path, std::ios::binary);
  const std::string sheet(std::istreambuf_iterator<char>(file), {});
  const std::vector<int> beginnings = Beginnings(sheet, path);
  const List<std::string> lines = LocalizationManager::GetLines(sheet);
  if (lines.IsEmpty()) return;
  const List<std::string> header = LocalizationManager::GetColumns(lines[0]);
  const List<std::string> languages = LocalizationManager::GetLanguageList();
  for (int column = 1; column < header.Count(); ++column)
    if (!languages.Has(header[column]))
      throw std::runtime_error(path.string() + ": there is no language " + header[column]);
  std::map<std::string, int> missing;
  for (int i = 1; i < lines.Count(); ++i) {
    const List<std::string> cells = LocalizationManager::GetColumns(lines[i]);
    const std::string& key = cells[0];
    const std::string place = path.string() + ":" + engine::ToText(beginnings[static_cast<size_t>(i)]);
    const auto wrong = [&](const std::string& what) { return std::runtime_error(place + ": " + key + ": " + what); };
    if (key.empty()) continue;
    if (cells.Count() != header.Count())
      throw wrong(engine::ToText(cells.Count()) + " cells instead of " + engine::ToText(header.Count()));
    if (const auto [other, isNew] = places.try_emplace(key, place); !isNew)
      throw wrong("stands in " + other->second + " already");
    for (const std::string& language : languages) {
      const int column = header.IndexOf(language);
      if (column >= 0 && !cells[column].empty()) continue;
      if (language == LocalizationManager::ENGLISH) throw wrong("no English text");
      ++missing[language];
    }
  }
  if (missing.empty()) return;
  std::printf("%s has English texts for want of others:", path.filename().c_str());
  for (const auto& [language, count] : missing) std::printf(" %s %d", language.c_str(), count);
  std::printf("\n");
}

// Texts of a level are downloaded with it; those of the one that is built in also have a file of their own.
void Write(const std::string& sheet) {
  int level = 0;
  const bool isLevel = sheet.starts_with("Level ") && engine::ReadWhole(sheet.substr(6), level);
  if (isLevel && UTF::UtilityData::offlineLevels.Has(level)) LocalizationManager::SetLocalizationCsvFile(level);
  const std::string name = isLevel ? "Localization_Level_" + engine::ToText(level) : "Localization/" + sheet;
  LocalizationManager::ProcessLocalizationCsvFileMainContainer(
      sheet, [&name](int index, const LocalizationManager::LanguageData& texts) {
        if (index == LocalizationManager::GetLanguageList().Count())
          LocalizationManager::SaveScriptableObject(texts, name + ".json");
      });
}

}  // namespace

int main(int argc, char** argv) try {
  if (argc != 3) throw std::runtime_error("usage: build-texts IN OUT");
  engine::Log::Quiet();
  LocalizationManager::SetSheetFolder(argv[1]);
  engine::Files::SetFolder(argv[2], 0666);  // as everything that is built
  std::vector<fs::path> sheets;
  for (const auto& entry : fs::directory_iterator(argv[1]))
    if (entry.path().extension() == ".csv") sheets.push_back(entry.path());
  std::sort(sheets.begin(), sheets.end(), std::greater<>());  // the common one first
  std::map<std::string, std::string> places;                  // where each key stands
  for (const fs::path& sheet : sheets) Check(sheet, places);
  for (const fs::path& sheet : sheets) Write(sheet.stem());
  const auto& log = engine::Log::Lines();
  return std::any_of(log.begin(), log.end(), [](const auto& line) { return line.level == engine::Log::Level::Error; });
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s\n", error.what());
  return 1;
}
