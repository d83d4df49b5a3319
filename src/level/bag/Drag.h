#pragma once
#include "engine/Camera.h"

namespace QM_Common {

// What is dragged hangs above the finger, so that it can be seen.
void HangAbove(Object& dragged, const engine::Camera& camera, engine::Vector2 finger);

}  // namespace QM_Common
