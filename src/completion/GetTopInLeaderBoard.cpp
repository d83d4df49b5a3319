/*
 * Shows a small panel with the fastest players of the current level, read from the device's board,
 * the server's board or the bridge. Loadtop3Player starts the reads, and each entry that comes
 * back goes through ShowRow, which opens the panel and writes one row. LoadTopLeaderboardScoreCor
 * shows a single player instead, once, and makes the game wait. A press away from the panel's
 * buttons ends in Close, which resumes the game. A read that fails gives an empty list, so it
 * opens nothing.
 */
#include "level/hud/GetTopInLeaderBoard.h"

#include "completion/DeviceBoards.h"
#include "completion/LeaderboardManager.h"
#include "completion/ScoreRows.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Pointer.h"
#include "engine/Scenes.h"
#include "engine/Time.h"
#include "level/BaseLevelManager.h"
#include "level/story/TaskManager.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/ScoresResponse.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::GetTopInLeaderBoard)

using namespace UTF;
using engine::ToText;
using engine::Log::Info;
using platform::GameAccount::IsSignedIn;
using QM_Common::SetShown;

namespace ZARN_QOX {

namespace {

std::string BoardOfDevice() { return DeviceBoards::Of(DataManager::Instance->gameData.CurrentLevel); }

// The sign-in may outlast the component that asked for it, so owner is tested after the wait. With
// an empty onComplete the result is only logged.
engine::Task<> SignIn(Ref<engine::Entity> owner, std::function<void(bool)> onComplete) {
  using platform::GameAccount::SignInStatus;
  const bool isIn = co_await platform::GameAccount::SignIn(true) == SignInStatus::Success;
  if (isIn)
    Info("User authenticated successfully with Game Center.");
  else
    engine::Log::Warning("Failed to authenticate user with Game Center.");
  if (owner && onComplete) onComplete(isIn);
}

}  // namespace

void GetTopInLeaderBoard::OnCreated() {
  baseLevelManager = engine::Scenes::Find<QM_Common::BaseLevelManager>();
  if (!baseLevelManager) return;
  baseLevelManager->getTopInLeaderBoard = this;
  if (baseLevelManager->TaskManager) baseLevelManager->TaskManager->getTopInLeaderBoard = this;
}
void GetTopInLeaderBoard::OnFirstFrame() {
  QM_Common::Bind(this, exitBtn, &GetTopInLeaderBoard::Close);
  QM_Common::Bind(this, leaderBoardBtn, &GetTopInLeaderBoard::ShowBoardOfDevice);
}

// It goes with the player's next press, which does what it was meant for. What is pressed while something covers the
// panel, twice perhaps, doesn't count: nobody has read it then.
void GetTopInLeaderBoard::OnFrame() {
  using engine::Pointer;
  constexpr double doubleClick = 0.5;  // seconds
  // Both exchanges run before the first return, so the press count and the cover are brought up to
  // date each frame. Otherwise an old press would pass for a new one once the panel appears.
  const int before = std::exchange(presses, Pointer::PressCount());
  const bool isShown = LeaderboardObjs && LeaderboardObjs->IsActive();
  engine::Vector2 middle;
  // What a short press has opened lies over the panel already.
  const bool wasCovered = std::exchange(isCovered, !isShown || !Pointer::WhatCovers(*LeaderboardObjs, middle).empty());
  if (presses == before || !isShown) return;
  const double now = engine::Time::Real();
  // A press under cover is ignored and so are others in the half second after it: with one at 10.0
  // s, a press at 10.3 does nothing and one at 10.6 can close the panel. A hidden panel counts as
  // covered, so the press that brings it up doesn't close it.
  if (wasCovered) coveredAt = now;
  if (now - coveredAt < doubleClick) return;
  const Object* const pressed = Pointer::TopmostAt(Pointer::At());
  // The panel itself is not a button: only an object below it in the tree keeps it open when
  // pressed.
  const bool isOnButton = pressed && pressed != LeaderboardObjs.Get() && pressed->IsBelow(*LeaderboardObjs);
  if (!isOnButton) Close();
}
void GetTopInLeaderBoard::OnDisabled() { engine::Time::SetScale(1); }

void GetTopInLeaderBoard::Close() {
  DataManager::Instance->ResumeGame();
  Hide();
}
void GetTopInLeaderBoard::Hide() { SetShown(LeaderboardObjs, false); }
void GetTopInLeaderBoard::ShowBoardOfDevice() {
  Info("showleaderboard");
  if (!BoardOfDevice().empty()) platform::GameAccount::ShowBoard(BoardOfDevice());
}

void GetTopInLeaderBoard::Loadtop3Player() {
  Info("SHOW POPUP LEADERBOARD");
  // Levels count from 1 and the list from 0, so level 1 is looked up at index 0. A bad index stops
  // only the device's read; the server's board is still tried.
  const int index = DataManager::Instance->gameData.CurrentLevel - 1;
  if (!UtilityData::allLeaderBoard().IsIndex(index))
    Info("Index out of range: " + ToText(index));
  else if (DeviceBoards::MayRead(BoardOfDevice()))
    Start(LoadOfDevice(BoardOfDevice()));
  if (!IsSignedIn() && !UtilityData::LeaderboardTesting) return;
  if (ScoreRows::BoardOfLevel().empty()) return;
  // The server's board is read with a token. If there is none, ServerCodeCallBack goes first, and
  // the read starts only when it answers true.
  if (!UtilityData::Token.empty()) {
    Start(LoadOfLevel());
    return;
  }
  DataManager::Instance->ServerCodeCallBack(this, [this](bool isIn) {
    if (isIn) Start(LoadOfLevel());
  });
}

// An empty board has nothing to show.
engine::Routine GetTopInLeaderBoard::LoadOfLevel() {
  const std::string board = ScoreRows::BoardOfLevel();
  Info(board);
  const Shared<ScoresResponse> page = co_await DataManager::Instance->GetScoresPlayers(board);
  if (!page) co_return;
  int row = 0;
  for (const PlayerData& player : page->Results) {
    if (row == 3) break;
    // An entry whose score gives no time takes no row. If the second of four is unreadable, the
    // first, third and fourth fill rows 0, 1 and 2.
    if (const std::optional<int> time = ScoreRows::TimeOf(player.Score))
      ShowRow(row++, player.PlayerName, ScoreRows::Written(*time));
  }
}
engine::Routine GetTopInLeaderBoard::LoadOfDevice(std::string board) {
  userNames.Clear();
  scores.Clear();
  ranks.Clear();
  for (const DeviceBoards::Place& place : co_await ReadBoard(board, UtilityData::LEADERBOARD_FETCH_DATA_PEOPLE)) {
    userNames.Add(place.name);
    scores.Add(place.time);
    ranks.Add(place.rank);
  }
  Info("All data loaded. " + ToText(userNames.Count()));
  for (int row = 0; row < 3 && userNames.IsIndex(row); ++row)
    ShowRow(row, userNames[row], ScoreRows::Written(scores[row]));
}
engine::Task<std::vector<DeviceBoards::Place>> GetTopInLeaderBoard::ReadBoard(std::string board, int count) {
  try {
    std::vector<DeviceBoards::Place> places = co_await DeviceBoards::Read(std::move(board), count);
    Info("Leaderboard loaded successfully!");
    co_return places;
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("Failed to load leaderboard: ") + error.what());
  }
  co_return {};
}

// The panel opens here and not when a read starts, so it stays hidden until there is an entry. The
// row counts from 0 and must exist in both lists of texts.
void GetTopInLeaderBoard::ShowRow(int row, const std::string& name, const std::string& time) {
  SetShown(LeaderboardObjs, true);
  if (!userNamesTexts.IsIndex(row) || !scoreNamesTexts.IsIndex(row)) return Info("Index out of range: " + ToText(row));
  userNamesTexts[row]->Owner().Activate(true);
  scoreNamesTexts[row]->Owner().Activate(true);
  ScoreRows::WriteName(userNamesTexts[row], name);
  scoreNamesTexts[row]->Write(time);
}

// Through the bridge to the device's own service

void GetTopInLeaderBoard::UpdateLeaderBoardIOS(int index, const std::string& userName, int seconds) {
  Info("GetTop" + userName + ToText(seconds) + ToText(index));
  ShowRow(index, userName, UtilityClass::SecondsToHoursFormat(seconds));
}
void GetTopInLeaderBoard::LoadTopInLeaderboardScoresIOS(std::string, int) {
  if (!leaderboardManager && IsSignedIn()) return engine::Log::Error("LeaderboardManager not found in the scene.");
  if (DeviceBoards::MayRead(BoardOfDevice())) leaderboardManager->FetchLeaderboard(BoardOfDevice(), 10);
}
void GetTopInLeaderBoard::AuthenticateUser(std::function<void(bool)> onComplete) {
  SignIn(this, std::move(onComplete));
}

// The fastest alone, a while after the level's beginning. The game waits until the player has seen it.

engine::Routine GetTopInLeaderBoard::LoadTopLeaderboardScoreCor(std::string leaderboardID, int numOfPlayers) {
  constexpr int least = UtilityData::LEADERBOARD_REPORT_RESTRICT_VALUE;
  if (!DeviceBoards::MayRead(leaderboardID)) co_return;
  // The time is tested before oneTimeSet is touched, so an impossible entry doesn't use the flag
  // up. The first possible one is kept, and later calls don't replace it.
  for (const DeviceBoards::Place& place : co_await ReadBoard(leaderboardID, numOfPlayers))
    if (place.time > least && !std::exchange(oneTimeSet, true)) {
      PlayerName = place.name;
      ScoreInt = place.time;
      Score = ScoreRows::Written(place.time);
    }
  // The seven seconds begin when the board has answered: after a read of 2 seconds the panel comes
  // 9 seconds after the call. ScoreInt at or below the limit means that no entry was good enough.
  co_await engine::Seconds(7);
  if (ScoreInt <= least || std::exchange(oneTimeShow, true)) co_return;
  SetShown(LeaderboardObjs, true);
  ScoreRows::WriteName(PlayerNameText, PlayerName);
  QM_Common::Write(ScoreNameText, Score);
  CallLater(&GetTopInLeaderBoard::Hide, 10);
  co_await engine::Seconds(1);
  // The player may have closed the panel within that second. Pausing then would leave the game
  // waiting with nothing on screen to resume it.
  if (LeaderboardObjs && LeaderboardObjs->IsSetActive()) DataManager::Instance->PassGame();
}

}  // namespace ZARN_QOX
