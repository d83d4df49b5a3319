#include "social/TrayCount.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::TrayCount)
