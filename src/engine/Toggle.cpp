/*
 * Keeps a switch and its mark in step; clicks and code both go through Turn, which ignores an
 * unchanged state.
 */
#include "engine/Toggle.h"

#include "engine/Class.h"

COMPONENT(engine::Toggle)

namespace engine {

void Toggle::Turn(bool on) {
  if (on == turnedOn) return;
  turnedOn = on;
  if (mark) mark->Activate(on);
  change.Raise(on);
}

void Toggle::OnEnabled() {
  if (mark) mark->Activate(turnedOn);
}
void Toggle::OnClick(const PointerEvent&) {
  if (clickable) Turn(!turnedOn);
}

}  // namespace engine
