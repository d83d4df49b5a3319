#pragma once
#include "levels/SlotBoard.h"

namespace QM_Common::QM_Level_919 {

// The picture on the tiles of the stove.
class Swapmanager_19 : public SlotBoard {
 public:
  Swapmanager_19() : SlotBoard(manner) {}
  void canplay_check(bool can) override { takesClicks = can; }

 private:
  static constexpr Manner manner{.turn = 0, .reportAfter = 1};
};

}  // namespace QM_Common::QM_Level_919
