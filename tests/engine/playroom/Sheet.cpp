/*
 * Scales its object by the wheel and by the distance between two fingers, and keeps the size
 * between 1 and largest.
 */
#include "tests/engine/playroom/Sheet.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Pointer.h"

COMPONENT(playroom::Sheet)

namespace playroom {

using engine::Pointer;

void Sheet::OnFrame() {
  // A wheel value of 1 takes size 2 to 2.3.
  if (Pointer::Wheel() != 0) Enlarge(size * (1 + 0.15f * Pointer::Wheel()));
  const float before = spread;
  spread = Pointer::FingerCount() == 2 ? (Pointer::FingerAt(1) - Pointer::FingerAt(0)).Length() : 0;
  // The first frame of a pinch only notes the distance. Going from 100 to 150 then takes size 1 to
  // 1.5.
  if (before > 0 && spread > 0) Enlarge(size * spread / before);
}

void Sheet::Enlarge(float to) {
  size = engine::Clamp(to, 1.0f, largest);
  Owner().SetLocalScale(size);
}

}  // namespace playroom
