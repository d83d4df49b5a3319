/*
 * Puts a panel 1400 above its anchor, keeping its x, and slides it evenly down to 0 in real time.
 */
#include "pages/TopDownEffectAnchorPos.h"

#include "engine/Class.h"
#include "engine/Tween.h"

COMPONENT(ZARN_QOX::TopDownEffectAnchorPos)

namespace ZARN_QOX {

void TopDownEffectAnchorPos::StartMove() {
  constexpr float above = 1400;
  Object& panel = rectTransform ? *rectTransform : Owner();
  // A move still running would pull against the new one.
  engine::Tweens::KillAll(panel);
  panel.SetAnchoredPosition({panel.AnchoredPosition().x, above});
  engine::Tweens::MoveAnchoredY(panel, 0, duration).With(engine::Ease::Linear).InRealTime();
}

}  // namespace ZARN_QOX
