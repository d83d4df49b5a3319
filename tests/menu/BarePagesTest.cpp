/*
 * Brings up classes of the menu one at a time, each by its name on an otherwise empty object, and
 * lets them run, refresh and hear the manager's events with nothing of their scene attached. No
 * line checks how a page looks; the log decides. They share one player and one manager for the
 * whole test, so what one page changes there is still there for the next.
 */
#include "engine/Class.h"
#include "engine/Web.h"
#include "tests/state/PlayerState.h"

namespace {

class BarePages : public PlayerState {};

}  // namespace

// Scenes may leave out what they don't show: a page goes on without it. Any error in the log fails the test.
TEST_F(BarePages, OpenFollowTheGameAndClose) {
  // This address is answered within the test by an empty success, so a report sent to it leaves no
  // error in the log.
  engine::Web::Serve("local:report", [](const std::string&, const engine::Web::Form&) {
    return engine::WebAnswer{engine::WebResult::Success, 200, "", ""};
  });
  for (const char* name : {"AchievementManager",
                           "BlackButton",
                           "ButtonSlideEffect",
                           "CategoryLevelCompleteData",
                           "CongratulationPage",
                           "CreditsManager",
                           "CreditsPage",
                           "DailyGiftPage",
                           "DropdownClickListener",
                           "EnablePlayButton",
                           "FreeSpinWheel",
                           "GiftPromotion",
                           "LanguagePage",
                           "LanguageSlot",
                           "LeaderBoardEffect",
                           "LeaderboardCongratualtionPage",
                           "LeaderboardManager",
                           "LevelSelectionManager",
                           "LevelSettingsPage",
                           "MainMenuEffect",
                           "MainMenuLevels",
                           "MainMenuPage",
                           "MainMenuUpdated",
                           "MinigameLeaderboard",
                           "MysterBoxManager",
                           "NewLevelSelectionManager",
                           "PiggyBank",
                           "PlayStoreUpdate",
                           "PopUpPage",
                           "PrivacyPolicy",
                           "QOXAnimation",
                           "RandomLoadingText",
                           "RestoreProgressPage",
                           "RRMainMenu",
                           "SecondaryStorePage",
                           "SettingsManager",
                           "ShowAdsPopUpLogic",
                           "SpinWheel",
                           "StorePage",
                           "TopDownEffectAnchorPos",
                           "UpdateGold",
                           "UpdateKey",
                           "WeblinkManager",
                           "ZARN_QOX::AnimationManager",
                           "ZARN_QOX::GameManager"}) {
    const engine::Class* const type = engine::Class::Named(name);
    // The pointer is followed below, so a name that the registry lacks ends the whole test here,
    // and the names after it are not tried.
    ASSERT_TRUE(type) << name;
    Object& page = Object::Make(name);
    // Hidden while the component is added, so that the page comes up as a whole with
    // Activate(true).
    page.Activate(false);
    page.AddComponent(*type->type);
    page.Activate(true);
    Wait(6);  // until what comes later has come
    manager.InvokeUIUpdate();
    // Raised by hand once the page has run for 6 seconds, so that listeners it adds late are
    // reached too.
    for (Event<>* event : {&manager.NoInternetPopUp, &manager.InternetSlowPopUp, &manager.SignInCompleted,
                           &manager.RewardedIntertitialAdsDoubleEvent, &manager.RewardedIntertitialAdsClosed,
                           &manager.OnPopUpPageClosed})
      event->Raise();
    Wait(4);
    page.Activate(false);
    page.Destroy();
    // Gives the destroyed page time to go before the next name; with the waits above, a page takes
    // 10.5 seconds of play.
    Wait(0.5f);
  }
}
