/*
 * Answers the leaderboard calls without doing anything, so callers get neither scores nor an
 * error.
 */
#include "level/hud/GetTopInLeaderBoard.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::GetTopInLeaderBoard)

namespace ZARN_QOX {

void GetTopInLeaderBoard::Loadtop3Player() {}
void GetTopInLeaderBoard::UpdateLeaderBoardIOS(int, const std::string&, int) {}
void GetTopInLeaderBoard::LoadTopInLeaderboardScoresIOS(std::string, int) {}
// The co_return makes this a coroutine that ends without waiting.
engine::Routine GetTopInLeaderBoard::LoadTopLeaderboardScoreCor(std::string, int) { co_return; }
// The callback is dropped uncalled, so nothing may depend on its answer.
void GetTopInLeaderBoard::AuthenticateUser(std::function<void(bool)>) {}

}  // namespace ZARN_QOX
