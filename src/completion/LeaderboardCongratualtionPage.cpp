/*
 * On the first frame the page takes one of two paths: whoever is signed out only reads the board
 * anonymously, while anyone else first reports a time and then reads the board back. Reporting
 * runs from Report through AddScore or AddScoreSkiped to AddedScore, which starts LoadPlayers and
 * LoadCurrentPlayer. The requests share LeaderboardId, so it has to be set before the first of
 * them. Both lists of players end in ShowPage, which fills the rows that the scene provides.
 */
#include "completion/LeaderboardCongratualtionPage.h"

#include "completion/ScoreRows.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "level/hud/CurrentActiveChallenge.h"
#include "platform/GameAccount.h"
#include "platform/ScoreService.h"
#include "state/SceneParts.h"
#include "state/ScoresResponse.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::LeaderboardCongratualtionPage)

using namespace UTF;
using platform::GameAccount::IsSignedIn;
using QM_Common::SetShown;
using QM_Common::Write;

namespace ZARN_QOX {

static DataManager& Manager() { return *DataManager::Instance; }

void LeaderboardCongratualtionPage::OnEnabled() {
  shown.Join(&DataManager::SignInCompleted, this, &LeaderboardCongratualtionPage::LoignCheck);
}
void LeaderboardCongratualtionPage::OnDisabled() {
  shown.Leave();
  // Report may read the flag well after the first frame, once the score service has answered, so
  // it is cleared only here.
  UtilityData::LEVEL_SKIPED = 0;  // it was about this level alone
}

void LeaderboardCongratualtionPage::OnFirstFrame() {
  // Leaving before the buttons are bound keeps a challenge from reporting a time and from opening
  // the board by hand.
  if (CurrentActiveChallenge::IsInChallenge) return;
  QM_Common::Bind(this, EngineLeaderboardBtn, &LeaderboardCongratualtionPage::EnableLeaderboard);
  QM_Common::Bind(this, LoginBtn, &LeaderboardCongratualtionPage::LoignBtnFunc);
  // LeaderboardTesting sends a signed-out player down the reporting path as well.
  if (!IsSignedIn() && !UtilityData::LeaderboardTesting) {
    Start(LoadNotSignedIn());
  } else if (LeaderboardId = ScoreRows::BoardOfLevel(); !LeaderboardId.empty()) {
    // Whoever had no network when the game started becomes known to the boards only now.
    if (platform::ScoreService::IsSignedIn())
      Report();
    else
      Manager().ServerCodeCallBack(this, [this](bool) { Report(); });
  }
}

// The player's time

void LeaderboardCongratualtionPage::Report() {
  // Exactly 1, which LevelSettingsPage::LevelSkip sets, counts as skipped.
  UtilityData::LEVEL_SKIPED == 1 ? AddScoreSkiped(LeaderboardId) : AddScore(LeaderboardId);
}
void LeaderboardCongratualtionPage::AddScore(std::string leaderboardId) {
  // BestTime is in whole seconds and this board in milliseconds: 83 becomes 83000.
  const int score = ConvertSecondsToMilliseconds(static_cast<float>(ScoreRows::BestTime()));
  engine::Log::Info("milliseconds: " + engine::ToText(score));
  Manager().AddScore(score, std::move(leaderboardId), this, [this] { AddedScore(); });
}
void LeaderboardCongratualtionPage::AddScoreSkiped(std::string leaderboardId) {
  engine::Log::Info("addscore");
  Manager().AddScore(GetRandomSecondsBetween15And20Minutes() * 1000, std::move(leaderboardId), this,
                     [this] { AddedScore(); });
}
int LeaderboardCongratualtionPage::ConvertSecondsToMilliseconds(float seconds) {
  return engine::RoundToInt(seconds * 1000);
}
int LeaderboardCongratualtionPage::GetRandomSecondsBetween15And20Minutes() { return ScoreRows::SecondsOfSkipped(); }

// Runs once the score has been handed in, so that what is read now can include it. Neither routine
// waits for the other: the list appears even if the player's own place can't be found.
void LeaderboardCongratualtionPage::AddedScore() {
  Start(LoadPlayers(LeaderboardId));
  Start(LoadCurrentPlayer());
}

// What the board shows

engine::Routine LeaderboardCongratualtionPage::LoadPlayers(std::string leaderboardId) {
  engine::Log::Info(leaderboardId);
  const Shared<ScoresResponse> page = co_await Manager().GetScoresPlayers(leaderboardId);
  if (!page) co_return;  // a blank board is better than one that says that nobody is there
  SetShown(leaderboardObj, true);
  ShowPage(*page, playersObj, playerName, playerScore);
}
// A missing entry or a score that is no time leaves the labels as they are, and an exception ends
// in a warning.
engine::Routine LeaderboardCongratualtionPage::LoadCurrentPlayer() {
  try {
    const Shared<PlayerData> own = co_await Manager().GetPlayerScore(LeaderboardId);
    const std::optional<int> time = own ? ScoreRows::TimeOf(own->Score) : std::nullopt;
    if (!time) co_return;
    for (const auto& label : {playerNameText, playerNameBigText}) ScoreRows::WriteName(label, own->PlayerName);
    for (const auto& label : {playerScoreText, playerScoreBigText}) Write(label, ScoreRows::Written(*time));
    // Rank counts from 0 here: a rank of 0 is written as 1.
    for (const auto& label : {playerRankText, playerRankBigText}) Write(label, own->Rank + 1);
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("The player's own place is not known: ") + error.what());
  }
}
engine::Routine LeaderboardCongratualtionPage::LoadNotSignedIn() {
  // The first frame fills in LeaderboardId only on the other path, so this one does it itself.
  LeaderboardId = ScoreRows::BoardOfLevel();
  if (LeaderboardId.empty()) co_return;
  const Shared<ScoresResponse> page = co_await Manager().AnonymousSignInGetScore(LeaderboardId);
  if (!page) co_return;
  SetShown(leaderboardObjNotLoggedIn, true);
  ShowPage(*page, playersObjNotLoggedIn, playerNameNotLoggedIn, playerScoreNotLoggedIn);
}
void LeaderboardCongratualtionPage::ShowPage(const ScoresResponse& page, const List<Ref<Object>>& rows,
                                             const List<Ref<engine::Text>>& names,
                                             const List<Ref<engine::Text>>& times) {
  int row = 0;
  for (const PlayerData& player : page.Results) {
    const std::optional<int> time = ScoreRows::TimeOf(player.Score);
    // An entry passed over takes no row: if the second of three results is no time, the third
    // lands in row 1, right below the first.
    if (!time) continue;
    if (!rows.IsIndex(row)) break;
    SetShown(rows[row], true);
    if (names.IsIndex(row)) ScoreRows::WriteName(names[row], player.PlayerName);
    if (times.IsIndex(row)) Write(times[row], ScoreRows::Written(*time));
    ++row;
  }
  if (row > 0) SetShown(EngineLeaderboardBtn, true);
}
void LeaderboardCongratualtionPage::EnableLeaderboard() {
  SetShown(leaderboardObj, IsSignedIn());
  if (!IsSignedIn()) SetShown(leaderboardObjNotLoggedIn, true);
}

// Signing in

void LeaderboardCongratualtionPage::LoignBtnFunc() { Manager().StartSignIn(); }
void LeaderboardCongratualtionPage::LoignCheck() { SetShown(LoginBtn, !IsSignedIn()); }
engine::Routine LeaderboardCongratualtionPage::IOSLogin() {
  if (IsSignedIn()) co_return;
  if (co_await platform::GameAccount::SignIn(true) != platform::GameAccount::SignInStatus::Success) {
    engine::Log::Warning("Authentication failed");
    co_return;
  }
  // These steps come before the score service is asked, so its failure still leaves the account
  // signed in and the choice saved.
  Manager().InvokeUIUpdate();
  Manager().gameData.LoginDontShowAgainValue = true;
  Manager().SaveGameData();
  try {
    co_await platform::ScoreService::SignInWithoutName();
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("Anonymous sign-in failed: ") + error.what());
  }
}

}  // namespace ZARN_QOX
