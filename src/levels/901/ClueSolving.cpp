/*
 * Registers the arrow riddle's component, whose behaviour comes from ClickOrderSolving.
 */
#include "levels/901/ClueSolving.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Level_901::ClueSolving)
