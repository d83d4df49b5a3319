/*
 * Offers reminder operations to pages, and holds the controllers of both platforms and a list of
 * texts. Cancelling works from the id in the preferences and uses neither the controllers nor the
 * list.
 */
#pragma once
#include "engine/Component.h"
#include "services/NotificationContent.h"

namespace ZARN_QOX {

// Declared by name only, which is enough for the references below.
class AndroidNotificationController;
class IosNotificationsController;

// Where pages ask for reminders. None is scheduled yet.
class NativeNotificationController : public engine::Component {
 public:
  static inline Ref<NativeNotificationController> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  Ref<AndroidNotificationController> androidNotificationController;
  Ref<IosNotificationsController> iosNotificationController;
  List<NotificationContent> notifications;

  void ScheduleAndroidNotification() {}
  void CancelScheduledNotification();
  void RetriveNotificationInfo();

  FIELDS(androidNotificationController, iosNotificationController, notifications)
  OPTIONAL(iosNotificationController)
  OPERATIONS(ScheduleAndroidNotification, CancelScheduledNotification, RetriveNotificationInfo)
};

}  // namespace ZARN_QOX
