/*
 * Applies COMPONENT to a class that adds no members of its own.
 */
#include "engine/WayBack.h"

#include "engine/Class.h"

COMPONENT(engine::WayBack)
