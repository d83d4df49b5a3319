/*
 * Runs the endless game as a cycle of turns. A ball that lands is hung on the grid, then Turn pops
 * its group and whatever that leaves loose, brings new rows if they are due, and looks for a loss.
 * The holder's isballSpawned is the lock: it stays false from the shot to the end of the turn. All
 * balls come from the pool and go back to it after popping.
 */
#include "minigames/shooters/8/BallShooterManager.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Tween.h"
#include "minigames/shooters/8/BallObjectPool.h"
#include "minigames/shooters/BallHolder.h"
#include "minigames/shooters/CannonController.h"
#include "minigames/shooters/Clips.h"
#include "minigames/shooters/ExchangeBall.h"

COMPONENT(QM_Common::QM_Extra_9::BallShooterManager)

namespace QM_Common::QM_Extra_9 {

using Manager = BallShooterManager;
using Shooters::BallColor;
using Shooters::BallHolder;

void Manager::OnFirstFrame() { StartBallShooter(); }

void Manager::StartButton() {
  startButton->Activate(false);
  // Play opens half a second later, so letting go of the pointer within that time shoots nothing.
  CallLater(&Manager::Allow, 0.5f);
}

void Manager::Allow() { cannonController->isPlayable = true; }

void Manager::RestartBallShooter() {
  // False while a ball flies or a turn runs, so the balls are not taken away under a routine that
  // still works with them. After a loss it is true again, which lets the restart through.
  if (!ballHolder->isballSpawned) return;
  ballObjectPool->TakeAllBack();
  damagedBallCount = 0;
  StartBallShooter();
  startButton->Activate(false);
  Allow();
}

void Manager::StartBallShooter() {
  coinCountText->Write(engine::ToText(damagedBallCount));
  SpawnBallInHolder();
  if (Object* const ball = ballObjectPool->GetBallFromPool()) BallHolder::Put(*ball, exchangeBall->Owner());
  SpawnBallInTop(startingRows);
}

void Manager::SpawnBallInHolder() {
  Object* const ball = ballObjectPool->GetBallFromPool();
  if (!ball) return;
  BallHolder::Put(*ball, ballHolder->Owner());
  ballHolder->isballSpawned = true;
}

void Manager::SpawnBallInTop(int rowOfBall) {
  const engine::Vector2 start = topLimitTransform->Position().Flat();
  for (int row = 0; row < rowOfBall; ++row)
    for (int column = 0; column < ballsInRow; ++column) {
      Object* const ball = ballObjectPool->GetBallFromPool();
      if (!ball) return;
      ball->SetPosition(start + engine::Vector2{gridHex.cellSize.x * static_cast<float>(column),
                                                -gridHex.RowHeight() * static_cast<float>(row)});
      // The loops lay the balls straight below each other; hanging moves each to the middle of its
      // cell, which shifts every other row.
      Hang(*ball->Get<BallColor>());
    }
  for (const auto& ball : OnLine(*topLimitTransform)) ball->isTopConnected = true;
  // The former top row now hangs from the new ones. With its mark left on, it would never count as
  // loose.
  for (const auto& ball : OnLine(*secondRowLimtTransform)) ball->isTopConnected = false;
}

void Manager::BallShot() { PlaySound(audioManager, Shooters::ShotClip); }

void Manager::CheckBall(BallColor& landed) {
  // Comes first, as the group is looked for among the board's children only.
  Hang(landed);
  ++ballCount;
  Start(Turn(landed));
}

// Meanwhile the next ball lies there already, but can't be shot.
engine::Routine Manager::Turn(Ref<BallColor> landed) {
  SpawnBallInHolder();
  // Loading the holder has just set this to true, so it must be cleared afterwards to keep the
  // ball locked until the turn ends.
  ballHolder->isballSpawned = false;
  co_await engine::Seconds(popsAfter);
  if (const auto group = GroupOf(*landed); group.Count() >= leastGroup) {
    ballCount = 0;
    co_await Pop(group);
    // Only after the first pop has handed its balls back; until then they would still count as
    // hanging and hold up the others.
    co_await Pop(Loose());
  }
  bool moreCome = ballCount >= MAX_CONSECUTIVE_BALLS, isLost = false;
  if (moreCome) ballCount = 0;
  // The check runs at least once, also when no rows are due. Nine balls in the topmost visible row
  // bring two more rows and another check, ten end the loop, and a ball on the bottom line ends it
  // at once.
  do {
    if (moreCome) co_await MoveBallsDownward();
    co_await engine::Seconds(0.1f);
    isLost = !OnLine(*bottomLimitTransform).IsEmpty();
    moreCome = !isLost && OnLine(*topVisibleRowTransform).Count() < MIN_BALL_IN_ROW;
  } while (moreCome);
  ballHolder->isballSpawned = true;
  if (isLost) Lose();
}

void Manager::Lose() {
  PlaySound(audioManager, Shooters::LostClip);
  cannonController->isPlayable = false;
  earnedCoins->ShowCurrentPuzzleRestartPanel();
}

engine::Routine Manager::Pop(List<Ref<BallColor>> balls) {
  for (const auto& ball : balls) ball->Pop();
  if (!balls.IsEmpty()) {
    PlaySound(audioManager, Shooters::PopClip);
    // One star for the whole list, be it three balls or eight. An empty list pays nothing but
    // still waits.
    coinCountText->Write(engine::ToText(++damagedBallCount));
    earnedCoins->GiveCoinsRuntime(1, balls.Last()->Owner());  // the last one to hang here
  }
  co_await engine::Seconds(0.5f);
  for (const auto& ball : balls) ballObjectPool->TakeBack(*ball);
}

engine::Routine Manager::MoveBallsDownward() {
  cannonController->isPlayable = false;
  const engine::Vector3 below = Owner().Position() + engine::Vector3{0, -gridHex.RowHeight() * newRows};
  // The balls are children of this object and move with it. With the default grid, two rows of 0.5
  // make one unit, and the new rows then fill the space that this leaves at the top.
  co_await engine::Tweens::Move(Owner(), below, 1).With(engine::Ease::Linear);
  Allow();
  SpawnBallInTop(newRows);
}

}  // namespace QM_Common::QM_Extra_9
