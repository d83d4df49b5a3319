/*
 * Registers the stove's slot, which adds nothing to BoardSlot.
 */
#include "levels/919/Swappuzzle_19.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Level_919::Swappuzzle_19)
