/*
 * Checks the log file and the shortening of foreign text. Each test opens a log in its own folder
 * and reads the file back.
 */
#include "engine/Log.h"

#include <gtest/gtest.h>

#include <fstream>
#include <sstream>

#include "tests/OwnFolder.h"

namespace Log = engine::Log;

namespace {

std::string ReadFile(const std::string& path) {
  std::ostringstream text;
  text << std::ifstream(path).rdbuf();
  return text.str();
}

}  // namespace

TEST(Log, ItsFileHoldsWhatCameBeforeThereWasAFolderForIt) {
  const std::string path = OwnFolder() / "log";
  Log::Warning("no entry");
  Log::Open(path);
  Log::Info("<b>hello</b>");
  // The warning came before Open and was held back until there was a file.
  EXPECT_EQ(ReadFile(path), "warning: no entry\n<b>hello</b>\n");
}

TEST(Log, KeepsTheFileOfTheLastRun) {
  const std::string path = OwnFolder() / "log";
  std::ofstream(path) << "it crashed here\n";
  Log::Open(path);
  // Open renames the old file instead of adding to it.
  EXPECT_EQ(ReadFile(path).find("crashed"), std::string::npos);
  EXPECT_EQ(ReadFile(path + ".before"), "it crashed here\n");
}

TEST(Log, ShowsOneShortLineOfWhatCameFromOutside) {
  EXPECT_EQ(Log::FirstLine("OK\r\n<html>"), "OK");
  EXPECT_EQ(Log::FirstLine("a\tb \x1b[31m"), "a\tb ");
  EXPECT_EQ(Log::FirstLine(std::string(200, 'x')), std::string(200, 'x'));
  // The limit is 200 bytes. An ö takes two and would reach 201, so the cut comes before it.
  EXPECT_EQ(Log::FirstLine(std::string(199, 'x') + "öö"), std::string(199, 'x') + "…") << "no half letter";
}
