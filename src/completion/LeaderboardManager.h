#pragma once
#include <optional>

#include "engine/Component.h"

namespace ZARN_QOX {

class LeaderBoardEffect;
class GetTopInLeaderBoard;

// An entry as the device's service sends it.
struct LeaderboardEntry {
  int rank = 0;
  long value = 0;  // whole seconds
  std::string userName;
  FIELDS(rank, value, userName)
};

// The bridge to the boards of devices that have a service of their own: it asks, and hands what comes back to the board
// that is on screen, at the end of a level or inside one. The service calls the four answers by name, with JSON.
class LeaderboardManager : public engine::Component {
 public:
  Ref<LeaderBoardEffect> leaderboardEffect;
  Ref<GetTopInLeaderBoard> getTopInLeaderBoard;
  int topcount = 0;  // entries in the last list

  void FetchLeaderboard(const std::string& leaderboardID, int topN);
  void FetchLeaderboardFriends(const std::string& leaderboardID, int topN);
  void FetchCurrentUserScore(const std::string& leaderboardID);
  bool CanShowLeaderBoard() const { return topcount > 0; }

  void OnTopLeaderboardScoresLoaded(std::string reply);
  void OnFriendsLeaderboardScoresLoaded(std::string reply);
  void OnCurrentUserScoreLoaded(std::string reply);
  void OnLeaderboardLoadFailed(std::string error);

  FIELDS(leaderboardEffect, getTopInLeaderBoard, topcount)
  REQUIRED()
  OPERATIONS(OnTopLeaderboardScoresLoaded, OnFriendsLeaderboardScoresLoaded, OnCurrentUserScoreLoaded,
             OnLeaderboardLoadFailed)

 private:
  // None when the text can't be read, which counts as a failed load.
  std::optional<List<LeaderboardEntry>> Read(const std::string& reply);
};

}  // namespace ZARN_QOX
