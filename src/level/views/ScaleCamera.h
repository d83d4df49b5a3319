#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// Keeps a fixed width of the world in the camera's view.
class ScaleCamera : public engine::Component {
 public:
  float SceneWidth = 20;
  Ref<engine::Camera> ScaleCam;
  void OnLateFrame() override;
  FIELDS(SceneWidth, ScaleCam)
};

}  // namespace QM_Common
