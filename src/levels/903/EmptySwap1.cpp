/*
 * Registers EmptySwap1 as a component; its behaviour comes from StatueSwap.
 */
#include "levels/903/EmptySwap1.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Level_818::EmptySwap1)
