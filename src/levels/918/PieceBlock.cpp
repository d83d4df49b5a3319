/*
 * Registers the jetty's piece, which adds nothing to CellPiece.
 */
#include "levels/918/PieceBlock.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Level_918::PieceBlock)
