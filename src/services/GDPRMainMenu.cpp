/*
 * Registers a component whose whole behaviour comes from ConsentForm.
 */
#include "services/GDPRMainMenu.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::GDPRMainMenu)
