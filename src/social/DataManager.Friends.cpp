#include "state/DataManager.h"
#include "engine/Numbers.h"
#include "level/hud/CurrentActiveChallenge.h"
#include "social/OpenSteps.h"
#include "social/challenges/ChallengeFriendsManager.h"
#include "social/webservice/DatabaseLink.h"
#include "social/webservice/QMPushManager.h"
#include "social/webservice/WebExchange.h"

using engine::ToText;

namespace ZARN_QOX {

// Challenges between friends. Nobody waits for these posts; in each the player is who was challenged.

void DataManager::AddChallengeToDB(std::string playerID, Shared<ChallengeFriends> challenge) {
  WebExchange::Post(DatabaseLink::URLAddChallengeLink,
                    {{"ChallengeID", challenge->ChallengeID},
                     {"PlayerID", playerID},
                     {"ChallengerID", challenge->ChallengerID},
                     {"LevelNo", ToText(challenge->LevelNo)},
                     {"TargetName", challenge->TargetName},
                     {"TargetTimer", ToText(static_cast<int>(challenge->TargetTimer))},
                     {"TargetType", challenge->TargetType},
                     {"ChallengeDescription", challenge->ChallengeDescription},
                     {"ChallengeStatus", challenge->ChallengeStatus}},
                    {"ADDING CHALLENGE TO DB"});
}
void DataManager::UpdateChallengeStatus(std::string playerID, Shared<ChallengeFriends> challenge) {
  WebExchange::Post(DatabaseLink::URLUpdateChallengeLink,
                    {{"ChallengeID", challenge->ChallengeID},
                     {"PlayerID", playerID},
                     {"ChallengerID", challenge->ChallengerID},
                     {"LevelNo", ToText(challenge->LevelNo)},
                     {"ChallengeStatus", challenge->ChallengeStatus}},
                    {"UPDATING CHALLENGE TO DB"});
}
// Whoever tries again has paid the challenger already.
void DataManager::UpdatePlayerChallengeClaimCount(std::string OtherPlayerID) {
  if (CurrentActiveChallenge::IsRetry) return;
  WebExchange::Post(DatabaseLink::URLUpdatePlayerChallengeClaimCountInDB,
                    {{"PlayerID", OtherPlayerID}, {"SetCount", "Add"}},
                    {"UPDATING PLAYER CHALLENGE CLAIM COUNT FROM DB", "HTTP"});
}
void DataManager::SendNotification(std::string ReceiverPlayerID, NotificationRequestType requestType,
                                   std::string TargetName) {
  if (!QMPushManager::Instance) return;
  NotificationData notice;
  notice.ReceiverPlayerID = std::move(ReceiverPlayerID);
  notice.SenderPlayerName = userData.PlayerUserName + TargetName;
  notice.RequestType = requestType;
  QMPushManager::Instance->SendNotification(std::move(notice));
}

// The level still stands when this returns, but the challenge is over.
void DataManager::OnChallengeLeftAsync() {
  if (!CurrentActiveChallenge::IsInChallenge) return;
  const Shared<ChallengeFriends> challenge = CurrentActiveChallenge::CurrentChallenge;
  challenge->ChallengeStatus = "Quit";
  // Noted before the challenger is paid: a challenge that came back after a sudden end would pay twice.
  OpenSteps::Note(ChallengeFriendsManager::Removal(userData.PlayerID, challenge->ChallengeID));
  UpdateChallengeStatus(userData.PlayerID, challenge);
  UpdatePlayerChallengeClaimCount(challenge->ChallengerID);
  SendNotification(challenge->ChallengerID, NotificationRequestType::ChallengeFriendsQuit,
                   " (" + challenge->TargetName + ")");
  ChallengeFriendsManager::RemoveChallenge(userData.PlayerID, challenge->ChallengeID);
}
void DataManager::DoOpenSteps() { OpenSteps::DoAll(); }

// Friends

void DataManager::SendNotification(std::string, NotificationRequestType) {}
void DataManager::AcceptFriendRequestToDB(std::string, std::string) {}
void DataManager::CheckQMUserProfile() {}
void DataManager::GetFriendsListFromDB() {}
void DataManager::GetFriendsData(List<std::string>&, List<std::string>&, List<int>&) {}
void DataManager::TurnOffNotify() {}

}  // namespace ZARN_QOX
