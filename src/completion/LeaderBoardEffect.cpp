#include "completion/LeaderBoardEffect.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::LeaderBoardEffect)

namespace ZARN_QOX {

bool LeaderBoardEffect::CanShowLeaderBoard() { return false; }

}  // namespace ZARN_QOX
