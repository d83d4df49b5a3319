#pragma once
#include "levels/OrderSolving.h"

namespace QM_Common::QM_Level_916 {

// The four miners' signs at the gate's control.
class OrderSolvingManager : public OrderSolving {
 public:
  static constexpr bool onlyFullName = true;

 private:
  std::string Marker() const override { return "BG1_SolvingCompleted"; }
};

}  // namespace QM_Common::QM_Level_916
