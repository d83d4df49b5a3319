#include "engine/Sprite.h"

#include "engine/Class.h"

COMPONENT(engine::Sprite)
