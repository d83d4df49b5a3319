/*
 * Registers the panel of a level's fastest players as a component.
 */
#include "level/hud/GetTopInLeaderBoard.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::GetTopInLeaderBoard)
