#include "tests/engine/playroom/Music.h"

#include "engine/Class.h"

COMPONENT(playroom::Music)
