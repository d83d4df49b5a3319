/*
 * Answers posts about friendships, friendship requests and ranks from the shared tables. The
 * constants register their scripts at the program's start, and their functions run when a post
 * with their name comes. The searches and ranks are put together from the same pieces: `people` as
 * the source, a condition from PeopleIn, the order in `best` and the values from ValuesOf. These
 * pieces agree on what ?1 to ?5 stand for, so a change to one has to fit the others.
 */
#include <string>

#include "engine/Numbers.h"
#include "platform/SharedFile.h"
#include "platform/SocialService.h"

// Friends, requests for friendship, and who is first among them or among all.
namespace platform::SocialService {

namespace {

// A friendship is two rows, (A, B) and (B, A), so a search by `player` alone finds it from either
// side. Whatever adds or removes one has to treat both.
const SharedFile::Table friends("friends", "player TEXT, friend TEXT, PRIMARY KEY (player, friend)");  // both ways
const SharedFile::Table requests("friend_requests", "id TEXT PRIMARY KEY, sender TEXT, receiver TEXT, status TEXT");

// Everybody as whoever has the key ?1 may see them. Who hides their country has no place for others.
constexpr const char* people =
    "(SELECT id, name, avatar, userId, stars, levels, rowid AS age, IIF(showsCountry OR key = ?1, country, '') AS "
    "country,"
    " IIF(showsCountry OR key = ?1, state, '') AS state, IIF(showsCountry OR key = ?1, city, '') AS city FROM players)";
// Equal stars are decided by levels, equal levels by the smaller row number. getRank compares by
// the same three and has to follow a change here.
constexpr const char* best = " ORDER BY stars DESC, levels DESC, age";

constexpr size_t mostFound = 50, mostRanked = 100;

// The world, or the country, state or city of the player; none when that isn't known.
enum Scope { World, Country, State, City };
// Gives what follows FROM, with a WHERE already in it, so that callers go on with AND. The scope's
// own field must not be empty: `people` shows a hidden place as empty, and an empty search would
// match those who hide theirs. Scope 1 with a country ends in " AND country = ?3"; scope 4 gives
// an empty text.
std::string PeopleIn(int scope, const Post& post) {
  constexpr const char* fields[] = {"", "PlayerCountry", "PlayerState", "PlayerCity"};
  if (scope < World || scope > City || (scope != World && post[fields[scope]].empty())) return "";
  constexpr const char* within[] = {"", " AND country = ?3", " AND country = ?3 AND state = ?4",
                                    " AND country = ?3 AND state = ?4 AND city = ?5"};
  // All are named, so that each statement has the same values.
  return std::string(people) + " WHERE ?2 || ?3 || ?4 || ?5 IS NOT NULL" + within[scope];
}
// In the order of ?1 to ?5 above: key, player, country, state, city.
std::vector<engine::Json> ValuesOf(const Post& post) {
  return {post.Key(), post["PlayerID"], post["PlayerCountry"], post["PlayerState"], post["PlayerCity"]};
}

// The place comes last, in three columns: getRanks counts on that when it puts the rank before
// them.
constexpr const char* friendRow = "SELECT id, name, avatar, userId, stars, levels, country, state, city FROM ";

bool IsPlayer(const std::string& id) { return !SharedFile::Do("SELECT 1 FROM players WHERE id = ?", {id}).empty(); }
constexpr const char* nobody = "Enter valid Friend Player ID";

const Script addFriend("addfriend", "PlayerID", [](const Post& post) -> std::string {
  const std::string player = post["PlayerID"], other = post["FriendPlayerID"];
  if (player == other || !IsPlayer(other)) return nobody;
  // A pair that is there already is skipped and returns no row, which tells a repeated attempt
  // from the first.
  const auto added =
      SharedFile::Do("INSERT OR IGNORE INTO friends VALUES (?1, ?2), (?2, ?1) RETURNING 1", {player, other});
  return added.empty() ? "Already Friends" : "Added Friend";
});

const Script removeFriend("removefriend", "PlayerID", [](const Post& post) -> std::string {
  SharedFile::Do("DELETE FROM friends WHERE (player = ?1 AND friend = ?2) OR (player = ?2 AND friend = ?1)",
                 {post["PlayerID"], post["FriendPlayerID"]});
  return "Successful";
});

// ?1 isn't compared in this statement itself but inside `people`, where it decides whose place is
// shown.
const Script getFriends("getfriends", nullptr, [](const Post& post) {
  Rows rows;
  for (const auto& row : SharedFile::Do(
           std::string(friendRow) + people + " JOIN friends ON friend = id WHERE player = ?2 ORDER BY friends.rowid",
           {post.Key(), post["PlayerID"]}))
    rows.Add(row);
  return rows.Or("You Have No Friends");
});

// Whom the player may want to know: neither friends nor who was asked already.
const Script findFriends("findfriends", nullptr, [](const Post& post) {
  const std::string some = PeopleIn(post.Whole("SearchIndex"), post);
  Rows rows;
  if (!some.empty())
    for (const auto& row :
         SharedFile::Do(friendRow + some +
                            " AND id != ?2 AND id NOT IN (SELECT friend FROM friends WHERE player = ?2) AND id NOT IN"
                            " (SELECT receiver FROM friend_requests WHERE sender = ?2 AND status = 'Pending')" +
                            best + " LIMIT " + engine::ToText(mostFound),
                        ValuesOf(post)))
      rows.Add(row);
  return rows.Or("ERROR");
});

const Script findPlayer("findplayer", nullptr, [](const Post& post) -> std::string {
  const std::string some = PeopleIn(post.Whole("SearchIndex"), post);
  if (some.empty()) return "ERROR";
  // The names alone first: there may be thousands.
  engine::Json found = engine::Json::MakeList();
  // Names are compared here and not in the statement, so the whole scope passes by. It comes in
  // the order of `best`, so the 50 that are kept are the first among those that match.
  for (const auto& row : SharedFile::Do("SELECT name, id FROM " + some + best, ValuesOf(post)))
    if (found.items.size() < mostFound && engine::ContainsFolded(row[0].Text(), post["PlayerUserName"]))
      found.items.push_back(row[1]);
  Rows rows;
  // The ids go in as one JSON list, however many they are. IN doesn't keep the order of that list,
  // so the rows are sorted again.
  for (const auto& row :
       SharedFile::Do(std::string(friendRow) + people + " WHERE id IN (SELECT value FROM json_each(?2))" + best,
                      {post.Key(), found.Write()}))
    rows.Add(row);
  return rows.Or("Player does not exist");
});

// Requests

const Script addRequest("addfriendrequest", "PlayerID", [](const Post& post) -> std::string {
  if (!IsPlayer(post["FriendPlayerID"])) return nobody;
  // The same id again changes nothing, not even the status: the answer may have come first,
  // through updateRequest, and a late request must not set it back.
  SharedFile::Do("INSERT OR IGNORE INTO friend_requests VALUES (?, ?, ?, ?)",
                 {post["FriendRequestID"], post["PlayerID"], post["FriendPlayerID"], post["RequestStatus"]});
  return "Added Friend Request";
});

const Script getRequests("getfriendrequest", nullptr, [](const Post& post) {
  Rows rows;
  for (const auto& row : SharedFile::Do("SELECT receiver, status FROM friend_requests WHERE sender = ? ORDER BY rowid",
                                        {post["PlayerID"]}))
    rows.Add(row);
  return rows.Or("ERROR");
});

// Here the receiver speaks: FriendPlayerID was asked, PlayerID did the asking. An id that belongs
// to another pair fails the WHERE and keeps its status.
const Script updateRequest("updatefriendrequest", "FriendPlayerID", [](const Post& post) -> std::string {
  // It may be answered before it was told: the sender's game tells it at its next start when it was killed.
  SharedFile::Do(
      "INSERT INTO friend_requests VALUES (?, ?, ?, ?) ON CONFLICT (id) DO UPDATE SET status = excluded.status"
      " WHERE sender = excluded.sender AND receiver = excluded.receiver",
      {post["FriendRequestID"], post["PlayerID"], post["FriendPlayerID"], post["RequestStatus"]});
  return "Successful";
});

// Ranks. "SearchBy" is the scope's digit, then 1 for friends only.

std::string RankedIn(const Post& post) {
  // "01" is the world among friends, "20" everybody in the state. A text of another length leaves
  // the scope at -1, for which PeopleIn gives none, so by[1] is read only where it exists.
  const std::string by = post["SearchBy"];
  int scope = -1;
  if (by.size() == 2) engine::ReadWhole(by.substr(0, 1), scope);
  const std::string some = PeopleIn(scope, post);
  if (some.empty() || by[1] != '1') return some;
  // The player is counted in as well, or they would have no rank among their friends.
  return some + " AND (id = ?2 OR id IN (SELECT friend FROM friends WHERE player = ?2))";
}

const Script getRank("getplayerfriendrank", nullptr, [](const Post& post) -> std::string {
  const std::string some = RankedIn(post);
  // Whoever isn't in the scope, as when the posted city isn't the stored one, has no rank in it.
  if (some.empty() || SharedFile::Do("SELECT 1 FROM " + some + " AND id = ?2", ValuesOf(post)).empty()) return "ERROR";
  // Counts who stands at or before the player, so the first gets 1. The triples are compared from
  // left to right: of two with 10 stars and 5 levels, in rows 3 and 7, (10, 5, -3) is the greater,
  // so they rank 1 and 2.
  return SharedFile::Do("SELECT COUNT(*) FROM " + some +
                            " AND (stars, levels, -age) >= (SELECT stars, levels, -rowid FROM players WHERE id = ?2)",
                        ValuesOf(post))[0][0]
      .Write();
});

const Script getRanks("getallplayersfriendsrank", nullptr, [](const Post& post) {
  const std::string some = RankedIn(post);
  Rows rows;
  int rank = 0;
  if (!some.empty())
    for (auto& row : SharedFile::Do(friendRow + some + best + " LIMIT " + engine::ToText(mostRanked), ValuesOf(post))) {
      row.insert(row.end() - 3, ++rank);  // before the place
      rows.Add(row);
    }
  return rows.Or("ERROR");
});

}  // namespace

}  // namespace platform::SocialService
