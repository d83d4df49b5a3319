/*
 * Keeps saved games as rows of the shared file, one for each account and name. Open hands out a
 * handle with the account signed in at that moment, and the other operations find their row by the
 * handle alone. Each operation first waits for its answer and then checks the sign-in, so signing
 * out during the wait makes it fail.
 */
#include "platform/SavedGames.h"

#include <stdexcept>

#include "platform/GameAccount.h"
#include "platform/Outside.h"
#include "platform/SharedFile.h"

namespace platform::SavedGames {

namespace {

// The bytes column has no type on purpose of storage: SQLite then keeps a text such as "0123" as
// it is and doesn't turn it into a number.
const SharedFile::Table games("saved_games",
                              "account TEXT, name TEXT, bytes, description, PRIMARY KEY (account, name)");

engine::Task<> AnswerSignedIn(std::string operation) {
  co_await Answer(operation);
  if (!GameAccount::IsSignedIn()) throw std::runtime_error("AuthenticationError");
}

}  // namespace

engine::Task<SavedGame> Open(std::string name) {
  co_await AnswerSignedIn("SavedGames.Open");
  const SavedGame game{name, GameAccount::Id()};
  // A game that exists keeps its bytes and description; only a missing one gets a row with empty
  // texts.
  SharedFile::Do("INSERT OR IGNORE INTO saved_games VALUES (?, ?, '', '')", {game.account, name});
  co_return game;
}
engine::Task<std::optional<std::string>> Read(SavedGame game) {
  co_await AnswerSignedIn("SavedGames.Read");
  const auto rows =
      SharedFile::Do("SELECT bytes FROM saved_games WHERE account = ? AND name = ?", {game.account, game.name});
  if (rows.empty() || !rows[0][0].IsText()) co_return std::nullopt;  // deleted since it was opened
  co_return rows[0][0].Text();
}
engine::Task<> Commit(SavedGame game, std::string bytes, std::string description) {
  co_await AnswerSignedIn("SavedGames.Commit");
  // Replacing, not updating, means that a game deleted since it was opened comes back with this
  // commit.
  SharedFile::Do("INSERT OR REPLACE INTO saved_games VALUES (?, ?, ?, ?)",
                 {game.account, game.name, std::move(bytes), std::move(description)});
}
engine::Task<> Delete(SavedGame game) {
  co_await AnswerSignedIn("SavedGames.Delete");
  SharedFile::Do("DELETE FROM saved_games WHERE account = ? AND name = ?", {game.account, game.name});
}

}  // namespace platform::SavedGames
