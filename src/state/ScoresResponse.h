#pragma once
#include <string>

#include "engine/DateTime.h"
#include "engine/List.h"

namespace ZARN_QOX {

// A player's place on a leaderboard.
struct PlayerData {
  std::string PlayerId, PlayerName;
  int Rank = 0;
  double Score = 0;
  engine::DateTime UpdatedTime;
  std::string Metadata;
};

// One page of a leaderboard.
struct ScoresResponse {
  int Limit = 0, Total = 0;
  List<PlayerData> Results;
};

}  // namespace ZARN_QOX
