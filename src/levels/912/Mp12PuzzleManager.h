#pragma once
#include "levels/CellBoard.h"

namespace QM_Common::QM_Level_912 {

// The plates before the star machine's lamp. One that lies there stays.
class Mp12PuzzleManager : public CellBoard {
 public:
  Ref<PuzzleManager> puzzleManager;

  Mp12PuzzleManager() : CellBoard(manner) {}

  FIELDS(puzzleManager)

 private:
  void Report() override { End(puzzleManager, {"PuzzleCompleted", 1}); }
  static constexpr Manner manner{.liftsAgain = false, .glideBack = 1};
};

}  // namespace QM_Common::QM_Level_912
