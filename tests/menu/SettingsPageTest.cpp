#include "tests/Player.h"

namespace {

// The settings, opened from home by who has answered its first questions.
class SettingsPage : public testing::Test {
 protected:
  void SetUp() override {
    game.WaitFor("difficulty/paper/relaxed");
    game.Click("difficulty/paper/relaxed");
    game.WaitFor("welcome/paper/collect");
    game.Click("welcome/paper/collect");
    game.WaitUntil([this] { return !game.IsActive("welcome"); });
    Open();
  }
  void Open() {
    game.WaitFor("Home/options");
    game.Click("Home/options");
    game.WaitFor("settings/frame/voices");
    game.Wait(1);
  }
  Player game{"NewMainMenu"};
};

}  // namespace

TEST_F(SettingsPage, KeepWhatThePlayerChose) {
  game.Picture("settings");
  for (const char* pair : {"voices", "hints", "glitter"}) {
    const std::string button = std::string("settings/frame/") + pair;
    EXPECT_TRUE(game.IsActive(button + "/on")) << pair;
    game.Click(button);
    EXPECT_FALSE(game.IsActive(button + "/on")) << pair;
  }
  game.Click("settings/frame/music");  // its middle
  game.Reopen();
  Open();
  for (const char* pair : {"voices", "hints", "glitter"})
    EXPECT_TRUE(game.IsActive(std::string("settings/frame/") + pair + "/off")) << pair;
  EXPECT_NEAR(std::stof(game.Read("settings/frame/music: Slider.value")), 0.5f, 0.05f);
}

TEST_F(SettingsPage, ChangeTheLanguageOfThePageItself) {
  game.Click("settings/frame/language");
  game.WaitFor("language/frame/slot[3]");
  game.Click("language/frame/slot[3]");
  game.Click("language/frame/continue");
  game.WaitUntil([this] { return !game.IsActive("settings/language"); });
  game.WaitUntil([this] { return game.Read("settings/frame/title: Text.text") == "Einstellungen"; });
  game.Picture("german");
}

TEST_F(SettingsPage, CompareProgressInTheCloudWithThisDevice) {
  game.Click("settings/frame/progress");
  game.WaitFor("restore/frame/device/take");
  game.Wait(1);
  game.Picture("restore");
  EXPECT_EQ(game.Read("restore/frame/device/coins/value: Text.text"), "30");
  for (int i = 0; i < 2; ++i) {  // the first time both sides are joined on this device
    game.Click("restore/frame/device/take");
    game.WaitFor("keepDevice/yes");
    if (i == 0) game.Picture("keep-device");
    game.Click("keepDevice/yes");
    game.WaitUntil([this] { return !game.IsActive("settings/restore"); });
    game.Wait(2);
    game.Click("settings/frame/progress");
    game.WaitFor("restore/frame/cloud/take");
  }
  EXPECT_EQ(game.Read("restore/frame/cloud/coins/value: Text.text"), "30");
}

TEST_F(SettingsPage, SayThatTheCloudIsOutOfReachAndCanBeClosed) {
  game.SetOnline(false);
  game.Click("settings/frame/progress");
  game.WaitFor("fetching/paper/ok");
  EXPECT_TRUE(game.IsActive("fetching/paper/failed"));
  game.Click("fetching/paper/ok");
  EXPECT_FALSE(game.IsActive("settings/fetching"));
}
