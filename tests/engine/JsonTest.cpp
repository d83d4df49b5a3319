/*
 * Checks the reader and the writer of JSON against each other: comments and free layout are
 * accepted, output is compact, mistakes name their line, and broken UTF-8 is repaired on writing.
 */
#include "engine/Json.h"

#include <gtest/gtest.h>

using engine::Json;

TEST(Json, ReadsFreeTextAndWritesItCompact) {
  const Json json = Json::Parse(R"({ // a room
    "name": "Hall \"A\"\n", "size": [420, 1.5, -3, 1e3], "open": true, /* later */ "next": null,
    "inner": { "deep": { "id": 7 } } })");
  EXPECT_EQ(json["inner"]["deep"]["id"].Whole(), 7);
  EXPECT_TRUE(json["size"].items[0].IsWhole());
  // 1e3 doesn't count as whole because of the way it is written, though it is written out again as
  // 1000.
  EXPECT_FALSE(json["size"].items[3].IsWhole());
  EXPECT_EQ(json["size"].items[1].Whole(-1), -1) << "1.5 is no whole number";
  EXPECT_EQ(json["open"].Whole(-1), -1) << "true is no number";
  // A missing member can be asked for further members; the fallback comes at the end of the chain.
  EXPECT_EQ(json["missing"]["deeper"].Text("none"), "none");
  EXPECT_EQ(json.Write(), R"({"name":"Hall \"A\"\n","size":[420,1.5,-3,1000],"open":true,"next":null,)"
                          R"("inner":{"deep":{"id":7}}})");
}

TEST(Json, NamesLineAndReasonOfAMistake) {
  const std::pair<std::string, std::string> cases[] = {
      {"{\n\"a\": 1,\n\"b\": [1 2] }", "line 3: "},
      {"{\n\"a\": 1,\n\"b\": { \"a\": 2 },\n\"a\": 3,\n\"c\": 4\n}", "line 4: \"a\" stands twice in one object"},
      {"", "line 1: "},
      {"{} {}", "line 1: "},
      {"\"cut \xC3", "line 1: "},
      {"1e999", "line 1: "},
      {std::string(100000, '['), "line 1: nested too deeply"},
  };
  for (const auto& [text, message] : cases) try {
      Json::Parse(text);
      ADD_FAILURE() << text.substr(0, 80) << " was read";
    } catch (const std::runtime_error& error) {
      EXPECT_EQ(std::string(error.what()).substr(0, message.size()), message) << error.what();
      EXPECT_GT(std::string(error.what()).size(), 10);
    }
}

TEST(Json, RepairsBrokenLetters) {
  // Each byte that belongs to no valid letter is replaced by itself: three bytes of a surrogate
  // give three signs.
  const std::pair<std::string, std::string> cases[] = {
      {"Grün 中 😀", "\"Grün 中 😀\""},
      {"cut \xC3", "\"cut \uFFFD\""},
      {"\xE4\xB8|\xED\xA0\x80|\xC0\x80", "\"\uFFFD\uFFFD|\uFFFD\uFFFD\uFFFD|\uFFFD\uFFFD\""},
      {std::string("\0\x1f\\", 3), "\"\\u0000\\u001f\\\\\""},
  };
  for (const auto& [text, quoted] : cases) {
    EXPECT_EQ(Json(text).Write(), quoted);
    EXPECT_NO_THROW(Json::Parse(Json(text).Write()));
  }
}
