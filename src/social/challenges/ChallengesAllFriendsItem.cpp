#include "social/challenges/ChallengesAllFriendsItem.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ChallengesAllFriendsItem)

namespace ZARN_QOX {

void ChallengesAllFriendsItem::Initialize(std::string) {}
void ChallengesAllFriendsItem::SetUserImage(std::string) {}

}  // namespace ZARN_QOX
