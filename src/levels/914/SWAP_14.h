#pragma once
#include "levels/BoardSlot.h"

namespace QM_Common::QM_Level_914 {

// Where a piece of the moon lies.
class SWAP_14 : public BoardSlot {};

}  // namespace QM_Common::QM_Level_914
