/*
 * Opens the settings of a played game and checks that what is chosen there works at once, outlasts
 * a restart and reaches other pages. The fixture leads a new player through the first questions of
 * home, and each test begins with the settings open. Several tests go on to pages that lie on top:
 * languages, credits, the comparison with the cloud and the consent for adverts. For the cloud a
 * second game plays the player's other device, and both store their coins in the same account.
 */
#include "engine/Files.h"
#include "state/EncryptedFile.h"
#include "state/GameData.h"
#include "state/UtilityData.h"
#include "tests/PlayedGame.h"
#include "tests/Player.h"
#include "tests/state/Saved.h"

namespace {

// Replaces the address in the running game when a test calls Set with this name, so the press on
// the terms can be followed without the real one.
const Surrounding terms("address of the terms",
                        [](const engine::Json& address) { UTF::UtilityData::privacyPolicy.assign(address.Text()); });

// The settings, opened from home by who has answered its first questions.
class SettingsPage : public testing::Test {
 protected:
  // A new player is asked for the difficulty and given a gift before home can be used; both pages
  // have to be gone, or they would take the press on the options.
  void SetUp() override {
    game.WaitFor("difficulty/paper/relaxed");
    game.Click("difficulty/paper/relaxed");
    game.WaitFor("welcome/paper/collect");
    game.Click("welcome/paper/collect");
    game.WaitUntil([this] { return !game.IsActive("welcome"); });
    Open();
  }
  // Also needed after each restart, as the game comes back at home and not in the settings.
  void Open() {
    game.WaitFor("Home/options");
    game.Click("Home/options");
    game.WaitFor("settings/frame/voices");
    game.Wait(1);
  }
  std::string Title() { return game.Read("settings/frame/title: Text.text"); }
  // Waits until the title has changed, so it must be given another language than the present one:
  // with the same one the wait could not be met.
  void Choose(const char* language) {
    const std::string before = Title();
    game.Click("settings/frame/language");
    game.WaitFor(std::string("language/frame/") + language);
    game.Click(std::string("language/frame/") + language);
    game.Click("language/frame/continue");
    game.WaitUntil([&] { return !game.IsActive("settings/language") && Title() != before; });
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
    // Restarts after each switch; the check of all three at the end shows that a later one has not
    // undone an earlier one.
    game.Reopen();
    Open();
  }
  const engine::Vector2 middle = game.Where("settings/frame/music");
  // A press on the slider beside its middle sets it to about 0.2, the value expected at the end.
  game.Click(engine::Vector2{middle.x - 90, middle.y});
  game.Reopen();
  Open();
  Choose("slot[3]");
  // Ended abruptly this time, directly after the choice: the language must have been stored by
  // then.
  game.Kill();
  game.WaitFor("Home/play");
  game.WaitUntil([this] { return game.Read("Home/play/label: Text.text") == "Spielen"; });
  Open();
  EXPECT_EQ(Title(), "Einstellungen");
  for (const char* pair : {"voices", "hints", "glitter"})
    EXPECT_TRUE(game.IsActive(std::string("settings/frame/") + pair + "/off")) << pair;
  EXPECT_NEAR(std::stof(game.Read("settings/frame/music: Slider.value")), 0.2f, 0.03f);
}

TEST_F(SettingsPage, ChangeTheLanguageOfThePageItself) {
  const struct {
    const char *name, *slot, *title;
  } languages[] = {
      {"german", "slot[3]", "Einstellungen"}, {"thai", "slot[23]", "การตั้งค่า"}, {"arabic", "slot[1]", nullptr}};
  for (const auto& [name, slot, title] : languages) {
    Choose(slot);
    // For Arabic no title is given; that it has changed was already checked within Choose.
    if (title) EXPECT_EQ(Title(), title);
    game.Picture(name);
    game.Click("settings/frame/credits");
    game.WaitFor("credits/page/close");
    game.Wait(20);
    game.Picture(std::string(name) + "-credits");
    game.Click("credits/page/close");
  }
}

TEST_F(SettingsPage, ChangeTheLanguageOfPagesThatWereOpenBefore) {
  // Opens the page of games and closes it again, so that its second reading meets a page that was
  // made in the other language.
  const auto readOrder = [this] {
    game.Click("settings/frame/close");
    game.Click("Home/entrances/games");
    game.WaitFor("games/frame/close");
    const std::string order = game.Read("games/frame/order/chosen: Text.text");
    game.Click("games/frame/close");
    Open();
    return order;
  };
  EXPECT_EQ(readOrder(), "Newest first");
  Choose("slot[3]");
  EXPECT_EQ(readOrder(), "Neueste zuerst");
}

TEST_F(SettingsPage, CompareProgressInTheCloudWithThisDevice) {
  game.Click("settings/frame/progress");
  game.WaitFor("restore/frame/device/take");
  game.Wait(1);
  game.Picture("restore");
  EXPECT_EQ(game.Read("restore/frame/device/coins/value: Text.text"), "30");
  // The second round goes through the same question with the sides already joined, and the coins
  // must still be 30 afterwards rather than added up.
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

// This device has 30 coins, the player's other one comes with 70.
TEST_F(SettingsPage, AskWhetherTheCloudOrThisDeviceCounts) {
  game.Reopen();  // home stores what this device has
  game.WaitFor("Home/play");
  game.Wait(1);
  Player other("NewMainMenu");
  // Stopped before its record is replaced, as the running game could overwrite it.
  other.Quit();
  engine::Files::SetFolder(other.DataFolder());
  ZARN_QOX::GameData record;
  // With the language, the difficulty, the gift and the bonus settled, no question lies on home
  // and the options can be pressed directly.
  record.currentLanguage = 1;
  record.IsOldUsers = record.IsDifficultSelected = true;
  record.DailyGiftOffer.completed = record.StartingWelcomeBonusClaimed = true;
  record.GoldCoinCount = 70;
  ZARN_QOX::EncryptedFile::Save("GameData.json", record);
  // Gives the coins of the cloud first and those of this device second: "100 70".
  const auto compare = [&] {
    other.Click("settings/frame/progress");
    other.WaitFor("restore/frame/device/take");
    other.Wait(1);
    return other.Read("restore/frame/cloud/coins/value: Text.text") + " " +
           other.Read("restore/frame/device/coins/value: Text.text");
  };
  // Says no first and finds the page still open, then takes the same side with yes. Settings stay
  // open below, from where compare can start again.
  const auto take = [&](const std::string& side, const std::string& question) {
    other.Click("restore/frame/" + side + "/take");
    other.WaitFor(question + "/no");
    other.Click(question + "/no");
    EXPECT_TRUE(other.IsActive("settings/restore")) << "nothing is done yet";
    other.Click("restore/frame/" + side + "/take");
    other.WaitFor(question + "/yes");
    other.Picture(side);
    other.Click(question + "/yes");
    other.WaitUntil([&] { return !other.IsActive("settings/restore"); });
    other.Wait(1);
  };
  other.WaitFor("Home/options");
  other.Wait(1);
  other.Click("Home/options");
  other.WaitFor("settings/frame/progress");
  EXPECT_EQ(compare(), "70 70") << "the larger number is the account's, too";
  other.Click("restore/frame/close");
  // The first device gets more coins, and its home has to come up and store them before the cloud
  // can show 100.
  ChangePlayer(game, [](ZARN_QOX::GameData& player) { player.GoldCoinCount = 100; });
  game.WaitFor("Home/play");
  game.Wait(1);
  EXPECT_EQ(compare(), "100 70");
  other.Picture("compare");
  take("device", "keepDevice");
  // The device has won although it had fewer coins: the cloud now has its 70 as well.
  EXPECT_EQ(compare(), "70 70");
  other.Click("restore/frame/close");

  // The first device still has its 100 and brings them to the cloud again at its next start, which
  // sets up the opposite choice.
  game.Reopen();
  game.WaitFor("Home/play");
  game.Wait(1);
  EXPECT_EQ(compare(), "100 70");
  take("cloud", "takeCloud");
  // Home lies below the settings and must show the new amount without a restart.
  EXPECT_EQ(other.Read("Home/purse/gold/number: Text.text"), "100");
}

TEST_F(SettingsPage, SayThatTheCloudIsOutOfReachAndCanBeClosed) {
  game.SetOnline(false);
  game.Click("settings/frame/progress");
  game.WaitFor("fetching/paper/ok");
  // The page says that it failed and can be closed by its button, so the player isn't held up.
  EXPECT_TRUE(game.IsActive("fetching/paper/failed"));
  game.Click("fetching/paper/ok");
  EXPECT_FALSE(game.IsActive("settings/fetching"));
}

TEST_F(SettingsPage, ForgetTheCloudWhenItIsNotWaitedFor) {
  game.Set("outside", engine::Json::Parse(R"({"SavedGames": 2})"));
  game.Click("settings/frame/progress");
  game.WaitFor("fetching/paper/ok");
  game.Click("fetching/paper/ok");
  game.Click("settings/frame/close");
  // Leaves time for an answer that comes late. It must not open a page over home, and asking again
  // afterwards has to lead to the comparison.
  game.Wait(6);
  game.Click("Home/options");
  game.WaitFor("settings/frame/progress");
  game.Click("settings/frame/progress");
  game.WaitFor("restore/frame/device/take");
}

TEST_F(SettingsPage, LeadToCreditsThatStopWhileTheyAreHeld) {
  const std::string title = "credits/page/roll/title";
  const auto open = [this] {
    game.Click("settings/frame/credits");
    game.WaitFor("credits/page/close");
    game.Wait(7);  // the title comes up from below the picture
  };
  open();
  game.Press(engine::Vector2{640, 200});
  const float held = game.Where(title).y;
  game.Wait(1);
  // Compared exactly, as the credits must not move at all while they are held.
  EXPECT_EQ(game.Where(title).y, held);
  game.Release();
  game.Wait(2);
  // Heights grow upward: released, the title goes on rising, by more than 60 in two seconds.
  EXPECT_GT(game.Where(title).y, held + 60);
  game.Picture("credits");
  game.Click("credits/page/close");
  open();  // their scene is still there, and they begin anew
  // After the same 7 seconds the title is at about the same height as the first time. Had the
  // credits gone on from where they were, it would be far above.
  EXPECT_NEAR(game.Where(title).y, held, 30);
}

TEST_F(SettingsPage, LeadToThePagesOfTheGameAndToItsMakers) {
  const std::pair<const char*, const char*> links[] = {{"friends", "facebook"},
                                                       {"photos", "instagram"},
                                                       {"news", "twitter"},
                                                       {"chat", "whatsapp"},
                                                       {"channel", "whatsapp/channel"}};
  for (const auto& [button, page] : links) {
    game.Click(std::string("settings/frame/links/") + button);
    EXPECT_EQ(game.OpenedAddress(), std::string("https://example.org/") + page);
  }
  game.Set("address of the terms", "https://example.org/terms");  // beside those in the game
  game.Click("settings/frame/terms");
  // The terms open in two ways at once, as an address outside and as a page within the game, which
  // has to be closed before the next press.
  EXPECT_EQ(game.OpenedAddress(), "https://example.org/terms");
  game.WaitFor("settings/privacy/frame/close");
  game.Click("settings/privacy/frame/close");
  Choose("slot[1]");  // Arabic
  game.Click("settings/frame/write");
  const std::string letter = game.OpenedAddress();
  // Checks the beginning alone, as more addresses follow the comma.
  EXPECT_TRUE(letter.starts_with("mailto:support@canvora.example?cc=team@canvora.example,")) << letter;
  // "Hello" comes first, as people read and not as the screen draws it.
  EXPECT_NE(letter.find("&body=%D9%85%D8%B1%D8%AD%D8%A8"), letter.npos) << letter;
}

TEST(SettingsOfAdverts, AskAgainWherePlayersAreAsked) {
  Player game;
  game.Set("consent", engine::Json::Parse("[2, true]"));
  for (const char* step : {"consent/accept", "title/accept", "pages/language/frame/continue", "Home/options"}) {
    game.WaitFor(step);
    game.Click(step);
  }
  game.WaitFor("settings/frame/consent");
  game.Set("outside", engine::Json::Parse(R"({"Consent.ShowForm": 0.5})"));
  game.Click("settings/frame/consent");
  game.Wait(0.1f);
  game.Picture("waiting");
  // While the form is on its way a page says so; checked after a tenth of a second, before the
  // form is awaited.
  EXPECT_TRUE(game.IsActive("settings/asking"));
  game.WaitFor("consent/refuse");
  game.Click("consent/refuse");
  game.WaitFor("settings/frame/consent");  // nothing lies on it any more
}
