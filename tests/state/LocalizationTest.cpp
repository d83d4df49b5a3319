/*
 * Checks how texts get from spreadsheet files to the screen. The first tests call
 * LocalizationManager directly: splitting sheets, merging dictionaries, filling in values and
 * joining texts for either reading direction. The later ones run the build-texts tool on sheets in
 * the test's own folder and look at its complaints or at the dictionaries it wrote.
 */
#include <gtest/gtest.h>

#include "engine/Record.h"
#include "engine/Resources.h"
#include "state/LocalizationManager.h"
#include "tests/Errors.h"
#include "tests/OwnFolder.h"
#include "tests/Tool.h"

using namespace ZARN_QOX;

// The merge goes through the new entries in order and ends at B, which is already known. A has
// been added by then, B keeps its old text, and C is never reached, so Localize returns the key
// itself.
TEST(Localization, MergeStopsAtTheFirstKnownKey) {
  TextMap first, second;
  first.Set("B", "old");
  for (const char* key : {"A", "B", "C"}) second.Set(key, "new");
  LocalizationManager::MergeDictionaries(first);
  LocalizationManager::MergeDictionaries(second);
  EXPECT_EQ(LocalizationManager::Localize("A"), "new");
  EXPECT_EQ(LocalizationManager::Localize("B"), "old");
  EXPECT_EQ(LocalizationManager::Localize("C"), "C");
}

TEST(Localization, SheetsKeepWhatStandsInQuotes) {
  // The empty line is dropped and the line break inside quotes does not split its row, which
  // leaves three lines.
  const auto lines = LocalizationManager::GetLines("KEY,ENGLISH\r\n\r\na,\"one, \"\"two\"\"\nthree\"\nb,終。（x");
  ASSERT_EQ(lines.Count(), 3);
  EXPECT_EQ(LocalizationManager::GetColumns(lines[1])[1], "one, \"two\"\nthree");
  EXPECT_EQ(LocalizationManager::GetColumns(lines[2])[1], "終。  （x");
}

TEST(Localization, PutsValuesIntoATextOnce) {
  TextMap texts;
  texts.Set("friends", "{1} plays with {0}");
  LocalizationManager::MergeDictionaries(texts);
  // The inserted "{1}" must stay as it is. Replacing one placeholder after the other would turn it
  // into a second "Mara".
  EXPECT_EQ(LocalizationManager::Localize("friends", {"{1}", "Mara"}), "Mara plays with {1}");
}

TEST(Localization, JoinsTextsSoThatTheFirstIsReadFirst) {
  using namespace ZARN_QOX::LocalizationManager;
  EXPECT_EQ(Joined("5", "coins"), "5 coins");
  Language(HEBREW);
  // Hebrew texts are stored in the order they appear from left to right, so the part to be read
  // first goes to the end of the string.
  EXPECT_EQ(Joined("5", "תועבטמ"), "תועבטמ 5");
  // The language outlives the test, so it is set back for those that follow.
  Language(ENGLISH);
}

TEST(Localization, TheBuiltInLevelBringsItsTexts) {
  LocalizationManager::LoadDictionaryCoroutine(9, 901);
  EXPECT_EQ(LocalizationManager::Localize("QM_L901_Char_0"), "Мара");
  ExpectError("localization_data902");
  LocalizationManager::LoadDictionaryCoroutine(9, 902);
}

namespace {

// What the builder says when it refuses these sheets.
std::string Refusal() {
  const std::string folder = OwnFolder();
  // The order of the redirections matters: errors go to where the output went, and only then is
  // the output discarded.
  const Told told = RunTool("build-texts", folder + " " + folder + "/out 2>&1 >/dev/null");
  EXPECT_EQ(told.exitCode, told.text.empty() ? 0 : 1) << told.text;
  return told.text;
}

}  // namespace

TEST(BuildTexts, RefusesWhatWouldCostATextAndNamesItsPlace) {
  WriteFile("QM_Common.csv", "KEY,ENGLISH,FRENCH\n\"A\",\"one\n\"\"1\"\"\",un\n\nB,two,deux\n");
  const struct {
    const char *sheet, *refusal;
  } cases[] = {{"KEY,ENGLISH\nC,three\n", ""},
               {"KEY,ENGLISH\n\nB,two\n", "Level 902.csv:3: B: stands in QM_Common.csv:5 already"},
               {"KEY,ENGLISH\nC,\"a\nb\"\nC,c\n", "Level 902.csv:4: C: stands in Level 902.csv:2 already"},
               {"KEY,ENGLISH,FRENCH\nC,,trois\n", "Level 902.csv:2: C: no English text"},
               {"KEY,ENGLISH\nC,one, two\n", "Level 902.csv:2: C: 3 cells instead of 2"},
               {"KEY,ENGLISH,FRENSH\nC,three,trois\n", "Level 902.csv: there is no language FRENSH"},
               {"KEY,ENGLISH\nC,\"three\nD,four\n", "Level 902.csv: a quotation mark has no partner"}};
  for (const auto& [sheet, refusal] : cases) {
    WriteFile("Level 902.csv", sheet);
    std::string said = Refusal();
    // The messages contain the path of the test's folder, which is cut out wherever it occurs so
    // that the expected texts can be fixed.
    for (size_t at; (at = said.find(OwnFolder().string() + "/")) != said.npos;)
      said.erase(at, OwnFolder().string().size() + 1);
    EXPECT_EQ(said, *refusal ? refusal + std::string("\n") : "");
  }
}

TEST(BuildTexts, GivesEveryLanguageEveryText) {
  WriteFile("Level 902.csv",
            "KEY,ENGLISH,ARABIC,HEBREW\nA,Language,لغة,שפה\nB,\"{0} coins\",يكمل {0},\nC,C,\"ab\nلغة\",C\n");
  ASSERT_EQ(Refusal(), "");
  engine::Resources::AddFolder(OwnFolder() / "out");
  LocalizationScriptableObject built;
  ASSERT_TRUE(engine::FromText(engine::Resources::Text("Localization_Level_902").value(), built));
  ASSERT_EQ(built.languages.Count(), 26);
  const auto text = [&](const char* language, const char* key) { return *built.GetLanguageData(language)->Find(key); };
  EXPECT_EQ(text("26", "A"), "Language");
  // From left to right, with the shapes that letters take in a word.
  EXPECT_EQ(text("2", "A"), "ﺔﻐﻟ");
  EXPECT_EQ(text("2", "B"), "{0} ﻞﻤﻜﻳ");
  EXPECT_EQ(text("2", "C"), "ab\nﺔﻐﻟ");
  EXPECT_EQ(text("22", "A"), "הפש");
  // The Hebrew cell of B is empty, so the English text takes its place.
  EXPECT_EQ(text("22", "B"), "{0} coins");
}
