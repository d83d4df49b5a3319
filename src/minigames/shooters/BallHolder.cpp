/*
 * Shoots the loaded ball on release of the pointer: it leaves the holder, gets its flight started,
 * and the board is told last, when the holder is already empty.
 */
#include "minigames/shooters/BallHolder.h"

#include "engine/Class.h"
#include "engine/Pointer.h"
#include "minigames/shooters/BallBoard.h"
#include "minigames/shooters/BallController.h"
#include "minigames/shooters/CannonController.h"

COMPONENT(QM_Common::Shooters::BallHolder)

namespace QM_Common::Shooters {

void BallHolder::Put(Object& ball, Object& into) {
  ball.SetParent(&into, false);
  ball.SetLocalPosition({});
  ball.SetLocalAngles({});
}

bool BallHolder::WasAimed() {
  const int before = std::exchange(fingerCount, engine::Pointer::FingerCount());
  // Two fingers in the last frame and one now still make two, so the end of a two-finger touch
  // doesn't shoot.
  if (!engine::Pointer::WasReleased() || std::max(before, fingerCount) > 1) return false;
  const engine::Vector2 at = cannonController->PointerPlace();
  return at.x > leftWall->Position().x && at.x < rightWall->Position().x && at.y > ballExchangeLimit->Position().y;
}

void BallHolder::OnFrame() {
  if (!WasAimed() || !isballSpawned || !cannonController->isPlayable) return;
  Object& ball = Owner().Child(0);
  // Beside the board, not in it, or the ball would touch itself in flight.
  ball.SetParent(board->Owner().Parent());
  isballSpawned = false;
  ball.Get<BallController>()->Fly(*this);
  board->BallShot();
}

}  // namespace QM_Common::Shooters
