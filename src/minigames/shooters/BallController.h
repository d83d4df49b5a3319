#pragma once
#include "engine/Sparkle.h"

namespace QM_Common::Shooters {

class BallHolder;

// Flies a ball that was shot until it hangs. It is on only meanwhile.
class BallController : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  float moveSpeed = 14;  // units a second
  int ballRotate = 30;   // degrees from straight up at which it leaves a side wall
  Ref<engine::Sparkle> trail;

  void Fly(BallHolder& from);

  void OnFrame() override;

  FIELDS(moveSpeed, ballRotate, trail)

 private:
  Ref<BallHolder> ballHolder;
};

}  // namespace QM_Common::Shooters
