/*
 * Checks the loading of settings.json, the global texts filled from it, and the errors for wrong
 * files and entries. A file written by a test takes the place of the game's own until it is
 * removed and the settings are loaded again.
 */
#include "platform/Settings.h"

#include <gtest/gtest.h>

#include "engine/Resources.h"
#include "tests/Errors.h"
#include "tests/OwnFolder.h"

using platform::Setting;

namespace {

// Built before main runs, it gets its text from the entry of that name, which must have 16
// characters.
Setting saveKey("saveKey", 16);

std::string ErrorOf(const std::string& text) {
  WriteFile("settings.json", text);
  std::string said;
  try {
    platform::Settings::Load();
  } catch (const std::exception& error) {
    said = error.what();
  }
  // The wrong file has to go before the next Load, which would otherwise throw outside the try.
  std::filesystem::remove(OwnFolder() / "settings.json");
  platform::Settings::Load();  // those of the game again
  return said;
}

}  // namespace

TEST(Settings, GiveGlobalTextsTheirFirstValue) {
  EXPECT_EQ(saveKey.size(), 16u);
  EXPECT_EQ(saveKey, platform::Settings::Text("saveKey"));
}

TEST(Settings, TellFlags) {
  const std::string game = *engine::Resources::Read("settings.json");
  // Puts two flags in front of the game's own entries, since a file without them would lack
  // saveKey and others.
  WriteFile("settings.json", R"({ "isSunny": true, "isRainy": false, )" + game.substr(game.find('{') + 1));
  platform::Settings::Load();
  EXPECT_TRUE(platform::Settings::Flag("isSunny"));
  EXPECT_FALSE(platform::Settings::Flag("isRainy"));
}

TEST(Settings, AWrongFileNamesItsEntryAndNoValue) {
  // The value has 8 characters instead of 16.
  const std::string shortKey = ErrorOf(R"({ "saveKey": "hushhush" })");
  EXPECT_EQ(shortKey, "settings.json: saveKey must have 16 characters");
  const std::string broken = ErrorOf(R"({ "saveKey": "hushhush)");
  EXPECT_TRUE(broken.starts_with("settings.json: line 1")) << broken;
  // A setting can be a key, so the message about the broken line must not quote it.
  EXPECT_EQ(broken.find("hush"), broken.npos) << broken;
}

TEST(Settings, AnEntryThatIsNotThereIsNamedInTheLog) {
  ExpectError("settings.json: no entry \"moonUrl\"");
  ExpectError("settings.json: the wrong kind of value in \"versionCode\"");
  // Asking for a missing entry or one of another kind logs an error and gives an empty text
  // instead of throwing.
  EXPECT_EQ(platform::Settings::Text("moonUrl"), "");
  EXPECT_EQ(platform::Settings::Text("versionCode"), "");
}
