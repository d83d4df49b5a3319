/*
 * Has no methods: PuzManagerScripts reads the neighbours directly.
 */
#include "levels/907/PointScript.h"

#include "engine/Class.h"

COMPONENT(VANTORI::LEVEL6::Puzzle1::PointScript)
