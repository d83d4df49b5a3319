#include "social/gifting/FriendsListForSharing.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::FriendsListForSharing)

namespace ZARN_QOX {

void FriendsListForSharing::SetFriends() {}
void FriendsListForSharing::FetchFriends() {}
void FriendsListForSharing::searchFriends(std::string) {}
void FriendsListForSharing::removeField() {}
void FriendsListForSharing::selectFriend(Ref<ZARN_QOX::FriendItemForSharing>, bool) {}

}  // namespace ZARN_QOX
