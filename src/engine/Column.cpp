/*
 * Makes this Series along y known to Class::Of.
 */
#include "engine/Column.h"

#include "engine/Class.h"

COMPONENT(engine::Column)
