#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Reminders that the device shows while the game is closed.
class AndroidNotificationController : public engine::Component {
 public:
  void RequestAuthorization();
  void RegisterNotification();
  void SendNotification(std::string title, std::string text, int fireTimeInSeconds);

  OPERATIONS(RequestAuthorization, RegisterNotification, SendNotification)
};

}  // namespace ZARN_QOX
