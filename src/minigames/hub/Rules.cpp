/*
 * Only the COMPONENT line stands here; the header stops and restarts time.
 */
#include "minigames/hub/Rules.h"

#include "engine/Class.h"

COMPONENT(QM_Common::Rules)
