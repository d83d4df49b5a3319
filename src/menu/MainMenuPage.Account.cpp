#include "menu/MainMenuPage.h"
#include "engine/Log.h"
#include "menu/MainMenuUpdated.h"
#include "pages/PopUpPage.h"
#include "platform/GameAccount.h"
#include "platform/Settings.h"
#include "rewards/OneByOne.h"
#include "rewards/SecondaryStorePage.h"
#include "rewards/StorePage.h"
#include "services/GooglePlaySaveManager.h"
#include "social/chat/ChatManager.h"
#include "social/gifting/ShareAnRequestSum.h"
#include "social/gifting/getShareAnRequestCount.h"
#include "social/profiles/QMUserProfileData.h"
#include "state/DataManager.h"
#include "state/UtilityData.h"

// What home shows of the player's account: the board of all players, their medals, and what friends have sent.
namespace ZARN_QOX {

namespace GameAccount = platform::GameAccount;

namespace {

enum Wanted { Achievements = 1, Leaderboard = 2 };  // MainMenuPage::id

engine::Task<> ReportAndShow(std::string board, int completed) {
  try {
    co_await GameAccount::ReportScore(board, completed);
  } catch (const std::exception&) {
    engine::Log::Warning("Failed to report score to leaderboard.");
    co_return;
  }
  co_await GameAccount::ShowBoard(std::move(board));
}

// A task, so that a closed page doesn't leave the player half signed in. What they wanted to see opens at once, the
// badges follow when the friends' services know them too.
engine::Task<> SignInAndShow(Ref<MainMenuPage> page) {
  if (co_await GameAccount::SignIn(true) != GameAccount::SignInStatus::Success) co_return;
  if (page) page->SetAuthenticationInformation();
  if (co_await DataManager::SignInWithAccessCode() && page) page->notificationCount();
}

engine::Task<> AskToSignIn() {
  const bool isIn = co_await GameAccount::SignIn(true) == GameAccount::SignInStatus::Success;
  engine::Log::Info(isIn ? "Authentication successful" : "Authentication failed");
  if (isIn && DataManager::Instance) DataManager::Instance->InvokeUIUpdate();
}

}  // namespace

void MainMenuPage::AuthenticateCheck() {
  if (!GameAccount::IsSignedIn()) return;
  GooglePlaySaveManager::SaveGame();
  if (popPopPage) popPopPage->Close();
}

void MainMenuPage::ShowLeaderBoardUI() {
  id = Leaderboard;
  if (GameAccount::IsSignedIn())
    ReportAndShow(platform::Settings::Text("overallLeaderboard"), DataManager::Instance->GetTotalLevelsCompleted());
  else
    showPopUp(int(POPUPID::LEADERBOARD_PANEL));
}
void MainMenuPage::ShowLeaderBoard() { GameAccount::ShowBoard(""); }
void MainMenuPage::ShowAchievementsUI() {
  id = Achievements;
  if (GameAccount::IsSignedIn())
    GameAccount::ShowAchievements();
  else
    showPopUp(int(POPUPID::LEADERBOARD_PANEL));
}

void MainMenuPage::LoginLeaderboard() { loginBtn(); }
void MainMenuPage::loginBtn() { SignInAndShow(this); }
void MainMenuPage::IOSLogin() {
  if (!GameAccount::IsSignedIn()) AskToSignIn();
}
void MainMenuPage::SetAuthenticationInformation() {
  if (id == Achievements)
    GameAccount::ShowAchievements();
  else
    ShowLeaderBoardUI();
  popPopPage->Close();
}
void MainMenuPage::notificationCount() {
  for (const Ref<ShareAnRequestSum>& badge : shareAnRequestSums) badge->notificationListener();
  for (const Ref<getShareAnRequestCount>& badge : shareAnRequestCounts) badge->notificationListener();
}

// The page that belongs to the message by which the player opened the game.
void MainMenuPage::OnClickNotification() {
  const std::string kind = std::exchange(UTF::UtilityData::NotificationType, {});
  if (kind.empty() || DataManager::Instance->userData.PlayerID.empty()) return;
  if (kind == "Borrow" || kind == "Donate") {
    LoadPuzzle();
    if (StorePageScript)
      StorePageScript->OpenForFriends(
          [&](SecondaryStorePage& friends) { kind == "Borrow" ? friends.OpenRequestPage() : friends.OpenClaimPage(); });
    return;
  }
  const std::pair<const char*, void (ZARN_QOX::MainMenuUpdated::*)()> pages[] = {
      {"ChallengeFriends", &MainMenuUpdated::CheckOpenChallengeFriendsListPanel},
      {"FriendAdded", &MainMenuUpdated::CheckOpenUserFriendsPage},
      {"FriendRequest", &MainMenuUpdated::CheckOpenUserFriendsRequestPage},
  };
  for (const auto& [name, open] : pages)
    if (kind == name && MainMenuUpdated) ((*MainMenuUpdated).*open)();
  if (kind == "Chat" && MainMenuUpdated) openingChat = Start(OpenChat());
}

engine::Routine MainMenuPage::OpenChat() {
  const ChatManager& chats = *ChatManager::Instance;
  if (chats.otherUserIds.IsEmpty()) {
    // The game has only just started: nobody knows yet who the friends are.
    co_await QMUserProfileData::FetchFriends(DataManager::Instance->userData.PlayerID);
    co_await UntilNoPageIsOpen();
    if (!chats.selectedUserId.empty()) co_return;  // the player was there meanwhile
  }
  MainMenuUpdated->CheckOpenChatPage();
  for (int i = 0; i < 2; ++i) co_await engine::NextFrame();  // then it lies over home
}

}  // namespace ZARN_QOX
