/*
 * Registers the component, which stands outside the namespaces.
 */
#include "services/NotificationSender.h"

#include "engine/Class.h"

COMPONENT(NotificationSender)
