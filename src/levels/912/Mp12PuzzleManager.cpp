/*
 * Registers the plate board with the engine; its behaviour stands in the header.
 */
#include "levels/912/Mp12PuzzleManager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Level_912::Mp12PuzzleManager)
