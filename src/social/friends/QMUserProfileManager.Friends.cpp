#include "social/QMUserProfileManager.h"

namespace ZARN_QOX {

void QMUserProfileManager::ShowUserFriendsPage() {}
void QMUserProfileManager::HideUserFriendsPage() {}
void QMUserProfileManager::OpenFriendsTabPanel() {}
void QMUserProfileManager::OpenFriendsWorldTabPanel() {}
void QMUserProfileManager::OpenFriendsCountryTabPanel() {}
void QMUserProfileManager::OpenFriendsStateTabPanel() {}
void QMUserProfileManager::OpenFriendsCityTabPanel() {}
void QMUserProfileManager::ClickFriendsPageRefresh() {}
void QMUserProfileManager::SetFriendsList() {}
void QMUserProfileManager::GetFriendsList() {}
void QMUserProfileManager::SearchOurFriendsList(std::string) {}
void QMUserProfileManager::RemoveSearchFriendsList() {}
void QMUserProfileManager::ShowAddUserFriendPopUp() {}
void QMUserProfileManager::HideAddUserFriendPopUp() {}
void QMUserProfileManager::UserAddFriendID() {}
engine::Routine QMUserProfileManager::UserAddFriendShowResultText(std::string) { co_return; }
bool QMUserProfileManager::CheckPlayerLocation(const std::string&) { return false; }
engine::Routine QMUserProfileManager::RemoveFriendFromUserProfilePageInDB() { co_return; }

}  // namespace ZARN_QOX
