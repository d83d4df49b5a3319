#include "rewards/PiggyBank.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::PiggyBank)
