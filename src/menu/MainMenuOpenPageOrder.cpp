#include "menu/MainMenuOpenPageOrder.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::MainMenuOpenPageOrder)

namespace ZARN_QOX {

void MainMenuOpenPageOrder::CheckShare() {}
void MainMenuOpenPageOrder::CheckFriendRequest() {}
void MainMenuOpenPageOrder::CheckRequest() {}
void MainMenuOpenPageOrder::CheckChallenge() {}
void MainMenuOpenPageOrder::ShowShareCoins(int) {}
void MainMenuOpenPageOrder::ShowFriendRequest(int) {}
void MainMenuOpenPageOrder::ShowRequest(int) {}
void MainMenuOpenPageOrder::ShowChallengesPage(int) {}
void MainMenuOpenPageOrder::OnCloseSharePage() {}
void MainMenuOpenPageOrder::CloseFriendRequestPage() {}
void MainMenuOpenPageOrder::OnCloseRequestPage() {}

}  // namespace ZARN_QOX
