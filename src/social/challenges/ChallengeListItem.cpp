#include "social/challenges/ChallengeListItem.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ChallengeListItem)

namespace ZARN_QOX {

void ChallengeListItem::Initialize(Shared<ZARN_QOX::ChallengeFriends>, Ref<ZARN_QOX::ChallengeFriendsMainMenu>) {}
void ChallengeListItem::SetUserImage(std::string) {}
void ChallengeListItem::SetCharacterName(std::string) {}
void ChallengeListItem::SetCountryImage(std::string) {}
void ChallengeListItem::ShowCheat() {}
void ChallengeListItem::AcceptChallenge() {}
void ChallengeListItem::DeclineChallenge() {}
void ChallengeListItem::WinChallenge() {}
void ChallengeListItem::LoseChallenge() {}
void ChallengeListItem::OpenOtherUserProfilePage() {}

}  // namespace ZARN_QOX
