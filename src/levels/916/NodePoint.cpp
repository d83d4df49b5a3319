/*
 * Applies COMPONENT to the gem place, whose neighbour list the header declares.
 */
#include "levels/916/NodePoint.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Level_916::NodePoint)
