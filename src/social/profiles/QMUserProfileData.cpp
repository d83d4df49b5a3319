/*
 * Holds what was fetched of other players, in static lists that all pages share. FetchFriends
 * replaces the friends only after a good reply and then forgets the ranks, since those depend on
 * who is a friend.
 */
#include "social/profiles/QMUserProfileData.h"

#include <algorithm>

#include "social/OpenSteps.h"
#include "social/chat/ChatManager.h"
#include "social/webservice/DatabaseLink.h"
#include "social/webservice/Rows.h"
#include "social/webservice/WebExchange.h"

namespace ZARN_QOX {

// The result points into the vector: a later Set that adds a player, or a Clear, makes it invalid.
const std::string* PlayerRows::Find(const std::string& playerID) const {
  const auto found = std::find_if(begin(), end(), [&](const auto& entry) { return entry.first == playerID; });
  return found == end() ? nullptr : &found->second;
}

void PlayerRows::Set(const std::string& playerID, std::string row) {
  // The rows are not const in this method, so the cast is allowed, and writing in place keeps the
  // player's position.
  if (const std::string* known = Find(playerID))
    const_cast<std::string&>(*known) = std::move(row);
  else
    rows.emplace_back(playerID, std::move(row));
}

engine::Task<> QMUserProfileData::FetchFriends(std::string playerID) {
  // Open steps may still change who is a friend, so they go before the question.
  co_await OpenSteps::DoAll();
  const WebExchange::Reply reply = co_await WebExchange::Post(
      DatabaseLink::URLGetFriendsListFromDBLink, {{"PlayerID", playerID}}, {"FETCHING FRIENDS LIST FROM DB", "HTTP"});
  if (!reply.IsGood()) co_return;  // they are friends still
  PlayerFriends.Clear();
  ForgetRanks();
  const bool hasNone = reply.text == "You Have No Friends";
  if (!hasNone)
    for (const std::string& record : WebExchange::Records(reply.text))
      if (const auto row = ReadRow<FriendRow>(record)) PlayerFriends.Set(row->PlayerID, record);
  // An empty list counts only if the service said so; records of which none could be read don't
  // reach the chat.
  if (ChatManager::Instance && (hasNone || !PlayerFriends.IsEmpty())) ChatManager::Instance->FollowFriends();
}

void QMUserProfileData::ForgetRanks() {
  for (PlayerRows* rows :
       {&PlayersInWorldRank, &PlayersInCountryRank, &PlayersInStateRank, &PlayersInCityRank, &PlayersFriendsInWorldRank,
        &PlayersFriendsInCountryRank, &PlayersFriendsInStateRank, &PlayersFriendsInCityRank})
    rows->Clear();
}
void QMUserProfileData::Forget() {
  ForgetRanks();
  PlayerFriends.Clear();
  PlayerChallengeHistory.Clear();
}

}  // namespace ZARN_QOX
