#pragma once
#include <string>
#include <utility>
#include <vector>

#include "engine/List.h"
#include "engine/Task.h"

namespace ZARN_QOX {

// Rows of players as the service sent them, by player id, in the order in which they came.
class PlayerRows {
 public:
  void Set(const std::string& playerID, std::string row);  // a player who is known keeps the place
  const std::string* Find(const std::string& playerID) const;
  bool IsEmpty() const { return rows.empty(); }
  int Count() const { return static_cast<int>(rows.size()); }
  void Clear() { rows.clear(); }
  auto begin() const { return rows.begin(); }
  auto end() const { return rows.end(); }

 private:
  std::vector<std::pair<std::string, std::string>> rows;
};

// What was fetched of other players in this run, for all pages.
struct QMUserProfileData {
  static inline PlayerRows PlayersInWorldRank, PlayersInCountryRank, PlayersInStateRank, PlayersInCityRank;
  static inline PlayerRows PlayersFriendsInWorldRank, PlayersFriendsInCountryRank, PlayersFriendsInStateRank,
      PlayersFriendsInCityRank;
  static inline PlayerRows PlayerFriends;
  static inline List<std::string> PlayerChallengeHistory;

  static engine::Task<> FetchFriends(std::string playerID);  // none when nobody answers
  static void ForgetRanks();                                 // the player has other friends or other stars
  static void Forget();                                      // the next player has others around
};

}  // namespace ZARN_QOX
