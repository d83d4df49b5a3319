/*
 * Hands SWAP_14 to the COMPONENT macro; the class itself adds nothing to BoardSlot.
 */
#include "levels/914/SWAP_14.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Level_914::SWAP_14)
