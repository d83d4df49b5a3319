/*
 * Sends the player's time to the level's board and then reads back what the panel shows: the
 * player's own rank, the fastest and the friends. The panel's methods pick the board and the unit,
 * and the coroutines in Reader do the waiting, fill the panel's lists and call it back to draw
 * them. Reading follows a report that went through. Boards in milliseconds are read directly,
 * while a report in seconds is followed by a fetch through leaderboardManager.
 */
#include "completion/LeaderBoardEffect.h"
#include "completion/DeviceBoards.h"
#include "completion/LeaderboardManager.h"
#include "completion/ScoreRows.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "platform/GameAccount.h"
#include "state/DataManager.h"
#include "state/UtilityData.h"

// What the panel reports and reads. An answer that is late finds the panel hidden, gone, or asked for something newer.

using namespace UTF;

namespace ZARN_QOX {

namespace GameAccount = platform::GameAccount;
using DeviceBoards::MayRead;
using DeviceBoards::Place;

namespace {

// The unit is the factor that turns a board's number into milliseconds: 95 on a board in seconds
// becomes 95000, and 95000 on the other kind stays as it is.
constexpr int milliseconds = 1, seconds = 1000;  // what a board counts in

int CurrentLevel() { return DataManager::Instance->gameData.CurrentLevel; }
std::string CurrentBoard() { return DeviceBoards::Of(CurrentLevel()); }

}  // namespace

// Its functions are static and take the panel as a Ref by value, so a waiting coroutine can test
// whether the panel still exists, which a plain this could not tell. Being nested, it may use the
// panel's private members.
struct LeaderBoardEffect::Reader {
  using Panel = Ref<LeaderBoardEffect>;

  static void ReportTime(Panel panel, int level, int time, int unit) {
    const std::string board = DeviceBoards::Of(level);
    if (!MayRead(board)) return;
    engine::Log::Info("ReportScore");
    // The time comes in seconds, but the limit is compared in milliseconds for both units. A time
    // of 95 is tested as 95000, then sent as 95 or as 95000.
    const int score = engine::RoundToInt(static_cast<float>(time) * 1000);
    if (score > UtilityData::LEADERBOARD_REPORT_RESTRICT_VALUE)
      Report(panel, board, unit == seconds ? time : score, unit);
  }
  // The reads wait for the report to succeed, so that they can include the new time. After a
  // failure nothing is read and the panel keeps what it shows.
  static engine::Task<> Report(Panel panel, std::string board, int value, int unit) {
    try {
      co_await GameAccount::ReportScore(board, value);
    } catch (const std::exception& error) {
      engine::Log::Warning(std::string("Failed to report score: ") + error.what());
      co_return;
    }
    if (!panel) co_return;
    if (unit == seconds) co_return panel->LeaderBoardFetch();
    panel->GetUserRank(board);
    panel->LoadTopInLeaderboardScores(board, UtilityData::LEADERBOARD_FETCH_DATA_PEOPLE);
  }

  static engine::Task<> Own(Panel panel, std::string board, int unit) {
    try {
      const GameAccount::ScorePage page = co_await GameAccount::Scores(board, 1, GameAccount::From::Player);
      // A player without a score is treated like a failed load: it is logged, and myRank, myScore
      // and the texts stay as they were.
      if (!page.own) throw std::runtime_error("user has no score");
      if (!panel) co_return;
      panel->myRank = page.own->rank;
      panel->myScore = page.own->value * unit;
    } catch (const std::exception& error) {
      engine::Log::Warning(std::string("Failed to load user's leaderboard score: ") + error.what());
      co_return;
    }
    panel->UpdateRank();
  }

  static engine::Task<> Top(Panel panel, std::string board, int count, int unit, void (LeaderBoardEffect::*show)()) {
    // Each load takes a number, and only the newest may fill the lists. If load 5 starts while 4
    // is waiting, 4 finds topLoads at 5 and drops its answer; without this, both would add their
    // entries to the same lists.
    const int load = ++panel->topLoads;
    panel->userNames.Clear();
    panel->scores.Clear();
    panel->ranks.Clear();
    std::vector<Place> places;
    try {
      places = co_await DeviceBoards::Read(board, count, GameAccount::Of::All, unit);
    } catch (const std::exception& error) {
      engine::Log::Warning(std::string("Failed to load leaderboard: ") + error.what());
    }
    // A failed read leaves places empty and ends here too. The lists are already cleared by then,
    // but show isn't called, so the rows on screen aren't redrawn.
    if (!panel || panel->topLoads != load || places.empty()) co_return;
    for (const Place& place : places) {
      panel->userNames.Add(place.name);
      panel->scores.Add(place.time);
      panel->ranks.Add(place.rank);
    }
    (panel.Get()->*show)();
  }
  static engine::Task<> TopAgain(Panel panel, std::string board, int count) {
    panel->isRefreshing = true;
    co_await Top(panel, board, count, milliseconds, &LeaderBoardEffect::AllDataLoadedCallbackRefresh);
    // Top comes back here whether it succeeded, failed or was overtaken, so the flag can't stay
    // set and block later refreshes.
    if (panel) panel->isRefreshing = false;
  }

  static engine::Task<> LogFastest(std::string board) {
    try {
      co_await DeviceBoards::Read(board, 1, GameAccount::Of::All, milliseconds);
    } catch (const std::exception& error) {
      engine::Log::Warning(std::string("Failed to load leaderboard: ") + error.what());
    }
  }

  static engine::Task<> Friends(Panel panel, std::string board, int unit) {
    constexpr int count = 10;
    // Friends have a counter of their own, so loading them doesn't cancel a load of the fastest.
    // An empty answer still reaches the callback, which then draws no rows.
    const int load = ++panel->friendsLoads;
    panel->userNamesFriends.Clear();
    panel->scoresFriends.Clear();
    panel->ranksFriends.Clear();
    std::vector<Place> places;
    try {
      places = co_await DeviceBoards::Read(board, count, GameAccount::Of::Friends, unit);
    } catch (const std::exception& error) {
      engine::Log::Warning(std::string("Failed to load friends leaderboard: ") + error.what());
    }
    if (!panel || panel->friendsLoads != load) co_return;
    for (const Place& place : places) {
      panel->userNamesFriends.Add(place.name);
      panel->scoresFriends.Add(place.time);
      panel->ranksFriends.Add(place.rank);
    }
    panel->AllDataLoadedCallbackFriends();
  }
};

// The player's time. Nobody finishes a level within a minute, so such a time is not reported, and nothing is read.

void LeaderBoardEffect::LoadLeaderBoardData() {
  // The flag decides which time is reported. The panel sets it back to 0 when it is disabled, so
  // it has to be read while the panel is up.
  if (UtilityData::LEVEL_SKIPED == 1)
    LoadOurScoreSkiped(CurrentLevel());
  else
    LoadOurScore(CurrentLevel());
}
void LeaderBoardEffect::LoadOurScore(int level) {
  Reader::ReportTime(this, level, ScoreRows::BestTime(), milliseconds);
}
void LeaderBoardEffect::LoadOurScoreSkiped(int level) {
  Reader::ReportTime(this, level, ScoreRows::SecondsOfSkipped(), milliseconds);
}
void LeaderBoardEffect::LoadOurScoreIOS(int level) { Reader::ReportTime(this, level, ScoreRows::BestTime(), seconds); }
void LeaderBoardEffect::LoadOurScoreSkippedIOS(int level) {
  Reader::ReportTime(this, level, ScoreRows::SecondsOfSkipped(), seconds);
}

void LeaderBoardEffect::GetUserRank(std::string board) {
  if (board.empty()) return engine::Log::Error("Leaderboard ID is invalid or empty.");
  Reader::Own(this, std::move(board), milliseconds);
}
void LeaderBoardEffect::GetUserRankIOS(std::string board) { Reader::Own(this, std::move(board), seconds); }

// The fastest

void LeaderBoardEffect::GetLeaderBoardScore(int index) {
  // The index counts from 0 and boards go by level number, so index 0 reads the board of level 1.
  LoadTopInLeaderboardScores(DeviceBoards::Of(index + 1), UtilityData::LEADERBOARD_FETCH_DATA_PEOPLE);
}
void LeaderBoardEffect::LoadTopInLeaderboardScores(std::string board, int count) {
  if (MayRead(board)) Reader::Top(this, board, count, milliseconds, &LeaderBoardEffect::AllDataLoadedCallback);
}
void LeaderBoardEffect::LoadTopInLeaderboardScoresIOS(std::string board, int count) {
  if (MayRead(board)) Reader::Top(this, board, count, seconds, &LeaderBoardEffect::AllDataLoadedCallback);
}
void LeaderBoardEffect::Refresh() {
  if (!isRefreshing) LoadTopInLeaderboardScoresRefresh(CurrentBoard(), UtilityData::LEADERBOARD_FETCH_DATA_PEOPLE);
}
void LeaderBoardEffect::LoadTopInLeaderboardScoresRefresh(std::string board, int count) {
  // For a board that may not be read the flag becomes false, since no task would start that could
  // clear it. The test for a refresh already under way is in Refresh, so a direct call skips it.
  isRefreshing = MayRead(board);
  if (isRefreshing) Reader::TopAgain(this, board, count);
}
void LeaderBoardEffect::LoadTop1LeaderboardScore() {
  const std::string board = leaderboardID.empty() ? DeviceBoards::Of(1) : leaderboardID;
  if (MayRead(board)) Reader::LogFastest(board);
}

// Friends

void LeaderBoardEffect::LoadTop10FriendsLeaderboardScores() {
  if (MayRead(CurrentBoard())) Reader::Friends(this, CurrentBoard(), milliseconds);
}
void LeaderBoardEffect::LoadTop10FriendsLeaderboardScoresIOS() {
  if (MayRead(CurrentBoard())) Reader::Friends(this, CurrentBoard(), seconds);
}

// Through the bridge to the device's own service, which answers when it likes

void LeaderBoardEffect::LeaderBoardFetch() {
  // This comes before both early returns: a flag left set would make LeaderBoardFetchRefresh
  // return at once from then on. When a request does go out, the flag is left as it is.
  if (!leaderboardManager || CurrentBoard().empty()) isRefreshing = false;  // no answer will come
  if (!leaderboardManager) return engine::Log::Error("LeaderboardManager not found in the scene.");
  if (CurrentBoard().empty()) return;
  constexpr int count = 10;
  leaderboardManager->FetchLeaderboard(CurrentBoard(), count);
  leaderboardManager->FetchLeaderboardFriends(CurrentBoard(), count);
}
void LeaderBoardEffect::LeaderBoardFetchRefresh() {
  if (std::exchange(isRefreshing, true)) return;
  LeaderBoardFetch();
}

void LeaderBoardEffect::ShowLeaderBoardCurrentLevel() {
  engine::Log::Info("showleaderboard");
  if (!CurrentBoard().empty()) GameAccount::ShowBoard(CurrentBoard());
}

}  // namespace ZARN_QOX
