#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// The panel that shows the three fastest players of a level.
class GetTopInLeaderBoard : public engine::Component {
 public:
  virtual void Loadtop3Player() = 0;
  virtual void UpdateLeaderBoardIOS(int /*index*/, const std::string& /*userName*/, int /*seconds*/) {}
  OPERATIONS(Loadtop3Player)
};

}  // namespace ZARN_QOX
