/*
 * Imitates one start of the program after another and notes at which of them home shows the panel
 * of the newest game. Each round changes the player's record, saves it, lets one of the page's
 * functions look, and reloads, so that what decides next time has gone through the saved files.
 * The page is built without its own start, so nothing but the chosen function brings the panel.
 * The clock is fixed, and a test moves it on when it needs the next day.
 */
#include <functional>

#include "engine/Button.h"
#include "engine/Numbers.h"
#include "menu/MainMenuPage.h"
#include "state/UtilityData.h"
#include "tests/state/PlayerState.h"

using engine::DateTime;
using ZARN_QOX::MainMenuPage;

namespace {

// Home with the panel of the newest game, which each start of the program counts and looks for.
class NewRelease : public PlayerState {
 protected:
  void SetUp() override {
    PlayerState::SetUp();
    DateTime::SetNow(DateTime(2026, 5, 1, 8));
    panel = &Object::Copy("new-release");
    page.NewReleasePanel = panel;
  }

  bool Comes(void (MainMenuPage::*look)()) {
    // Hidden first, so that an active panel at the end can't be left from the round before. The
    // function shows it after a delay, which the 2.2 seconds cover.
    panel->Activate(false);
    (page.*look)();
    Wait(2.2f);
    return panel->IsActive();
  }
  // The starts at which it comes: "3 6 ".
  std::string Starts(int count, void (MainMenuPage::*look)() = &MainMenuPage::NewPromotionAddon) {
    std::string comes;
    for (int i = 0; i < count; ++i) {
      // Counts the start as the program would; once the stage has reached 6 the count stands
      // still.
      if (player.newPromotionScenarioCompleted != 6) ++player.afterfirstdayScenarioAppOpenClose;
      manager.SaveGameData();
      if (Comes(look)) comes += engine::ToText(i + 1) + " ";
      Reload();
    }
    return comes;
  }

  // Without its own start
  MainMenuPage& page = [] {
    Object& home = Object::Make("home");
    home.Activate(false);
    // std::ref lets the lambda hand out the page itself; returned plainly, it would be a copy.
    return std::ref(home.Add<MainMenuPage>());
  }();
  Object* panel = nullptr;
};

}  // namespace

TEST_F(NewRelease, ComesAtTheThirdAndSixthStartUntilItIsInstalled) {
  EXPECT_EQ(Starts(6), "3 6 ");
  panel->Activate(true);
  Wait(0.1f);
  panel->FindChild("paper/install")->Get<engine::Button>()->Press();
  EXPECT_FALSE(panel->IsActive());
  // Pressing install ends it for good: twelve more starts would otherwise have brought the panel
  // again.
  EXPECT_EQ(Starts(12), "");
}

TEST_F(NewRelease, ComesLaterAgainAfterEveryThirdLevelThatIsLeft) {
  EXPECT_EQ(Starts(20), "3 6 9 12 15 ");
  for (int round = 0; round < 2; ++round) {
    // Two levels left are not enough. With three the panel comes at the first start and not at the
    // second, and the second round shows that the count begins anew.
    player.appExit = 2;
    EXPECT_EQ(Starts(1), "");
    player.appExit = 3;
    EXPECT_EQ(Starts(2), "1 ");
  }
}

TEST_F(NewRelease, ComesAtOnceWithThreeLevelsOrAfterTheFirstDay) {
  for (int level = 0; level < 3; ++level) player.levelCompleted[level] = 3;
  EXPECT_EQ(Starts(6), "1 3 6 ");

  player = {};
  EXPECT_EQ(Starts(1), "");
  DateTime::SetNow(DateTime(2026, 5, 2, 9));
  EXPECT_EQ(Starts(6), "1 5 ");  // the second to seventh; the third start counts without showing it
}

TEST_F(NewRelease, ComesOnceWhereTwoStagesMeet) {
  for (int level = 0; level < 3; ++level) player.levelCompleted[level] = 3;
  // The next start is the third, which brings the panel by itself, and three completed levels
  // bring it as well.
  player.afterfirstdayScenarioAppOpenClose = 2;
  EXPECT_EQ(Starts(1), "1 ");
  panel->Activate(false);
  // Longer than the delay of the panel, so a second one on its way would be seen.
  Wait(3);
  EXPECT_FALSE(panel->IsActive());
}

TEST_F(NewRelease, FollowsLevelsOnOtherPhones) {
  EXPECT_EQ(Starts(4, &MainMenuPage::NewPromotionAddonIOS), "");
  player = {};
  // This way looks at the levels of the map rather than at the player's list, so the map is saved,
  // too, before the first reload.
  for (int level = 0; level < 3; ++level) map.QM46LevelCompleted[level] = 3;
  manager.SaveLevelData();
  EXPECT_EQ(Starts(7, &MainMenuPage::NewPromotionAddonIOS), "1 3 6 ");
}

TEST_F(NewRelease, CanAlsoFollowVisits) {
  const struct {
    std::function<void()> happens;
    bool comes;
  } steps[] = {{[] {}, false},
               {[&] {
                  player.promotionLvlCompletion = {1, 1};
                },
                true},
               {[&] { player.promotionappClose = player.numOfTimeAppClose; }, false},
               {[&] { ++player.promotionappClose; }, true},
               {[&] { player.promotionNormallyGoToLevel = 3; }, true},
               {[&] { player.promotionNormallyGoToLevel = 5; }, false},
               {[&] { player.promotionNormallyGoToLevel = 6; }, true},
               {[&] { player.promotionNormallyGoToLevel = 9; }, false},
               {[&] { player.promotionNormallyGoToLevel = 10; }, true},
               {[&] { player.promotionNormallyGoToLevel = 99; }, false}};
  // The steps build on one another, since each record is saved and loaded again; their order can't
  // be changed. Levels 3, 6 and 10 bring the panel, the numbers 5, 9 and 99 don't.
  for (int i = 0; const auto& step : steps) {
    step.happens();
    manager.SaveGameData();
    EXPECT_EQ(Comes(&MainMenuPage::PromotionCheck), step.comes) << "step " << i++;
    Reload();
  }
}
