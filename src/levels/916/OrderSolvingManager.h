#pragma once
#include "levels/OrderSolving.h"

namespace QM_Common::QM_Level_916 {

// The four miners' signs at the gate's control.
class OrderSolvingManager : public OrderSolving {
 public:
  static constexpr bool onlyFullName = true;

 private:
  std::string Marker() const override { return ""; }  // the level has its own
};

}  // namespace QM_Common::QM_Level_916
