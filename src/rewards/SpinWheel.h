#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// The prize wheel.
class SpinWheel : public engine::Component {};

}  // namespace ZARN_QOX
