#include "engine/Log.h"
#include "platform/GameAccount.h"
#include "platform/ScoreService.h"
#include "state/DataManager.h"
#include "state/UtilityData.h"

// The player at the game services: first their account, and with its code the boards of scores.
namespace ZARN_QOX {

namespace GameAccount = platform::GameAccount;

namespace {

// A task, so that a change of scene or a closed page doesn't leave the player half signed in.
engine::Task<> ContinueSignIn(Ref<DataManager> manager) {
  std::string code;
  try {
    code = co_await GameAccount::AccessCode();
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("No access code: ") + error.what());
    co_return;
  }
  UTF::UtilityData::Token = code;
  if (!manager) co_return;
  co_await manager->SignInWithPlatformGamesAsync(code);
  if (manager) manager->SignInCompleted.Raise();
}

engine::Task<> AskToSignIn(Ref<DataManager> manager) {
  const GameAccount::SignInStatus status = co_await GameAccount::SignIn(true);
  if (manager) manager->ProcessAuthentication(status == GameAccount::SignInStatus::Success);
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

}  // namespace ZARN_QOX
