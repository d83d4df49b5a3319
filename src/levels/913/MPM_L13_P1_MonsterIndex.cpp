/*
 * Registers the monster's row marker with the engine; the header holds its code.
 */
#include "levels/913/MPM_L13_P1_MonsterIndex.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Level_913::MPM_L13_P1_MonsterIndex)
