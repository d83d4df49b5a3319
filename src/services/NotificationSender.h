#pragma once
#include "engine/Component.h"

// Where reminders would be sent from while the game runs: nothing sends any yet.
class NotificationSender : public engine::Component {
 public:
  static inline Ref<NotificationSender> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;
};
