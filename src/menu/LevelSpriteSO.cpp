/*
 * Registers LevelSpriteSO with the engine; the type holds just data.
 */
#include "menu/LevelSpriteSO.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::LevelSpriteSO)
