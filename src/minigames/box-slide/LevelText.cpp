/*
 * Applies COMPONENT to LevelText, whose method stands in the header.
 */
#include "minigames/box-slide/LevelText.h"

#include "engine/Class.h"

COMPONENT(QM_Common::Earned_Coins::P11::LevelText)
