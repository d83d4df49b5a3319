#pragma once
#include "engine/Component.h"

namespace QM_Common::QM_Extra_3 {

class Ball;
class Bucket;
class Cannon;
class QmBallBinManager;
class Wheel;

// One stage: marbles come one after the other, and the player leads each to the bucket of its colour.
class Manager : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  Ref<QmBallBinManager> mainManager;
  Ref<Cannon> cannon;
  List<Ref<Ball>> allBalls;
  List<Ref<Bucket>> allBuckets;
  List<Ref<Wheel>> allWheels;
  List<Ref<Object>> EffectObjects;  // hidden when the stage begins anew
  Ref<Wheel> SelectedWheel;         // the arrows turn its gates
  int TotalSize = 1;                // marbles that fill a bucket
  float movingSpeed = 120;          // of the gates, in degrees a second
  float gateWaitingTime = 1.3f;     // for which a gate stays open, in seconds
  float BallSpamDelayTime = 7;      // from one marble to the next, in seconds
  bool isMoving = false;            // a gate is open: the arrows wait
  bool canPlay = false;

  void resetGame();   // begins the stage
  void stageReset();  // begins it again, without a pause
  void SelectWheel(const Ref<Wheel>& wheel);
  void deSelectWheel();
  void winCheck();  // a marble has come to its bucket
  void Lose();

  void OnEnabled() override { resetGame(); }

  FIELDS(mainManager, cannon, allBalls, allBuckets, allWheels, EffectObjects, SelectedWheel, TotalSize, movingSpeed,
         gateWaitingTime, BallSpamDelayTime, isMoving, canPlay)
  OPTIONAL(cannon, allBalls, allBuckets, allWheels, EffectObjects, SelectedWheel)  // the stage brings them

 private:
  void Clear();
  engine::Routine delayThrow();
  void nextStage();
  void PayAndGoOn();
  void win();
};

}  // namespace QM_Common::QM_Extra_3
