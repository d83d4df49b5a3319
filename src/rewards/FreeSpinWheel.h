#pragma once
#include <functional>

#include "engine/Object.h"

namespace ZARN_QOX {

// The prize wheel that is free some times a day.
class FreeSpinWheel : public engine::Component {
 public:
  void OpenFreeSpinWheel() { Owner().Activate(true); }
  void OpenFreeSpinWheelCallBack(std::function<void(bool)> callback);  // whether it could open
};

}  // namespace ZARN_QOX
