/*
 * Asks for leave to show notices, registers the channel and schedules notices in it.
 */
#include "services/AndroidNotificationController.h"

#include "engine/Class.h"
#include "platform/Notices.h"

COMPONENT(ZARN_QOX::AndroidNotificationController)

namespace ZARN_QOX {

namespace {
// Registering and scheduling must use the same id, as Android files each notice under a registered
// channel.
constexpr const char* channel = "channel_id";
}

void AndroidNotificationController::RequestAuthorization() {
  if (!platform::Notices::IsAllowed()) platform::Notices::AskWhetherAllowed();
}
void AndroidNotificationController::RegisterNotification() {
  platform::Notices::Register({channel, "Default Channel", "Generic notifications"});
}
void AndroidNotificationController::SendNotification(std::string title, std::string text, int fireTimeInSeconds) {
  // The delay counts from this call: 3600 means one hour from now.
  platform::Notices::Schedule({.title = std::move(title),
                               .text = std::move(text),
                               .time = engine::DateTime::Now().AddSeconds(fireTimeInSeconds),
                               .channel = channel});
}

}  // namespace ZARN_QOX
