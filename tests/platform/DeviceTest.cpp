/*
 * Checks how the device keeps its id and key in files, which addresses it opens, and what the
 * event log writes. The tests change or delete a stored file, make the device forget the id it
 * holds, and compare what comes back with the file. For real opening, a shell script stands in for
 * the browser and writes down what it was given.
 */
#include "platform/Device.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>

#include "engine/Files.h"
#include "engine/Time.h"
#include "platform/Analytics.h"
#include "tests/Errors.h"

namespace Analytics = platform::Analytics;
namespace Device = platform::Device;

TEST(Device, KeepsItsIdInTheDataFolder) {
  const std::string id = Device::Id();
  EXPECT_EQ(id.size(), 32u);
  Device::SetId("");  // forgotten, as at the next start
  EXPECT_EQ(Device::Id(), id);
  engine::Files::Delete("device-id");
  Device::SetId("");
  // With both the file and the remembered id gone, the old id has nowhere left to come from.
  EXPECT_NE(Device::Id(), id);
  EXPECT_NE(Device::Key(), Device::Id());
  EXPECT_EQ(engine::Files::Read("device-key"), Device::Key());
}

TEST(Device, GetsANewIdInPlaceOfADamagedOne) {
  // The first has the right length but holds zero bytes, the second has readable characters but 4
  // instead of 32, so neither the length nor the characters alone decide whether an id is good.
  for (const std::string& damaged : {std::string(32, '\0'), std::string("0123")}) {
    engine::Files::Write("device-id", damaged);
    Device::SetId("");
    const std::string id = Device::Id();
    EXPECT_NE(id, damaged);
    EXPECT_EQ(engine::Files::Read("device-id"), id);
  }
}

TEST(Device, OpensPagesAndMailsOnly) {
  Device::SetOpensNothing(true);
  for (const char* address : {"https://example.org/a?b=c;d", "http://example.org", "mailto:help@example.org"}) {
    EXPECT_TRUE(Device::OpenAddress(address));
    EXPECT_EQ(Device::LastOpened(), address);
  }
  ExpectError("refused to open");
  for (const char* address : {"", "file:///etc/passwd", "--help", "/usr/bin/true", "javascript:alert(1)", "httpsx://a"})
    EXPECT_FALSE(Device::OpenAddress(address)) << address;
  // Refused addresses leave this at the last accepted one, the third of the first loop.
  EXPECT_EQ(Device::LastOpened(), "mailto:help@example.org");
}

// One that didn't open is no page that was opened, however often it is clicked.
TEST(Device, OpensAPageOnceForADoubleClick) {
  Device::SetOpensNothing(false);
  const std::string folder = engine::Files::Folder(), browser = folder + "/xdg-open";
  // The folder is now the whole search path, so xdg-open is missing until the test writes one. The
  // script gets by with this because it names /bin/sh in full and echo is built into the shell.
  setenv("PATH", folder.c_str(), 1);
  ExpectError("there is no xdg-open");
  // The second click must fail too: if the first were remembered as opened, the second would pass
  // for its repetition and give true.
  for (int click = 0; click < 2; ++click) EXPECT_FALSE(Device::OpenAddress("https://example.org/a"));

  std::ofstream(browser) << "#!/bin/sh\necho \"$1\" >> '" << folder << "/visited'\n";
  std::filesystem::permissions(browser, std::filesystem::perms::owner_all);
  // The script runs as a process of its own, so this reads the file again and again until the page
  // is its last line.
  const auto visitedUpTo = [](const std::string& page) {
    std::string pages;
    while (!pages.ends_with(page + "\n")) pages = engine::Files::Read("visited").value_or("");
    return pages;
  };
  for (int click = 0; click < 4; ++click) {  // the browser takes its time
    EXPECT_TRUE(Device::OpenAddress("https://example.org/a"));
    visitedUpTo("a");
    engine::Time::Advance(0.25);
  }
  // The clicks came at 0, 0.25, 0.5 and 0.75 seconds and left one line for a. Another address is
  // no repetition, so b is opened at once.
  EXPECT_TRUE(Device::OpenAddress("https://example.org/b"));
  EXPECT_EQ(visitedUpTo("b"), "https://example.org/a\nhttps://example.org/b\n");
}

TEST(Analytics, WritesALineForEachEventUnlessItIsOffOrFails) {
  Analytics::Log("LEVEL_STARTED", {{"TYPE", "it's \"901\""}, {"coins", 7}});
  Analytics::SetCollecting(false);
  Analytics::Log("UNWANTED");
  Analytics::SetCollecting(true);
  Analytics::SetFailing(true);
  Analytics::Log("LOST");
  EXPECT_EQ(Analytics::Events().size(), 1u);
  // Comparing the whole file also shows that neither UNWANTED nor LOST left a line. Quotes within
  // a text are escaped, and the number stays without quotes.
  EXPECT_EQ(engine::Files::Read("analytics.txt"),
            "{\"event\":\"LEVEL_STARTED\",\"TYPE\":\"it's \\\"901\\\"\",\"coins\":7}\n");
  Analytics::SetFailing(false);
}
