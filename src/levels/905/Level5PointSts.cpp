/*
 * Hands a clicked place to the board, which finds the stone as the first child of that place.
 */
#include "levels/905/Level5PointSts.h"

#include "engine/Class.h"
#include "levels/905/Level5SolvingManager.h"

COMPONENT(QM_Common::Qm_Level905::SwapSolving::Level5PointSts)

namespace QM_Common::Qm_Level905::SwapSolving {

void Level5PointSts::OnClick(const engine::PointerEvent&) { level5SolvingManager->GetObj(Owner()); }

}  // namespace QM_Common::Qm_Level905::SwapSolving
