#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Reminders on phones of the other kind: there are none yet.
class IosNotificationsController : public engine::Component {};

}  // namespace ZARN_QOX
