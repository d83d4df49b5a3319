#include "state/DataManager.h"

#include <gtest/gtest.h>

#include "tests/Errors.h"

using engine::DateTime;

TEST(ServerTime, IsReadFromTheSentenceOfTheService) {
  const std::string beginning = "Current date and local time on this server is ";
  const DateTime time(2025, 12, 18, 9, 28, 0);
  const auto read = [&](const std::string& text) { return ZARN_QOX::DataManager::ExtractDateTime(text); };
  EXPECT_EQ(read(beginning + "18-12-2025 09:28:00 (UTC)"), time);
  EXPECT_EQ(read(beginning + "18-12-2025 09:28:00"), time);

  ExpectError("Using default DateTime value due to parsing failure.");
  ExpectError("Failed to parse DateTime: ");
  for (const char* end :
       {"18-12-2025 09:28:00 (CEST)", "(UTC)", "18-12-2025 09:28:00 (", "(", "", "31-02-2025 09:28:00"})
    EXPECT_TRUE(read(beginning + end).IsNone()) << end;
  EXPECT_TRUE(read("").IsNone());
  EXPECT_TRUE(read("<html>").IsNone());
}
