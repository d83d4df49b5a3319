#pragma once
#include "engine/Component.h"

namespace QM_Common::Qm_Level905::SwapSolving {

// A place for a stone where the floor can only be skipped: it does nothing.
class Sol2point_905 : public engine::Component {};

}  // namespace QM_Common::Qm_Level905::SwapSolving
