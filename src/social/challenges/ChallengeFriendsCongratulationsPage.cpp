#include "social/ChallengeFriendsCongratulationsPage.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ChallengeFriendsCongratulationsPage)

namespace ZARN_QOX {

void ChallengeFriendsCongratulationsPage::OpenChallengeFriendsList() {}
void ChallengeFriendsCongratulationsPage::HideChallengeFriendsList() {}
void ChallengeFriendsCongratulationsPage::ShowChallengeFriendsCongratsPage() {}
void ChallengeFriendsCongratulationsPage::ClickRefreshChallengeFriends() {}
void ChallengeFriendsCongratulationsPage::SearchOurFriendsList(std::string) {}
void ChallengeFriendsCongratulationsPage::RemoveSearchFriendsList() {}

}  // namespace ZARN_QOX
