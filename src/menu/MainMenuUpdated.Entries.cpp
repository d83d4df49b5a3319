/*
 * Connects the entrances of the main menu to the pages behind them and handles sign-in.
 * BindEntries ties buttons to methods, and those that lead to friends pass through WhenKnown,
 * which lets the wanted page open once there is a network and the player exists for others.
 * Sharing coins opens the store first and then a view inside it. The sign-in part shows a prompt
 * or signs in silently, depending on a choice kept in gameData, and SignInFromPrompt stores that
 * choice after a success.
 */
#include "menu/MainMenuUpdated.h"
#include "engine/Button.h"
#include "engine/Log.h"
#include "engine/Scenes.h"
#include "engine/Toggle.h"
#include "menu/MainMenuPage.h"
#include "platform/GameAccount.h"
#include "platform/Notices.h"
#include "platform/ScoreService.h"
#include "rewards/SecondaryStorePage.h"
#include "rewards/StorePage.h"
#include "social/QMUserProfileManager.h"
#include "social/challenges/ChallengeFriendsMainMenu.h"
#include "social/chat/ChatManager.h"
#include "social/profiles/QMUserProfileData.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

using QM_Common::SetShown;

namespace ZARN_QOX {

namespace {

// The badge of an entrance is its third child: something waits there.
bool HasNews(const Ref<engine::Button>& entrance) {
  // The count is tested first because Child(2) needs at least three children. A missing button or
  // one without a badge simply counts as having no news.
  return entrance && entrance->Owner().ChildCount() > 2 && entrance->Owner().Child(2).IsActive();
}

}  // namespace

void MainMenuUpdated::BindEntries() {
  // One table keeps button and target side by side, and two buttons share the challenge entry.
  // Buttons that are not set are passed over. The achievements button stands apart below because
  // its target is a method of MainMenuPage, not of this class. Each call adds the handlers again,
  // so this belongs in one-time setup.
  const std::pair<Ref<engine::Button>, void (MainMenuUpdated::*)()> entries[] = {
      {OpenStoreBtn, &MainMenuUpdated::openStore},
      {OpenChallengeFriendsListButton, &MainMenuUpdated::CheckOpenChallengeFriendsListPanel},
      {OpenChallengesButton, &MainMenuUpdated::CheckOpenChallengeFriendsListPanel},
      {OpenUserProfilePageButton, &MainMenuUpdated::CheckOpenUserProfilePage},
      {OpenUserFriendsPageButton, &MainMenuUpdated::CheckOpenUserFriendsPage},
      {OpenUserRankPageButton, &MainMenuUpdated::CheckOpenUserRankPage},
      {OpenBorrowCoinPageButton, &MainMenuUpdated::CheckOpenBorrowCoinPage},
      {OpenDonateCoinPageButton, &MainMenuUpdated::CheckOpenDonateCoinPage},
      {OpenChatPageButton, &MainMenuUpdated::CheckOpenChatPage},
      {CommonLoginButton, &MainMenuUpdated::CommonLogin},
  };
  for (const auto& [button, open] : entries)
    if (button) button->click.Add(this, open);
  if (achievementsBtn) achievementsBtn->click.Add(&*mainMenuPage, &MainMenuPage::ShowAchievementsUI);
}

void MainMenuUpdated::openStore() {
  // An active badge leads straight to the earned coins, where the news is; otherwise the store
  // opens at its coin page.
  mainMenuPage->OpenStorePage(HasNews(OpenStoreBtn) ? StorePageID::EarnedCoins : StorePageID::Coin);
}

// Friends: only with a network, and once the player is known to the others.

void MainMenuUpdated::WhenKnown(std::function<void()> open) {
  // The network is tested before the player, so without one the player sees the no-internet notice
  // and nothing else happens. A known player gets the page at once. Otherwise the wish to open it
  // is handed on to UserProfileManager, and if that is empty the press has no effect.
  if (!UTF::UtilityClass::IsConnectedToInternet()) return DataManager::Instance->NoInternetPopUp.Raise();
  if (DataManager::Instance->userData.IsPlayerUserCreated) return open();
  if (UserProfileManager) UserProfileManager->CheckOnPlayerNotCreated(std::move(open));
}

void MainMenuUpdated::CheckOpenChallengeFriendsListPanel() {
  WhenKnown([this] { ChallengeFriendsMainMenu->OnClickChallengeButton(); });
}
void MainMenuUpdated::CheckOpenUserProfilePage() {
  WhenKnown([this] { UserProfileManager->ShowUserProfilePage(); });
}
void MainMenuUpdated::CheckOpenUserFriendsPage() {
  WhenKnown([this] { UserProfileManager->ShowUserFriendsPage(); });
}
void MainMenuUpdated::CheckOpenUserFriendsRequestPage() {
  WhenKnown([this] { UserProfileManager->ShowUserFriendsRequestPage(); });
}
void MainMenuUpdated::CheckOpenUserRankPage() {
  WhenKnown([this] { UserProfileManager->ShowUserRankPage(); });
}

void MainMenuUpdated::OpenCoinSharing(const Ref<engine::Button>& entrance, void (SecondaryStorePage::*open)(bool)) {
  // The badge is read at the press and kept by value, since WhenKnown may run this later and
  // opening the store may change what the badge shows. The entrance itself is not captured, so the
  // lambda doesn't depend on that reference living on.
  WhenKnown([this, hasNews = HasNews(entrance), open] {
    // The store page has to be open before its friends' view is chosen. The member pointer selects
    // Borrow or Donate, which lets both entrances share this path.
    mainMenuPage->OpenStorePage(StorePageID::EarnedCoins);
    if (const Ref<StorePage>& store = mainMenuPage->StorePageScript)
      store->OpenForFriends([&](SecondaryStorePage& views) { (views.*open)(hasNews); });
  });
}
void MainMenuUpdated::CheckOpenBorrowCoinPage() {
  OpenCoinSharing(OpenBorrowCoinPageButton, &SecondaryStorePage::Borrow);
}
void MainMenuUpdated::CheckOpenDonateCoinPage() {
  OpenCoinSharing(OpenDonateCoinPageButton, &SecondaryStorePage::Donate);
}

void MainMenuUpdated::CheckOpenChatPage() {
  WhenKnown([this] {
    // Chat needs somebody to talk to: with no manager or an empty list of other users, the friends
    // page opens instead so that the player can find one.
    if (ChatManager::Instance && !ChatManager::Instance->otherUserIds.IsEmpty())
      LoadChat();
    else
      UserProfileManager->ShowUserFriendsPage();
  });
}
void MainMenuUpdated::LoadChat() { engine::Scenes::Add("ChatSystem"); }

void MainMenuUpdated::OpenNoInternetPopUp() { SetShown(NoInternetPopDownObj, true); }
void MainMenuUpdated::OpenSlowInternetPopUp() { SetShown(SlowInternetPopUpObj, true); }

// Signing in, and what the device lets the game do

void MainMenuUpdated::CommonLogin() { DataManager::Instance->StartSignIn(); }
void MainMenuUpdated::ShowCommonLoginPanel() { SetShown(CommonLoginPanel, true); }
void MainMenuUpdated::CloseCommonLoginPanel() { SetShown(CommonLoginPanel, false); }

// Puts the notification prompt away at the start and binds its second button, if there is one.
void MainMenuUpdated::StartFuncNotification() {
  SetShown(NotificationPromptObj, false);
  if (NotificationPromptBtn2) NotificationPromptBtn2->click.Add(this, &MainMenuUpdated::OpenAppSettings);
}
void MainMenuUpdated::OpenAppSettings() { engine::Log::Info("This device has no page with the settings of the game."); }
void MainMenuUpdated::RequestAuthorization() {
  // Asks just when permission is lacking, so a player who has already agreed isn't asked again.
  if (!platform::Notices::IsAllowed()) platform::Notices::AskWhetherAllowed();
}
bool MainMenuUpdated::CheckNotificationStatus() { return true; }

// The handlers are bound before the early returns, so the button and the toggle work whichever way
// this ends. A player who is signed in needs nothing more, and one who chose not to see the prompt
// again is signed in without it.
void MainMenuUpdated::StartFuncIOSLOGIN() {
  if (iosloginBtn) iosloginBtn->click.Add(this, &MainMenuUpdated::IOSLogin);
  if (iosloginToggle) iosloginToggle->change.Add(this, &MainMenuUpdated::ToggleCheckerForDontShowAgain);
  if (platform::GameAccount::IsSignedIn()) return;
  if (DataManager::Instance->gameData.LoginDontShowAgainValue) return IOSLogin();
  // std::exchange sets the flag and gives back its former value. The first pass gets false and
  // shows the prompt; a second pass gets true and leaves it hidden, even if the menu was loaded
  // anew.
  if (!std::exchange(UTF::UtilityData::LoginShowPopUp, true)) SetShown(IosLoginPrompt, true);
}

void MainMenuUpdated::IOSLogin() {
  if (!platform::GameAccount::IsSignedIn()) Start(SignInFromPrompt());
}
engine::Routine MainMenuUpdated::SignInFromPrompt() {
  using namespace platform;
  // On failure the prompt stays as it is and the saved choice is untouched, so the player can try
  // again.
  if (co_await GameAccount::SignIn(true) != GameAccount::SignInStatus::Success) {
    engine::Log::Info("Authentication failed");
    co_return;
  }
  engine::Log::Info("Authentication successful");
  DataManager::Instance->InvokeUIUpdate();
  // A success is stored as the wish not to see the prompt again. The next StartFuncIOSLOGIN
  // without a signed-in account therefore calls IOSLogin directly.
  ToggleCheckerForDontShowAgain(true);
  SetShown(IosLoginPrompt, false);
  // The score service is a second, separate sign-in. Its failure is just logged, because the game
  // account is already in use and the prompt is closed by now.
  try {
    co_await ScoreService::SignInWithoutName();
    engine::Log::Info("Successfully signed in anonymously.");
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("Anonymous sign-in failed: ") + error.what());
  }
}

// Saved at once, so the choice outlasts the run even if the player leaves right after it.
void MainMenuUpdated::ToggleCheckerForDontShowAgain(bool on) {
  DataManager::Instance->gameData.LoginDontShowAgainValue = on;
  DataManager::Instance->SaveGameData();
}

void MainMenuUpdated::GetCode() {
  if (platform::GameAccount::IsSignedIn()) DataManager::FetchAccessCode();
}

List<std::string> MainMenuUpdated::SetFriends() {
  List<std::string> friends;
  // Add gives back the stored element, which lets one expression collect the id and log it. The
  // friend's row is not used.
  for (const auto& [playerID, row] : QMUserProfileData::PlayerFriends) engine::Log::Info(friends.Add(playerID));
  return friends;
}

}  // namespace ZARN_QOX
