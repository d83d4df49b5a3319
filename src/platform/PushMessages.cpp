/*
 * Passes messages between devices through a table in the shared file. A post from a sender becomes
 * a row addressed to a token, and the copy that owns the token polls once a frame, takes its rows
 * out and raises OnReceived for each. Polling starts with the first request for the token, so
 * handlers should be attached before that. The token itself reaches other players through the
 * scripts that store it with a player and look it up again.
 */
#include "platform/PushMessages.h"

#include "engine/Log.h"
#include "engine/Preferences.h"
#include "engine/Web.h"
#include "platform/Option.h"
#include "platform/Outside.h"
#include "platform/SharedFile.h"
#include "platform/SocialService.h"
#include "platform/UniqueId.h"

namespace platform::PushMessages {

namespace {

const SharedFile::Table messages("push_messages",
                                 "number INTEGER PRIMARY KEY, token TEXT, sender TEXT, type TEXT, body TEXT");
const Option openedBy("push");
constexpr const char *kept = "pushToken", *title = "Canvora Vanished";

std::string OwnToken() {
  std::string token = engine::Preferences::Text(kept);
  if (token.empty()) engine::Preferences::Set(kept, token = MakeUniqueId());
  return token;
}

// Reading and deleting are one piece of work: a message that another copy inserts between the two
// statements would otherwise be deleted without having been read.
std::vector<SharedFile::Row> Take(const std::string& token) {
  std::vector<SharedFile::Row> taken;
  // Mostly there is none, and reading keeps nobody waiting.
  if (SharedFile::Do("SELECT 1 FROM push_messages WHERE token = ? LIMIT 1", {token}).empty()) return taken;
  SharedFile::Together([&] {
    taken = SharedFile::Do("SELECT sender, type, body FROM push_messages WHERE token = ? ORDER BY number", {token});
    SharedFile::Do("DELETE FROM push_messages WHERE token = ?", {token});
  });
  return taken;
}

engine::Task<> Receive(std::string token) {
  if (!openedBy.empty()) OnReceived.Raise({.sender = {}, .type = openedBy, .title = {}, .body = {}, .isOpened = true});
  // Zero matches no version, because SharedFile counts its connections from 1 in the upper bits,
  // so the first pass looks in any case.
  for (long seen = 0;;) {
    co_await engine::NextFrame();
    try {
      const long version = SharedFile::Version();
      // While the network is away, seen stays as it was, so the change is still noticed once it is
      // back.
      if (version == seen || !engine::Web::IsReachable()) continue;
      seen = version;
      for (const SharedFile::Row& row : Take(token))
        OnReceived.Raise({.sender = row[0].Text(), .type = row[1].Text(), .title = title, .body = row[2].Text()});
    } catch (const std::exception& error) {
      seen = 0;  // the file is locked: what has come is taken later
      engine::Log::Error(error.what());
    }
  }
}

// What players post

using SocialService::Post;
using SocialService::Script;

const Script storeToken("adduser", "PlayerID", [](const Post& post) -> std::string {
  SharedFile::Do("UPDATE players SET pushToken = ? WHERE id = ?", {post["TokenID"], post["PlayerID"]});
  return "Successful";
});
const Script getToken("getplayertokenid", nullptr, [](const Post& post) -> std::string {
  const auto rows = SharedFile::Do("SELECT pushToken FROM players WHERE id = ?", {post["PlayerID"]});
  return rows.empty() ? "" : rows[0][0].Text();
});
// The row is selected from players, so a token that no player has stored inserts nothing, and the
// answer is the same.
const Script relay("fcmnot", nullptr, [](const Post& post) -> std::string {
  SharedFile::Do(
      "INSERT INTO push_messages (token, sender, type, body)"
      " SELECT ?1, (SELECT id FROM players WHERE key = ?2), ?3, ?4 FROM players WHERE pushToken = ?1",
      {post["TokenID"], post.Key(), post["Type"], post["Body"]});
  return "Successful";
});

}  // namespace

std::string Opener() { return openedBy; }

engine::Task<std::string> Token() {
  co_await Answer("PushMessages.Token");
  const std::string token = OwnToken();
  static bool isReceiving = false;
  // One loop serves the whole run, however often the token is asked for. The first request drops
  // what had gathered before it; Receive is not awaited, since its loop has no end.
  if (!std::exchange(isReceiving, true)) {
    Take(token);
    Receive(token);
  }
  co_return token;
}

}  // namespace platform::PushMessages
