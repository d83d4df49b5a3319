#include "menu/WeblinkSO.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::WeblinkSO)
