/*
 * EffectStart moves the button by Distance at once, and SlideBack takes the same amount off again
 * in 2 s: with -1000, a button at x = 40 waits at -960 and ends at 40. The direction and distances
 * must stay unchanged in between.
 */
#include "menu/ButtonSlideEffect.h"

#include "engine/Class.h"
#include "engine/Tween.h"

COMPONENT(ZARN_QOX::ButtonSlideEffect)

namespace ZARN_QOX {

void ButtonSlideEffect::EffectStart() {
  Button().SetAnchoredPosition(Button().AnchoredPosition() + engine::Vector2{float(Distance()), 0});
  CallLater(&ButtonSlideEffect::SlideBack, 3);
}

void ButtonSlideEffect::SlideBack() {
  if (!Button().IsSetActive()) return;
  engine::Tweens::MoveAnchoredX(Button(), Button().AnchoredPosition().x - Distance(), 2).With(engine::Ease::Linear);
}

}  // namespace ZARN_QOX
