#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/Type.h"

// The records that the players' service answers with. Their fields come in the order of FIELDS.
namespace ZARN_QOX {

struct PlayerRow {
  std::string PlayerID, PlayerUserName;
  int PlayerAvatar = 0;
  std::string PlayerUserID;
  int PlayerStarCount = 0, PlayerLevelCount = 0, IsAdmin = 0;
  std::string PlayerCountry;
  FIELDS(PlayerID, PlayerUserName, PlayerAvatar, PlayerUserID, PlayerStarCount, PlayerLevelCount, IsAdmin,
         PlayerCountry)
  static constexpr size_t least = 7;  // fields
};

// A friend, or somebody who may become one.
struct FriendRow {
  std::string PlayerID, PlayerUserName;
  int PlayerAvatar = 0;
  std::string PlayerUserID;
  int PlayerStarCount = 0, PlayerLevelCount = 0;
  std::string PlayerCountry, PlayerState, PlayerCity;
  FIELDS(PlayerID, PlayerUserName, PlayerAvatar, PlayerUserID, PlayerStarCount, PlayerLevelCount, PlayerCountry,
         PlayerState, PlayerCity)
  static constexpr size_t least = 9;
};

struct RankRow {
  std::string PlayerID, PlayerUserName;
  int PlayerAvatar = 0;
  std::string PlayerUserID;
  int PlayerStarCount = 0, PlayerLevelCount = 0, PlayerRank = 0;
  std::string PlayerCountry, PlayerState, PlayerCity;
  FIELDS(PlayerID, PlayerUserName, PlayerAvatar, PlayerUserID, PlayerStarCount, PlayerLevelCount, PlayerRank,
         PlayerCountry, PlayerState, PlayerCity)
  static constexpr size_t least = 10;
};

// A challenge that the player has sent.
struct HistoryRow {
  std::string PlayerID;  // of who was challenged
  std::string TargetName;
  int TargetTimer = 0;  // seconds
  std::string ChallengeStatus;
  FIELDS(PlayerID, TargetName, TargetTimer, ChallengeStatus)
  static constexpr size_t least = 4;
};

namespace detail {
bool ReadRow(std::string_view record, const std::vector<engine::Member>& members, size_t least, void* row);
}

// None, and one line in the log, for a record with too few fields or a number that is none.
template <class Row>
std::optional<Row> ReadRow(std::string_view record) {
  Row row;
  if (!detail::ReadRow(record, engine::MembersOf<Row>(), Row::least, &row)) return {};
  return row;
}

// Who it is that "getplayer" was asked for; none when the answer names nobody.
inline constexpr const char* nobody = "Player does not exist";
std::optional<PlayerRow> ReadPlayer(std::string_view answer);

}  // namespace ZARN_QOX
