/*
 * Turns records whose members are listed with FIELDS into text and back, and checks that nothing
 * changes on the way. The second test feeds text that is incomplete, partly wrong or broken, and
 * checks which defaults survive and how many lines are logged. Each test compares texts or whole
 * records, so a field that goes missing is noticed.
 */
#include "engine/Record.h"

#include <gtest/gtest.h>

#include "engine/Log.h"
#include "engine/Object.h"
#include "tests/Errors.h"

namespace {

// The gap matters: Autumn is 6, and it is this value, not the position 2, that is written.
ENUM(Season, Spring, Summer = 5, Autumn)

struct Note {
  std::string text = "?";
  int page = 1;
  FIELDS(text, page)
};

// The defaults differ from zero and empty in many places, so that a kept default can be told from
// a cleared field.
struct Diary {
  bool open = false;
  int coins = 20;
  long visits = 0;
  float speed = 0.1f;
  std::string owner = "Ada";
  Season season = Season::Spring;
  engine::Vector2 place;
  List<int> lock = List<int>::Sized(3, 7);
  List<Note> notes;
  Shared<Note> chosen;
  Ref<Object> cover;
  List<std::string> words{"a"};
  FIELDS(open, coins, visits, speed, owner, season, place, lock, notes, chosen, cover, words)
};

}  // namespace

TEST(Record, ComesBackAsItWasWritten) {
  Diary diary;
  diary.open = true;
  diary.coins = -4;
  // One more than 2 to the power of 53, which a double cannot hold: whole numbers must not pass
  // through one.
  diary.visits = 9007199254740993;
  diary.speed = 4.25f;
  diary.owner = "Zoë \"Z\"\n";
  diary.season = Season::Autumn;
  diary.place = {1.5f, -2};
  diary.notes.Add({"x", 3});
  diary.words.Clear();
  diary.chosen = diary.notes.Share(0);
  diary.lock[1] = 0;
  const std::string text = engine::ToText(diary);
  EXPECT_EQ(text, R"({"open":true,"coins":-4,"visits":9007199254740993,"speed":4.25,"owner":"Zoë \"Z\"\n","season":6,)"
                  R"("place":[1.5,-2],"lock":[7,0,7],"notes":[{"text":"x","page":3}],"chosen":{"text":"x","page":3},)"
                  R"("words":[]})");
  Diary read;
  ASSERT_TRUE(engine::FromText(text, read));
  EXPECT_EQ(engine::ToText(read), text);
  EXPECT_TRUE(engine::Same(read, diary));
  read.notes[0].page = 4;
  EXPECT_FALSE(engine::Same(read, diary));
}

TEST(Record, KeepsItsDefaultsWhereAFileIsOlderOrWrong) {
  // Each row has the text to read, a text that must give the same record, and the number of lines
  // logged. A short list keeps its remaining defaults: [1] gives [1,7,7].
  const std::tuple<std::string, std::string, size_t> cases[] = {
      {R"({})", R"({})", 0},
      {R"({"lock":[1],"words":["b"],"gone":{"a":[1]},"coins":3})", R"({"coins":3,"lock":[1,7,7],"words":["b"]})", 0},
      {R"({"lock":[1,2,3,4],"notes":[{"page":2}]})", R"({"lock":[1,2,3,4],"notes":[{"text":"?","page":2}]})", 0},
      {R"({"coins":1.5,"open":1,"owner":null,"speed":"fast","season":true})", R"({})", 4},
      {R"({"coins":3000000000,"speed":1e300,"place":[1],"notes":{},"chosen":[]})", R"({})", 5},
      {R"({"coins":3.0,"lock":["x",2]})", R"({"coins":3,"lock":[7,2,7]})", 1},
      {R"({"words":["b"],"gone":[{"coins":9,"lock":[0]}],"coins":3})", R"({"coins":3,"words":["b"]})", 0},
      {R"({"notes":[{"page":"x","text":"a"},null,4],"place":[1,null]})", R"({"notes":[{"text":"a"},{},{}]})", 3},
      {R"({"chosen":{"page":2,"lines":[[1]]},"cover":"desk","place":[1,2.5]})",
       R"({"place":[1,2.5],"chosen":{"page":2}})", 0},
  };
  for (const auto& [older, same, warnings] : cases) {
    Diary read, expected;
    const size_t before = engine::Log::Lines().size();
    ASSERT_TRUE(engine::FromText(older, read));
    EXPECT_EQ(engine::Log::Lines().size() - before, warnings) << older;
    ASSERT_TRUE(engine::FromText(same, expected));
    EXPECT_EQ(engine::ToText(read), engine::ToText(expected)) << older;
  }
  Diary untouched;
  ExpectError("Diary cannot be read");
  // Broken text gives false and must leave the record as it was.
  for (const char* broken : {"", "[]", "{\"coins\":3", "\x01\x02"}) EXPECT_FALSE(engine::FromText(broken, untouched));
  EXPECT_TRUE(engine::Same(untouched, Diary()));
}
