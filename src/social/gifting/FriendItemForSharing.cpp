#include "social/gifting/FriendItemForSharing.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::FriendItemForSharing)

namespace ZARN_QOX {

void FriendItemForSharing::selectFriend() {}
void FriendItemForSharing::selectFriendForRequest() {}

}  // namespace ZARN_QOX
