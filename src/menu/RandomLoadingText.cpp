#include "menu/RandomLoadingText.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::RandomLoadingText)
