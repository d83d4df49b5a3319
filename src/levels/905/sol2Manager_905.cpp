/*
 * Holds just the COMPONENT line; the skip is in the header.
 */
#include "levels/905/sol2Manager_905.h"

#include "engine/Class.h"

COMPONENT(QM_Common::Qm_Level905::SwapSolving::sol2Manager_905)
