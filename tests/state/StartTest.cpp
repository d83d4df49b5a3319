/*
 * Runs the game's start and its back key, partly in a whole game driven through Player, partly on
 * a manager inside the test. Network, time zone and records are set before the start they are
 * meant for, and the saved records then show what that start did. Failures that a test provokes
 * are announced with ExpectError beforehand.
 */
#include <gtest/gtest.h>
#include <sys/resource.h>

#include "engine/Class.h"
#include "engine/Files.h"
#include "engine/Scenes.h"
#include "engine/Sound.h"
#include "engine/Text.h"
#include "engine/Time.h"
#include "platform/Device.h"
#include "platform/Services.h"
#include "state/LocalizeText.h"
#include "state/UtilityData.h"
#include "tests/Errors.h"
#include "tests/state/PlayerState.h"
#include "tests/state/Saved.h"

// What the game does by itself when it starts, and what it asks when the player wants to leave.

namespace {

namespace Files = engine::Files;
using ZARN_QOX::DataManager;

// Stands for the page that asks.
class Doorman : public engine::Component {
 public:
  List<std::string> asked;
  void OnEnabled() override {
    DataManager::Instance->popUpAddtiveGameQuit.Add(this, [this] { asked.Add("game"); });
    DataManager::Instance->popUpAddtiveLevelQuit.Add(this, [this] { asked.Add("level"); });
  }
  // Marks the player as being in a level, in memory only, and closes the question's scene, so that
  // the next back key can ask again.
  void EnterLevel() {
    DataManager::Instance->gameData.isPlayerInLevel = 1;
    engine::Scenes::Unload("PopUpScene");
  }
  FIELDS(asked)
  OPERATIONS(EnterLevel)
};

// TEST_F names the suite after its fixture, so these empty classes give the tests names of their
// own.
class PromotionPanel : public PlayerState {};
class OldDownloads : public PlayerState {};

}  // namespace

COMPONENT(Doorman)

TEST(GameStart, FindsOutWhereThePlayerIs) {
  Player game("purse");
  game.Wait(1.5f);
  EXPECT_FALSE(Saved<ZARN_QOX::GameData>(game, "GameData.json").isInRussia);
  EXPECT_TRUE(Saved<ZARN_QOX::GameData>(game, "GameData.json").FirstInstallRecord);
  EXPECT_EQ(Saved<ZARN_QOX::UserData>(game, "UserData.json").PlayerCountry, "Germany");

  for (const char* error : {": Error: ", "Failed to get location", "Login logging failed"}) ExpectError(error);
  game.SetOnline(false);
  // Offline, the time zone has to tell the region, and Omsk lies in Russia. The country gets no
  // new answer and keeps the last one.
  game.Set("time zone", "Asia/Omsk");
  game.Reopen();
  game.Wait(0.5f);
  EXPECT_TRUE(Saved<ZARN_QOX::GameData>(game, "GameData.json").isInRussia);
  EXPECT_EQ(Saved<ZARN_QOX::UserData>(game, "UserData.json").PlayerCountry, "Germany") << "as it was last known";

  game.Set("time zone", "Europe/Berlin");
  game.Reopen();
  game.Wait(0.5f);
  EXPECT_FALSE(Saved<ZARN_QOX::GameData>(game, "GameData.json").isInRussia) << "players travel";
}

TEST(GameStart, ReportsTheInstallationUntilItIsHeard) {
  for (const char* error : {": Error: ", "Failed to get location", "Login logging failed", "Install Track Failed",
                            "Failed to update progress"})
    ExpectError(error);
  Player game("purse");
  // Both passes use the same records: the marks stay unset while the reports fail, so that the
  // next start reports again, and are set once it gets through.
  for (const bool isOnline : {false, true}) {
    game.SetOnline(isOnline);
    game.Wait(1.5f);
    const auto record = Saved<ZARN_QOX::GameData>(game, "GameData.json");
    EXPECT_EQ(record.FirstInstallRecord, isOnline);
    EXPECT_EQ(record.FirstCallForAnalytics, isOnline);
    game.Quit();
  }
}

TEST(GameStart, LabelsReadAgainWhenTheirTextsAreThere) {
  platform::Services::Serve();
  // The label exists before the manager and shows its bare key. It must pick up the text by itself
  // once the manager has loaded it.
  Object& label = Object::Make("label");
  auto& text = label.Add<engine::Text>();
  label.Add<ZARN_QOX::LocalizeText>().LocalizationKey("QM_Common_Play");
  EXPECT_EQ(text.Shown(), "QM_Common_Play");
  Object::Make("state").Add<DataManager>();
  for (int i = 0; i < 4; ++i) engine::Loop::Frame(0.02);
  EXPECT_EQ(text.Shown(), "Play");
}

TEST(GameStart, ThrowsAwayOldDownloadsOnce) {
  const char* const downloads[] = {"Bundles/level/scene", "CustomGames/game", "CustomSprites/fullpromotionImages"};
  Player game("purse");
  Files::SetFolder(game.DataFolder());
  for (const bool isFirst : {true, false}) {
    // Written anew before each start: the first removes them, the second must leave them alone.
    for (const char* file : downloads) Files::Write(file, "old");
    game.Wait(0.2f);
    for (const char* file : downloads) EXPECT_EQ(Files::Exists(file), !isFirst) << file;
    game.Quit();
  }
}

TEST_F(OldDownloads, AreThrownAwayLaterWhenTheyCannotBeNow) {
  manager.versionData.IsCurrentVersion236 = true;
  std::string deep = "CustomGames";
  // Sixty nested folders are more than the 40 open files allowed below, so a deletion that keeps
  // each folder open on its way down fails before the bottom.
  for (int i = 0; i < 60; ++i) deep += "/games";
  engine::Files::MakeFolder(deep);
  rlimit usual;
  getrlimit(RLIMIT_NOFILE, &usual);
  // Only the soft limit is lowered, as a lowered hard limit could not be raised again without
  // privileges.
  const rlimit few{40, usual.rlim_max};  // too few to look into the last folder
  setrlimit(RLIMIT_NOFILE, &few);
  ExpectError("cannot delete CustomGames");
  EXPECT_THROW(manager.CheckVersionUpdate(), std::runtime_error);
  // EXPECT_THROW does not end the test when it fails, so the limit, which holds for the whole
  // process, is restored either way.
  setrlimit(RLIMIT_NOFILE, &usual);
  // The mark must wait for a deletion that succeeded; set earlier, it would keep the next call
  // from trying again.
  EXPECT_FALSE(manager.versionData.IsCurrentVersionEarnedCoins6);
  manager.CheckVersionUpdate();
  EXPECT_TRUE(manager.versionData.IsCurrentVersionEarnedCoins6);
  EXPECT_FALSE(Files::Exists("CustomGames"));
}

TEST(GameStart, SpeaksEnglishWhenThereIsNoSuchLanguage) {
  for (const int language : {-1, 0, 27}) {
    SCOPED_TRACE(language);
    Player game("NewMainMenu");
    game.Quit();
    Files::SetFolder(game.DataFolder());
    ZARN_QOX::GameData record;
    record.IsOldUsers = true;
    record.currentLanguage = language;
    // The name must not decide: with a number that stands for no language, FRENCH is ignored and
    // the record is corrected to 1, English.
    record.currentLang = "FRENCH";
    ZARN_QOX::EncryptedFile::Save("GameData.json", record);
    game.WaitFor("Home/play");
    game.Wait(0.1f);
    EXPECT_EQ(game.Read("Home/play/label: Text.text"), "Play");
    EXPECT_EQ(Saved<ZARN_QOX::GameData>(game, "GameData.json").currentLanguage, 1);
  }
}

TEST(GameStart, SetsTheVolumes) {
  Player game("purse");
  game.Quit();
  ZARN_QOX::GameData record;
  record.MusicVolume = 0.25f;
  Save(game, "GameData.json", record);
  game.Wait(0.2f);
  EXPECT_NEAR(std::stof(game.Read("Purse.music")), 0.25f, 0.001f);
}

TEST(BackKey, AsksAboutTheGameOrTheLevelOnce) {
  Player game("purse");
  for (int i = 0; i < 2; ++i) {
    game.PressBack();
    game.Wait(0.2f);
  }
  EXPECT_EQ(game.Read("Doorman.asked"), R"(["game"])");
  game.Click("enter a level");
  game.Wait(0.2f);
  game.PressBack();
  game.Wait(0.2f);
  EXPECT_EQ(game.Read("Doorman.asked"), R"(["level"])");
  game.Quit();
  EXPECT_EQ(Saved<ZARN_QOX::GameData>(game, "GameData.json").isPlayerInLevel, 0) << "the next start is in no level";
}

TEST_F(PromotionPanel, ClosingGoesOnWithGameAndSound) {
  platform::Device::SetOpensNothing(true);
  auto& sound = Object::Make("sound").Add<engine::SoundSource>();
  const struct {
    void (DataManager::*close)();
    std::string opened;
  } ways[] = {{&DataManager::CloseGamePause, ""}, {&DataManager::RedirectLink, "https://example.org/1"}};
  // The link is set for both ways, but only RedirectLink may open it. CloseGamePause goes first,
  // while nothing has been opened yet.
  UTF::UtilityData::currentFullPromotionLink = "https://example.org/1";
  for (const auto& [close, opened] : ways) {
    manager.canvasObj = Object::Make("panel");
    manager.PassGame();
    sound.PlayClip("sounds/click.wav");
    engine::Sounds::SetPaused(true);
    (manager.*close)();
    EXPECT_EQ(engine::Time::Scale(), 1);
    EXPECT_FALSE(manager.canvasObj->IsActive());
    EXPECT_EQ(platform::Device::LastOpened(), opened);
    Wait(1);
    EXPECT_FALSE(sound.IsPlaying()) << "it never came to its end";
  }
}
