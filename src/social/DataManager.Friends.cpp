#include "social/OpenSteps.h"
#include "state/ChallengeFriends.h"
#include "state/DataManager.h"

namespace ZARN_QOX {

// Challenges between friends

void DataManager::AddChallengeToDB(std::string, Shared<ChallengeFriends>) {}
void DataManager::UpdateChallengeStatus(std::string, Shared<ChallengeFriends>) {}
void DataManager::UpdatePlayerChallengeClaimCount(std::string) {}
void DataManager::OnChallengeLeftAsync() {}
void DataManager::SendNotification(std::string, NotificationRequestType, std::string) {}
void DataManager::DoOpenSteps() { OpenSteps::DoAll(); }

// Friends

void DataManager::SendNotification(std::string, NotificationRequestType) {}
void DataManager::AcceptFriendRequestToDB(std::string, std::string) {}
void DataManager::CheckQMUserProfile() {}
void DataManager::GetFriendsListFromDB() {}
void DataManager::GetFriendsData(List<std::string>&, List<std::string>&, List<int>&) {}
void DataManager::TurnOffNotify() {}

}  // namespace ZARN_QOX
