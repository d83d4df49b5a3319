/*
 * Registers the plate as a component; its behaviour comes from CellPiece.
 */
#include "levels/912/Dragable.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Level_912::Dragable)
