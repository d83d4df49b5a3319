#include "social/chat/ChatSearchFriends.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ChatSearchFriends)

namespace ZARN_QOX {

void ChatSearchFriends::SearchLevelFriendsCompletedList(std::string) {}
void ChatSearchFriends::RemoveSearchLevelFriendsCompletedList() {}
void ChatSearchFriends::RecentChatPerson() {}
void ChatSearchFriends::AllFriends() {}
void ChatSearchFriends::AddRecentFriends(std::string) {}

}  // namespace ZARN_QOX
