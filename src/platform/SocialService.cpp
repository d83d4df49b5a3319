/*
 * Takes a form posted to a local address, finds the script that the address names and gives back
 * its text as a web answer. Scripts enter a common map when their constants are constructed, here
 * and in the other files of the service. Answer checks the speaker's key before it runs a script,
 * and does both inside one SharedFile::Together. The scripts in this file keep the players' own
 * rows; Post reads their fields and Rows writes their records.
 */
#include "platform/SocialService.h"

#include <algorithm>
#include <map>
#include <random>

#include "engine/Numbers.h"
#include "platform/Documents.h"
#include "platform/Outside.h"
#include "platform/SharedFile.h"

using engine::Json;

namespace platform::SocialService {

namespace {

// `key` is what proves who is speaking, and UNIQUE lets addPlayer find a player by it. `device`
// proves nothing by itself: checkDevice wants the key with it.
const SharedFile::Table players(
    "players",
    "id TEXT PRIMARY KEY, key TEXT UNIQUE, device TEXT, pushToken TEXT, name TEXT, userId TEXT,"
    " avatar INTEGER DEFAULT 0, stars INTEGER DEFAULT 0, levels INTEGER DEFAULT 0, admin INTEGER DEFAULT 0,"
    " country TEXT DEFAULT '', state TEXT DEFAULT '', city TEXT DEFAULT '', showsCountry INTEGER DEFAULT 1, coins "
    "INTEGER DEFAULT 0,"
    " blocksAdverts INTEGER DEFAULT 0, claims INTEGER DEFAULT 0, toldClaims INTEGER DEFAULT 0");

// `speaker` is null for scripts that need no key. `answer` is a plain function pointer, so a
// script's lambda can't capture anything.
struct Known {
  const char* speaker;
  std::string (*answer)(const Post& post);
};
// Scripts are registered from several files while the program's constants are constructed, in an
// order that C++ leaves open. A static inside a function is made at its first use, so the map is
// there for whichever comes first.
std::map<std::string, Known>& Scripts() {
  static std::map<std::string, Known> scripts;
  return scripts;
}

engine::WebAnswer Refuse(int status, const std::string& why) {
  return {.result = engine::WebResult::HttpError,
          .status = status,
          .body = {},
          .error = "HTTP/1.1 " + engine::ToText(status) + " " + why};
}

// "local:social/new/addfriend.php"
std::string NameOf(const std::string& address) {
  // Folders before the name don't matter: the example gives "addfriend". Without a slash, npos + 1
  // is 0 and the name begins at the start; without ".php" the length is huge and substr takes all
  // the rest.
  const size_t begin = address.rfind('/') + 1;
  return address.substr(begin, address.rfind(".php") - begin);
}

// Read out and typed by people, so nothing in it looks like something else.
std::string MakePlayerId() {
  // I, O, 0 and 1 are left out. The 32 characters that remain divide the range of random_device
  // evenly, so the remainder favours none, and eight of them make 2^40 ids.
  constexpr std::string_view letters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
  constexpr size_t length = 8;
  std::random_device chance;
  std::string id;
  while (id.size() < length) id += letters[chance() % letters.size()];
  return id;
}

// Thrown by MustBeFrom, from whatever depth of a script, and turned into a 403 by Answer.
struct Forbidden {};

bool IsThere(const std::string& player) {
  return !SharedFile::Do("SELECT 1 FROM players WHERE id = ?", {player}).empty();
}

constexpr const char *successful = "Successful", *nobody = "Player does not exist";

// The same key gets the same player again: the first reply may have been lost.
const Script addPlayer("addplayer", nullptr, [](const Post& post) -> std::string {
  // Without this, all who send no key would share one player.
  if (post.Key().empty()) return "";
  const Json key = post.Key(), userId = post["PlayerUserID"], name = post["PlayerUserName"];
  // The UPDATE returns a row when the key is known. Otherwise a new id is tried until one is free:
  // an id in use makes the INSERT return nothing. The key can't be what stops it, since the UPDATE
  // has just found none.
  if (SharedFile::Do("UPDATE players SET userId = ?, name = ? WHERE key = ? RETURNING id", {userId, name, key}).empty())
    for (bool isMade = false; !isMade;)
      isMade = !SharedFile::Do("INSERT OR IGNORE INTO players (id, key, userId, name) VALUES (?, ?, ?, ?) RETURNING id",
                               {MakePlayerId(), key, userId, name})
                    .empty();
  return SharedFile::Do("SELECT id FROM players WHERE key = ?", {key})[0][0].Text();
});

const Script updatePlayer("updateplayer", "PlayerID", [](const Post& post) -> std::string {
  // Writes all five fields, so one that is missing from the post empties its column or sets it to
  // 0.
  SharedFile::Do("UPDATE players SET userId = ?, name = ?, avatar = ?, stars = ?, levels = ? WHERE id = ?",
                 {post["PlayerUserID"], post["PlayerUserName"], post.Whole("PlayerAvatar"),
                  post.Whole("PlayerStarCount"), post.Whole("PlayerLevelCount"), post["PlayerID"]});
  return successful;
});

// Anybody may ask for anybody. The key isn't demanded, it just decides whether a hidden country is
// shown, which is to its owner.
const Script getPlayer("getplayer", nullptr, [](const Post& post) {
  Rows rows;
  for (const auto& row : SharedFile::Do("SELECT id, name, avatar, userId, stars, levels, admin,"
                                        " IIF(showsCountry OR key = ?, country, '') FROM players WHERE id = ?",
                                        {post.Key(), post["PlayerID"]}))
    rows.Add(row);
  return rows.Or(nobody);
});

const Script checkDevice("checkplayerdeviceid", nullptr, [](const Post& post) -> std::string {
  const auto rows =
      SharedFile::Do("SELECT id FROM players WHERE device = ? AND key = ?", {post["DeviceID"], post.Key()});
  return rows.empty() ? "ID Does Not Exist" : rows[0][0].Text();
});

const Script addDevice("addplayerdeviceid", "PlayerID", [](const Post& post) -> std::string {
  SharedFile::Do("UPDATE players SET device = ? WHERE id = ?", {post["DeviceID"], post["PlayerID"]});
  return successful;
});

// The post brings the new total, not a difference, so sending it twice does no harm.
const Script updateCoins("updateplayergoldcoincount", "PlayerID", [](const Post& post) -> std::string {
  SharedFile::Do("UPDATE players SET coins = ? WHERE id = ?", {post.Whole("PlayerGoldCoinCount"), post["PlayerID"]});
  return successful;
});

const Script updateLocation("updateplayerlocation", "PlayerID", [](const Post& post) -> std::string {
  // A hidden place is stored all the same; the queries that read it leave it out. A missing
  // visibility is read as 0 and hides it.
  SharedFile::Do("UPDATE players SET country = ?, state = ?, city = ?, showsCountry = ? WHERE id = ?",
                 {post["PlayerCountry"], post["PlayerState"], post["PlayerCity"],
                  post.Whole("PlayerCountryVisibility") != 0, post["PlayerID"]});
  return successful;
});

const Script updateAdBlock("updateadblockuser", "PlayerID", [](const Post& post) -> std::string {
  SharedFile::Do("UPDATE players SET blocksAdverts = ? WHERE id = ?", {post.Whole("AdBlockUser"), post["PlayerID"]});
  return successful;
});

const Script deletePlayer("deleteplayer", "PlayerID", [](const Post& post) -> std::string {
  const Json id = post["PlayerID"];
  // The id can stand on either side of a friendship, a request or a challenge, so both columns are
  // searched.
  for (const char* statement : {"DELETE FROM players WHERE id = ?1", "DELETE FROM friends WHERE ?1 IN (player, friend)",
                                "DELETE FROM friend_requests WHERE ?1 IN (sender, receiver)",
                                "DELETE FROM challenges WHERE ?1 IN (challenger, challenged)"})
    SharedFile::Do(statement, {id});
  Documents::Forget(id.Text());
  return successful;
});

}  // namespace

std::string Post::operator[](std::string_view field) const {
  // When a field was posted twice, the first one counts.
  const auto found = std::ranges::find(form, field, [](const auto& entry) { return std::string_view(entry.first); });
  return found == form.end() ? "" : found->second;
}
int Post::Whole(std::string_view field) const {
  int number = 0;
  return engine::ReadWhole((*this)[field], number) ? number : 0;
}

// An unknown player is refused like a wrong key. Scripts without a speaker can call this for a
// part of their work, as updateClaims does for "Reset".
void Post::MustBeFrom(const std::string& player) const {
  if (SharedFile::Do("SELECT 1 FROM players WHERE id = ? AND key = ?", {player, Key()}).empty()) throw Forbidden();
}

// `name` is the file name in the address without ".php". A second script of the same name would
// replace the first.
Script::Script(const char* name, const char* speaker, std::string (*answer)(const Post& post)) {
  Scripts()[name] = {speaker, answer};
}

void Rows::Add(const std::vector<Json>& fields) {
  for (size_t i = 0; i < fields.size(); ++i) {
    // Texts go in without quotes, none as nothing, and the rest as JSON writes it. Replacing "|"
    // keeps a text from forming a separator: {"A|b", 3} becomes "A/b|--|--|3|---|---|".
    std::string field = fields[i].IsText() ? fields[i].Text() : fields[i].IsNone() ? "" : fields[i].Write();
    std::ranges::replace(field, '|', '/');
    text += (i == 0 ? "" : "|--|--|") + field;
  }
  text += "|---|---|";
}

engine::WebAnswer Answer(const std::string& address, const engine::Web::Form& form) {
  const std::string name = NameOf(address);
  const auto found = Scripts().find(name);
  if (found == Scripts().end()) return Refuse(404, "Not Found");
  // Asked before the shared tables are touched, so a 503 leaves them as they were.
  if (const std::string failure = FailureOf("SocialService." + name); !failure.empty()) return Refuse(503, failure);
  const Known& script = found->second;
  const Post post(form);
  engine::WebAnswer answer{.result = engine::WebResult::Success, .status = 200, .body = {}, .error = {}};
  try {
    // The key check and the script belong to the same unit, so the player can't change between
    // them.
    SharedFile::Together([&] {
      if (script.speaker) {
        // An unknown speaker gets an ordinary reply with status 200, which the game can read as
        // text; a known one with the wrong key gets a 403.
        if (!IsThere(post[script.speaker])) return void(answer.body = nobody);
        post.MustBeFrom(post[script.speaker]);
      }
      answer.body = script.answer(post);
    });
  } catch (const Forbidden&) {
    return Refuse(403, "Forbidden");
  }
  return answer;
}

void Serve() { engine::Web::Serve("local:social/", Answer); }

}  // namespace platform::SocialService
