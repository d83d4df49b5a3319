#pragma once
#include "engine/Camera.h"

namespace QM_Common::Shooters {

// Turns the cannon towards the pointer.
class CannonController : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;
  static constexpr int OFFSET_ANGLE = 90;  // its picture points up

  int minAngle = 30, maxAngle = 150;  // degrees from the right
  bool isPlayable = false;            // it aims and shoots, balls fly and can be exchanged
  Ref<engine::Camera> cameraMain;

  engine::Vector2 PointerPlace() const;  // in the world

  void OnFrame() override;

  FIELDS(minAngle, maxAngle, cameraMain)
};

}  // namespace QM_Common::Shooters
