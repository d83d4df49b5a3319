/*
 * Turns the CSV sheets of one folder into texts by language and key. A sheet passes through
 * GetLines, which prepares quoted cells for splitting, and GetColumns; its first line names the
 * languages. GetAllLanguageKeyAndValues gathers the texts in the shared Dictionary, and BuildSheet
 * copies them from there into a LanguageData, one language after another, for callers that save it
 * or pass it on. SetSheetFolder has to come first, as no sheet is found without a folder.
 */
#include "state/LocalizationManager.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <iterator>

#include "engine/Fonts.h"
#include "engine/Log.h"
#include "engine/Numbers.h"

namespace ZARN_QOX::LocalizationManager {

using engine::ToText;
using engine::Log::Error;
using engine::Log::Info;

namespace {

constexpr std::string_view allSheets = "Localization/";
std::string sheetFolder;

std::optional<std::string> ReadSheet(const std::string& name) {
  std::ifstream file(sheetFolder + "/" + name + ".csv", std::ios::binary);
  // With an empty folder the path would begin at the root, so that case counts as no sheet.
  if (sheetFolder.empty() || !file) return std::nullopt;
  return std::string(std::istreambuf_iterator<char>(file), {});
}

std::vector<std::string> SheetNames() {
  std::vector<std::string> names;
  // With an error code, a folder that can't be opened gives an empty list instead of an exception.
  std::error_code none;
  for (const auto& entry : std::filesystem::directory_iterator(sheetFolder, none))
    if (entry.path().extension() == ".csv") names.push_back(entry.path().stem());
  // Directory entries come in no fixed order; sorting settles which sheet is first when two share
  // a key.
  std::sort(names.begin(), names.end());
  return names;
}

void Replace(std::string& text, std::string_view what, std::string_view by) {
  // Goes on behind the inserted text, or a replacement that contains what it replaces, such as "。"
  // and a space, would be found forever.
  for (size_t at = 0; (at = text.find(what, at)) != std::string::npos; at += by.size())
    text.replace(at, what.size(), by);
}

List<std::string> Split(const std::string& text, char at) {
  List<std::string> parts;
  // Empty parts are kept, so columns stay in place: "a,,b" gives three parts, and an empty text
  // gives one.
  for (size_t begin = 0;;) {
    const size_t end = text.find(at, begin);
    parts.Add(text.substr(begin, end - begin));
    if (end == std::string::npos) return parts;
    begin = end + 1;
  }
}

constexpr const char* ofLetters = "QM_C_Mail_";  // keys whose texts aren't drawn: other programs show them

std::string InDrawingOrder(const std::string& text) {
  std::string drawn;
  for (const std::string& line : Split(text, '\n')) drawn += engine::Fonts::InDrawingOrder(line, true) + '\n';
  // Split gives at least one line, so there is a last line end to take off even for an empty text.
  drawn.pop_back();
  return drawn;
}

}  // namespace

void SetSheetFolder(std::string folder) { sheetFolder = std::move(folder); }

List<std::string> GetLanguageList() {
  List<std::string> names;
  for (int i = static_cast<int>(Languages::ENGLISH); i <= static_cast<int>(Languages::HINDI); ++i)
    names.Add(std::string(engine::TypeOf<Languages>().NameOf(i)));
  return names;
}

// Marks keep what stands in quotes from being taken for the sheet's own commas and line ends.
List<std::string> GetLines(std::string text) {
  Replace(text, "\r\n", "\n");
  // Doubled quotes go first, so that the quotes left over only open or close a cell. The cell "x,
  // ""y""" ends up as x[_comma_] [_quote_]y[_quote_], which GetColumns turns back into x, "y".
  Replace(text, "\"\"", "[_quote_]");
  std::string plain;
  for (size_t at = 0; at < text.size();) {
    const size_t open = text.find('"', at), close = open == text.npos ? open : text.find('"', open + 1);
    // Without a closing quote the rest is taken as it stands.
    if (close == text.npos) {
      plain += text.substr(at);
      break;
    }
    std::string quoted = text.substr(open + 1, close - open - 1);
    Replace(quoted, ",", "[_comma_]");
    Replace(quoted, "\n", "[_newline_]");
    plain += text.substr(at, open - at) + quoted;
    at = close + 1;
  }
  for (const char* mark : {"。", "、", "：", "！", "）"}) Replace(plain, mark, std::string(mark) + " ");
  Replace(plain, "（", " （");
  List<std::string> lines;
  for (const std::string& line : Split(std::string(engine::Trimmed(plain)), '\n'))
    if (!line.empty()) lines.Add(line);
  return lines;
}

List<std::string> GetColumns(const std::string& line) {
  List<std::string> cells;
  for (const std::string& part : Split(line, ',')) {
    // Trimmed while the marks are still in, so a quoted line end at the edge of a cell survives.
    std::string cell(engine::Trimmed(part));
    Replace(cell, "[_quote_]", "\"");
    Replace(cell, "[_comma_]", ",");
    Replace(cell, "[_newline_]", "\n");
    cells.Add(std::move(cell));
  }
  return cells;
}

// Where two sheets have the same key, the first one's text stays.
void GetAllLanguageKeyAndValues(const std::string& path) {
  Dictionary.clear();
  for (const std::string& sheet : SheetNames()) {
    // The bare prefix takes every sheet; "Localization/Level 3" takes just that one.
    if (path != allSheets && path != std::string(allSheets) + sheet) continue;
    const List<std::string> lines = GetLines(*ReadSheet(sheet));
    if (lines.IsEmpty()) continue;
    const List<std::string> header = GetColumns(lines[0]);
    for (int i = 1; i < lines.Count(); ++i) {
      const List<std::string> cells = GetColumns(lines[i]);
      const auto in = [&](const std::string& language) {
        // Columns are found by the language's name in the header, so their order is free. A
        // language without a column gets an empty text here and then the English one.
        const int column = header.IndexOf(language);
        return column < 0 ? "" : cells[column];
      };
      if (cells[0].empty()) continue;
      for (const std::string& language : GetLanguageList()) {
        std::string text = in(language);
        if (text.empty())
          text = in(ENGLISH);
        else if ((language == ARABIC || language == HEBREW) && !cells[0].starts_with(ofLetters))
          text = InDrawingOrder(text);
        // A key with neither its own text nor an English one is left out, which BuildSheet notices
        // as missing.
        if (TextMap& texts = Dictionary[language]; !text.empty() && !texts.Find(cells[0])) texts.Set(cells[0], text);
      }
    }
  }
  Info("Count:" + engine::ToText(Dictionary.size()));
}

List<std::string> AddKeySingleLanguage(const std::string& sheet) {
  List<std::string> keys;
  const List<std::string> lines = GetLines(sheet);
  // Starts at 1 to pass over the header.
  for (int i = 1; i < lines.Count(); ++i)
    if (const std::string key = GetColumns(lines[i])[0]; !key.empty()) keys.AddOnce(key);
  return keys;
}

bool BuildSheet(const std::string& name, bool stopsAtMissing, const Built& afterEach) {
  const auto sheet = ReadSheet(name);
  if (!sheet) return false;
  // This clears Dictionary first, so afterwards it holds this sheet's texts alone.
  GetAllLanguageKeyAndValues(std::string(allSheets) + name);
  const List<std::string> keys = AddKeySingleLanguage(*sheet);
  LanguageData data;
  int index = 0;
  for (const std::string& language : GetLanguageList()) {
    TextMap texts;
    for (const std::string& key : keys) {
      if (const std::string* text = Dictionary[language].Find(key))
        texts.Set(key, *text);
      else if (stopsAtMissing)
        throw std::runtime_error(name + ": no text " + key + " in " + language);
      else
        engine::Log::Warning("Missing key: " + key + " for language: " + language);
    }
    Info("Final Dic Count for Language " + language + ": " + ToText(texts.Count()));
    data.AddLanguageData(++index, std::move(texts));
    // The data grows with each call: the first has language 1 alone, and the last has all of them.
    if (afterEach) afterEach(index, data);
  }
  return true;
}

void SetLocalizationCsvFile(int level) {
  const auto write = [level](int, const LanguageData& data) {
    // The file name is the same for each language, so a later save contains the earlier languages
    // as well. A missing text throws and ends the saving there.
    SaveDictionaryToBinary(data, "localization_data" + ToText(level) + ".json");
  };
  if (!BuildSheet("Level " + ToText(level), true, write)) Error("Failed to load text asset: Level " + ToText(level));
}
// Nothing is saved or passed on here; what stays is the refilled Dictionary, and a missing text
// throws.
void SetLocalizationCsvFileMainContainer(const std::string& name) { BuildSheet(name, true, nullptr); }
// Unlike SetLocalizationCsvFile, this logs a missing text and goes on, so the callback may get
// languages with fewer keys than others.
void ProcessLocalizationCsvFile(int level, Built callback) {
  if (!BuildSheet("Level " + ToText(level), false, callback))
    Error("Failed to load text asset: Level " + ToText(level));
}
void ProcessLocalizationCsvFileMainContainer(const std::string& name, Built callback) {
  if (!BuildSheet(name, false, callback)) Error("Failed to load TextAsset: Localization/" + name);
}

}  // namespace ZARN_QOX::LocalizationManager
