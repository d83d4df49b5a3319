#pragma once
#include "engine/Component.h"

namespace QM_Common::QM_Extra_3 {

class Ball;
class Manager;

// The pipe out of which the marbles fall.
class Cannon : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  List<Ref<Ball>> Balls;  // in their order
  int BallIndex = 0;      // the next one
  Ref<Manager> manager;

  void throwBall();
  void resetCannon();

  FIELDS(Balls, BallIndex, manager)
  OPTIONAL(Balls, manager)  // the stage brings them

 private:
  engine::Routine CountDown(float deley);
  engine::Routine delayCall(float deley);
};

}  // namespace QM_Common::QM_Extra_3
