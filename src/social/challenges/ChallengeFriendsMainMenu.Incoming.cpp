#include "social/ChallengeFriendsMainMenu.h"

namespace ZARN_QOX {

engine::Task<> ChallengeFriendsMainMenu::FetchChallengesList() { co_return; }
void ChallengeFriendsMainMenu::CheckFriendImage(std::string, Ref<ChallengeListItem>) {}
engine::Routine ChallengeFriendsMainMenu::LoadFriendImage(std::string, Ref<ChallengeListItem>) { co_return; }
void ChallengeFriendsMainMenu::ShowUpdateGamePopUp() {}
void ChallengeFriendsMainMenu::UpdateGame() {}
void ChallengeFriendsMainMenu::ShowVersusPage() {}
void ChallengeFriendsMainMenu::CloseVersusPage() {}
void ChallengeFriendsMainMenu::SetChallengerImage() {}
engine::Routine ChallengeFriendsMainMenu::SetChallengerImageLoad() { co_return; }
void ChallengeFriendsMainMenu::PlayLevel() {}
engine::Task<> ChallengeFriendsMainMenu::SkipWinChallenge() { co_return; }
engine::Task<> ChallengeFriendsMainMenu::SkipLoseChallenge() { co_return; }

}  // namespace ZARN_QOX
