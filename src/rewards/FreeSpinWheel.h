#pragma once
#include <functional>

#include "engine/Component.h"

namespace ZARN_QOX {

// The prize wheel that is free some times a day.
class FreeSpinWheel : public engine::Component {
 public:
  void OpenFreeSpinWheelCallBack(std::function<void(bool)> callback);  // whether it could open
};

}  // namespace ZARN_QOX
