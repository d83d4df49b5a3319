#pragma once
#include "levels/BoardSlot.h"

namespace QM_Common::QM_Level_919 {

// Where a tile of the stove lies.
class Swappuzzle_19 : public BoardSlot {};

}  // namespace QM_Common::QM_Level_919
