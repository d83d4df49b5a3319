#include "services/AndroidNotificationController.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::AndroidNotificationController)

namespace ZARN_QOX {

void AndroidNotificationController::RequestAuthorization() {}
void AndroidNotificationController::RegisterNotification() {}
void AndroidNotificationController::SendNotification(std::string /*title*/, std::string /*text*/,
                                                     int /*fireTimeInSeconds*/) {}

}  // namespace ZARN_QOX
