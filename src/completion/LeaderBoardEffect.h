#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// The board of a single level.
class LeaderBoardEffect : public engine::Component {
 public:
  bool CanShowLeaderBoard();
};

}  // namespace ZARN_QOX
