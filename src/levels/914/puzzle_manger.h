#pragma once
#include "levels/SlotBoard.h"

namespace QM_Common::QM_Level_914 {

// The moon above the dial of grandmother's clock: its pieces turn while they change their places.
class puzzle_manger : public SlotBoard {
 public:
  puzzle_manger() : SlotBoard(manner) {}
  void canplay_check(bool isPaused) override { takesClicks = !isPaused; }

 private:
  static constexpr Manner manner{.turn = -45, .reportAfter = 0.5f};
};

}  // namespace QM_Common::QM_Level_914
