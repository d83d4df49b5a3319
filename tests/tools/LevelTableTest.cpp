/*
 * Writes a small table into a folder of its own, runs the tool on it and looks at what it says and
 * what it makes. Make() answers the messages, which are empty when the table is accepted, and
 * Made() reads the file that came out. Each test changes a copy of the one right table in a single
 * place or adds rows to it, so a complaint can come from nothing else.
 */
#include <gtest/gtest.h>

#include <fstream>
#include <set>

#include "engine/Json.h"
#include "tests/OwnFolder.h"
#include "tests/Tool.h"

// The tool that makes a level out of its table, and what it says to an author who has made a slip.

namespace {

const std::string table = R"(
| close-up | hint | in it |
|---|---|---|
| Room 0, cellar | | |
| 2 note on the wall | 0 | seen: ClueSeen |
| 0 chest | 1 | 2 click cloth (0,0): +T1 · 3 go Z1 · auto° (0,1): −T1 · 4 take 5 |
| 1 in 0 lock | | 6 lock chestLock 174 [0] (needs 0): "chestOpen" ChestOpened |
| 3 door | 7 | 8 drop 5 (1,0): "doorOpen" DoorOpened' +toGarden |
| arrow toGarden → 1 | 9 | |
| Room 1, garden | | |
| spare | 10 | |

Order: 0 1 7

Items: 5 iron key.
)";

// What it says, without the file's name.
std::string Make(const std::string& text, const char* out = "out") {
  WriteFile("parts/999/table.txt", text);
  const std::string file = (OwnFolder() / "parts/999/table.txt").string();
  std::string said = RunTool("level-table", "'" + file + "' '" + (OwnFolder() / out).string() + "' 2>&1").text;
  // One character more than the name goes, the colon after it, so that a message starts with its
  // line.
  for (size_t at; (at = said.find(file)) != said.npos;) said.erase(at, file.size() + 1);
  return said;
}

std::string Made(const char* out) {
  std::ifstream file(OwnFolder() / out);
  return {std::istreambuf_iterator<char>(file), {}};
}

}  // namespace

TEST(LevelTable, IsRefusedWithTheLineOfTheSlip) {
  EXPECT_EQ(Make(table), "");
  // The first text is replaced where it first occurs in the table, and the message has to contain
  // the third. An entry whose first text isn't in the table would make replace() throw.
  const struct {
    std::string right, wrong, said;
  } slips[] = {
      {"6 lock", "6 look",
       "7: '6 look chestLock 174 [0] (needs 0): \"chestOpen\" ChestOpened': there is no kind 'look'"},
      {"8 drop 5 (1,0)", "8 drop 5", "needs a step"},
      {"chestLock 174", "chestLock", "7: "},
      {"3 door", "3 chest", "8: 'chest' stands twice"},
      {"(0,0)", "(0,2)", "6: group 0 has no step 0"},
      {"auto° (0,1)", "auto (0,1)", "6: step (0,1): nothing plays it at its time"},
      {"4 take 5", "4 take 5 · 11 click lid (2,0) · 12 take 6 · 13 drop 5 (3,0)", "6: drop 5 could come before take 6"},
      {"4 take 5", "4 take 5 · 11 drop 5 (2,0) · 12 drop 5 (3,0)", "6: step (3,0): nothing arms it"},
      {"5 iron key", "5 iron key, 5 lamp", "15: '5 lamp': item 5 stands twice"},
      {"5 iron key", "6 iron key", "8: item 5 is not listed"},
      {"6 lock", "4 lock", "7: hint 4 stands twice"},
      {"(needs 0)", "(needs 5)", "7: there is no hint 5"},
      {"lock chestLock 174", "solve leaves (clue)", "7: 'leaves' can be solved without its clue"},
      {"Order: 0 1 7", "Order: 0 1", "8: opener 7 is missing under Order"},
      {"Order: 0 1 7", "Order: 0 1 7 11", "13: there is no hint 11"},
      {"cloth", "cl\xF6th", "6: it holds letters that are not in UTF-8"},
  };
  for (const auto& slip : slips) {
    std::string text = table;
    text.replace(text.find(slip.right), slip.right.size(), slip.wrong);
    EXPECT_NE(Make(text).find(slip.said), std::string::npos) << slip.wrong << "\n" << Make(text);
  }
  EXPECT_EQ(Make(""), "1: there is no table in it\n");

  // With this picture in place the lock needs its [0]. The table has it and passes; without it the
  // same row is refused.
  WriteFile("art/999/help-chestLock.svg", "");
  EXPECT_EQ(Make(table), "");
  std::string text = table;
  text.erase(text.find(" [0]"), 4);
  EXPECT_EQ(Make(text), "7: 'chestLock' has a picture of its solution and needs a number for it: [0]\n");
}

TEST(LevelTable, EndsWhatOnlyLeadsToTheClueOfASolvedRiddle) {
  std::string text = table;
  const std::string riddle = "| 5 wall | 11 | 12 solve leaves (clue) (ends 13) |\n";
  const std::string way =
      "| 6 shelf | 14 | 15 take 6 · 16 take 5.1 |\n| 7 box | 17 | 18 click lid (2,0) · 19 take 7 |\n";
  const std::string clue = "| panel 0 | 20 | 21 drop 7 (3,0) · 22 take 8 |\n| panel 1 | 13 | seen |\n";
  // A count of 0 inserts the rows before the arrow and takes nothing away.
  text.replace(text.find("| arrow"), 0, riddle + way + clue);
  text.replace(text.find("Order: 0 1 7"), 12, "Order: 0 1 7 11 14 17 20 13");
  text.replace(text.find("5 iron key."), 11, "5 iron key, 6 book (panel 0), 7 knife, 8 letter (panel 1).");
  ASSERT_EQ(Make(text), "");
  const engine::Json part = engine::Json::Parse(Made("out"));
  std::set<int> ended;
  for (const engine::Json& object : part["objects"].items)
    for (const engine::Json& hint : object["components"]["HintManager_999"]["HintClueObjects"].items)
      if (hint["UniqueID"].Whole() == 12)
        for (const engine::Json& id : hint["OrderIDs"].items) ended.insert(id.Whole());
  // Riddle 12 needs the clue 13, which is reached through the box, the knife, panel 0 and the
  // letter. Once the riddle is solved, all these hints are done. 14, 15 and 16 of the shelf stay
  // open.
  EXPECT_EQ(ended, (std::set{11, 12, 13, 17, 18, 19, 20, 21, 22})) << "the shelf has a key as well";
}

TEST(LevelTable, ANameForTwoHintsIsRefusedWhereItIsUsed) {
  std::string text = table;
  text.replace(text.find("8 drop 5 (1,0)"), 14, "11 drop 5 (2,0) / 8 drop 5 (1,0)");
  EXPECT_EQ(Make(text, "Hints.h"), "");
  const std::string names = Made("Hints.h");
  EXPECT_NE(names.find("constexpr int takeIronKey = 4;"), names.npos);
  EXPECT_NE(names.find("[[clang::unavailable(\"lines 8 and 8 of 999/table.txt have it\")]] constexpr int dropIronKey0"),
            names.npos)
      << names;
}
