#include "social/WhoIs.h"

#include "social/profiles/QMUserProfileData.h"
#include "social/webservice/DatabaseLink.h"
#include "social/webservice/Rows.h"
#include "social/webservice/WebExchange.h"

namespace ZARN_QOX {

engine::Task<Somebody> WhoIs(std::string playerID) {
  if (const std::string* known = QMUserProfileData::PlayerFriends.Find(playerID))
    if (const auto row = ReadRow<FriendRow>(*known))
      co_return Somebody{true, true, row->PlayerUserName, row->PlayerCountry, row->PlayerAvatar};
  const WebExchange::Reply reply =
      co_await WebExchange::Post(DatabaseLink::URLGetPlayerFromDBLink, {{"PlayerID", playerID}},
                                 {"FETCHING PLAYER FROM DB", "HTTP", "GET PLAYER FROM BD "});
  const auto row = ReadPlayer(reply.text);
  if (!row) co_return Somebody{.isAnswered = !reply.text.empty()};
  co_return Somebody{true, true, row->PlayerUserName, row->PlayerCountry, row->PlayerAvatar};
}

}  // namespace ZARN_QOX
