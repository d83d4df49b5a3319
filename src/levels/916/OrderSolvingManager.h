#pragma once
#include "levels/OrderSolving.h"

namespace QM_Common::QM_Level_916 {

// The four miners' signs at the gate's control.
class OrderSolvingManager : public OrderSolving {
 public:
  static constexpr bool onlyFullName = true;
  OrderSolvingManager() : OrderSolving("") {}  // the level marks it
};

}  // namespace QM_Common::QM_Level_916
