/*
 * Only the COMPONENT line stands here; the header's OnEnabled hides the object after one second.
 */
#include "minigames/hub/HeartBroken.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::HeartBroken)
