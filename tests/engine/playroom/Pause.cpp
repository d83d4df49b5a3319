/*
 * Sets the time scale to 0 when enabled, and to 1 when disabled, whatever it was before.
 */
#include "tests/engine/playroom/Pause.h"

#include "engine/Class.h"
#include "engine/Time.h"

COMPONENT(playroom::Pause)

namespace playroom {

void Pause::OnEnabled() { engine::Time::SetScale(0); }
void Pause::OnDisabled() { engine::Time::SetScale(1); }

}  // namespace playroom
