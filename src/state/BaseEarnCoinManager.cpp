/*
 * Holds only the COMPONENT line of BaseEarnCoinManager, whose methods are all pure virtual.
 */
#include "state/BaseEarnCoinManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::BaseEarnCoinManager)
