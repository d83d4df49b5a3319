#pragma once
#include <optional>
#include <string>

#include "engine/Task.h"

// What the player's account keeps for all their devices. Operations that fail throw std::runtime_error with the name of
// the status; signed out, all of them do.
namespace platform::SavedGames {

struct SavedGame {
  std::string name, account;  // it stays that account's, whoever signs in meanwhile
};
engine::Task<SavedGame> Open(std::string name);  // makes a missing one
// Empty when it was never written; none when there are no bytes at all.
engine::Task<std::optional<std::string>> Read(SavedGame game);
engine::Task<> Commit(SavedGame game, std::string bytes, std::string description);  // the last one counts
engine::Task<> Delete(SavedGame game);

}  // namespace platform::SavedGames
