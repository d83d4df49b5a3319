#pragma once
#include "engine/Object.h"

namespace QM_Common::Qm_Level905::SwapSolving {

class Level5SolvingManager;

// A place for a stone at the end of a plank.
class Level5PointSts : public engine::Component {
 public:
  Ref<Level5SolvingManager> level5SolvingManager;

  void OnClick(const engine::PointerEvent& event) override;

  FIELDS(level5SolvingManager)
};

}  // namespace QM_Common::Qm_Level905::SwapSolving
