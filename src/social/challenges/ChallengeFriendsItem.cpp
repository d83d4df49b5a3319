#include "social/challenges/ChallengeFriendsItem.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ChallengeFriendsItem)

namespace ZARN_QOX {

void ChallengeFriendsItem::Initialize(Ref<ZARN_QOX::ChallengeFriendsCongratulationsPage>, FriendRow, bool, int) {}
void ChallengeFriendsItem::SetButtonState() {}

}  // namespace ZARN_QOX
