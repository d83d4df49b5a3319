#pragma once
#include "levels/Board.h"

namespace QM_Common::Qm_Level905::SwapSolving {

// The floor below the chandelier, for a scene in which it can only be skipped.
class sol2Manager_905 : public Board {
 public:
  Ref<SolvingManager> solvingManager;

  void M_skip() { End(solvingManager, {"Sol2_Comnplete", 1}); }

  FIELDS(solvingManager)
  OPERATIONS(M_skip)
};

}  // namespace QM_Common::Qm_Level905::SwapSolving
