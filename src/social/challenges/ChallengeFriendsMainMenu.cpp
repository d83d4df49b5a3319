#include "social/ChallengeFriendsMainMenu.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ChallengeFriendsMainMenu)

namespace ZARN_QOX {

void ChallengeFriendsMainMenu::OnClickChallengeButton() {}
engine::Task<> ChallengeFriendsMainMenu::CheckChallengeAvailable() { co_return; }
void ChallengeFriendsMainMenu::OpenChallengesList() {}
void ChallengeFriendsMainMenu::OpenChallengeLevelList() {}
void ChallengeFriendsMainMenu::OpenChallengeFriendsList() {}
void ChallengeFriendsMainMenu::OpenChallengeAddFriendList() {}
void ChallengeFriendsMainMenu::OpenChallengesHistoryList() {}
void ChallengeFriendsMainMenu::OpenChallengesPage() {}
void ChallengeFriendsMainMenu::ClickRefresh() {}
void ChallengeFriendsMainMenu::ClickClose() {}
void ChallengeFriendsMainMenu::ShowLoadingAnimation() {}
void ChallengeFriendsMainMenu::HideLoadingAnimation() {}
void ChallengeFriendsMainMenu::FetchFriendsList() {}
void ChallengeFriendsMainMenu::SendNotification(std::string, NotificationRequestType, std::string) {}
void ChallengeFriendsMainMenu::AddCountListener() {}
void ChallengeFriendsMainMenu::OnEnabled() {}
void ChallengeFriendsMainMenu::OnFirstFrame() {}

}  // namespace ZARN_QOX
