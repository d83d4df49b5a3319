#include "social/profiles/QMUserProfileData.h"

#include <algorithm>

namespace ZARN_QOX {

const std::string* PlayerRows::Find(const std::string& playerID) const {
  const auto found = std::find_if(begin(), end(), [&](const auto& entry) { return entry.first == playerID; });
  return found == end() ? nullptr : &found->second;
}

void PlayerRows::Set(const std::string& playerID, std::string row) {
  if (const std::string* known = Find(playerID))
    const_cast<std::string&>(*known) = std::move(row);
  else
    rows.emplace_back(playerID, std::move(row));
}

void QMUserProfileData::Forget() {
  for (PlayerRows* rows :
       {&PlayersInWorldRank, &PlayersInCountryRank, &PlayersInStateRank, &PlayersInCityRank, &PlayersFriendsInWorldRank,
        &PlayersFriendsInCountryRank, &PlayersFriendsInStateRank, &PlayersFriendsInCityRank, &PlayerFriends})
    rows->Clear();
  PlayerChallengeHistory.Clear();
}

}  // namespace ZARN_QOX
