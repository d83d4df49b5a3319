#include "social/challenges/ChallengeLevelFriendsItem.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ChallengeLevelFriendsItem)

namespace ZARN_QOX {

void ChallengeLevelFriendsItem::Initialize(Ref<ZARN_QOX::ChallengeFriendsMainMenu>, FriendRow, int) {}
void ChallengeLevelFriendsItem::SetInActiveState() {}
void ChallengeLevelFriendsItem::SetChallengeState() {}
void ChallengeLevelFriendsItem::SetSentState() {}
void ChallengeLevelFriendsItem::SetCountryImage() {}
void ChallengeLevelFriendsItem::SendChallenge() {}
void ChallengeLevelFriendsItem::OpenOtherUserProfilePage() {}

}  // namespace ZARN_QOX
