#include "social/challenges/ChallengeHistoryListItem.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ChallengeHistoryListItem)

namespace ZARN_QOX {

void ChallengeHistoryListItem::Initialize(std::string, std::string, int, std::string,
                                          Ref<ZARN_QOX::ChallengeFriendsMainMenu>) {}
void ChallengeHistoryListItem::SetUserImage(std::string) {}
void ChallengeHistoryListItem::SetChallengerName(std::string) {}
void ChallengeHistoryListItem::SetCountryImage(std::string) {}
void ChallengeHistoryListItem::OpenOtherUserProfilePage() {}

}  // namespace ZARN_QOX
