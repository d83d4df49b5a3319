/*
 * Holds only the COMPONENT line of PointSlot, whose code is in its header.
 */
#include "level/puzzles/PointSlot.h"

#include "engine/Class.h"

COMPONENT(QM_Common::PointSlot)
