#include "engine/Text.h"

#include "engine/Class.h"

COMPONENT(engine::Text)
