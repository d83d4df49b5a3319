/*
 * Shrinks a pressed piece, lets it grow back and then raises its event. Further presses are
 * ignored until both tweens have ended.
 */
#include "levels/SpriteButton.h"

#include "engine/Class.h"

COMPONENT(QM_Common::SpriteButton)

namespace QM_Common {

void SpriteButton::OnPressed(const engine::PointerEvent&) {
  if (isAnimateing) return;
  // Without the animation the event comes at once, and the next press counts immediately.
  if (!canAnimate) return pressEvent.Raise();
  isAnimateing = true;
  constexpr float seconds = 0.1f;
  dip = engine::Tweens::Scale(Owner(), scaleDown, seconds).With(engine::Ease::OutBack).Then(this, [this] {
    dip = engine::Tweens::Scale(Owner(), scaleUp, seconds).Then(this, [this] {
      isAnimateing = false;
      pressEvent.Raise();
    });
  });
}

void SpriteButton::Release() {
  // Killed first, or the dip would go on scaling and raise the event in the end.
  dip.Kill();
  isAnimateing = false;
  Owner().SetLocalScale(scaleUp);
}
void SpriteButton::ReleaseAll(Object& board) {
  for (const Ref<SpriteButton>& button : board.GetAllInChildren<SpriteButton>()) button->Release();
}

}  // namespace QM_Common
