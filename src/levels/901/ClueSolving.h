#pragma once
#include "levels/ClickOrderSolving.h"

namespace QM_Common::QM_Level_901 {

// The arrows of the lift panel.
class ClueSolving : public ClickOrderSolving {
 public:
  ClueSolving() : ClickOrderSolving(manner) {}

 private:
  static constexpr Manner manner{0.8f, 1, 1, "BG2baseNumberSolvingClueViewed"};
};

}  // namespace QM_Common::QM_Level_901
