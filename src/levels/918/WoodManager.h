#pragma once
#include "levels/CellBoard.h"

namespace QM_Common::QM_Level_918 {

// The jetty of the model harbour: its beams lie as the plan shows them, or another way.
class WoodManager : public CellBoard {
 public:
  Ref<SolvingManager> puzzleManager;

  WoodManager() : CellBoard(manner) {}

  FIELDS(puzzleManager)

 private:
  void Report() override { End(puzzleManager, {.marker = "BG4_SolvingCompleted", .reportAfter = 0.4f}); }
  static constexpr Manner manner{.liftsAgain = true, .glideBack = 0};
};

}  // namespace QM_Common::QM_Level_918
