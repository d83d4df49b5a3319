#include "menu/MainMenuOpenPageOrder.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Object.h"
#include "menu/MainMenuPage.h"
#include "menu/MainMenuUpdated.h"
#include "platform/Documents.h"
#include "rewards/OneByOne.h"
#include "rewards/SecondaryStorePage.h"
#include "rewards/StorePage.h"
#include "social/OpenSteps.h"
#include "social/challenges/ChallengeFriendsMainMenu.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::MainMenuOpenPageOrder)

namespace ZARN_QOX {

void MainMenuOpenPageOrder::OnFirstFrame() {
  if (!DataManager::Instance || DataManager::Instance->userData.PlayerID.empty()) return;
  if (std::exchange(UTF::UtilityData::bIsStartOrderDone, true)) return;
  if (UTF::UtilityData::NotificationType.empty() && UTF::UtilityClass::IsConnectedToInternet()) CheckShare();
}

// Looks what lies there, once. The player may see to it before its page has its turn, so it is counted then.
void MainMenuOpenPageOrder::Count(const char* top, const char* name, bool MainMenuOpenPageOrder::*isDone,
                                  void (MainMenuOpenPageOrder::*show)(int)) {
  const std::string& player = DataManager::Instance->userData.PlayerID;
  if (player.empty()) return;  // the account has ended meanwhile
  const std::string collection = std::string(top) + "/" + player + "/" + name;
  inbox = platform::Documents::Listen(this, collection, "", [=, this](const auto& documents) {
    count = [=] { return OpenSteps::CountOpen(collection, documents); };
    if (!std::exchange(this->*isDone, true)) Start(ShowInTurn(show));
  });
}
engine::Routine MainMenuOpenPageOrder::ShowInTurn(void (MainMenuOpenPageOrder::*show)(int)) {
  co_await mainMenuPage->openingChat;
  // None of these can do without a network, which may be lost while another page is open.
  co_await UntilNoPageIsOpen();
  while (!UTF::UtilityClass::IsConnectedToInternet()) {
    co_await engine::Until(UTF::UtilityClass::IsConnectedToInternet);
    co_await UntilNoPageIsOpen();
  }
  (this->*show)(count());
}
void MainMenuOpenPageOrder::CheckShare() {
  Count("QMPlayers", "Sharing", &MainMenuOpenPageOrder::IsShareDone, &MainMenuOpenPageOrder::ShowShareCoins);
}
void MainMenuOpenPageOrder::CheckFriendRequest() {
  Count("QMFriendRequest", "Requests", &MainMenuOpenPageOrder::IsFriendRequestDone,
        &MainMenuOpenPageOrder::ShowFriendRequest);
}
void MainMenuOpenPageOrder::CheckRequest() {
  Count("QMPlayers", "Requests", &MainMenuOpenPageOrder::IsRequestDone, &MainMenuOpenPageOrder::ShowRequest);
}
void MainMenuOpenPageOrder::CheckChallenge() {
  Count("QMPlayerChallenges", "Challenges", &MainMenuOpenPageOrder::IsChallengesDone,
        &MainMenuOpenPageOrder::ShowChallengesPage);
}

// Each page goes on to the next when the player closes it; without a way to close it, it isn't opened.

void MainMenuOpenPageOrder::ShowShareCoins(int count) {
  if (count <= 0 || !SharePageCloseButton) return CheckFriendRequest();
  OpenInStore(&SecondaryStorePage::OpenClaimPage);
  SharePageCloseButton->click.Add(this, &MainMenuOpenPageOrder::OnCloseSharePage);
}
void MainMenuOpenPageOrder::OnCloseSharePage() {
  SharePageCloseButton->click.Remove(this, &MainMenuOpenPageOrder::OnCloseSharePage);
  CheckFriendRequest();
}

void MainMenuOpenPageOrder::ShowFriendRequest(int count) {
  if (count <= 0 || !FriendRequestCloseButton) return CheckRequest();
  mainMenuPage->MainMenuUpdated->CheckOpenUserFriendsRequestPage();
  FriendRequestCloseButton->click.Add(this, &MainMenuOpenPageOrder::CloseFriendRequestPage);
}
void MainMenuOpenPageOrder::CloseFriendRequestPage() {
  FriendRequestCloseButton->click.Remove(this, &MainMenuOpenPageOrder::CloseFriendRequestPage);
  CheckRequest();
}

void MainMenuOpenPageOrder::ShowRequest(int count) {
  if (count <= 0 || !RequestPageCloseButton) return CheckChallenge();
  OpenInStore(&SecondaryStorePage::OpenRequestPage);
  RequestPageCloseButton->click.Add(this, &MainMenuOpenPageOrder::OnCloseRequestPage);
}
void MainMenuOpenPageOrder::OnCloseRequestPage() {
  RequestPageCloseButton->click.Remove(this, &MainMenuOpenPageOrder::OnCloseRequestPage);
  CheckChallenge();
}

// It is known who dares the player: asking again would take time, in which another page may open.
void MainMenuOpenPageOrder::ShowChallengesPage(int count) {
  if (count > 0 && mainMenuPage->MainMenuUpdated)
    mainMenuPage->MainMenuUpdated->ChallengeFriendsMainMenu->OpenChallengesList();
}

void MainMenuOpenPageOrder::OpenInStore(void (SecondaryStorePage::*open)()) {
  mainMenuPage->OpenStorePage(StorePageID::EarnedCoins);
  if (const Ref<StorePage>& store = mainMenuPage->StorePageScript)
    store->OpenForFriends([&](SecondaryStorePage& views) { (views.*open)(); });
}

}  // namespace ZARN_QOX
