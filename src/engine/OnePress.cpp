/*
 * Registers OnePress as a component; it has no behaviour of its own.
 */
#include "engine/OnePress.h"

#include "engine/Class.h"

COMPONENT(engine::OnePress)
