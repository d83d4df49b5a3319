#include "menu/MainMenuUpdated.h"

namespace ZARN_QOX {

void MainMenuUpdated::openStore() {}
void MainMenuUpdated::CheckOpenChallengeFriendsListPanel() {}
void MainMenuUpdated::CheckOpenUserProfilePage() {}
void MainMenuUpdated::CheckOpenUserFriendsPage() {}
void MainMenuUpdated::CheckOpenUserFriendsRequestPage() {}
void MainMenuUpdated::CheckOpenUserRankPage() {}
void MainMenuUpdated::CheckOpenBorrowCoinPage() {}
void MainMenuUpdated::CheckOpenDonateCoinPage() {}
void MainMenuUpdated::CheckOpenChatPage() {}
void MainMenuUpdated::LoadChat() {}
void MainMenuUpdated::OpenNoInternetPopUp() {}
void MainMenuUpdated::OpenSlowInternetPopUp() {}
void MainMenuUpdated::CommonLogin() {}
void MainMenuUpdated::ShowCommonLoginPanel() {}
void MainMenuUpdated::CloseCommonLoginPanel() {}
void MainMenuUpdated::OpenAppSettings() {}
void MainMenuUpdated::RequestAuthorization() {}
bool MainMenuUpdated::CheckNotificationStatus() { return {}; }
void MainMenuUpdated::StartFuncNotification() {}
void MainMenuUpdated::StartFuncIOSLOGIN() {}
void MainMenuUpdated::IOSLogin() {}
void MainMenuUpdated::ToggleCheckerForDontShowAgain(bool) {}

}  // namespace ZARN_QOX
