#pragma once
#include "engine/Object.h"

namespace ZARN_QOX {

// The prize wheel.
class SpinWheel : public engine::Component {
 public:
  void OpenSpinWheel() { Owner().Activate(true); }
};

}  // namespace ZARN_QOX
