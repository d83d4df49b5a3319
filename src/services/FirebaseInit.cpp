/*
 * Registers a component that adds nothing to its base class.
 */
#include "services/FirebaseInit.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::FirebaseInit)
