/*
 * Passes Row to COMPONENT; its layout direction stands in the header.
 */
#include "engine/Row.h"

#include "engine/Class.h"

COMPONENT(engine::Row)
