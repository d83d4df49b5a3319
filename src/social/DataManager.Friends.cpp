/*
 * Carries friends and friend challenges between the game and the service. Challenge posts go
 * through OpenSteps, while the friends list is fetched by a post of its own and kept in
 * QMUserProfileData::PlayerFriends as raw records, which GetFriendsData cuts into three lists.
 * Leaving a challenge ties the pieces together: it marks the challenge as quit, notes its removal,
 * tells of the ending and the claim, notifies the challenger and then removes it.
 */
#include "state/DataManager.h"

#include "engine/Json.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "level/hud/CurrentActiveChallenge.h"
#include "social/OpenSteps.h"
#include "social/challenges/ChallengeFriendsManager.h"
#include "social/profiles/QMUserProfileData.h"
#include "social/webservice/DatabaseLink.h"
#include "social/webservice/QMPushManager.h"
#include "social/webservice/WebExchange.h"
#include "state/SaveLater.h"
#include "state/SceneParts.h"

using engine::ToText;

namespace ZARN_QOX {

namespace {

// By an invitation: the other one has agreed already.
engine::Task<bool> BecomeFriends(std::string other, std::string player) {
  const auto reply =
      co_await WebExchange::Post(DatabaseLink::URLAddFriendsInDBLink, {{"PlayerID", player}, {"FriendPlayerID", other}},
                                 {.name = "ADDING FRIEND IN DB", .answer = "ADD FRIEND IN DB"});
  // The friend is notified only on this exact answer, while the result goes by IsGood, so a good
  // reply with another text returns true without a notice. The manager may have gone while the
  // post was awaited.
  if (reply.text == "Added Friend" && DataManager::Instance)
    DataManager::Instance->SendNotification(other, NotificationRequestType::FriendAdded);
  co_return reply.IsGood();
}

// Takes the id by value, because the routine can outlive the call that started it.
engine::Task<> FetchFriends(std::string player) {
  const auto reply = co_await WebExchange::Post(DatabaseLink::URLGetFriendsListFromDBLink, {{"PlayerID", player}},
                                                {"FETCHING FRIENDS LIST FROM DB", "HTTP", "DATA MANAGER "});
  // Emptied only once the answer is in, so readers see the old list during the post.
  QMUserProfileData::PlayerFriends.Clear();
  if (reply.text == "You Have No Friends") co_return;
  // Each record is stored whole under its first field, which GetFriendsData reads again as the id.
  for (const std::string& record : WebExchange::Records(reply.text))
    QMUserProfileData::PlayerFriends.Set(WebExchange::Fields(record).front(), record);
}

// The fields are turned into JSON text here, so the step no longer depends on the challenge
// object, which may change or go before the step is done.
void Tell(OpenStepKind what, const std::string& path, std::vector<std::pair<std::string, engine::Json>> fields) {
  engine::Json told = engine::Json::MakeMembers();
  told.members = std::move(fields);
  OpenSteps::NoteAndDo({what, path, told.Write()});
}

}  // namespace

// Challenges between friends. Nobody waits for these posts; in each the player is who was challenged. They are told
// until the service has heard them: the network may be gone by then, and the challenger waits for the end.

void DataManager::AddChallengeToDB(std::string playerID, Shared<ChallengeFriends> challenge) {
  Tell(OpenStepKind::BeginChallenge, challenge->ChallengeID,
       {{"ChallengeID", challenge->ChallengeID},
        {"PlayerID", playerID},
        {"ChallengerID", challenge->ChallengerID},
        {"LevelNo", ToText(challenge->LevelNo)},
        {"TargetName", challenge->TargetName},
        {"TargetTimer", ToText(static_cast<int>(challenge->TargetTimer))},
        {"TargetType", challenge->TargetType},
        {"ChallengeDescription", challenge->ChallengeDescription},
        {"ChallengeStatus", challenge->ChallengeStatus}});
}
void DataManager::UpdateChallengeStatus(std::string playerID, Shared<ChallengeFriends> challenge) {
  QMUserProfileData::PlayerChallengeHistory.Clear();
  // The status is part of the path: ending c7 as Quit gives c7/Quit, distinct from any other
  // ending of c7.
  Tell(OpenStepKind::EndChallenge, challenge->ChallengeID + "/" + challenge->ChallengeStatus,
       {{"ChallengeID", challenge->ChallengeID},
        {"PlayerID", playerID},
        {"ChallengerID", challenge->ChallengerID},
        {"LevelNo", ToText(challenge->LevelNo)},
        {"ChallengeStatus", challenge->ChallengeStatus}});
}
// Whoever tries again has paid the challenger already.
void DataManager::UpdatePlayerChallengeClaimCount(std::string OtherPlayerID) {
  if (CurrentActiveChallenge::IsRetry) return;
  // Taken from the running challenge, so this must be called before that is cleared.
  const Shared<ChallengeFriends>& lost = CurrentActiveChallenge::CurrentChallenge;
  OpenSteps::NoteAndDo({OpenStepKind::AddClaim, OtherPlayerID + "/" + lost->ChallengeID, ""});
}
void DataManager::SendNotification(std::string ReceiverPlayerID, NotificationRequestType requestType,
                                   std::string TargetName) {
  // Without a push manager the notice is dropped and not kept for later, unlike the challenge
  // steps.
  if (!QMPushManager::Instance) return;
  NotificationData notice;
  notice.ReceiverPlayerID = std::move(ReceiverPlayerID);
  // The target goes straight behind the name: Ann and " (Stars)" make "Ann (Stars)".
  notice.SenderPlayerName = userData.PlayerUserName + TargetName;
  notice.RequestType = requestType;
  QMPushManager::Instance->SendNotification(std::move(notice));
}

// The level still stands when this returns, but the challenge is over.
void DataManager::OnChallengeLeftAsync() {
  if (!CurrentActiveChallenge::IsInChallenge) return;
  // A reference of its own keeps the challenge alive through the removal below, even if the
  // current one is let go.
  const Shared<ChallengeFriends> challenge = CurrentActiveChallenge::CurrentChallenge;
  // Must come before UpdateChallengeStatus, which reads it for both the path and the post.
  challenge->ChallengeStatus = "Quit";
  const SaveLater together;
  // The removal is noted before anything is told, but RemoveChallenge comes after the steps that
  // still need the challenge.
  OpenSteps::Note(ChallengeFriendsManager::Removal(userData.PlayerID, challenge->ChallengeID));
  UpdateChallengeStatus(userData.PlayerID, challenge);
  UpdatePlayerChallengeClaimCount(challenge->ChallengerID);
  SendNotification(challenge->ChallengerID, NotificationRequestType::ChallengeFriendsQuit,
                   " (" + challenge->TargetName + ")");
  ChallengeFriendsManager::RemoveChallenge(userData.PlayerID, challenge->ChallengeID);
  SaveLater::Now();
}
void DataManager::DoOpenSteps() { OpenSteps::DoAll(); }

// Friends

void DataManager::SendNotification(std::string ReceiverPlayerID, NotificationRequestType requestType) {
  SendNotification(std::move(ReceiverPlayerID), requestType, "");
}

engine::Task<bool> DataManager::AcceptFriendRequestToDB(std::string OtherPlayerID, std::string myPlayerId) {
  return BecomeFriends(std::move(OtherPlayerID), std::move(myPlayerId));
}

void DataManager::CheckQMUserProfile() {
  if (userData.IsPlayerUserCreated) GetFriendsListFromDB();
}
// Returns without waiting for the answer, so the list may change only later.
void DataManager::GetFriendsListFromDB() { FetchFriends(userData.PlayerID); }

void DataManager::GetFriendsData(List<std::string>& friendIDs, List<std::string>& friendNames,
                                 List<int>& friendAvatars) {
  friendIDs.Clear();
  friendNames.Clear();
  friendAvatars.Clear();
  for (const auto& [id, row] : QMUserProfileData::PlayerFriends) {
    const std::vector<std::string> fields = WebExchange::Fields(row);
    // Left out of all three lists, so that place i is the same friend in each.
    if (fields.size() < 3) continue;
    int avatar = 0;
    // A bad avatar costs only the picture, not the friend: the fields p1, Ann, x give p1, Ann and
    // 0.
    if (!engine::ReadWhole(fields[2], avatar)) {
      engine::Log::Warning("Invalid AvatarID: " + engine::Log::FirstLine(fields[2]));
      avatar = 0;
    }
    friendIDs.Add(fields[0]);
    friendNames.Add(fields[1]);
    friendAvatars.Add(avatar);
  }
}

void DataManager::TurnOffNotify() { QM_Common::SetShown(notifyObj, false); }

}  // namespace ZARN_QOX
