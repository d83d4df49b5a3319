#include "rewards/SpinWheel.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::SpinWheel)
