#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Rewards for stars.
class PiggyBank : public engine::Component {};

}  // namespace ZARN_QOX
