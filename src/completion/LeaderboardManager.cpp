/*
 * Requests go out to the device's service and return nothing; its answers come back later as JSON
 * text, each to a method of its own. A list passes through Read, which keeps the entries that
 * EntryOf accepts. While the congratulation page is up, a top list fills the rows from 1 on and
 * then asks for the player's own score, whose answer fills row 0. Otherwise at most three entries
 * go to the board inside the level.
 */
#include "completion/LeaderboardManager.h"

#include <algorithm>

#include "completion/CongratulationPage.h"
#include "completion/GameCenterNative.h"
#include "completion/LeaderBoardEffect.h"
#include "completion/ScoreRows.h"
#include "engine/Class.h"
#include "engine/Json.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "level/hud/GetTopInLeaderBoard.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::LeaderboardManager)

using engine::Json;
using engine::ToText;
using engine::Log::Info;

namespace ZARN_QOX {

namespace {

void LogEntry(const char* pattern, const LeaderboardEntry& entry) {
  Info(engine::Format(pattern, {ToText(entry.rank), entry.userName, engine::ToText(entry.value)}));
}
// Narrowing to int loses nothing, since EntryOf lets through only values from 0 up to the largest
// int.
std::string TimeOf(const LeaderboardEntry& entry) {
  return UTF::UtilityClass::SecondsToHoursFormat(static_cast<int>(entry.value));
}
std::optional<LeaderboardEntry> EntryOf(const Json& json) {
  // The order matters, so that a number is taken only from a value known to be whole: 95 passes,
  // 9.5 stops at IsWhole and -5 at TimeOf.
  const bool isTime = json["value"].IsWhole() && ScoreRows::TimeOf(json["value"].Number());
  if (isTime && json["userName"].IsText())
    return LeaderboardEntry{json["rank"].Whole(), json["value"].Long(), json["userName"].Text()};
  engine::Log::Warning("An entry of a leaderboard can't be read: " + json.Write());
  return {};
}

}  // namespace

void LeaderboardManager::FetchLeaderboard(const std::string& leaderboardID, int topN) {
  Info("Requesting top " + ToText(topN) + " scores for leaderboard: " + leaderboardID);
  GameCenterNative::FetchLeaderboardScores(leaderboardID, topN);
}
void LeaderboardManager::FetchLeaderboardFriends(const std::string& leaderboardID, int topN) {
  Info("Requesting top " + ToText(topN) + " scores for leaderboard: " + leaderboardID);
  GameCenterNative::FetchFriendsLeaderboardScores(leaderboardID, topN);
}
void LeaderboardManager::FetchCurrentUserScore(const std::string& leaderboardID) {
  Info("Requesting current user's score for leaderboard: " + leaderboardID);
  GameCenterNative::FetchCurrentUserScore(leaderboardID);
}

// None and an empty list differ: none means that OnLeaderboardLoadFailed has already run, so
// callers just return, while an empty list is a readable reply without usable entries.
std::optional<List<LeaderboardEntry>> LeaderboardManager::Read(const std::string& reply) {
  try {
    const Json all = Json::Parse(reply);
    if (!all.IsList()) throw std::runtime_error("the reply is no list");
    List<LeaderboardEntry> entries;
    // One bad entry costs only itself; those after it move up, so a place in the list need not
    // match the rank.
    for (const Json& item : all.items)
      if (const auto entry = EntryOf(item)) entries.Add(*entry);
    return entries;
  } catch (const std::exception& error) {
    OnLeaderboardLoadFailed(error.what());
    return {};
  }
}

void LeaderboardManager::OnTopLeaderboardScoresLoaded(std::string reply) {
  const auto entries = Read(reply);
  if (!entries) return;
  topcount = entries->Count();
  Info("Leaderboard fetched successfully. " + ToText(topcount));
  if (!CongratulationPage::isInCongratulationPage) {
    for (int i = 0; i < std::min(topcount, 3); ++i) {
      const LeaderboardEntry& entry = (*entries)[i];
      LogEntry("Rank GetTop Leaderboard: {0}, Name: {1}, Score: {2}", entry);
      if (getTopInLeaderBoard)
        getTopInLeaderBoard->UpdateLeaderBoardIOS(i, entry.userName, static_cast<int>(entry.value));
    }
    return;
  }
  // Cleared ahead of the check for an empty list, so that a refresh that finds nobody ends too.
  if (leaderboardEffect) leaderboardEffect->isRefreshing = false;
  for (const LeaderboardEntry& entry : *entries) LogEntry("Rank: {0}, Name: {1}, Score: {2}", entry);
  if (!leaderboardEffect || topcount == 0) return;
  leaderboardEffect->Owner().Activate(true);
  for (int i = 0; i < topcount; ++i)  // the first row is the player's
    leaderboardEffect->CreateScoreEntry((*entries)[i].userName, TimeOf((*entries)[i]), i + 1);
  DataManager::Instance->LeaderBoardDataFetched.Raise(true);
  const List<std::string>& boards = UTF::UtilityData::allLeaderBoard();
  // CurrentLevel counts from 1 and the boards from 0: level 3 reads boards[2]. A level outside the
  // list asks for nothing.
  const int index = DataManager::Instance->gameData.CurrentLevel - 1;
  if (boards.IsIndex(index)) FetchCurrentUserScore(boards[index]);
}

void LeaderboardManager::OnFriendsLeaderboardScoresLoaded(std::string reply) {
  const auto entries = Read(reply);
  if (!entries || !CongratulationPage::isInCongratulationPage) return;
  for (int i = 0; i < entries->Count(); ++i) {
    const LeaderboardEntry& entry = (*entries)[i];
    LogEntry("Rank: {0}, Name: {1}, Score: {2}", entry);
    // The row follows the place in the reply, the label the rank: a first entry of rank 4 goes to
    // row 1 as "4.".
    if (leaderboardEffect)
      leaderboardEffect->CreateScoreEntryFriends(entry.userName, TimeOf(entry), ToText(entry.rank) + ".", i + 1);
  }
}

void LeaderboardManager::OnCurrentUserScoreLoaded(std::string reply) {
  std::optional<LeaderboardEntry> own;
  try {
    own = EntryOf(Json::Parse(reply));
  } catch (const std::exception& error) {
    return OnLeaderboardLoadFailed(error.what());
  }
  if (!own) return;
  LogEntry("Current User Rank: {0}, Name: {1}, Score: {2}", *own);
  // Only the name is taken from the reply; the time is the best one kept in the game's own data.
  if (leaderboardEffect)
    leaderboardEffect->CreateScoreEntry(own->userName, UTF::UtilityClass::SecondsToHoursFormat(ScoreRows::BestTime()),
                                        0);
}

void LeaderboardManager::OnLeaderboardLoadFailed(std::string error) {
  if (leaderboardEffect) leaderboardEffect->isRefreshing = false;
  engine::Log::Warning("Failed to load leaderboard scores: " + error);
}

}  // namespace ZARN_QOX
