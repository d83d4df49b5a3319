/*
 * Holds only the COMPONENT line of BaseTextManager, which is otherwise complete in its header.
 */
#include "state/BaseTextManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::BaseTextManager)
