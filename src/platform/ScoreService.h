#pragma once
#include <stdexcept>
#include <string>
#include <vector>

#include "engine/Task.h"

// The core of the game services: boards on which each entry carries data of the game. Operations that fail throw
// std::runtime_error.
namespace platform::ScoreService {

engine::Task<> Start();
bool IsSignedIn();
engine::Task<> SignIn(std::string accessCode);  // of the game account
engine::Task<> SignInWithoutName();
struct AlreadyLinked : std::runtime_error {
  using std::runtime_error::runtime_error;
};
engine::Task<> Link(std::string accessCode);  // throws AlreadyLinked when the account belongs to another player
engine::Task<> Rename(std::string name);

struct Entry {
  std::string playerId, playerName;
  int rank = 0;  // from 0
  double score = 0;
  std::string metadata{};  // as it was given, JSON
};
engine::Task<Entry> Add(std::string board, double score, std::string metadata = "");
engine::Task<std::vector<Entry>> Page(std::string board, int limit = 10);
engine::Task<Entry> Own(std::string board);  // fails for a player who has none

}  // namespace platform::ScoreService
