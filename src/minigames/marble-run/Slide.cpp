/*
 * Moves rb between endPos and startPos in an endless routine. The derived class gives each step by
 * Next and decides whether there is a rest at the far end.
 */
#include "minigames/marble-run/Slide.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Extra_3::Slide)

namespace QM_Common::QM_Extra_3 {

void Slide::OnEnabled() {
  // canMoveX is read here alone, so a later change needs a new enabling, as in Stage::LetSlide.
  if (canMoveX) Start(WheelMoveX());
}

engine::Routine Slide::WheelMoveX() {
  constexpr float rest = 0.5f;
  while (true) {
    co_await SlideTo(endPos->Position());
    if (RestsAtEnd()) co_await engine::Seconds(rest);
    co_await SlideTo(startPos->Position());
    co_await engine::Seconds(rest);
  }
}

engine::Routine Slide::SlideTo(engine::Vector3 target) {
  constexpr float near = 0.01f;
  while ((target - rb->Position()).Length() > near) {
    rb->SetPosition(Next(rb->Position(), target));
    co_await engine::NextFrame();
  }
  // Closes the last gap of up to 0.01.
  rb->SetPosition(target);
}

}  // namespace QM_Common::QM_Extra_3
