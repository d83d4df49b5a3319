#include "engine/Camera.h"

#include "engine/Class.h"
#include "engine/Scenes.h"

COMPONENT(engine::Camera)
COMPONENT(engine::Board)

namespace engine {

void Camera::SetHalfHeight(float value) { halfHeight = value; }
Camera* Camera::Main() { return Scenes::Find<Camera>(); }

}  // namespace engine
