#include "social/QMUserProfileManager.h"

namespace ZARN_QOX {

void QMUserProfileManager::OpenFindFriendsTabPanel() {}
void QMUserProfileManager::OpenFindFriendsWorldTabPanel() {}
void QMUserProfileManager::OpenFindFriendsCountryTabPanel() {}
void QMUserProfileManager::OpenFindFriendsStateTabPanel() {}
void QMUserProfileManager::OpenFindFriendsCityTabPanel() {}
void QMUserProfileManager::GetAllPlayerList() {}
engine::Routine QMUserProfileManager::GetPlayersListFromDB() { co_return; }
void QMUserProfileManager::SearchFriends(std::string) {}
void QMUserProfileManager::RemoveSearchFriendsField() {}
engine::Routine QMUserProfileManager::SearchPlayersFromDB(std::string) { co_return; }
engine::Routine QMUserProfileManager::FriendRequestSentShowResultText() { co_return; }

}  // namespace ZARN_QOX
