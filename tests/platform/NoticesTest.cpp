/*
 * Checks the planning of notices, when they are on display, and the asking for permission. The
 * tests set the clock themselves, so hours pass at once. The list lies in notices.json, and one
 * test damages it.
 */
#include "platform/Notices.h"

#include <gtest/gtest.h>

#include "engine/Files.h"
#include "tests/Errors.h"
#include "tests/engine/Frames.h"

using engine::DateTime;
namespace Notices = platform::Notices;

TEST(Notices, AreOnDisplayFromTheirTimeOnUntilSomebodyTakesThemAway) {
  const DateTime now(2026, 5, 1, 8);
  DateTime::SetNow(now);
  const auto schedule = [&](const char* title, double hours) {
    return Notices::Schedule({.title = title, .text = "\"Hello\"", .time = now.AddHours(hours), .channel = "a"});
  };
  const int soon = schedule("soon", 1), late = schedule("late", 3), never = schedule("never", 1);
  EXPECT_TRUE(Notices::OnDisplay().empty());
  Notices::Cancel(never);
  DateTime::SetNow(now.AddHours(2));  // the game was closed meanwhile
  // It is 10 o'clock now: "soon" was due at 9, "late" is due at 11, and "never" was due at 9 too
  // but is cancelled.
  const auto shown = Notices::OnDisplay();
  ASSERT_EQ(shown.size(), 1u);
  EXPECT_EQ(shown[0].id, soon);
  EXPECT_EQ(shown[0].title + shown[0].text, "soon\"Hello\"");
  EXPECT_EQ(shown[0].time, now.AddHours(1));
  Notices::ClearDisplay();
  EXPECT_TRUE(Notices::OnDisplay().empty());
  // At 12 "late" is due as well, while "soon" stays away because the display was cleared after it
  // had appeared.
  DateTime::SetNow(now.AddHours(4));
  ASSERT_EQ(Notices::OnDisplay().size(), 1u);
  EXPECT_EQ(Notices::OnDisplay()[0].id, late);
  // The id must be higher even though earlier notices are gone from the list, so it cannot be
  // derived from those that remain.
  EXPECT_GT(schedule("another", 1), late);  // no id comes twice
}

TEST(Notices, KeepADamagedFileBeside) {
  engine::Files::Write("notices.json", R"({"lastId":3,"notices":[{"id")");
  ExpectError("cannot be read");
  ExpectError("notices.json.unreadable");
  // Planning needs the stored list, so this call comes upon the damaged file, puts it aside and
  // goes on.
  Notices::Schedule({.title = "new", .text = "", .time = DateTime(2026, 5, 1, 8), .channel = "a"});
  EXPECT_TRUE(engine::Files::Exists("notices.json.unreadable"));
}

TEST(Notices, AreAllowedOncePlayersHaveSaidSo) {
  EXPECT_FALSE(Notices::IsAllowed());
  // The question is answered a few frames later, and the permission then holds for IsAllowed too.
  const auto answer = Notices::AskWhetherAllowed();
  Frames(3);
  EXPECT_TRUE(answer.Get());
  EXPECT_TRUE(Notices::IsAllowed());
}
