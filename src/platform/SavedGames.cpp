#include "platform/SavedGames.h"

#include <stdexcept>

#include "platform/Outside.h"

namespace platform::SavedGames {

engine::Task<SavedGame> Open(std::string) {
  co_await Answer("SavedGames.Open");
  throw std::runtime_error("AuthenticationError");
}
engine::Task<std::optional<std::string>> Read(SavedGame) {
  co_await Answer("SavedGames.Read");
  throw std::runtime_error("AuthenticationError");
}
engine::Task<> Commit(SavedGame, std::string, std::string) {
  co_await Answer("SavedGames.Commit");
  throw std::runtime_error("AuthenticationError");
}
engine::Task<> Delete(SavedGame) {
  co_await Answer("SavedGames.Delete");
  throw std::runtime_error("AuthenticationError");
}

}  // namespace platform::SavedGames
