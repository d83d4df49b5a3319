#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>

#include "engine/Class.h"
#include "engine/Loop.h"
#include "engine/Text.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"
#include "state/LocalizeText.h"

using namespace ZARN_QOX;
namespace fs = std::filesystem;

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
  const auto lines = LocalizationManager::GetLines("KEY,ENGLISH\r\n\r\na,\"one, \"\"two\"\"\nthree\"\nb,終。（x");
  ASSERT_EQ(lines.Count(), 3);
  EXPECT_EQ(LocalizationManager::GetColumns(lines[1])[1], "one, \"two\"\nthree");
  EXPECT_EQ(LocalizationManager::GetColumns(lines[2])[1], "終。  （x");
}

TEST(Localization, EveryVisibleLabelFollowsTheLanguage) {
  DataManager& data = Object::Make("data").Add<DataManager>();
  LocalizeText& label = Object::Make("label").Add<LocalizeText>();
  engine::Text& text = label.Owner().Add<engine::Text>();
  label.LocalizationKey("QM_Common_Play");
  EXPECT_EQ(text.Shown(), "QM_Common_Play");
  engine::Loop::Frame(0.1);
  data.LoadLocalizationFromResources("3");
  LocalizationManager::Language("FRENCH");
  EXPECT_EQ(text.Shown(), "Jouer");
  data.LoadLocalizationFromResources("1");
  LocalizationManager::Language("ENGLISH");
  EXPECT_EQ(text.Shown(), "Play");
  LocalizationManager::LoadDictionaryCoroutine(1, 901);
  EXPECT_EQ(LocalizationManager::Localize("QM_L901_Char_0"), "Mara");
}

namespace {
int Build(const fs::path& in, std::string& said) {
  const fs::path tool = fs::read_symlink("/proc/self/exe").parent_path() / "build-texts";
  const fs::path log = in / "log";
  const int code = std::system(
      (tool.string() + " " + in.string() + " " + (in / "out").string() + " 2>" + log.string() + " >/dev/null").c_str());
  std::ifstream file(log);
  said.assign(std::istreambuf_iterator<char>(file), {});
  return code;
}
}  // namespace

TEST(BuildTexts, RefusesWhatWouldCostATextAndNamesIt) {
  const fs::path in = fs::temp_directory_path() / ("texts-" + std::to_string(getpid()));
  const auto write = [&](const char* name, const char* text) { std::ofstream(in / name) << text; };
  fs::create_directories(in);
  std::string said;
  write("QM_Common.csv", "KEY,ENGLISH,FRENCH\nA,one,un\n");
  write("Level 902.csv", "KEY,ENGLISH\nB,two\n");
  EXPECT_EQ(Build(in, said), 0) << said;
  write("Level 902.csv", "KEY,ENGLISH\nA,two\n");
  EXPECT_NE(Build(in, said), 0);
  EXPECT_NE(said.find("Level 902.csv, A: stands in QM_Common already"), std::string::npos) << said;
  write("Level 902.csv", "KEY,ENGLISH,FRENCH\nB,,deux\n");
  EXPECT_NE(Build(in, said), 0);
  EXPECT_NE(said.find("no English text"), std::string::npos) << said;
  fs::remove_all(in);
}
