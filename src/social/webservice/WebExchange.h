#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/Task.h"
#include "engine/Web.h"

// Questions to the players' service and its answers, which are plain text: lists of records, or a sentence that says
// why there is none.
//
//   const Reply reply = co_await WebExchange::Post(DatabaseLink::URLGetFriendsListFromDBLink, {{"PlayerID", id}},
//                                                  {"FETCHING FRIENDS LIST FROM DB", "HTTP"});
//   if (reply.text != "You Have No Friends")
//     for (const std::string& record : WebExchange::Records(reply.text))
//       if (const auto row = ReadRow<FriendRow>(record)) …
namespace ZARN_QOX::WebExchange {

struct Reply {
  engine::WebResult result = engine::WebResult::NoConnection;
  std::string text;  // empty unless all went well: the page of an error is no answer
  bool IsGood() const { return result == engine::WebResult::Success; }
};

// What the log says when it fails: "TQ : ERROR ADDING USER TO DB : …", or "TQ : HTTP ERROR ADDING USER TO DB : …" when
// the service itself refused. Without a name it is "TQ : HttpError : …".
struct Work {
  std::string_view name = "";
  std::string_view refused = "HTTP ERROR";
  std::string_view before = "";  // "DATA MANAGER "
  std::string_view answer = "";  // "REMOVE FRIEND": the log also tells how it was answered
};

// Goes on without its caller; who doesn't need the answer need not wait. The device's key goes with every post.
engine::Task<Reply> Post(std::string script, engine::Web::Form fields, Work work);

std::vector<std::string> Records(std::string_view text);  // empty ones are left out
std::vector<std::string> Fields(std::string_view record);
std::string AsField(std::string typed);  // what a player types can't add fields to their record

}  // namespace ZARN_QOX::WebExchange
