/*
 * Registers the stove's board as a component; its manner stands in the class.
 */
#include "levels/919/Swapmanager_19.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Level_919::Swapmanager_19)
