/*
 * Holds only the COMPONENT line of BaseGameManager, whose methods are all pure virtual.
 */
#include "state/BaseGameManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::BaseGameManager)
