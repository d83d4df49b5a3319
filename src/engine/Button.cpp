/*
 * Turns pointer events into clicks and a pressed state, which disabling also ends, since the
 * release may never arrive.
 */
#include "engine/Button.h"

#include "engine/Class.h"

COMPONENT(engine::Button)

namespace engine {

void Button::Press() {
  if (clickable && IsLive()) click.Raise();
}
void Button::OnPressed(const PointerEvent&) { pressed = true; }
void Button::OnReleased(const PointerEvent&) { pressed = false; }
void Button::OnClick(const PointerEvent&) { Press(); }
void Button::OnDisabled() { pressed = false; }

}  // namespace engine
