/*
 * Makes the class known to Class::Of, which Component::GetClass relies on.
 */
#include "engine/Clipping.h"

#include "engine/Class.h"

COMPONENT(engine::Clipping)
