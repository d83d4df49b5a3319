#include "social/QMUserProfileManager.h"

namespace ZARN_QOX {

void QMUserProfileManager::ShowUserFriendsRequestPage() {}
void QMUserProfileManager::OpenRequestFriendsTabPanel() {}
void QMUserProfileManager::GetFriendRequestList() {}
engine::Task<> QMUserProfileManager::SendFriendRequest(std::string) { co_return; }
engine::Task<> QMUserProfileManager::AcceptFriendRequest(std::string, std::string) { co_return; }
engine::Task<> QMUserProfileManager::DeclineFriendRequest(std::string, std::string) { co_return; }
void QMUserProfileManager::GetOurFriendRequest() {}
void QMUserProfileManager::AddFriendRequestListener() {}

}  // namespace ZARN_QOX
