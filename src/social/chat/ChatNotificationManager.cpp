/*
 * Tells a player's device about a new message in two requests: the first fetches the receiver's
 * token, the second posts the notice to it.
 */
#include "social/chat/ChatNotificationManager.h"

#include "engine/Class.h"
#include "social/webservice/DatabaseLink.h"
#include "social/webservice/WebExchange.h"

COMPONENT(ZARN_QOX::ChatNotificationManager)

namespace ZARN_QOX {

// The message itself is not told: anybody may look at the device.
engine::Task<> ChatNotificationManager::Tell(ChatNotificationData data) {
  if (data.ReceiverPlayerID.empty()) co_return;
  const auto token =
      co_await WebExchange::Post(DatabaseLink::URLGetPlayerTokenIDLink, {{"PlayerID", data.ReceiverPlayerID}}, {});
  // Without a token there is no device to address, so the notice is dropped silently.
  if (token.text.empty()) co_return;
  const engine::Type& kinds = engine::TypeOf<NotificationRequestType>();
  // Nobody waits for this answer, so the sender doesn't learn whether the notice arrived.
  WebExchange::Post(DatabaseLink::URLGetFCMManagerLink,
                    {{"TokenID", token.text},
                     {"Body", data.SenderPlayerName + " Sent a message"},
                     {"Type", std::string(kinds.NameOf(static_cast<int>(data.RequestType)))}},
                    {});
}

void ChatNotificationManager::SendNotification(ChatNotificationData data) {
  // Kept before the data is moved into Tell.
  chatNotificationData = data;
  Tell(std::move(data));
}

}  // namespace ZARN_QOX
