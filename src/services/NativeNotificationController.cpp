#include "services/NativeNotificationController.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::NativeNotificationController)

namespace ZARN_QOX {

void NativeNotificationController::CancelScheduledNotification() {}
void NativeNotificationController::RetriveNotificationInfo() {}

}  // namespace ZARN_QOX
