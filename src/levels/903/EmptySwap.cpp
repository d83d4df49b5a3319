/*
 * Registers EmptySwap as a component; its behaviour comes from StatueSwap.
 */
#include "levels/903/EmptySwap.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Level_818::SG2::EmptySwap)
