/*
 * Cancels the one reminder whose id is kept in the preferences. The key is deleted after that, so
 * a second call finds nothing and only logs it.
 */
#include "services/NativeNotificationController.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Preferences.h"
#include "platform/Notices.h"

COMPONENT(ZARN_QOX::NativeNotificationController)

namespace ZARN_QOX {

void NativeNotificationController::CancelScheduledNotification() {
  constexpr const char* key = "notificationId";
  const int id = engine::Preferences::Whole(key, -1);
  // The default for a missing key, so -1 can't serve as a real id.
  if (id == -1) {
    engine::Log::Info("No scheduled notification found to cancel.");
    return;
  }
  platform::Notices::Cancel(id);
  engine::Log::Info("Android notification with ID: " + engine::ToText(id) + " has been canceled.");
  engine::Preferences::Delete(key);
}

void NativeNotificationController::RetriveNotificationInfo() { platform::Notices::Opener(); }

}  // namespace ZARN_QOX
