/*
 * Passes a tap on to the board as a quarter turn or a flip, with a short pulse, and counts it as a
 * move. Taps are dropped while the manager takes no turns.
 */
#include "minigames/turning-box/Button.h"

#include "engine/Class.h"
#include "engine/Tween.h"
#include "minigames/turning-box/Board.h"
#include "minigames/turning-box/Manager.h"

COMPONENT(QM::ExtraPuzzle_2::Button)

namespace QM::ExtraPuzzle_2 {

void Button::OnFirstFrame() { startScale = Owner().LocalScale(); }

void Button::Turn() {
  if (!manager->TakesTurns()) return;
  constexpr float time = 0.1f;
  engine::Sequence(*this)
      .Append(engine::Tweens::Scale(Owner(), 1, time))
      .Append(engine::Tweens::Scale(Owner(), startScale, time));
  wantToFlip ? manager->board->flipTheBoard() : manager->board->RotateByAngle(angle);
  manager->decreaseMove();
}

}  // namespace QM::ExtraPuzzle_2
