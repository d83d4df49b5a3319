/*
 * Checks the loading overlay in two ways. The first tests run the whole game, click through it and
 * read its log. Those with the Overlay fixture build a LoadingPage from bare objects and call it
 * directly, with the connection switched on and off through engine::Web and the progress raised by
 * hand.
 */
#include "content/LoadingPage.h"
#include "engine/Button.h"
#include "engine/Log.h"
#include "engine/Scenes.h"
#include "engine/Text.h"
#include "engine/Web.h"
#include "state/UtilityData.h"
#include "tests/Errors.h"
#include "tests/OwnFolder.h"
#include "tests/Player.h"
#include "tests/state/PlayerState.h"

// What the overlay does while something is opened, and how it is left.

TEST(LoadingPage, GoesWhenItsSceneIsMissing) {
  ExpectError("Credits");
  Player game("overlay");
  game.Wait(0.2f);
  game.Click("page/credits");
  EXPECT_TRUE(game.IsActive("loading"));
  game.WaitUntil([&] { return !game.IsActive("loading"); });
  EXPECT_NE(game.Log().find("Failed to load scene: Credits"), std::string::npos);
  game.Click("page/level902");  // and can be used again
}

TEST(LoadingPage, HomeStopsALevelOnItsWay) {
  Player game("NewMainMenu");
  game.WaitFor("Home/play");
  game.Click("Home/play");
  game.Wait(0.5f);
  game.Picture("overlay");
  game.Click("loading/home");
  game.Wait(3);
  game.Click("Home/play");
  // The same button has to carry the load to its end this time, so stopping must leave nothing
  // behind that blocks a new start.
  game.WaitUntil([&] { return game.Log().find("Scene loaded successfully: QM_901") != std::string::npos; });
}

namespace {

// The page component sits on the parent of its own parts, so switching shown on or off shows or
// hides the whole overlay. Members are built in the order written, and shown must stay first
// because the others are attached to it.
class Overlay : public PlayerState {
 protected:
  Object& shown = Object::Make("loading");
  Object& offline = Object::Make("offline", &shown);
  engine::Button& retry = Object::Make("retry", &shown).Add<engine::Button>();
  engine::Text& label = Object::Make("percent", &shown).Add<engine::Text>();
  // Hidden() switches the object off before the page is added, so the constructor can fill in the
  // page's fields before a test activates it.
  ZARN_QOX::LoadingPage& page = Hidden().Add<ZARN_QOX::LoadingPage>();

  Overlay() {
    page.LoadingPageGameObject = &shown;
    page.wifi = &offline;
    page.refreshBtn = &retry;
    page.progressText = &label;
    for (Object* part : {&offline, &retry.Owner()}) part->Activate(false);
  }
  // Both settings outlive the fixture and would otherwise reach the next test.
  ~Overlay() override {
    engine::Web::SetReachable(true);
    UTF::UtilityData::InMinigame = false;
  }

 private:
  Object& Hidden() {
    shown.Activate(false);
    return shown;
  }
};

}  // namespace

TEST_F(Overlay, RemembersWhatItOpens) {
  player.loadingPageId = 4;
  page.showLoadingPage(7);
  EXPECT_TRUE(shown.IsActive());
  EXPECT_EQ(label.Shown(), "");
  // Being offline must not keep the number from being recorded.
  engine::Web::SetReachable(false);
  page.showLoadingPage(4);
  EXPECT_EQ(player.loadingPageId, 4);
  page.showLoadingPage(3);
  Reload();
  EXPECT_EQ(player.loadingPageId, 3);
  EXPECT_TRUE(player.firstTimeNoAds);
  EXPECT_TRUE(player.PlayerEnteredLevelOne);
}

TEST_F(Overlay, KnowsThatALevelDidNotComeWhenAnEarlierOneIsStillThere) {
  WriteFile("scenes/QM_901.json", "{ \"objects\": [] }");
  engine::Scenes::Load("QM_901");
  Wait(0.25f);
  // The good QM_901 is still loaded when its file is broken. Looking for a loaded scene of that
  // name would therefore find the earlier one and take the failed load for a success.
  WriteFile("scenes/QM_901.json", "{");
  ExpectError("scene QM_901: ");
  shown.Activate(true);
  page.LoadOfflineLevel();
  Wait(2);
  EXPECT_FALSE(shown.IsActive());
  std::string log;
  for (const auto& line : engine::Log::Lines()) log += line.text + "\n";
  EXPECT_NE(log.find("Failed to load scene: QM_901"), std::string::npos) << log;
}

TEST_F(Overlay, OffersToTryAgainWhenTheConnectionIsLost) {
  player.loadingPageId = 2;
  shown.Activate(true);
  engine::Web::SetReachable(false);
  Wait(0.25f);
  EXPECT_FALSE(retry.Owner().IsActive()) << "nothing is being fetched";
  // Being offline is not enough for the retry button to appear; something must be under way as
  // well.
  page.isProcessing = true;
  Wait(0.25f);
  EXPECT_TRUE(retry.Owner().IsActive());
  EXPECT_TRUE(offline.IsActive());
  retry.Press();
  EXPECT_TRUE(retry.Owner().IsActive()) << "still offline";
  engine::Web::SetReachable(true);
  retry.Press();
  EXPECT_FALSE(retry.Owner().IsActive());
  shown.Activate(false);
  EXPECT_FALSE(offline.IsSetActive());
}

TEST_F(Overlay, ShowsHowMuchOfItsMiniGameHasCome) {
  shown.Activate(true);
  UTF::UtilityData::dailyPuzzleState = 5;
  manager.MiniGamesProgressUpdater.Raise(5, 0.1f);
  EXPECT_EQ(label.Shown(), "");
  UTF::UtilityData::InMinigame = true;
  manager.MiniGamesProgressUpdater.Raise(5, 0.425f);
  // Progress of game 6 must not show while 5 is awaited: the label stays at 42.5 %, from 0.425,
  // and does not jump to 90.
  manager.MiniGamesProgressUpdater.Raise(6, 0.9f);
  EXPECT_EQ(label.Shown(), "42.5 %");
}
