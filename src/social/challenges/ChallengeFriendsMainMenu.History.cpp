#include "social/ChallengeFriendsMainMenu.h"

namespace ZARN_QOX {

void ChallengeFriendsMainMenu::SetChallengesHistoryList() {}
void ChallengeFriendsMainMenu::FetchChallengesHistoryList() {}
engine::Routine ChallengeFriendsMainMenu::GetChallengesHistoryFromDB() { co_return; }
void ChallengeFriendsMainMenu::CheckChallengerImage(std::string, Ref<ChallengeHistoryListItem>) {}
engine::Routine ChallengeFriendsMainMenu::LoadChallengerImage(std::string, Ref<ChallengeHistoryListItem>) { co_return; }
void ChallengeFriendsMainMenu::CheckForChallengesVictoryClaimCount() {}
engine::Routine ChallengeFriendsMainMenu::GetPlayerChallengeClaimCountFromDB() { co_return; }
void ChallengeFriendsMainMenu::ShowChallengeClaimPage(int) {}
void ChallengeFriendsMainMenu::ClaimChallengeVictoryReward() {}
void ChallengeFriendsMainMenu::ClaimChallengeVictoryStarReward() {}
void ChallengeFriendsMainMenu::DelayHideChallengeVictoryClaimPage() {}
void ChallengeFriendsMainMenu::HideChallengeVictoryClaimPage() {}
void ChallengeFriendsMainMenu::UpdatePlayerChallengeClaimCount() {}
engine::Routine ChallengeFriendsMainMenu::UpdatePlayerChallengeClaimCountInDB() { co_return; }

}  // namespace ZARN_QOX
