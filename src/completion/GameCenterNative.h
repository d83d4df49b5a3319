#pragma once
#include <string>

// The entry points of the game services on devices of the other make, which answer through LeaderboardManager. Here
// they do nothing, and no answer comes.
namespace ZARN_QOX::GameCenterNative {

inline void FetchLeaderboardScores(const std::string& /*board*/, int /*count*/) {}
inline void FetchFriendsLeaderboardScores(const std::string& /*board*/, int /*count*/) {}
inline void FetchCurrentUserScore(const std::string& /*board*/) {}

}  // namespace ZARN_QOX::GameCenterNative
