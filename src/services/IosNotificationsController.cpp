/*
 * Registers the component, which adds nothing to its base class.
 */
#include "services/IosNotificationsController.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::IosNotificationsController)
