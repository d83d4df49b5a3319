/*
 * Hides its object one second after it is enabled.
 */
#include "minigames/marble-run/EffectManager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Extra_3::EffectManager)
