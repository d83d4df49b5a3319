/*
 * Runs one stage from the first marble to the win or the loss. Clear brings everything back to the
 * start for both ways to begin: resetGame, which waits half a second, and stageReset, which throws
 * at once. After that canPlay rules the cannon and the arrows, until Lose or win takes it away.
 */
#include "minigames/marble-run/Manager.h"

#include <algorithm>
#include <utility>

#include "engine/Class.h"
#include "minigames/marble-run/Ball.h"
#include "minigames/marble-run/Bucket.h"
#include "minigames/marble-run/Cannon.h"
#include "minigames/marble-run/QmBallBinManager.h"
#include "minigames/marble-run/Wheel.h"

COMPONENT(QM_Common::QM_Extra_3::Manager)

namespace QM_Common::QM_Extra_3 {

void Manager::Clear() {
  // Stops a delayThrow that is still waiting, or the new try would get a second throw.
  StopRoutines();
  for (const Ref<Ball>& ball : allBalls) ball->Owner().Activate(false);
  for (const Ref<Bucket>& bucket : allBuckets) bucket->resetBucket();
  for (const Ref<Wheel>& wheel : allWheels) wheel->resetWheel();
  for (const Ref<Object>& effect : EffectObjects) effect->Activate(false);
  deSelectWheel();
  cannon->resetCannon();
  isMoving = false;
  // Must be set before throwBall is called, which returns at once without it.
  canPlay = true;
}

void Manager::resetGame() {
  Clear();
  TotalSize = 1;
  Start(delayThrow());
}
engine::Routine Manager::delayThrow() {
  co_await engine::Seconds(0.5f);
  cannon->throwBall();
}

void Manager::stageReset() {
  Clear();
  cannon->throwBall();
}

void Manager::SelectWheel(const Ref<Wheel>& wheel) {
  // Darkens the old wheel first; touching the chosen wheel again leaves it chosen and glowing.
  deSelectWheel();
  SelectedWheel = wheel;
  wheel->onGlow();
}
void Manager::deSelectWheel() {
  if (SelectedWheel) SelectedWheel->offGlow();
  SelectedWheel = nullptr;
}

void Manager::winCheck() {
  // The search gives a negative index when no bucket is left unfilled.
  if (allBuckets.IndexWhere([](const Ref<Bucket>& bucket) { return !bucket->winCheck(); }) < 0) nextStage();
}

// First the player sees that the last bucket is full.
void Manager::nextStage() {
  mainManager->earnedCoinsPuzzleManager->KeepWin(this, 0.5f, [this] {
    for (const Ref<Bucket>& bucket : allBuckets) bucket->resetBucket();
    PayAndGoOn();
  });
}

void Manager::PayAndGoOn() {
  // The first number falls with the lost tries but not below 1: none gives 3, one gives 2, two or
  // more give 1.
  mainManager->earnedCoinsPuzzleManager->ShowCoinCollectEffect(std::max(1, 3 - mainManager->resetCount), 2);
  mainManager->SaveNextStage();  // whoever leaves before it comes goes on with it
  // SaveNextStage leaves stageIndex alone, so this still asks about the stage just won.
  if (mainManager->IsLastStage()) win();
}

void Manager::win() { canPlay = false; }

// The player sees where the marble has ended, before the panel covers it.
void Manager::Lose() {
  // Takes canPlay away and reads its old value in one step, so a second lost marble in the same
  // try neither counts nor brings another panel.
  if (!std::exchange(canPlay, false)) return;
  ++mainManager->resetCount;
  constexpr float panelAfter = 0.7f;
  CallLater([this] { mainManager->earnedCoinsPuzzleManager->ShowCurrentPuzzleResetPanel(); }, panelAfter);
}

}  // namespace QM_Common::QM_Extra_3
