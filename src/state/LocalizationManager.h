#pragma once
#include <functional>
#include <map>
#include <optional>
#include <string_view>
#include <unordered_map>

#include "engine/Event.h"
#include "engine/Type.h"

namespace ZARN_QOX {

ENUM(Languages, ENGLISH, ARABIC, FRENCH, GERMAN, GREEK, ITALIAN, POLISH, PORTUGUESE, RUSSIAN, TURKISH,
     CHINESE_SIMPLIFIED, CHINESE_TRADITIONAL, DANISH, JAPANESE, KOREAN, MALAY, SPANISH, SWEDISH, VIETNAMESE, DUTCH,
     CZECH, HEBREW, INDONESIAN, THAI, HUNGARIAN, HINDI)

// Texts by key, in the order in which their keys came; a key that comes again keeps its place and takes the new text.
class TextMap {
 public:
  void Set(const std::string& key, std::string text) {
    const auto [place, isNew] = places.try_emplace(key, texts.size());
    if (isNew)
      texts.emplace_back(key, std::move(text));
    else
      texts[place->second].second = std::move(text);
  }
  const std::string* Find(const std::string& key) const {
    const auto place = places.find(key);
    return place == places.end() ? nullptr : &texts[place->second].second;
  }
  int Count() const { return static_cast<int>(texts.size()); }
  auto begin() const { return texts.begin(); }
  auto end() const { return texts.end(); }

 private:
  std::vector<std::pair<std::string, std::string>> texts;
  std::unordered_map<std::string, size_t> places;
};

// The texts of one sheet in all languages, as the program loads them.
struct LocalizationScriptableObject {
  struct KeyValue {
    std::string key, value;
    FIELDS(key, value)
  };
  struct LanguageEntry {
    std::string languageCode;  // "1" to "26"
    List<KeyValue> keyValues;
    FIELDS(languageCode, keyValues)
  };
  List<LanguageEntry> languages;
  std::optional<TextMap> GetLanguageData(std::string_view languageCode) const;
  FIELDS(languages)
};

// Every text of the game in the language that the player has chosen, by its key; and what builds the texts out of their
// sheets. A language's index is its Languages value plus one.
namespace LocalizationManager {

struct LanguageData {
  std::map<int, TextMap> DictionaryDictionary;  // by language index
  void AddLanguageData(int index, TextMap texts) { DictionaryDictionary[index] = std::move(texts); }
  const TextMap* GetLanguageData(int index) const {
    const auto found = DictionaryDictionary.find(index);
    return found == DictionaryDictionary.end() ? nullptr : &found->second;
  }
};

inline constexpr const char *ENGLISH = "ENGLISH", *ARABIC = "ARABIC", *FRENCH = "FRENCH", *GERMAN = "GERMAN",
                            *GREEK = "GREEK", *ITALIAN = "ITALIAN", *POLISH = "POLISH", *PORTUGUSE = "PORTUGUESE",
                            *RUSSIAN = "RUSSIAN", *TURKISH = "TURKISH", *CHINESE_SIMPLIFIED = "CHINESE_SIMPLIFIED",
                            *CHINESE_TRADITIONAL = "CHINESE_TRADITIONAL", *DANISH = "DANISH", *JAPANESE = "JAPANESE",
                            *KOREAN = "KOREAN", *MALAY = "MALAY", *SPANISH = "SPANISH", *SWEDISH = "SWEDISH",
                            *VIETNAMESE = "VIETNAMESE", *DUTCH = "DUTCH", *CZECH = "CZECH", *HEBREW = "HEBREW",
                            *INDONESIAN = "INDONESIAN", *THAI = "THAI", *HUNGARIAN = "HUNGARIAN", *HINDI = "HINDI";

extern Event<> OnLocalizationChanged;                                // also when the same language was set again
extern std::unordered_map<std::string, std::string> DictionaryList;  // of the current language
extern std::map<std::string, TextMap> Dictionary;                    // of all languages, while sheets are built

const std::string& Language();
void Language(std::string name);
void AutoLanguage();
std::string Localize(const std::string& key);  // the key itself when it has no text
std::string Localize(const std::string& key, std::initializer_list<std::string> values);  // for "{0}", "{1}" …
bool HasKey(const std::string& key);
bool IsReadFromRight();  // the current language
// Two texts as one line: texts are kept as they are drawn, so the second stands left in languages read from the right.
std::string Joined(const std::string& first, const std::string& second);
void MergeDictionaries(const TextMap& texts);  // stops at the first key that is known already

// Texts of the level, if the program has them: others come with their level.
void LoadLevelTexts(int currentLanguage, int currentLevel);
// Texts of the built-in level; done on return
void LoadDictionaryCoroutine(int currentLanguage, int currentLevel);
std::optional<LanguageData> LoadLanguageData(const std::string& name);
void LoadDictionaryContainer(const std::string& name, int currentLanguage);
void LoadDictionaryContainerClearAndLoad(const std::string& name, int currentLanguage);
inline void Read() {}

// Sheets: one line for each key, one column for each language. They are only there when texts are built. Arabic and
// Hebrew are written in reading order and built in drawing order; what a language lacks is built in English.
void SetSheetFolder(std::string folder);
using Built = std::function<void(int index, const LanguageData& texts)>;  // after each language, with those before
List<std::string> GetLanguageList();
List<std::string> GetLines(std::string text);
List<std::string> GetColumns(const std::string& line);
void GetAllLanguageKeyAndValues(const std::string& path);  // "Localization/" for all sheets, or that of one
List<std::string> AddKeySingleLanguage(const std::string& sheet);
// False when there is no such sheet. A key without any text stops it or is left out.
bool BuildSheet(const std::string& name, bool stopsAtMissing, const Built& afterEach);
void SetLocalizationCsvFile(int level);
void SetLocalizationCsvFileMainContainer(const std::string& name);
void ProcessLocalizationCsvFile(int level, Built callback);
void ProcessLocalizationCsvFileMainContainer(const std::string& name, Built callback);
// Into the data folder; a build makes its output folder that.
void SaveDictionaryToBinary(const LanguageData& languageData, const std::string& fileName);
void SaveScriptableObject(const LanguageData& languageData, const std::string& fileName);

}  // namespace LocalizationManager

}  // namespace ZARN_QOX
