/*
 * Releases the marbles one after the other. throwBall puts the next one at the pipe and starts two
 * routines side by side: one shows the countdown, the other calls throwBall again after the same
 * delay. The chain ends when the list runs out or canPlay is false.
 */
#include "minigames/marble-run/Cannon.h"

#include "engine/Class.h"
#include "minigames/marble-run/Ball.h"
#include "minigames/marble-run/Manager.h"
#include "minigames/marble-run/QmBallBinManager.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::QM_Extra_3::Cannon)

namespace QM_Common::QM_Extra_3 {

void Cannon::throwBall() {
  if (!Balls.IsIndex(BallIndex) || !manager->canPlay) return;
  PlaySound(manager->mainManager->audioManager, 0);
  Object& ball = Balls[BallIndex++]->Owner();
  ball.SetPosition(Owner().Position());
  ball.Activate(true);
  Start(CountDown(manager->BallSpamDelayTime));
  Start(delayCall(manager->BallSpamDelayTime));
}

engine::Routine Cannon::CountDown(float deley) {
  const Ref<engine::Text>& label = manager->mainManager->timerText;
  // BallIndex has already moved on, so after the last marble the label's parent is hidden.
  const bool moreCome = Balls.IsIndex(BallIndex);
  label->Owner().Parent()->Activate(moreCome);
  if (!moreCome) co_return;
  // A delay of 7 writes 6 at once, 1 after five seconds and 0 after six.
  for (float left = deley - 1; left > 0; --left) {
    Write(label, engine::CeilToInt(left));
    co_await engine::Seconds(1);
  }
  Write(label, 0);
}

engine::Routine Cannon::delayCall(float deley) {
  co_await engine::Seconds(deley);
  throwBall();
}

void Cannon::resetCannon() {
  // A delayCall left running would throw an extra marble into the new try.
  StopRoutines();
  BallIndex = 0;
}

}  // namespace QM_Common::QM_Extra_3
