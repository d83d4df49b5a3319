#include "engine/Log.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <sstream>

namespace Log = engine::Log;

TEST(Log, ItsFileHoldsWhatCameBeforeThereWasAFolderForIt) {
  const std::string path = testing::TempDir() + "log-" + std::to_string(getpid());
  Log::Warning("no entry");
  Log::Open(path);
  Log::Info("<b>hello</b>");
  std::ostringstream text;
  text << std::ifstream(path).rdbuf();
  EXPECT_EQ(text.str(), "warning: no entry\n<b>hello</b>\n");
  std::filesystem::remove(path);
}
