#pragma once
#include "engine/Sparkle.h"

namespace QM_Common::Shooters {

ENUM(BallColors, BluishGreen, Blue, Green, LightBlue, Brown, Orange, Pink, Purple)

// A lantern: its colour, and what keeps it up.
class BallColor : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  BallColors Color = BallColors::BluishGreen;
  bool isTopConnected = false;  // it hangs in the top row
  Ref<engine::Sparkle> burst;   // switched off until then

  void Pop();      // only its sparks are left to see
  void Restore();  // as if it had never popped

  FIELDS(Color, burst)
};

}  // namespace QM_Common::Shooters
