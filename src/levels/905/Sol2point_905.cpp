/*
 * Holds just the COMPONENT line for a class without behaviour.
 */
#include "levels/905/Sol2point_905.h"

#include "engine/Class.h"

COMPONENT(QM_Common::Qm_Level905::SwapSolving::Sol2point_905)
