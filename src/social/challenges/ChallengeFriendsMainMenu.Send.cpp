#include "social/ChallengeFriendsMainMenu.h"

namespace ZARN_QOX {

void ChallengeFriendsMainMenu::FetchLevelCompletedList() {}
void ChallengeFriendsMainMenu::ShowFriendsListForLevelChallenge(int, EnumLevelCategory, int, Ref<ChallengeLevelItem>) {}
void ChallengeFriendsMainMenu::OpenFriendsWorldTabPanel() {}
void ChallengeFriendsMainMenu::OpenFriendsCountryTabPanel() {}
void ChallengeFriendsMainMenu::OpenFriendsStateTabPanel() {}
void ChallengeFriendsMainMenu::OpenFriendsCityTabPanel() {}
void ChallengeFriendsMainMenu::SetFriendsPageTab() {}
void ChallengeFriendsMainMenu::SetLevelFriendsList() {}
void ChallengeFriendsMainMenu::FetchLevelFriendsList() {}
engine::Routine ChallengeFriendsMainMenu::GetFriendsListFromDB(std::string) { co_return; }
bool ChallengeFriendsMainMenu::IsChallenged(const std::string&) { return false; }
void ChallengeFriendsMainMenu::AddChallengedFriends(const std::string&) {}
engine::Task<> ChallengeFriendsMainMenu::CheckIsLevelAlreadyChallengedToFriend(std::string,
                                                                               Ref<ChallengeLevelFriendsItem>) {
  co_return;
}
engine::Task<> ChallengeFriendsMainMenu::AddNewChallenge(std::string) { co_return; }
void ChallengeFriendsMainMenu::SendChallengeToAllButton() {}
engine::Task<> ChallengeFriendsMainMenu::SendChallengeToAllYourFriendsAsync() { co_return; }
void ChallengeFriendsMainMenu::SearchLevelCompletedList(std::string) {}
void ChallengeFriendsMainMenu::RemoveSearchLevelCompletedList() {}
void ChallengeFriendsMainMenu::SearchLevelFriendsCompletedList(std::string) {}
void ChallengeFriendsMainMenu::RemoveSearchLevelFriendsCompletedList() {}
void ChallengeFriendsMainMenu::SearchLevels(const std::string&) {}
void ChallengeFriendsMainMenu::SearchLevelsFriends(const std::string&) {}
void ChallengeFriendsMainMenu::ResetSearchLevelCompletedList() {}
void ChallengeFriendsMainMenu::ResetSearchLevelFriendsCompletedList() {}

}  // namespace ZARN_QOX
