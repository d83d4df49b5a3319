/*
 * Registers the jetty's board, whose manner and report the header sets.
 */
#include "levels/918/WoodManager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Level_918::WoodManager)
