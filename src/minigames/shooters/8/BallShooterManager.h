#pragma once
#include "engine/Text.h"
#include "minigames/shooters/BallBoard.h"

namespace QM_Common::QM_Extra_9 {

class BallObjectPool;

// The endless game: who doesn't pop anything three times in a row gets two more rows from above, until a ball reaches
// the bottom line. Each group that pops pays a star, and so does what falls with it.
class BallShooterManager : public Shooters::BallBoard {
 public:
  static constexpr bool onlyFullName = true;
  static constexpr int MAX_CONSECUTIVE_BALLS = 3;
  static constexpr int MIN_BALL_IN_ROW = 10;  // fewer in the topmost row that is seen bring new ones, too
  static constexpr int ballsInRow = 19, startingRows = 6, newRows = 2;

  int ballCount = 0;         // shots since the last pop
  int damagedBallCount = 0;  // stars that this run has paid
  Ref<BallObjectPool> ballObjectPool;
  Ref<engine::Text> coinCountText;
  Ref<Object> startButton;
  Ref<Object> topLimitTransform;       // new rows begin here, and what hangs on this line keeps up the rest
  Ref<Object> secondRowLimtTransform;  // where the old top row comes to lie: it no longer does
  Ref<Object> topVisibleRowTransform, bottomLimitTransform;

  void StartButton();
  void RestartBallShooter();
  void BallShot() override;
  void CheckBall(Shooters::BallColor& landed) override;

  void OnFirstFrame() override;

  FIELDS(ballObjectPool, coinCountText, startButton, topLimitTransform, secondRowLimtTransform, topVisibleRowTransform,
         bottomLimitTransform)
  OPERATIONS(StartButton, RestartBallShooter)

 private:
  void StartBallShooter();
  void SpawnBallInHolder();
  void SpawnBallInTop(int rowOfBall);
  engine::Routine Turn(Ref<Shooters::BallColor> landed);
  engine::Routine Pop(List<Ref<Shooters::BallColor>> balls);
  engine::Routine MoveBallsDownward();
  void Lose();
  void Allow();  // to play
};

}  // namespace QM_Common::QM_Extra_9
