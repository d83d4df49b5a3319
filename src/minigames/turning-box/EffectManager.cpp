/*
 * Registers the component that destroys its object after a delay or when disabled.
 */
#include "minigames/turning-box/EffectManager.h"

#include "engine/Class.h"

COMPONENT(QM::ExtraPuzzle_2::EffectManager)
