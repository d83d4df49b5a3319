/*
 * Moves a shot ball frame by frame until the flight rules stop it, then switches itself off and
 * hands the ball to the board. The object's own place and angle carry the flight from one frame to
 * the next.
 */
#include "minigames/shooters/BallController.h"

#include "engine/Class.h"
#include "engine/Time.h"
#include "minigames/shooters/BallBoard.h"
#include "minigames/shooters/BallHolder.h"
#include "minigames/shooters/CannonController.h"

COMPONENT(QM_Common::Shooters::BallController)

namespace QM_Common::Shooters {

void BallController::Fly(BallHolder& from) {
  ballHolder = from;
  Switch(true);
  trail->Switch(true);
}

void BallController::OnFrame() {
  // A flight pauses, rather than ends, while play is closed.
  if (!ballHolder->cannonController->isPlayable) return;
  BallBoard& board = *ballHolder->board;
  const Flight::Room room{.left = ballHolder->leftWall->Position().x,
                          .right = ballHolder->rightWall->Position().x,
                          .top = ballHolder->topWall->Position().y,
                          .bounce = static_cast<float>(ballRotate)};
  Flight flight{Owner().Position().Flat(), Owner().Angles().z};
  const bool hangs = flight.Go(moveSpeed * engine::Time::Delta(), room, board.Places());
  Owner().SetPosition(flight.at);
  Owner().SetAngles({0, 0, hangs ? 0 : flight.turn});
  if (!hangs) return;
  Switch(false);
  trail->Switch(false);
  BallColor& ball = *Owner().Get<BallColor>();
  // Set before the board hears of the landing, since its search for loose balls starts from this
  // mark.
  ball.isTopConnected = flight.at.y >= room.top;
  board.CheckBall(ball);
}

}  // namespace QM_Common::Shooters
