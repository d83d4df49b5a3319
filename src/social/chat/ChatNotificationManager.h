/*
 * Describes one notice and the component that sends it; Tell is static so that it also works after
 * the chat screen has gone.
 */
#pragma once
#include "engine/Component.h"
#include "engine/Task.h"
#include "social/webservice/NotificationData.h"

namespace ZARN_QOX {

struct ChatNotificationData {
  // With an empty ReceiverPlayerID nothing is sent.
  std::string ReceiverPlayerID, SenderPlayerName, message;
  NotificationRequestType RequestType = NotificationRequestType::Chat;
};

// Tells a friend that there is a message.
class ChatNotificationManager : public engine::Component {
 public:
  ChatNotificationData chatNotificationData;

  void SendNotification(ChatNotificationData data);
  static engine::Task<> Tell(ChatNotificationData data);
};

}  // namespace ZARN_QOX
