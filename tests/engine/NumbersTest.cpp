/*
 * Pins down the exact results of the number, text, date and chance helpers, mostly at their edges:
 * halves, overflow, broken text, leap days and empty ranges. Most tests are tables or single calls
 * that stand alone. The exceptions change state shared by the program: the time zone in the
 * environment, the clock set by DateTime::SetNow and moved by Time::Advance, and the sequence
 * begun by Chance::Start.
 */
#include "engine/Numbers.h"

#include <gtest/gtest.h>

#include "engine/Chance.h"
#include "engine/DateTime.h"
#include "engine/Time.h"

using namespace engine;

TEST(Numbers, RoundHalvesToEvenAndNeverOverflow) {
  // 0.1f * 65 is exactly 6.5 as a float and goes to the even 6, as 7.5 goes to 8. Values beyond
  // int end at its limits and NaN gives 0, where a plain cast would be undefined.
  const std::pair<float, int> cases[] = {{0.1f * 65, 6},   {7.5f, 8},         {-0.5f, 0},        {-1.5f, -2},
                                         {1e20f, INT_MAX}, {-1e20f, INT_MIN}, {std::nanf(""), 0}};
  for (const auto& [value, rounded] : cases) EXPECT_EQ(RoundToInt(value), rounded) << value;
  // A cast would cut towards zero and give 0.
  EXPECT_EQ(FloorToInt(-0.5f), -1);
  EXPECT_EQ(CeilToInt(0.1f), 1);
}

TEST(Numbers, GoTowardsTheirTargetsAndEndThere) {
  // Must be exact: start + (end - start) * 1 can miss the end by a rounding error. Below, a share
  // of -1 counts as 0.
  EXPECT_EQ(Blend(0.1f, 0.7f, 1), 0.7f);
  EXPECT_EQ(Blend(2, 4, -1), 2);
  EXPECT_EQ(Towards(1, -1, 0.5f), 0.5f);
  // The target is only 0.2 away, less than the step of 0.5, so it is reached and not passed.
  EXPECT_EQ(Towards(1, 1.2f, 0.5f), 1.2f);
  // The way is 5 long and the step 2.5, so this ends halfway.
  EXPECT_EQ(Towards({0, 0}, {3, 4}, 2.5f), Vector3(1.5f, 2));
  // The shorter way round, with its sign: from 350 up to 10 is 20 across zero, and back is -20.
  EXPECT_EQ(AngleBetween(350, 10), 20);
  EXPECT_EQ(AngleBetween(10, 350), -20);
  EXPECT_EQ(WrapAngle(-90), 270);
  EXPECT_EQ(WrapAngle(720), 0);
  // -1e-9 + 360 rounds to 360 as a float, which would lie outside the range that ends before 360.
  EXPECT_LT(WrapAngle(-1e-9f), 360);
  // The tolerance grows with the numbers: 0.0005 is nothing beside 1000, but 0.000001 counts
  // beside 0.
  EXPECT_TRUE(Nearly(1000, 1000.0005f));
  EXPECT_FALSE(Nearly(0, 1e-6f));
  EXPECT_EQ(MapRange(5, 0, 10, 100, 200), 150);
}

TEST(Numbers, AreWrittenShortAndReadWhole) {
  // Each text is the shortest that reads back as the same float, which is why a third needs eight
  // digits. Minus zero loses its sign and still compares equal.
  const std::pair<float, std::string> cases[] = {{4.25f, "4.25"},         {0.1f, "0.1"},          {-0.0f, "0"},
                                                 {1e6f, "1000000"},       {16777216, "16777216"}, {1e-20f, "1e-20"},
                                                 {1 / 3.0f, "0.33333334"}};
  for (const auto& [number, text] : cases) {
    EXPECT_EQ(ToText(number), text);
    float read = -1;
    EXPECT_TRUE(ReadNumber(text, read));
    EXPECT_EQ(read, number);
  }
  EXPECT_EQ(ToText(0.1), "0.1");
  int whole = 5;
  for (const char* text : {"", " 1", "1.5", "3000000000", "0x1", "+-1", "1 "})
    EXPECT_FALSE(ReadWhole(text, whole)) << text;
  // A refused text leaves the number as it was.
  EXPECT_EQ(whole, 5);
  EXPECT_TRUE(ReadWhole("+12", whole));
  EXPECT_EQ(whole, 12);
  float number;
  for (const char* text : {"inf", "nan", "1e99", "1,5"}) EXPECT_FALSE(ReadNumber(text, number)) << text;
  // "00" pads to two digits and keeps the sign in front, so -3 becomes -03. Braces that name no
  // given value stay as they are.
  EXPECT_EQ(Format("{0:00}:{1:00} {2}{3} {x} {", {"7", "-3", "abc"}), "07:-03 abc{3} {x} {");
}

TEST(Texts, FoldTheLettersOfAllLanguages) {
  EXPECT_EQ(Lower("ÄÉ ЖΩ Ế I"), "äé жω ế i");
  // ß has no single capital here and stays.
  EXPECT_EQ(Upper("straße ñ"), "STRAßE Ñ");
  // FF never occurs in UTF-8, and C3 lacks its second byte. The literal is split because B is a
  // hex digit and would otherwise be read as part of \xFF.
  EXPECT_EQ(Lower("A\xFF"
                  "B\xC3"),
            "a\xFF"
            "b\xC3")
      << "no letters: kept";
  EXPECT_TRUE(ContainsFolded("Die ÄPFEL", "äpfel"));
  EXPECT_FALSE(StartsFolded("Die Äpfel", "äpfel"));
  EXPECT_LT(CompareTexts("apple", "Banana"), 0);
  // Case decides only between texts that are otherwise equal, small letters first; below, "Apple"
  // comes before "apples" because it is shorter.
  EXPECT_LT(CompareTexts("apple", "Apple"), 0);
  EXPECT_LT(CompareTexts("Apple", "apples"), 0);
  EXPECT_EQ(Trimmed(" \t a b\r\n"), "a b");
}

TEST(DateTime, KnowsItsCalendar) {
  const DateTime time(2024, 2, 28, 23, 59, 58);
  EXPECT_EQ(time.AddSeconds(3).Write("yyyy-MM-ddTHH:mm:ss"), "2024-02-29T00:00:01");
  EXPECT_EQ(time.AddDays(2).Write("dd-MM-yyyy hh:mm tt"), "01-03-2024 11:59 PM");
  // Counted from Sunday as 0, so this Tuesday is 2.
  EXPECT_EQ(DateTime(2026, 12, 22).DayOfWeek(), 2);
  EXPECT_EQ(DateTime(1970, 1, 2).ToUnix(), 86400);
  EXPECT_EQ(DateTime::FromUnix(1766361600), DateTime(2025, 12, 22));
  // Five hours behind UTC in December, so midnight becomes 19:00 of the day before. The variable
  // is removed again so that later tests don't inherit the zone.
  setenv("TZ", "EST5EDT", 1);
  EXPECT_EQ(DateTime::Local(1766361600), DateTime(2025, 12, 21, 19)) << "what the player's clock showed";
  unsetenv("TZ");
  const TimeSpan span = DateTime(2026, 1, 3, 5, 7) - DateTime(2026, 1, 1, 4);
  // The parts of one span, not totals: one hour beside two days, not 49.
  EXPECT_EQ(std::tuple(span.Days(), span.Hours(), span.Minutes()), std::tuple(2, 1, 7));
  // Three zeros are allowed as "none", the same as the first day of year 1, while a zero year with
  // a real month and day throws.
  EXPECT_TRUE(DateTime(0, 0, 0).IsNone());
  EXPECT_TRUE(DateTime(1, 1, 1).IsNone());
  EXPECT_THROW(DateTime(2023, 2, 29), std::out_of_range);
  EXPECT_THROW(DateTime(0, 1, 1), std::out_of_range);
  EXPECT_THROW(DateTime(2023, 1, 1, 24), std::out_of_range);
  EXPECT_THROW(DateTime(2023, -1, 1), std::out_of_range);
  EXPECT_THROW(DateTime().AddDays(-1), std::out_of_range);
}

TEST(DateTime, ReadsOnlyExactPatterns) {
  // Text, pattern and the expected time, where an empty one means that the text must be refused.
  // 12 AM is hour 0 and 12 PM is noon; a pattern without a date gives the first day of year 1.
  const std::tuple<std::string, std::string, std::string> cases[] = {
      {"22-12-2026 08:05:09", "dd-MM-yyyy HH:mm:ss", "2026-12-22 08:05:09"},
      {"2026-12-22T08:05:09", "yyyy-MM-ddTHH:mm:ss", "2026-12-22 08:05:09"},
      {"12:30 AM", "hh:mm tt", "0001-01-01 00:30:00"},
      {"12:30 PM", "hh:mm tt", "0001-01-01 12:30:00"},
      {"22-12-2026 8:05:09", "dd-MM-yyyy HH:mm:ss", ""},
      {" 22-12-2026 08:05:09", "dd-MM-yyyy HH:mm:ss", ""},
      {"22-12-2026 08:05:09 ", "dd-MM-yyyy HH:mm:ss", ""},
      {"31-02-2026 08:05:09", "dd-MM-yyyy HH:mm:ss", ""},
      {"+2-12-2026 08:05:09", "dd-MM-yyyy HH:mm:ss", ""},
      {"13:30 PM", "hh:mm tt", ""},
      {"", "yyyy-MM-dd", ""},
  };
  for (const auto& [text, pattern, expected] : cases) {
    DateTime time;
    EXPECT_EQ(DateTime::Read(text, pattern, time), !expected.empty()) << text;
    if (!expected.empty()) EXPECT_EQ(time.Write("yyyy-MM-dd HH:mm:ss"), expected);
  }
  DateTime time;
  EXPECT_TRUE(DateTime::Read(DateTime(2026, 5, 2, 13, 4, 9).Write(), time));
  EXPECT_EQ(time, DateTime(2026, 5, 2, 13, 4, 9));
}

TEST(DateTime, DeviceClockGoesOnWithTheFramesFromWhereATestSetIt) {
  DateTime::SetNow(DateTime(2026, 12, 31, 23, 59, 59));
  EXPECT_EQ(DateTime::Now(), DateTime(2026, 12, 31, 23, 59, 59));
  // 1.25 s in all, which passes midnight by a quarter of a second. Now still equals the full
  // second.
  for (int i = 0; i < 5; ++i) Time::Advance(0.25);
  EXPECT_EQ(DateTime::Now(), DateTime(2027, 1, 1));
}

TEST(Chance, RepeatsFromItsStartAndKeepsItsBounds) {
  List<int> first, second, counts = List<int>::Sized(3);
  for (List<int>* run : {&first, &second}) {
    Chance::Start(7);
    for (int i = 0; i < 20; ++i) run->Add(Chance::Below(-5, 1000));
  }
  EXPECT_EQ(first, second);
  // The upper bound is excluded: a 3 would lie outside counts. About 100 of each are to be
  // expected, so 60 leaves room for chance.
  for (int i = 0; i < 300; ++i) ++counts[Chance::Below(0, 3)];
  for (int count : counts) EXPECT_GT(count, 60);
  // An empty or reversed range gives its lower bound.
  EXPECT_EQ(Chance::Below(4, 4), 4);
  EXPECT_EQ(Chance::Below(4, -4), 4);
  for (int i = 0; i < 1000; ++i) {
    const float value = Chance::Between(-0.1f, 0.1f);
    EXPECT_TRUE(value >= -0.1f && value <= 0.1f);
  }
}
