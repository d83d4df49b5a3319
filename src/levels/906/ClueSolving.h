#pragma once
#include "levels/ClickOrderSolving.h"

namespace QM_Common::QM_Level_906 {

// The two switches of the air lock.
class ClueSolving : public ClickOrderSolving {
 public:
  static constexpr bool onlyFullName = true;
  ClueSolving() : ClickOrderSolving(manner) {}

 private:
  static constexpr Manner manner{0.5f, 0.7f, 0.7f, "ClickordersolvingCompleted"};
};

}  // namespace QM_Common::QM_Level_906
