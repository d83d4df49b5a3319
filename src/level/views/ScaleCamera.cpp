/*
 * Fits the camera's height to the shape of the screen after each frame.
 */
#include "level/views/ScaleCamera.h"

#include "engine/Camera.h"
#include "engine/Class.h"
#include "engine/Pointer.h"

COMPONENT(QM_Common::ScaleCamera)

namespace QM_Common {

using engine::Pointer;

void ScaleCamera::OnLateFrame() {
  // A width of 20 on a screen of 1600 by 900 gives 20 / 1600 * 0.5 * 900 = 5.625.
  const float halfHeight = SceneWidth / Pointer::screen.x * 0.5f * Pointer::screen.y;
  if (ScaleCam->HalfHeight() != halfHeight) ScaleCam->SetHalfHeight(halfHeight);
}

}  // namespace QM_Common
