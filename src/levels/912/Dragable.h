#pragma once
#include "levels/CellPiece.h"

namespace QM_Common::QM_Level_912 {

// A star plate.
class Dragable : public CellPiece {
 public:
  static constexpr bool onlyFullName = true;
};

}  // namespace QM_Common::QM_Level_912
