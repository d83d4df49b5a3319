#include "social/chat/ChatNotificationManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ChatNotificationManager)

namespace ZARN_QOX {

void ChatNotificationManager::SendNotification(ChatNotificationData) {}

}  // namespace ZARN_QOX
