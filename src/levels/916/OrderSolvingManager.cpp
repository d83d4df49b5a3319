/*
 * Applies COMPONENT to a riddle whose header supplies its completion marker.
 */
#include "levels/916/OrderSolvingManager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Level_916::OrderSolvingManager)
