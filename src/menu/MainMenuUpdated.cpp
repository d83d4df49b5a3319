#include "menu/MainMenuUpdated.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::MainMenuUpdated)
