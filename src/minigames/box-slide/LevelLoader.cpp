/*
 * Applies COMPONENT to LevelLoader, whose methods stand in the header.
 */
#include "minigames/box-slide/LevelLoader.h"

#include "engine/Class.h"

COMPONENT(QM_Common::Earned_Coins::P11::LevelLoader)
