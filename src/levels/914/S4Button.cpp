/*
 * Makes a pressed key shrink, swell and settle within 0.3 seconds.
 */
#include "levels/914/S4Button.h"

#include "engine/Class.h"
#include "engine/Numbers.h"

COMPONENT(QM_Common::QM_Level_914::S4Button)

namespace QM_Common::QM_Level_914 {

void S4Button::OnPressed(const engine::PointerEvent& /*event*/) {
  // A quick second press restarts the bounce instead of letting two set the scale.
  bounce.Kill();
  bounce = engine::Tweens::Value(*this, 0, 3, 0.3f, [this](float part) {
    // Part 1.5 lies halfway between 0.9 and 1.1, giving 1. The fifth entry is read when part
    // reaches 3.
    constexpr float scales[] = {1, 0.9f, 1.1f, 1, 1};
    const int from = engine::FloorToInt(part);
    Owner().SetLocalScale(engine::Blend(scales[from], scales[from + 1], part - static_cast<float>(from)));
  });
}

}  // namespace QM_Common::QM_Level_914
