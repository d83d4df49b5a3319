/*
 * Registers the key component, which carries only its text for CS2Manager.
 */
#include "levels/911/ButtonInput.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Level_911::ButtonInput)
