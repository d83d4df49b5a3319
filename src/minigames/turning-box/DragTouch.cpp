/*
 * Turns a finger's stroke across the box into one move. The press only stores its point; the
 * release compares both and calls the board.
 */
#include "minigames/turning-box/DragTouch.h"

#include <cmath>

#include "engine/Class.h"
#include "engine/Pointer.h"
#include "minigames/turning-box/Board.h"
#include "minigames/turning-box/Manager.h"

COMPONENT(QM::ExtraPuzzle_2::DragTouch)

namespace QM::ExtraPuzzle_2 {

void DragTouch::OnPressed(const engine::PointerEvent& event) {
  pressedAt.reset();
  if (manager->TakesTurns()) pressedAt = event.at;
}

void DragTouch::OnReleased(const engine::PointerEvent& event) {
  const std::optional<engine::Vector2> from = std::exchange(pressedAt, std::nullopt);
  if (!from || !manager->TakesTurns()) return;
  const engine::Vector2 way = event.at - *from;
  // A stroke of (30, -10) turns by 90 and (5, 20) flips; a plain tap, (0, 0), flips as well.
  if (std::abs(way.x) > std::abs(way.y))
    manager->board->RotateByAngle(way.x > 0 ? 90 : -90);
  else
    manager->board->flipTheBoard();
  manager->decreaseMove();
}

}  // namespace QM::ExtraPuzzle_2
