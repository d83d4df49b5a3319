#include "rewards/FreeSpinWheel.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::FreeSpinWheel)

namespace ZARN_QOX {

void FreeSpinWheel::OpenFreeSpinWheelCallBack(std::function<void(bool)>) {}

}  // namespace ZARN_QOX
