/*
 * Runs score boards on top of the shared file. Start must come first, then one of the two ways to
 * sign in, which sets the current player; everything that touches a board or changes a player acts
 * for that one. Each operation waits for its answer before it checks the state, so it sees what
 * holds after the wait. Names lie apart from the scores and are joined when a board is read, which
 * lets a new name show on old entries too.
 */
#include "platform/ScoreService.h"

#include <algorithm>
#include <map>

#include "engine/Preferences.h"
#include "engine/Web.h"
#include "platform/Boards.h"
#include "platform/GameAccount.h"
#include "platform/Outside.h"
#include "platform/SharedFile.h"
#include "platform/UniqueId.h"

namespace platform::ScoreService {

namespace {

const SharedFile::Table players("score_players", "id TEXT PRIMARY KEY, name TEXT, account TEXT UNIQUE");
const Boards boards("score_entries");
constexpr const char* nameless = "scorePlayer";  // the preference that keeps who has signed in without a name

bool isStarted = false;
std::string player;  // who is signed in, by their id here

engine::Task<> Reach(std::string operation) {
  co_await Answer("ScoreService." + operation);
  if (!isStarted) throw std::runtime_error("The services are not initialized.");
  if (!engine::Web::IsReachable()) throw std::runtime_error("The network is not reachable.");
}
// The checks run from the outside in: not started, not reachable, not signed in. The first that
// fails decides the error.
engine::Task<> ReachSignedIn(std::string operation) {
  co_await Reach(operation);
  if (player.empty()) throw std::runtime_error("The player is not signed in.");
}

GameAccount::Person Take(const std::string& accessCode) {
  const auto person = GameAccount::TakeAccessCode(accessCode);
  if (!person) throw std::runtime_error("The access code is not valid.");
  return *person;
}

// The rank is the number of entries already in the list, so the first gets 0 and the third 2.
// Equal scores therefore still have different ranks, in the order that Ranked gives.
std::vector<Entry> All(const std::string& board) {
  std::map<std::string, std::string> names;
  for (const auto& row : SharedFile::Do("SELECT id, name FROM score_players")) names[row[0].Text()] = row[1].Text();
  std::vector<Entry> entries;
  for (const Boards::Entry& entry : boards.Ranked(board))
    entries.push_back({.playerId = entry.player,
                       .playerName = names[entry.player],
                       .rank = static_cast<int>(entries.size()),
                       .score = entry.score,
                       .metadata = entry.metadata});
  return entries;
}

// Goes through the whole ranked board, because the rank comes only from the place in it.
Entry OwnOn(const std::string& board) {
  for (const Entry& entry : All(board))
    if (entry.playerId == player) return entry;
  throw std::runtime_error("The player has no entry on this leaderboard.");
}

}  // namespace

engine::Task<> Start() {
  co_await Answer("ScoreService.Start");
  isStarted = true;
}
bool IsSignedIn() { return !player.empty(); }

engine::Task<> SignIn(std::string accessCode) {
  co_await Reach("SignIn");
  const GameAccount::Person person = Take(accessCode);
  // The account column is unique, so for an account seen before the insert does nothing and the
  // new id is thrown away. The id must then be read back; the row keeps its name too, even one set
  // by Rename.
  SharedFile::Do("INSERT OR IGNORE INTO score_players VALUES (?, ?, ?)", {MakeUniqueId(), person.name, person.id});
  player = SharedFile::Do("SELECT id FROM score_players WHERE account = ?", {person.id}).at(0)[0].Text();
}

engine::Task<> SignInWithoutName() {
  co_await Reach("SignInWithoutName");
  std::string id = engine::Preferences::Text(nameless);
  // The id is kept on this device, so the next sign-in without a name finds the same player and
  // scores.
  if (id.empty()) engine::Preferences::Set(nameless, id = MakeUniqueId());
  // Any number of players may have no account, since SQLite doesn't count NULLs as equal in a
  // unique column. An id beginning with "7f3a" gives the name "Player 7f3a".
  SharedFile::Do("INSERT OR IGNORE INTO score_players VALUES (?, ?, NULL)", {id, "Player " + id.substr(0, 4)});
  player = id;
}

engine::Task<> Link(std::string accessCode) {
  co_await ReachSignedIn("Link");
  const GameAccount::Person person = Take(accessCode);
  // Test and change are one statement, so no other copy can link the account in between. Linking
  // the same pair again returns a row and succeeds; no row comes back when another player has the
  // account.
  const auto rows = SharedFile::Do(
      "UPDATE score_players SET account = ?1 WHERE id = ?2 AND"
      " NOT EXISTS (SELECT 1 FROM score_players WHERE account = ?1 AND id != ?2) RETURNING id",
      {person.id, player});
  if (rows.empty()) throw AlreadyLinked("The account is linked with another player.");
}

engine::Task<> Rename(std::string name) {
  co_await ReachSignedIn("Rename");
  SharedFile::Do("UPDATE score_players SET name = ? WHERE id = ?", {name, player});
}

engine::Task<Entry> Add(std::string board, double score, std::string metadata) {
  co_await ReachSignedIn("Add");
  boards.Add({board, player, score, metadata});
  co_return OwnOn(board);
}
engine::Task<std::vector<Entry>> Page(std::string board, int limit) {
  co_await ReachSignedIn("Page");
  std::vector<Entry> entries = All(board);
  // Only ever shortens: with 4 entries a limit of 10 leaves 4 and a limit of -3 leaves none.
  // Without the minimum, resize would fill up with blank entries.
  entries.resize(std::min(entries.size(), static_cast<size_t>(std::max(limit, 0))));
  co_return entries;
}
engine::Task<Entry> Own(std::string board) {
  co_await ReachSignedIn("Own");
  co_return OwnOn(board);
}

}  // namespace platform::ScoreService
