/*
 * Signs the player in at the device's game account, trades the account's access code for a session
 * at the score service, and adds and reads scores there. StartSignIn leads through
 * ProcessAuthentication to SignInWithAccessCode, which leaves the code in UtilityData::Token and
 * hands it to the service; SignInCompleted is raised after that. The tasks run on after the call
 * that started them, so those that need the manager afterwards test a Ref to it. Failures of the
 * score service are caught and logged, except in GetPlayerScore.
 */
#include <functional>

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "platform/GameAccount.h"
#include "platform/ScoreService.h"
#include "platform/Settings.h"
#include "state/DataManager.h"
#include "state/ScoresResponse.h"
#include "state/UtilityData.h"

// The player at the game services: first their account, and with its code the boards of scores.
namespace ZARN_QOX {

namespace GameAccount = platform::GameAccount;

namespace {

// A task, so that a change of scene or a closed page doesn't leave the player half signed in.
engine::Task<> ContinueSignIn(Ref<DataManager> manager) {
  if (co_await DataManager::SignInWithAccessCode() && manager) manager->SignInCompleted.Raise();
}

engine::Task<> AskToSignIn(Ref<DataManager> manager) {
  const GameAccount::SignInStatus status = co_await GameAccount::SignIn(true);
  if (manager) manager->ProcessAuthentication(status == GameAccount::SignInStatus::Success);
}

// Drops the call when its owner has gone.
template <class... Args>
std::function<void(Args...)> Owned(engine::Entity* owner, std::function<void(Args...)> call) {
  // An empty call is handed back empty, so that Report can still see that there is none; wrapped,
  // it would count as callable. Without an owner the call runs unconditionally.
  if (!owner || !call) return call;
  return [owner = Ref<engine::Entity>(owner), call = std::move(call)](Args... args) {
    if (owner) call(args...);
  };
}

// Answers complete once on either way and without testing it, so it must be callable. If the
// manager has gone, the event is left out but the answer is still given.
engine::Task<> AskForCode(Ref<DataManager> manager, std::function<void(bool)> complete) {
  if (!co_await DataManager::SignInWithAccessCode()) {
    engine::Log::Warning("Failed to get authorization code.");
    complete(false);
    co_return;
  }
  if (manager) manager->SignInCompleted.Raise();
  const bool isIn = platform::ScoreService::IsSignedIn();
  if (isIn) engine::Log::Info("Sign-in completed successfully.");
  complete(isIn);
}

// Takes its texts by value because it runs on after AddScore has returned. The callback comes
// last: if adding or renaming fails, it is left out.
engine::Task<> Report(int score, std::string board, std::function<void()> callback) {
  try {
    co_await platform::ScoreService::Add(std::move(board), score);
    if (GameAccount::IsSignedIn()) co_await platform::ScoreService::Rename(GameAccount::Name());
    if (callback) callback();
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("An error occurred while adding the score: ") + error.what());
  }
}

PlayerData FromEntry(const platform::ScoreService::Entry& entry) {
  return {.PlayerId = entry.playerId,
          .PlayerName = entry.playerName,
          .Rank = entry.rank,
          .Score = entry.score,
          .UpdatedTime = {},
          .Metadata = entry.metadata};
}
Shared<ScoresResponse> PageOf(const std::vector<platform::ScoreService::Entry>& entries) {
  Shared<ScoresResponse> page = Shared<ScoresResponse>::New();
  for (const auto& entry : entries) page->Results.Add(FromEntry(entry));
  // Both numbers are those of the entries fetched, not of the whole board: 10 entries give Total
  // 10 and Limit 10.
  page->Total = page->Limit = page->Results.Count();
  return page;
}

}  // namespace

void DataManager::StartSignIn() {
  engine::Log::Info("Signing in to the game services.");
  AskToSignIn(this);
}

void DataManager::ProcessAuthentication(bool success) {
  if (success) ContinueSignIn(this);
}

engine::Task<void> DataManager::SignInWithPlatformGamesAsync(std::string authCode) {
  try {
    co_await platform::ScoreService::SignIn(std::move(authCode));
    engine::Log::Info("Sign-in is successful.");
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("Sign-in failed: ") + error.what());
  }
}

// On failure Token keeps what it held before, since the exception comes ahead of the assignment.
engine::Task<bool> DataManager::FetchAccessCode() {
  try {
    UTF::UtilityData::Token = co_await GameAccount::AccessCode();
    co_return true;
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("No access code: ") + error.what());
    co_return false;
  }
}
// True means that a code was fetched; a refusal by the service is logged in
// SignInWithPlatformGamesAsync and doesn't show here. Whoever needs to know asks
// ScoreService::IsSignedIn, as AskForCode does.
engine::Task<bool> DataManager::SignInWithAccessCode() {
  if (!co_await FetchAccessCode()) co_return false;
  if (const Ref<DataManager> manager = Instance)
    co_await manager->SignInWithPlatformGamesAsync(UTF::UtilityData::Token);
  co_return true;
}

void DataManager::ServerCodeCallBack(engine::Entity* owner, std::function<void(bool)> complete) {
  AskForCode(this, Owned(owner, std::move(complete)));
}

engine::Task<void> DataManager::LinkWithPlatformGamesAsync(std::string authCode) {
  // Handlers are tried in order, so the one for AlreadyLinked stands ahead of the general one to
  // keep its own message.
  try {
    co_await platform::ScoreService::Link(std::move(authCode));
    engine::Log::Info("Link is successful.");
  } catch (const platform::ScoreService::AlreadyLinked&) {
    engine::Log::Warning("This user is already linked with another account. Log in instead.");
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("Link failed: ") + error.what());
  }
}

engine::Task<void> DataManager::AuthenticateWithIosSocialAsync(Ref<engine::Entity> owner,
                                                               std::function<void(bool)> callback) {
  // Taken before the first wait, because a bare this can't be tested afterwards. If the manager or
  // the owner has gone by then, callback isn't called at all.
  const Ref<DataManager> manager = this;
  const bool isIn =
      GameAccount::IsSignedIn() || co_await GameAccount::SignIn(true) == GameAccount::SignInStatus::Success;
  engine::Log::Info(isIn ? "The player is known to the game services." : "Nobody has signed in.");
  if (!manager || !owner) co_return;
  if (isIn)
    co_await manager->SignInToCoreWithIosSocialAnonymous(owner, callback);
  else
    callback(false);
}
engine::Task<void> DataManager::SignInToCoreWithIosSocialAnonymous(Ref<engine::Entity> owner,
                                                                   std::function<void(bool)> callback) {
  try {
    if (!platform::ScoreService::IsSignedIn()) co_await platform::ScoreService::SignInWithoutName();
    engine::Log::Info("User is signed in anonymously.");
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("Request Failed Exception: ") + error.what());
  }
  // Asks the service instead of noting the outcome above, so a session from earlier counts as well
  // as a new one.
  if (owner) callback(platform::ScoreService::IsSignedIn());
}

// Scores are times in milliseconds. Nobody finishes a level within a minute, so such a time is not reported.

std::string DataManager::GetLeaderboardID() {
  const int chapter = gameData.CurrentLevelCategory;
  if (!ChapterFields::Of(chapter)) return "";
  std::string prefix = platform::Settings::Text("levelBoards");
  // The mark gives way to the chapter counted from 1: chapter 0 turns "board{chapter}" into
  // "board1". std::size counts the closing zero of the literal, so 10 - 1 gives the 9 characters
  // to replace. A text without the mark is returned as it is.
  if (const size_t place = prefix.find("{chapter}"); place != prefix.npos)
    prefix.replace(place, std::size("{chapter}") - 1, engine::ToText(chapter + 1));
  return prefix;
}

void DataManager::AddScore(int score, std::string leaderboardId, engine::Entity* owner,
                           std::function<void()> callback) {
  // A score equal to the limit is dropped too, and then callback isn't called.
  if (score > UTF::UtilityData::LEADERBOARD_REPORT_RESTRICT_VALUE)
    Report(score, std::move(leaderboardId), Owned(owner, std::move(callback)));
}

// nullptr says that reading failed; a board without entries gives a page with Total 0.
engine::Task<Shared<ScoresResponse>> DataManager::GetScoresPlayers(std::string leaderboardId) {
  try {
    co_return PageOf(co_await platform::ScoreService::Page(std::move(leaderboardId)));
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("An error occurred while getting scores: ") + error.what());
  }
  co_return nullptr;
}
// Nothing is caught here: a failure is thrown where the task is awaited.
engine::Task<Shared<PlayerData>> DataManager::GetPlayerScore(std::string leaderboardId) {
  co_return Shared<PlayerData>::New(FromEntry(co_await platform::ScoreService::Own(std::move(leaderboardId))));
}
// A session that is already open is kept. A failed sign-in ends in nullptr, just as a failed
// reading does.
engine::Task<Shared<ScoresResponse>> DataManager::AnonymousSignInGetScore(std::string leaderboardId) {
  try {
    if (!platform::ScoreService::IsSignedIn()) {
      co_await platform::ScoreService::SignInWithoutName();
      engine::Log::Info("Successfully signed in anonymously.");
    }
    co_return PageOf(co_await platform::ScoreService::Page(std::move(leaderboardId)));
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("Failed to retrieve player score: ") + error.what());
  }
  co_return nullptr;
}

}  // namespace ZARN_QOX
