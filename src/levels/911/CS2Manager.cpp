/*
 * Registers the ticket machine, whose code and marker stand in its header.
 */
#include "levels/911/CS2Manager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Level_911::CS2Manager)
