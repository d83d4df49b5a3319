/*
 * Registers the machine's keypad with the engine; the header holds its code.
 */
#include "levels/914/S4Manager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Level_914::S4Manager)
