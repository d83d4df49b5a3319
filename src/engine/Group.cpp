#include "engine/Group.h"

#include "engine/Class.h"

COMPONENT(engine::Group)
