/*
 * Holds just the COMPONENT line; the header passes the settings to ClickOrderSolving.
 */
#include "levels/906/ClueSolving.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Level_906::ClueSolving)
