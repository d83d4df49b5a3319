#pragma once
#include "levels/CellPiece.h"

namespace QM_Common::QM_Level_918 {

// Some beams of the jetty, nailed together.
class PieceBlock : public CellPiece {};

}  // namespace QM_Common::QM_Level_918
