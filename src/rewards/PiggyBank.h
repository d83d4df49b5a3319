#pragma once
#include "engine/Object.h"

namespace ZARN_QOX {

// Rewards for stars.
class PiggyBank : public engine::Component {
 public:
  void OpenPiggyBank() { Owner().Activate(true); }
};

}  // namespace ZARN_QOX
